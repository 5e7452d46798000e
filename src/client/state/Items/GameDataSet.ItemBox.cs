namespace yxMobile;

/// <summary>What the own character carries. Searches and counts skip empty entries and take a missing list as empty.</summary>
public sealed partial class GameDataSet
{
    public readonly SyncItemManager m_syncItemManager = new();

    /// <summary>Replaced whole by each sync; null before the first.</summary>
    public ItemDataSet?[]? m_itemList;

    /// <summary>Where the item of the right hand stands in the list; -1 when it must be looked for.</summary>
    public int m_itemListIndexCache_RightHand = -1;
    private int m_itemSlotMax, m_itemUsedSlotNum;
    private int m_itemDressUpCompKitCount, m_itemDressUpSepKitCount;

    /// <summary>Items that are new in the collection.</summary>
    private int m_updateCollectCount_Item;

    // What the item window was last set to
    public int ItemSortType { get; set; }

    public bool ItemSortDir { get; set; }

    public ItemCategory.eCategoryType ItemFilterType { get; set; } = ItemCategory.eCategoryType.ALL;

    /// <summary>The entries that are not empty. Enumerating allocates nothing.</summary>
    private PresentItems BoxItems => new(m_itemList);

    public void setItemList(ItemDataSet?[]? itemList, int slotMax, int usedSlotNum) =>
        (m_itemList, m_itemSlotMax, m_itemUsedSlotNum) = (itemList, slotMax, usedSlotNum);

    public void UpdateItemSlotMax(int max) => m_itemSlotMax = max;

    public int getItemSlotMax() => m_itemSlotMax;

    public int getItemUsedSlotNum() => m_itemUsedSlotNum;

    public void setItemDressUpCompKitCount(int count) => m_itemDressUpCompKitCount = count;

    public int getItemDressUpCompKitCount() => m_itemDressUpCompKitCount;

    [Spare]
    public int getItemDressUpCompKitCountTotal() => getItemDressUpCompKitCount() + m_myStatus.getNumDeliDUCompKit();

    public void setItemDressUpSepKitCount(int count) => m_itemDressUpSepKitCount = count;

    [Spare]
    public int getItemDressUpSepKitCountTotal() => m_itemDressUpSepKitCount + m_myStatus.getNumDeliDUSepKit();

    public int getHaveItemNum(ItemDataSet item) => getHaveItemNum(item.nItemSrcId);

    /// <returns>The pieces of that kind in all entries.</returns>
    public int getHaveItemNum(int itemSrcId) => SumOverItems(itemSrcId, static (item, kind) => item.nItemSrcId == kind ? PiecesOf(item) : 0);

    /// <returns>The pieces of that kind, beside the most in a slot unless they fill more than one.</returns>
    public string getHaveItemText(ItemDataSet item) =>
        getHaveItemNum(item) is var held && held > item.nMaxStackCnt ? $"{held}" : $"{held} / {item.nMaxStackCnt}";

    /// <returns>The pieces in that one entry.</returns>
    public int GetHaveItemNum(long itemId) => findItemDataSet(itemId) is { } item ? PiecesOf(item) : 0;

    public int countItemListValidNum() => SumOverItems(0, static (_, _) => 1);

    public int getEquipItemNum() => SumOverItems(ITEM_CATEGORY_EQUIP, static (item, category) => item.nCategory == category ? 1 : 0);

    /// <param name="category">A code of <see cref="searchItemCategory"/>.</param>
    [Spare]
    public int countItemNum(int category) => SumOverItems(category, static (item, code) => IsInCategory(code, item) ? item.nItemNum : 0);

    public long getMedalTradeCoinNum() => findItemDataSet(TRADE_MEDAL_ITEM_SRCID)?.nStackCnt ?? 0;

    /// <summary>For rewards, which the server tells by their names.</summary>
    public ItemDataSet? findItemDataSet(string name) => Array.Find(m_itemList ?? [], item => item?.stName == name);

    public ItemDataSet? findItemDataSet(long itemId) => indexOfItemDataSet(itemId) is var index and >= 0 ? m_itemList![index] : null;

    /// <returns>The first entry of that kind.</returns>
    public ItemDataSet? findItemDataSet(int itemSrcId)
    {
        foreach (ItemDataSet item in BoxItems)
        {
            if (itemSrcId != 0 && item.nItemSrcId == itemSrcId)
            {
                return item;
            }
        }
        return null;
    }

    /// <returns>-1 for none.</returns>
    public int indexOfItemDataSet(long itemId)
    {
        for (int i = 0; itemId != 0 && i < m_itemList?.Length; i++)
        {
            if (m_itemList[i]?.lItemId == itemId)
            {
                return i;
            }
        }
        return -1;
    }

    /// <summary>Looks among the garments that belong to sets first, then in the item box.</summary>
    public ItemDataSet? findLinkItemDataSet(long itemId) => m_itemList is null ? null : findLinkItemDataSetOnly(itemId) ?? findItemDataSet(itemId);

    public ItemDataSet? findLinkItemDataSetOnly(long itemId) => itemId == 0 ? null : m_syncItemManager
        .getSyncItemDataList(SyncItemManager.ItemListType.ITEM_LIST_STORAGEBOXDRESSUPLINK)!
        .getSyncItemDataSetFromSyncDataId(itemId)?.m_itemDataSet;

    /// <param name="includeOnlyKorbOre">True for the ores, false for all the rest.</param>
    public ItemDataSet[] makeKorbOreItemList(bool includeOnlyKorbOre) => [.. ItemsWhere(item => item.isKorbOre() == includeOnlyKorbOre)];

    private static int PiecesOf(ItemDataSet item) => item.isStackable() ? item.nStackCnt : item.nItemNum;

    private IEnumerable<ItemDataSet> ItemsWhere(Func<ItemDataSet, bool> wanted) => OwnItems.Where(wanted);

    /// <param name="argument">Handed to each call, so that callers in every frame need no closure.</param>
    private int SumOverItems(int argument, Func<ItemDataSet, int, int> value)
    {
        int sum = 0;
        foreach (ItemDataSet item in BoxItems)
        {
            sum += value(item, argument);
        }
        return sum;
    }

    private struct PresentItems(ItemDataSet?[]? entries)
    {
        private int _index = -1;

        public readonly ItemDataSet Current => entries![_index]!;

        public readonly PresentItems GetEnumerator() => this;

        public bool MoveNext()
        {
            while (++_index < entries?.Length)
            {
                if (entries[_index] is not null)
                {
                    return true;
                }
            }
            return false;
        }
    }
}
