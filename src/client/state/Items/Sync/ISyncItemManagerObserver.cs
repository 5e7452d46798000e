/*
 * Receives, by list type, word of applied changes, of lists out of step and of detail loads.
 */
namespace yxMobile;

/// <summary>Hears of changed items.</summary>
public interface ISyncItemManagerObserver
{
    void onSyncItemListUpdate(SyncItemManager.ItemListType itemListType, int reqNo);

    void onSyncItemListReload(SyncItemManager.ItemListType itemListType);

    void onSyncItemListDetailLoad(SyncItemManager.ItemListType itemListType, long[] loadIds);
}
