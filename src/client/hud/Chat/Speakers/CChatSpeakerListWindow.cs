/*
 * Opens the speaker list and stands between it and the server. Status answers go into the shared
 * Game.m_StatusShow, report results into the view's report dialog. registerRecvMessage has to run
 * first, since it routes the three status messages here. A report's wait begins in startNet, may
 * be extended by interim answers, and ends with a final result or with the closing of the window.
 */
using static Wire.ProtocolIds;

namespace yxMobile;

/// <summary>The list of speakers, and the wait for the answer to a report.</summary>
public sealed class CChatSpeakerListWindow()
    : WindowLayer<ChatSpeakerListWindow>(GameDataSet.CTRLMODE_CHAT_SPEAKER_LIST_WINDOW, nameof(CChatSpeakerListWindow)),
    IRecvMessageObserver, IReportViolatorRecvMessageObserver
{
    /// <summary>The answer to a report that says: wait for another.</summary>
    private const int StillWorking = 2;

    private readonly AnswerWait _report = new();

    public void registerRecvMessage(RecvMessage rm)
    {
        foreach (int id in (int[])[SV_GET_PCSTATUS_RESULT10, SV_GET_PCSTATUS_RESULT11, SV_GET_PCSTATUS_RESULT12])
        {
            rm.addRecvProcMap(id, this, GameDataSet.GAMEMODE.MAIN, nameof(CChatSpeakerListWindow));
        }
    }

    public override bool keyEventProceed(MultiKeyInput mkeyInput) => View?.KeyEventProceed(mkeyInput) == true;

    public void startNet() => _report.Begin(() => View?.ReportDialog?.OnTimeOut((int)AnswerWait.UsualTime));

    public void recvReportViolatorResultNotify(int result)
    {
        // An interim answer only prolongs the wait and leaves the dialog as it is. A final one is
        // shown only if End returns true.
        if (result == StillWorking)
        {
            _report.Extend();
        }
        else if (_report.End())
        {
            View?.ReportDialog?.OpenResult(result);
        }
    }

    /// <summary>Another player's status.</summary>
    public void recvMessage(int protocolType, BinaryAdapter binAdp)
    {
        // With the window closed the answer is dropped before anything is cleared, so the shared
        // status keeps what it held.
        if (!isOpenLayer())
        {
            return;
        }
        PlayerDataSet shown = Game.m_StatusShow;
        int characterId = binAdp.readInt32();
        // Cleared before the count is looked at, so an answer without records leaves an empty
        // status and not that of the player shown before.
        shown.Clear();
        int count = binAdp.readInt16();
        if (count <= 0)
        {
            // Without records the next number is a reason: 1 gives the "not fallen" text, anything
            // else "not loaded".
            Game.m_InfoDlgMan.startClientOnlyDialog(binAdp.readInt32() == 1
                ? Texts.STATUS_NOT_FALLEN : Texts.STATUS_NOT_LOADED, canClose: true, noWait: false);
            return;
        }
        Func<BinaryAdapter, bool> read = protocolType switch
        {
            SV_GET_PCSTATUS_RESULT10 => shown.SetStatusV2,
            SV_GET_PCSTATUS_RESULT11 => shown.SetStatusPLS11,
            _ => shown.SetStatusPLS12,
        };
        // Ends at whichever runs out first, the count or the bytes: a count of 3 with bytes for
        // two records reads two.
        for (; count > 0 && binAdp.leftSize() > 0; count--)
        {
            read(binAdp);
        }
        shown.SetCharacterID(characterId);
    }

    protected override ChatSpeakerListWindow? Open(int param)
    {
        ChatSpeakerListWindow view = OpenTemplate(ChatSpeakerListWindow.Path);
        // Makes this window the observer that OpenAccountReportDialog hands to the dialog.
        view.ReportObserver = this;
        view.InitAccountList();
        return view;
    }

    protected override void Closed() => _report.End();
}
