/*
 * Keeps a local copy of the prizes that wait on the server. RequestPrizes empties it and asks;
 * onSyncItemListUpdate fills it and refreshes the storage page if that is open.
 * onSyncItemListReload asks again after a loss, but holds back repeats for the same session.
 */
namespace yxMobile;

/// <summary>The prizes that wait, as the server has them.</summary>
public sealed partial class Gacha2Window
{
    /// <summary>
    /// BetweenReloads is in milliseconds, thus 30 seconds.
    /// </summary>
    private const int MostPrizes = 999999, BetweenReloads = 30000, AllOfIt = 3;
    private const SyncItemManager.ItemListType PrizeList = SyncItemManager.ItemListType.ITEM_LIST_BOXGACHA_RECEIVEBOX;

    /// <summary>Null while they are being fetched.</summary>
    public ItemDataSet[]? m_storageItemList;

    private long m_lastSyncDataReloadTime;
    private int m_lastSyncDataReloadSessionId;

    public int StorageMax { get; private set; }

    public SyncItemManager.ItemListType storageItemListType { get; private set; }

    public void onSyncItemListUpdate(SyncItemManager.ItemListType itemListType, int reqNo)
    {
        // Returning here leaves m_storageItemList as it was, so a fetch in progress still reads as
        // null.
        if (itemListType != PrizeList || Game.m_syncItemManager.getSyncItemDataList(itemListType) is not { } list)
        {
            return;
        }

        storageItemListType = itemListType;
        // A missing list becomes an empty array, not null, because null would mean that the fetch
        // still runs. Entries without a data set are left out.
        m_storageItemList = [.. (list.m_itemList ?? []).Select(static entry => entry.m_itemDataSet).OfType<ItemDataSet>()];
        StorageMax = MostPrizes;
        (m_lastSyncDataReloadTime, m_lastSyncDataReloadSessionId) = (0, 0);
        if (View?.m_storageWindow is { IsOpen: true } page)
        {
            page.UpdateInformation();
        }
    }

    /// <summary>Something of the list was lost on its way.</summary>
    public void onSyncItemListReload(SyncItemManager.ItemListType itemListType)
    {
        if (itemListType != PrizeList || Game.m_syncItemManager.getSyncItemDataList(itemListType) is not { } list)
        {
            return;
        }

        long now = JavaSystem.currentTimeMillisStatic();
        // For the same session, 10000 ms after the last request is too soon and 30000 ms is
        // enough; another session id may ask at once.
        bool isAsked = list.m_syncSessionId == m_lastSyncDataReloadSessionId && now - m_lastSyncDataReloadTime < BetweenReloads;
        if (!isAsked && View?.m_selectedGachaInfo is { } box)
        {
            Requests.clientBoxGachaReceiveBoxInfo(box.gachaId, 0, AllOfIt);
            (m_lastSyncDataReloadTime, m_lastSyncDataReloadSessionId) = (now, list.m_syncSessionId);
        }
    }

    public void onSyncItemListDetailLoad(SyncItemManager.ItemListType itemListType, long[] loadIds)
    {
    }

    /// <summary>Asks for the prizes of a box; they have come when <see cref="m_storageItemList"/> is there.</summary>
    public void RequestPrizes(Gacha2Info box)
    {
        // Emptied before asking, so that old prizes are not taken for the answer.
        m_storageItemList = null;
        Requests.clientBoxGachaReceiveBoxInfo(box.gachaId, 0, AllOfIt);
    }
}
