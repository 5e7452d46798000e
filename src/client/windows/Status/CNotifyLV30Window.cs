namespace yxMobile;

/// <summary>Tells that level 30 was reached.</summary>
public sealed partial class CNotifyLV30Window() : ExclusiveLayer(GameDataSet.CTRLMODE_NOTIFY_LV30_WINDOW, "NotifyLV30Window")
{
    public void initialize() => NotBuilt.Yet();
}
