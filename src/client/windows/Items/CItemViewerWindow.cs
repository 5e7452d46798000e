namespace yxMobile;

/// <summary>Looks at items that are not the player's.</summary>
public sealed partial class CItemViewerWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_ITEM_VIEWER_WINDOW, "ItemViewerWindow")
{
    public void cleanup() => NotBuilt.Yet();
}
