namespace yxMobile;

/// <summary>Serves others that handle items. It never opens.</summary>
public sealed partial class CItemWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_ITEM_WINDOW, "ItemWindow")
{
    public void cleanup() => NotBuilt.Yet();
}
