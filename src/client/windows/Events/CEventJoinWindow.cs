namespace yxMobile;

/// <summary>Would ask whether to join an event. No event asks for it.</summary>
public sealed class CEventJoinWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_EVENT_JOIN_WINDOW, "EventJoinWindow")
{
    public override bool openLayer(int param) => false;
}
