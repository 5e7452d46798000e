namespace yxMobile;

/// <summary>What the list holds, and what of it may be moved.</summary>
public sealed partial class StorageItemList
{
    /// <summary>The bag as it was when the list was filled.</summary>
    private ItemDataSet?[]? _bag;

    /// <summary>The server has sent the bag anew since the list was filled.</summary>
    public bool IsOutdated => IsBag && _bag != Game.m_itemList;

    private bool IsPostalBox => m_owner.GetStorageItemListType() == SyncItemManager.ItemListType.ITEM_LIST_POSTALSTORAGEBOX;

    /// <summary>Under this the server keeps the list.</summary>
    public SyncItemManager.ItemListType SyncListType => IsBag ? SyncItemManager.ItemListType.ITEM_LIST_ITEMBOX : m_owner.GetStorageItemListType();

    public int GetTotalNum() => m_listData.Sum(static entry => entry.m_checkBoxNum);

    /// <summary>Of all that is chosen.</summary>
    public long GetTotalFee()
    {
        bool isPostalBox = IsPostalBox;
        long fee = 0;
        foreach (ListData entry in m_listData)
        {
            if (entry.m_checkBoxNum >= 1 && GetItemDataSetFromItemId(entry.m_itemId) is { } item)
            {
                fee += entry.m_checkBoxNum * (isPostalBox ? item.nPostalStorageMovePrice : item.nStorageMovePrice);
            }
        }

        return fee;
    }

    /// <returns>What storing one of them costs; null where that is no question.</returns>
    public long? GetFee(ItemDataSet item) => m_owner.StorageType == CStorageWindow.STORAGE_TYPE_GACHA || !IsBag || !IsDeposit ? null
        : IsPostal ? (item.isNftExport() ? item.nPostalStorageMovePrice : null)
        : item.isNoStorage() ? null : item.nStorageMovePrice;

    /// <returns>The pieces of that one entry; 0 when it has gone.</returns>
    public int GetHaveItemNum(long itemId) => GetItemDataSetFromItemId(itemId) is { } item ? PiecesOf(item) : 0;

    /// <returns>The pieces of that kind in the whole list.</returns>
    public int GetHaveItemNum(int itemSrcId) => GetItemDataSetList().Sum(item => item.nItemSrcId == itemSrcId ? PiecesOf(item) : 0);

    public ItemDataSet? GetItemDataSetFromItemId(long itemId) =>
        IsBag ? Game.findItemDataSet(itemId) : Array.Find(m_owner.StoredItems, item => item.lItemId == itemId);

    public ItemDataSet? GetItemDataSetFromItemSrcId(int itemSrcId) => GetItemDataSetList().FirstOrDefault(item => item.nItemSrcId == itemSrcId);

    public ListData? GetItemListData(ItemDataSet item) => m_listData.Find(entry => entry.m_itemId == item.lItemId);

    /// <summary>Why the item has to stay where it is, whatever room there is.</summary>
    public bool IsHeldBack(ItemDataSet item) => item.isDressUpFlagTarget() || item.getEquipPoint() != 0 || item.isOtherClassEquiped()
        || item.nDrAppearanceEquipped != 0 || NeedsIdentityCheck(item);

    /// <summary>Korb ore leaves the bag by post only after an identity check.</summary>
    public bool NeedsIdentityCheck(ItemDataSet item) => IsBag && IsPostal && item.isKorbOre() && Layer.requireEkyc;

    /// <summary>This storage takes no such item.</summary>
    public bool IsRefused(ItemDataSet item) => IsBag && m_owner.StorageType switch
    {
        CStorageWindow.STORAGE_TYPE_SHARE => item.isNoStorage(),
        CStorageWindow.STORAGE_TYPE_POSTAL => !item.isNftExport(),
        _ => false,
    };

    /// <returns>How many of the item the player can choose, by what there is and what the other list still takes.</returns>
    public int GetSelectableNum(ItemDataSet item, bool isFreeCount)
    {
        int held = GetHaveItemNum(item.lItemId);
        StorageItemList other = GetOtherStorage();
        int free = other.NumberOfItemMax - other.NumberOfItemCurrent;
        if (isFreeCount)
        {
            return held;
        }

        if (item.isCategoryEquip())
        {
            return Math.Min(held, free);
        }

        return other.GetHaveItemNum(item.nItemSrcId) == 0 && free < 1 ? 0 : Math.Min(held, GetRoomInStack(item));
    }

    /// <summary>A move never makes a second stack of a kind, so what is chosen of it elsewhere in this list counts too.</summary>
    /// <returns>How many more of the kind the other list takes.</returns>
    public int GetRoomInStack(ItemDataSet item) => item.nMaxStackCnt - GetOtherStorage().GetHaveItemNum(item.nItemSrcId)
        - m_listData.Sum(entry => entry.m_itemSrcId == item.nItemSrcId && entry.m_itemId != item.lItemId ? entry.m_checkBoxNum : 0);

    /// <summary>Takes what there is now. What was chosen stays so, as far as it is still there. Call <see cref="UpdateSelectedItem"/> to show it.</summary>
    public void Refill()
    {
        Dictionary<long, int> chosen = m_listData
            .Where(static entry => entry.m_checkBoxNum > 0)
            .ToDictionary(static entry => entry.m_itemId, static entry => entry.m_checkBoxNum);
        FillEntries();
        foreach (ListData entry in m_listData.Where(static entry => entry.m_isEnableMove))
        {
            entry.m_checkBoxNum = Math.Min(chosen.GetValueOrDefault(entry.m_itemId), GetHaveItemNum(entry.m_itemId));
        }
    }

    private static int PiecesOf(ItemDataSet item) => item.isStackable() ? item.nStackCnt : item.nItemNum;

    private IEnumerable<ItemDataSet> GetItemDataSetList()
    {
        if (!IsBag)
        {
            return m_owner.StoredItems;
        }

        bool isForPost = IsDeposit && IsPostalBox;
        return IsDepositKorbOre || isForPost
            ? Game.makeKorbOreItemList(includeOnlyKorbOre: IsDepositKorbOre)
            : (Game.m_itemList ?? []).OfType<ItemDataSet>();
    }

    private void ResetContents()
    {
        FillEntries();
        _list.Show(m_listData);
    }

    private void FillEntries()
    {
        StorageItemList other = GetOtherStorage();
        Dictionary<int, int> there = other.GetItemDataSetList()
            .GroupBy(static item => item.nItemSrcId, PiecesOf)
            .ToDictionary(static kind => kind.Key, static kind => kind.Sum());
        bool isPrizes = Type == StorageOperationType.GachaStorage, hasRoom = other.NumberOfItem < other.NumberOfItemMax;
        SelectedCount = 0;
        _bag = Game.m_itemList;
        m_listData.Clear();
        m_listData.AddRange(GetItemDataSetList().Select(item => new ListData
        {
            m_itemId = item.lItemId,
            m_itemSrcId = item.nItemSrcId,
            m_isEnableMove = !IsHeldBack(item) && !IsRefused(item)
                && (isPrizes // they can also be exchanged, which takes no room
                    || (hasRoom && (item.isCategoryEquip() ? PiecesOf(item) : item.nMaxStackCnt - there.GetValueOrDefault(item.nItemSrcId)) >= 1)),
        }));
    }
}
