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
        return isFreeCount ? held : Math.Min(held, GetRoomFor(item));
    }

    /// <returns>How many more of the kind the other list takes beside all that is chosen: its stacks fill up first, and a free slot is room for a stack.</returns>
    public int GetRoomFor(ItemDataSet item)
    {
        StorageItemList other = GetOtherStorage();
        int chosen = m_listData.Sum(entry => entry.m_itemSrcId == item.nItemSrcId ? entry.m_checkBoxNum : 0);
        int slots = other.NumberOfItemMax - other.NumberOfItemCurrent + other.SlotsFor(item, chosen);
        return (slots * MostInSlot(item)) + other.GetRoomInStacks(item) - chosen;
    }

    /// <returns>The slots that all chosen items leave free here, and those that they take in the other list.</returns>
    public (int Leaving, int Arriving) CountSlots()
    {
        StorageItemList other = GetOtherStorage();
        int leaving = m_listData.Sum(entry => entry.m_checkBoxNum < 1 || GetItemDataSetFromItemId(entry.m_itemId) is not { } item ? 0
            : item.isCategoryEquip() ? entry.m_checkBoxNum
            : entry.m_checkBoxNum >= item.nStackCnt ? 1 : 0);
        int arriving = m_listData.GroupBy(static entry => entry.m_itemSrcId, static entry => entry.m_checkBoxNum)
            .Sum(kind => GetItemDataSetFromItemSrcId(kind.Key) is { } item ? other.SlotsFor(item, kind.Sum()) : 0);
        return (leaving, arriving);
    }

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

    /// <returns>The new slots that so many more take here once the stacks of their kind are full.</returns>
    private int SlotsFor(ItemDataSet item, int count) =>
        (Math.Max(count - GetRoomInStacks(item), 0) + MostInSlot(item) - 1) / MostInSlot(item);

    private int GetRoomInStacks(ItemDataSet item) =>
        GetItemDataSetList().Sum(there => there.nItemSrcId == item.nItemSrcId ? MostInSlot(item) - PiecesOf(there) : 0);

    private static int MostInSlot(ItemDataSet item) => item.isCategoryEquip() ? 1 : Math.Max(item.nMaxStackCnt, 1);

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
        bool canLeave = Type == StorageOperationType.GachaStorage // prizes can also be exchanged, which takes no room
            || other.NumberOfItem < other.NumberOfItemMax;
        SelectedCount = 0;
        _bag = Game.m_itemList;
        m_listData.Clear();
        m_listData.AddRange(GetItemDataSetList().Select(item => new ListData
        {
            m_itemId = item.lItemId,
            m_itemSrcId = item.nItemSrcId,
            m_isEnableMove = canLeave && !IsHeldBack(item) && !IsRefused(item),
        }));
    }
}
