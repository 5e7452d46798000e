using static Wire.ProtocolIds;

namespace yxMobile;

/// <summary>Keeps the nine item lists of the own character as the server has them, and tells its observers of each change. Main thread.</summary>
public sealed partial class SyncItemManager : IRecvMessageObserver
{
    public enum ItemListType
    {
        /// <summary>What the character carries.</summary>
        ITEM_LIST_ITEMBOX = 1,
        ITEM_LIST_STORAGEBOX = 2,
        ITEM_LIST_DELIVERYBOX = 3,
        ITEM_LIST_SHAREDSTORAGEBOX = 4,
        ITEM_LIST_STORAGEBOXFORDRESSUP = 5,
        ITEM_LIST_STORAGEBOXDRESSUPLINK = 6,
        ITEM_LIST_POSTALSTORAGEBOX = 7,
        ITEM_LIST_ITEMVIEWERBOX = 8,
        ITEM_LIST_BOXGACHA_RECEIVEBOX = 9
    }

    /// <summary>Details that are on their way are wanted this often before they are requested again.</summary>
    private const int DetailRequestPatience = 4;

    private readonly List<ISyncItemManagerObserver> m_obsList = [];

    /// <summary>In the order of their types.</summary>
    private readonly SyncItemDataList[] _lists = Array.ConvertAll(Enum.GetValues<ItemListType>(), static type => new SyncItemDataList(type));

    /// <summary>Empties all lists.</summary>
    public void cleanup()
    {
        foreach (SyncItemDataList list in _lists)
        {
            list.clearList();
        }
    }

    public void cleanupGameMain() => cleanup();

    /// <summary>Another character plays.</summary>
    public void startCharacterCleanUp() => cleanup();

    /// <returns>Null for an unknown type.</returns>
    public SyncItemDataList? getSyncItemDataList(ItemListType itemListType) => _lists.ElementAtOrDefault((int)itemListType - 1);

    public void addObserver(ISyncItemManagerObserver obs)
    {
        if (!m_obsList.Contains(obs))
        {
            m_obsList.Add(obs);
        }
    }

    public void registerRecvMessage(RecvMessage rm)
    {
        rm.addRecvProcMap(SV_SYNC_ITEMDATA_LIST_NOTIFY, this, GameDataSet.GAMEMODE.MAIN, nameof(SyncItemManager));
        rm.addRecvProcMap(SV_SYNC_ITEMDATA_OPERATION_NOTIFY, this, GameDataSet.GAMEMODE.MAIN, nameof(SyncItemManager));
    }

    /// <summary>Has the observers request the details of those among the first <paramref name="num"/> entries that lack them.</summary>
    /// <returns>False for an unknown list.</returns>
    public bool loadItemDetail(ItemListType itemListType, long[]? idList, int num)
    {
        if (getSyncItemDataList(itemListType) is not { } list)
        {
            return false;
        }
        var requests = new List<long>();
        bool somePresent = false;
        foreach (long id in (idList ?? []).Take(num))
        {
            if (list.getSyncItemDataSetFromSyncDataId(id)?.m_itemDataSet is not { } item)
            {
                continue;
            }
            if (item.bDetailInfo)
            {
                somePresent = true;
                continue;
            }
            if (list.nowLoadingDetail(id) is 0 or >= DetailRequestPatience)
            {
                requests.Add(id);
            }
            list.addLoadingDetail(id);
        }
        if (requests.Count > 0)
        {
            observerOnDetailLoad(itemListType, [.. requests]);
        }
        if (somePresent)
        {
            observerOnUpdate(itemListType, reqNo: 0);
        }
        return true;
    }

    private void observerOnUpdate(ItemListType type, int reqNo) => m_obsList.ForEach(obs => obs.onSyncItemListUpdate(type, reqNo));

    private void observerOnReload(ItemListType type) => m_obsList.ForEach(obs => obs.onSyncItemListReload(type));

    private void observerOnDetailLoad(ItemListType type, long[] ids) => m_obsList.ForEach(obs => obs.onSyncItemListDetailLoad(type, ids));
}
