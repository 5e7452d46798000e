namespace yxMobile;

/// <summary>The storages.</summary>
public sealed partial class CStorageWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_STORAGE_WINDOW, "StorageWindow"), ISyncItemManagerObserver
{
    public int m_npcId;

    /// <summary>Null while it is closed.</summary>
    public Behaviour? m_view;

    public void cleanup() => NotBuilt.Yet();

    public void registerRecvMessage(RecvMessage rm) => NotBuilt.Yet();

    public void onSyncItemListUpdate(SyncItemManager.ItemListType itemListType, int reqNo) => NotBuilt.Yet();

    public void onSyncItemListReload(SyncItemManager.ItemListType itemListType) => NotBuilt.Yet();

    public void onSyncItemListDetailLoad(SyncItemManager.ItemListType itemListType, long[] loadIds) => NotBuilt.Yet();
}
