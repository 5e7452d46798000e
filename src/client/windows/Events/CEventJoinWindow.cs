namespace yxMobile;

/// <summary>Asks whether to join an event.</summary>
public sealed partial class CEventJoinWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_EVENT_JOIN_WINDOW, "EventJoinWindow");
