namespace yxMobile;

/// <summary>Who spoke last.</summary>
public sealed partial class CChatSpeakerListWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_CHAT_SPEAKER_LIST_WINDOW, "CChatSpeakerListWindow")
{
    public void registerRecvMessage(RecvMessage rm) => NotBuilt.Yet();

    public void recvReportViolatorResultNotify(int result) => NotBuilt.Yet();
}
