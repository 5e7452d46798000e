/*
 * Holds the shown item list and rebuilds it when the filter or the order changes. OnClickFilter
 * takes a fresh copy from the game, filters it and goes on to OnClickBaseSortType, which sorts it;
 * ItemListUpdate then shows the result and clears the selection. Filter, sort type and direction
 * are written back to Game on the way.
 */
using static yxMobile.ItemCategory;

namespace yxMobile;

/// <summary>Filtering and sorting. The choices outlive the window in the game state.</summary>
public sealed partial class ItemWindowControl_New
{
    private List<ItemDataSet> m_itemDataList = [];

    /// <summary>
    /// A new list, so sorting and reversing leave the game's own order alone, but with the game's
    /// records in it. A missing list gives an empty one, and null entries are skipped.
    /// </summary>
    public static List<ItemDataSet> CreateDataList() => [.. (Game.m_itemList ?? []).OfType<ItemDataSet>()];

    /// <summary>
    /// Usable items are split by isPointItem: point items go to USE, the rest to POTION. ETC is
    /// what none of the tests claims, so a new category needs its test there too. POTION puts the
    /// two automatic entries in front and is therefore never empty.
    /// </summary>
    public static List<ItemDataSet> GetFilteredItem(eCategoryType type, List<ItemDataSet> list) => type switch
    {
        eCategoryType.USE => list.FindAll(static item => item.isCategoryUse() && item.isPointItem()),
        eCategoryType.DRESS_UP => list.FindAll(IsForLooks),
        eCategoryType.ETC => list.FindAll(static item =>
            !(item.isPointItem() || IsForLooks(item) || item.isRepairKit() || item.isForgeKit() || item.isCategoryEquip() || item.isCategoryUse())),
        eCategoryType.POTION =>
            [HealEntries.Make(HealEntries.Hp), HealEntries.Make(HealEntries.Mp), .. list.Where(static item => item.isCategoryUse() && !item.isPointItem())],
        eCategoryType.EQUIP_ALL => list.FindAll(static item => item.isCategoryEquip() && !IsForLooks(item)),
        _ => [.. list],
    };

    /// <summary>A category without items gives way to all of them.</summary>
    public void OnClickFilter(eCategoryType type)
    {
        // Comes before the new list is made, or locks set in this window would vanish from the
        // rows.
        KeepLocks();
        List<ItemDataSet> all = CreateDataList(), kept = GetFilteredItem(type, all);
        (Game.ItemFilterType, m_itemDataList) = kept.Count > 0 ? (type, kept) : (eCategoryType.ALL, all);
        // The filter button is highlighted by the filter in force, not the one asked for, so it
        // stays plain after a fallback to ALL.
        m_filter.Node.Get<ButtonSkin>()!.Kind = Game.ItemFilterType == eCategoryType.ALL ? ButtonKind.Plain : ButtonKind.Reward;
        OnClickBaseSortType();
    }

    public void OnClickFilterOpen()
    {
        m_filterDialog.init(CreateDataList(), GetFilteredItem, ItemWindow_Dialog_Filter.COUNT_TYPE.ITEM_CNT, Game.ItemFilterType);
        Open(m_filterDialog);
    }

    public void OnClickBaseSortType()
    {
        ItemListUpdate(m_sort.Operator.Sort(m_itemDataList, m_sort.IsLow));
        Game.ItemSortType = m_sort.SortTypeIndex;
        Game.ItemSortDir = m_sort.IsLow;
    }

    public void OnClickBaseReverse()
    {
        // Turns the present order round without sorting again. The direction is read from m_sort,
        // not changed here.
        m_itemDataList.Reverse();
        ItemListUpdate(m_itemDataList);
        Game.ItemSortDir = m_sort.IsLow;
    }

    /// <summary>Nothing is chosen afterwards, and the keys begin at the first row.</summary>
    public void ItemListUpdate(List<ItemDataSet> list)
    {
        m_itemDataList = list;
        m_Grid.Show(list);
        if (selectedItem is not null)
        {
            OnClickBack(); // or its buttons would stay, and do nothing
        }

        KeyNaviReset();
        // Set after the grid has the new list, so the place belongs to a row of that list.
        Window.Focus.First = m_Grid.PlaceOf(0);
    }

    private static bool IsForLooks(ItemDataSet item) => item.isDressUpFlag() || item.isDressUpKit();

    private Action<ItemDataSet> BuildRow(Flow row) => new ItemWindowVrItem(row) { OnClickLock = OnClickLock }.SetItemData;

    /// <summary>
    /// Searches the filtered list, so an item hidden by the filter gives null even if the player
    /// owns it.
    /// </summary>
    private ItemDataSet? Listed(long itemId) => m_itemDataList.Find(item => item.lItemId == itemId);

    private void Select(ItemDataSet item)
    {
        selectedItem = item;
        // A repair kit opens the repair flow in place of the info pane; one that isn't an item
        // repair kit is treated as being for dress-up.
        if (item.isRepairKit())
        {
            OnClickedRepairItem(isDressUp: !item.isRepairItemKit());
        }
        else
        {
            InfoUpdate(item);
        }
    }
}
