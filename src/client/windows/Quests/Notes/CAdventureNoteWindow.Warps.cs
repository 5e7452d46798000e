/*
 * Answers the clicks in the quest list. QuestClickReceiver hands each click to the note, which
 * checks navigation mode and, where one is given, the row. For a warp, getWarpType decides whether
 * the dialog asks or refuses, m_questWarpId keeps the quest while the dialog is open, and
 * AnswerWarp closes the note and sends the request. The question about companions shares that
 * field and dialog. Back and close differ only in m_flagCloseButton, which isReturnMenu reads.
 */
using static yxMobile.QuestCommonState;

namespace yxMobile;

/// <summary>Ways from the list to where a quest is received or reported, and to companions for it.</summary>
public sealed partial class CAdventureNoteWindow
{
    /// <summary>
    /// Not the same as 0, which getWarpType also takes as no quest; AnswerWarp tests only for this
    /// value.
    /// </summary>
    private const int NoQuest = -1;

    /// <summary>The quest of the open question.</summary>
    private int m_questWarpId = NoQuest;

    /// <summary>To where the quest is reported, to where it is received, not yet, or not allowed.</summary>
    public enum WarpType
    {
        Nop = -1, Complete, Receive, Invalid, NoWarp
    }

    /// <summary>Clicks in the list's window.</summary>
    public interface QuestClickListener
    {
        void OnClickBack();

        void OnClickClose();

        void OnClickWarp(int index);

        void OnClickMatching(int index);

        void OnClickRecruitList();
    }

    public WarpType getWarpType(int questId)
    {
        if (questId == 0 || Find(questId) is not { } page)
        {
            return WarpType.Nop;
        }
        int flags = page.getQuestStateFlags();
        bool start = !page.isActive() && isQCSFlagStartWarp(flags);
        bool satisfy = page.isActiveSatisfy() && !page.isActiveCompleteRepeat() && isQCSFlagSatisfyWarp(flags);
        // The first match decides. With neither way open the result is Nop, whatever the start
        // condition says. An unmet start condition gives Invalid before isNoWarp is asked, and
        // this holds for reporting as well as receiving.
        return !start && !satisfy ? WarpType.Nop
            : !page.isStartCondition() ? WarpType.Invalid
            : page.isNoWarp() ? WarpType.NoWarp
            : satisfy ? WarpType.Complete : WarpType.Receive;
    }

    /// <param name="flagStart">Asks for the way to where it is received.</param>
    /// <param name="flagSatisfy">Asks for the way to where it is reported.</param>
    [Spare]
    public bool isQuestWarp(int questId, bool flagStart, bool flagSatisfy) =>
        questId != 0 && Find(questId) is { } page && !page.isNoWarp()
        && ((flagStart && isQCSFlagStartWarp(page.getQuestStateFlags()) && !page.isActive() && page.isStartCondition())
            || (flagSatisfy && isQCSFlagSatisfyWarp(page.getQuestStateFlags()) && page.isActiveSatisfy()));

    private static string Named(string message, QuestPageDataSet page) =>
        message.Replace("<QUEST_NAME>", Tone.Title.Mark(page.getTitle()));

    private void openDialogWarp(int row)
    {
        // A row outside the list yields null and ends here. In navigation mode only row 0 passes,
        // and only while m_navigationType is Warp.
        if (m_dispList.ElementAtOrDefault(row) is not { } page || (isNavigationMode() && (row != 0 || m_navigationType != NavigationType.Warp)))
        {
            return;
        }
        // Stored before the dialog opens, because the answer comes later through a callback. For
        // Nop no dialog follows and the id just stays.
        m_questWarpId = page.getQuestId();
        DialogWindow dialog = m_questWindow!.dialogWindow;
        switch (getWarpType(m_questWarpId))
        {
            case WarpType.Complete:
                Ask(Texts.MES_INDEX_SP_00019, CQuestWindow.WARP_TYPE_SATISFY);
                break;
            case WarpType.Receive:
                Ask(Texts.MES_INDEX_SP_00020, CQuestWindow.WARP_TYPE_START);
                break;
            case WarpType.Invalid:
                Tell(Texts.MES_INDEX_SP_00023);
                break;
            case WarpType.NoWarp:
                Tell(Texts.NOTE_NO_WARP);
                break;
        }

        void Ask(string message, int warp) => dialog.open(status => AnswerWarp(status, warp), Named(message, page), Texts.MES_INDEX_DRAWLIB_03003,
            Texts.MES_INDEX_DRAWLIB_03002, defaultLeftButton: true, isLoading: false);

        void Tell(string message) =>
            dialog.open(status => AnswerWarp(status, warp: 0), Named(message, page), Texts.MES_INDEX_COMMON_CLOSE_STR, isLoading: false);
    }

    private void AnswerWarp(DialogWindow.Status status, int warp)
    {
        if (status == DialogWindow.Status.ClickButtonLeft && m_questWarpId != NoQuest)
        {
            // Sets m_flagCloseButton before it closes, so isReturnMenu is false by then.
            // closeLayer leaves m_questWarpId alone, so the request can still read it.
            CloseIntoField();
            Game.RequestQuestWarp(m_questWarpId, warp);
        }
        else if (Has(OLP_OPEN_TRACKING_WARP))
        {
            // Drops all bits of the open parameter, not just the tracking one, so isReturnMenu
            // turns false too.
            m_openParam = OLP_NONE;
        }
    }

    [Spare]
    private void openDialogMatching(int row)
    {
        if (isNavigationMode() || m_dispList.ElementAtOrDefault(row) is not { } page)
        {
            return;
        }
        m_questWarpId = page.getQuestId();
        m_questWindow!.dialogWindow.open(
            status =>
            {
                if (status == DialogWindow.Status.ClickButtonLeft)
                {
                    // Called directly and not through CloseIntoField, so m_flagCloseButton stays
                    // as it was and isReturnMenu can still be true.
                    closeLayer();
                }
            },
            Named(Texts.NOTE_PARTY_QUESTION, page), Texts.MES_INDEX_DRAWLIB_03003, Texts.MES_INDEX_DRAWLIB_03002, defaultLeftButton: true,
                isLoading: false);
    }

    [Spare]
    private void openRecruitList()
    {
        if (!isNavigationMode())
        {
            Game.changeExclusiveLayer(Game.m_partyRecruitWindow, Game.m_partyRecruitWindow.getType(), modeChange: true, param: 0);
        }
    }

    private void LeaveList(bool closes)
    {
        if (isNavigationMode())
        {
            return;
        }
        // Or-ing keeps a flag that is already set, so going back cannot undo LeaveForField.
        m_flagCloseButton |= closes;
        closeLayer();
    }

    /// <summary>
    /// A warp is the one click that can act in navigation mode; the others end at the check in the
    /// method they call.
    /// </summary>
    public sealed class QuestClickReceiver(CAdventureNoteWindow note) : QuestClickListener
    {
        [Spare]
        public void OnClickBack() => note.LeaveList(closes: false);

        [Spare]
        public void OnClickClose() => note.LeaveList(closes: true);

        public void OnClickWarp(int index) => note.openDialogWarp(index);

        [Spare]
        public void OnClickMatching(int index) => note.openDialogMatching(index);

        public void OnClickRecruitList() => note.openRecruitList();
    }
}
