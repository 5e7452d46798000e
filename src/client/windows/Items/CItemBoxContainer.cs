namespace yxMobile;

/// <summary>Brings the items of the bag into the game state.</summary>
public sealed partial class CItemBoxContainer : ISyncItemManagerObserver
{
    public void cleanup() => NotBuilt.Yet();

    public void onSyncItemListUpdate(SyncItemManager.ItemListType itemListType, int reqNo) => NotBuilt.Yet();

    public void onSyncItemListReload(SyncItemManager.ItemListType itemListType) => NotBuilt.Yet();

    public void onSyncItemListDetailLoad(SyncItemManager.ItemListType itemListType, long[] loadIds) => NotBuilt.Yet();
}
