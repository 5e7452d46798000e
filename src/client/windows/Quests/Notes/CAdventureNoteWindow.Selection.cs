/*
 * Carries out what the player picks in the note: a row, a footer tab or an answer in a dialog. A
 * row goes to selectQuestItem, which opens the details at once or first asks for the text and lets
 * the answer open them. A tab either fills the list again through makeList or leaves it for
 * another window. Details pushed by the server wait in m_openQuestDetailsData until
 * openOneshotQuestDetails shows them.
 */
using static yxMobile.QuestFooterIcon;

namespace yxMobile;

/// <summary>The player opens a quest, or another tab.</summary>
public sealed partial class CAdventureNoteWindow
{
    private const int HighestBeginnerLevel = 5;

    /// <summary>The quest whose details the server has pushed; null for none.</summary>
    private QuestPageDataSet? m_openQuestDetailsData;

    public void OnClickItem(int row)
    {
        // A row outside the list gives null and is ignored. During the guidance only the first row
        // counts, and only in the step where a quest is to be chosen.
        if (m_dispList.ElementAtOrDefault(row) is not { } page
            || (isNavigationMode() && (row != 0 || m_navigationType != NavigationType.Tracking)))
        {
            return;
        }
        selectQuestItem(page);
        if (isNavigationMode())
        {
            m_questWindow?.enableNavigation = false;
        }
    }

    /// <summary>The footer of the list.</summary>
    public void OnClickFooter(FooterIndex index)
    {
        if (isNavigationMode() || index == m_questWindow!.questFooterControl.selectFooterId)
        {
            return;
        }
        // Otherwise a text still on its way would open its details over the new choice.
        ForgetAwaitedText();
        switch (index)
        {
            case FooterIndex.Story:
                closeQuestMenu();
                break;
            case FooterIndex.Book:
                const int plain = 3, fromMenu = 4;
                // Worked out before CloseIntoField, while the open flags are those of this note.
                int how = Has(OLP_HIDE_CLOSE_BUTTON) ? fromMenu : plain;
                CloseIntoField();
                Game.openBookWindow(how);
                break;
            case FooterIndex.Tower:
                OpenTowers();
                break;
            // Must stay behind Story, Book and Tower, which work without the lists, and ahead of
            // default, which needs them.
            case var _ when !HasQuests:
                break; // there would be half a list
            default:
                makeList(index);
                break;
        }
    }

    /// <summary>The server has pushed the details of a quest. They open when the screen is free.</summary>
    public void setOpenQuestDetailsData(QuestPageDataSet page)
    {
        // There is one place only: a second push before the first was shown replaces it.
        m_openQuestDetailsData = page;
        // The pushed page does not enter m_topList; just its state is carried over to the entry
        // there.
        Find(page.getQuestId())?.setState(page.m_state);
    }

    public void openOneshotQuestDetails()
    {
        if (m_openQuestDetailsData is not { } page)
        {
            return;
        }
        // Emptied before the window opens, so that one push opens the details once.
        m_openQuestDetailsData = null;
        Details.SetQuest(page);
        Game.openQuestDetailsWindow();
    }

    /// <summary>Opens the details over the note, with what the player can do there.</summary>
    internal void OpenDetails(QuestPageDataSet page, int openParam, bool canCancel)
    {
        CQuestWindow details = Details;
        details.SetQuest(page);
        details.openLayer(openParam);
        // When a text arrives, canCancel is true only for an active page in m_topList, so pages of
        // the finished list get no cancel button.
        if (canCancel)
        {
            details.setCanncelButton();
        }
        details.setWarpButton(getWarpType(page.getQuestId()));
    }

    private void selectQuestItem(QuestPageDataSet page)
    {
        // True for the states 1 to 3, thus also for finished quests, whose pages are made with an
        // empty text. State 0 shows the text the page already has.
        if (page.isActive())
        {
            RequestText(page, finished: false);
        }
        else
        {
            OpenDetails(page, CQuestWindow.QUESTWINDOW_OPENPARAM_FROM_ADVNOTE, canCancel: false);
        }
    }

    private void OpenTowers()
    {
        PartyRecruitManager recruits = Game.m_partyRecruitManager;
        // Copied now, so that ReopenNote brings the note back as it was at the click, whatever
        // happens to m_openParam later.
        int openParam = m_openParam;
        bool isLocked = Game.isMenuLimit(GameMenu.MID_SHORTCUT);
        // Comes first, so a running tower recruitment can be opened even when the checks below
        // would refuse a new one.
        if (recruits.isRecruitProcessingTower())
        {
            CPartyRecruitInfoWindow info = Game.m_partyRecruitInfoWindow;
            Game.OpenFrom(() => Game.changeExclusiveLayer(info, info.getType(), modeChange: true, param: 0), back: ReopenNote);
        }
        else if (!Game.m_enablePartyRecruit && !Game.isChallengeMapZoneType_LW())
        {
            Say(Texts.NOTE_NO_PARTY_NOW);
        }
        else if (!Game.isPartyOperation() || isLocked)
        {
            // Both reasons can hold at once; the menu lock then decides the message.
            Say(isLocked ? Texts.NOTE_PARTY_LATER : Texts.NOTE_NO_PARTY_NOW);
        }
        else if (recruits.isRecruitProcessing())
        {
            // Tower recruitments were taken above, so this one is for something else.
            Say(Texts.NOTE_RECRUITS_ALREADY);
        }
        else
        {
            Game.OpenFrom(static () => Game.openFinderWindow(isMBox: false), back: ReopenNote);
        }

        void ReopenNote() => Game.openAdventureNoteWindow(openParam);
    }

    private void Say(string message) =>
        m_questWindow!.dialogWindow.open(null, message, Texts.MES_INDEX_COMMON_CLOSE_STR, isLoading: false);

    /// <summary>After it has opened by itself, the note asks whether it should go on doing so.</summary>
    private void openOptionChangeDialog()
    {
        if (!Has(OLP_AUTO_OPEN))
        {
            return;
        }
        // makeList calls this each time, so the flag is cleared before the other checks and the
        // question comes at most once for an opening.
        m_openParam &= ~OLP_AUTO_OPEN;
        string question = Texts.NOTE_KEEP_OPENING;
        // An empty text switches the question off. A highest job level of 5 is not asked yet, 6
        // is.
        if (question.Length == 0 || !Options.getAdventureNoteNotice() || RecordStore.loadAdventureNoteNoticeAgreement()
            || Game.m_myStatus.GetMaxJobLevel() <= HighestBeginnerLevel)
        {
            return;
        }
        DialogWindow dialog = m_questWindow!.dialogWindow;
        dialog.open(
            status =>
            {
                if (status == DialogWindow.Status.ClickButtonLeft)
                {
                    Options.setAdventureNoteNotice(false);
                    Options.save(false);
                }
                // Independent of the button: the tick is saved with either answer, and the check
                // above then keeps the question away.
                if (dialog.checkAgreement)
                {
                    RecordStore.saveAdventureNoteNoticeAgreement();
                }
            },
            question, Texts.NOTE_KEEP_OPENING_NO, Texts.NOTE_KEEP_OPENING_YES, isLoading: false);
        dialog.enableAgreement = true;
    }
}
