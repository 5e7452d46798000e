/*
 * Gives the viewer of foreign items its place as an exclusive layer under its own control mode. It
 * also takes part in item synchronisation as an observer, and has an entry point for stock
 * notices.
 */
namespace yxMobile;

/// <summary>Looks at items that are not the player's.</summary>
public sealed partial class CItemViewerWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_ITEM_VIEWER_WINDOW, "ItemViewerWindow"), ISyncItemManagerObserver
{
    public void cleanup() => NotBuilt.Yet();

    public void onSyncItemListUpdate(SyncItemManager.ItemListType itemListType, int reqNo) => NotBuilt.Yet();

    public void onSyncItemListReload(SyncItemManager.ItemListType itemListType) => NotBuilt.Yet();

    public void onSyncItemListDetailLoad(SyncItemManager.ItemListType itemListType, long[] loadIds) => NotBuilt.Yet();

    public void recvStockInfoNotify(BinaryAdapter body) => NotBuilt.Yet();
}
