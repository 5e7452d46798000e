using static Wire.ProtocolIds;

namespace yxMobile;

/// <summary>The list of speakers, and the wait for the answer to a report.</summary>
public sealed class CChatSpeakerListWindow()
    : WindowLayer<ChatSpeakerListWindow>(GameDataSet.CTRLMODE_CHAT_SPEAKER_LIST_WINDOW, nameof(CChatSpeakerListWindow)),
    IRecvMessageObserver, IReportViolatorRecvMessageObserver
{
    public const int REQUEST_REPORT_TIMEOUT_SEC = 30;

    /// <summary>The answer to a report that says: wait for another.</summary>
    private const int StillWorking = 2;

    private long m_sendStartTime;

    /// <summary>A report is out.</summary>
    public bool m_netSending { get; private set; }

    public bool m_infinityWaiting { get; private set; }

    public void registerRecvMessage(RecvMessage rm)
    {
        foreach (int id in (int[])[SV_GET_PCSTATUS_RESULT10, SV_GET_PCSTATUS_RESULT11, SV_GET_PCSTATUS_RESULT12])
        {
            rm.addRecvProcMap(id, this, GameDataSet.GAMEMODE.MAIN, nameof(CChatSpeakerListWindow));
        }
    }

    public override bool keyEventProceed(MultiKeyInput mkeyInput) => View is { } view && (m_infinityWaiting || view.KeyEventProceed(mkeyInput));

    public override bool proceed(float oneFrameSpeed)
    {
        long seconds = (JavaSystem.currentTimeMillisStatic() - m_sendStartTime) / 1000;
        if (m_netSending && !m_infinityWaiting && seconds >= REQUEST_REPORT_TIMEOUT_SEC)
        {
            View?.ReportDialog?.OnTimeOut((int)seconds);
            clearNetStatus();
        }
        return isOpenLayer();
    }

    public void startNet() => (m_netSending, m_infinityWaiting, m_sendStartTime) = (true, false, JavaSystem.currentTimeMillisStatic());

    public void clearNetStatus() => (m_netSending, m_infinityWaiting, m_sendStartTime) = (false, false, 0);

    public void recvReportViolatorResultNotify(int result)
    {
        if (!m_netSending)
        {
            return;
        }
        if (result == StillWorking)
        {
            m_infinityWaiting = true;
            return;
        }
        View?.ReportDialog?.OpenResult(result);
        clearNetStatus();
    }

    /// <summary>Another player's status.</summary>
    public void recvMessage(int protocolType, BinaryAdapter binAdp)
    {
        if (!isOpenLayer())
        {
            return;
        }
        PlayerDataSet shown = Game.m_StatusShow;
        int characterId = binAdp.readInt32();
        shown.Clear();
        int count = binAdp.readInt16();
        if (count <= 0)
        {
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
        for (; count > 0 && binAdp.leftSize() > 0; count--)
        {
            read(binAdp);
        }
        shown.SetCharacterID(characterId);
    }

    protected override ChatSpeakerListWindow? Open(int param)
    {
        if (m_infinityWaiting)
        {
            return null;
        }
        ChatSpeakerListWindow view = OpenTemplate(ChatSpeakerListWindow.Path);
        view.ReportObserver = this;
        view.InitAccountList();
        return view;
    }
}
