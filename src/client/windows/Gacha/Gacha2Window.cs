/*
 * Declares the layer of the draws, under its own control mode and name, as an observer of the item
 * lists. Other code can tell from m_gacha2Window whether the window is open.
 */
namespace yxMobile;

/// <summary>Draws items.</summary>
public sealed partial class Gacha2Window() : ExclusiveLayer(GameDataSet.CTRLMODE_GACHA2_WINDOW, "Gacha2Window"), ISyncItemManagerObserver
{
    /// <summary>Null while it is closed.</summary>
    public Gacha2WindowController? m_gacha2Window;

    public void onSyncItemListUpdate(SyncItemManager.ItemListType itemListType, int reqNo) => NotBuilt.Yet();

    public void onSyncItemListReload(SyncItemManager.ItemListType itemListType) => NotBuilt.Yet();

    public void onSyncItemListDetailLoad(SyncItemManager.ItemListType itemListType, long[] loadIds) => NotBuilt.Yet();
}
