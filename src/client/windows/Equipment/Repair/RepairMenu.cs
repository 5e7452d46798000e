/*
 * Lists the garments or the equipment that the player can have mended, and shows the details and
 * the price of the piece that was picked. Init hides the details, loads the stored order and
 * builds the list; the window must have set its type before that, since both the order and the
 * item filter depend on it. A pick fills the details first and the footer after them, because the
 * footer reads the piece from there. Once a piece is mended, UpdateBaseItem exchanges it in the
 * list without sorting again.
 */
namespace yxMobile;

/// <summary>The pieces that can be mended, and beside them the chosen one with what it would cost.</summary>
public sealed class RepairMenu
{
    private const int DetailWidth = 440;

    private readonly RepairWindow m_repairWindow;
    private readonly Flow _page, _choose, _chosen;
    private readonly RepairEquipSort m_sort;
    private readonly ItemList<ItemDataSet> _list;
    private readonly BaseItemRepairInfo m_baseRepairInfo;
    private readonly RepairFooter m_footer;
    /// <summary>
    /// The pieces in the order of the rows; a reversal and a finished repair change this list in
    /// place.
    /// </summary>
    private List<ItemDataSet> m_baseItemList = [];

    /// <summary>Clicked last: keys come back to it.</summary>
    private long _lastItemId;

    public RepairMenu(Flow pages, RepairWindow window)
    {
        m_repairWindow = window;
        _page = pages.Row("RepairMenu").Grow();
        (Flow left, Flow detail) = _page.ListAndDetail(detailWidth: DetailWidth);
        m_sort = new(left.Row("Sorting", Sizes.Small));
        _list = left.List<ItemDataSet>("Items", row => new RepairBaseItem(row, window).Init);
        _list.EmptyText = Texts.REPAIR_NOTHING;
        _list.Picked += OnClickBaseItem;
        Flow panes = detail.Pile("Panes").Grow();
        _choose = panes.Column("Choose").Grow();
        _choose.SayNothingChosen(Texts.REPAIR_CHOOSE, "BT_CMN_MENUREPAIR");
        _chosen = panes.Column("Chosen").Grow();
        m_baseRepairInfo = new(_chosen);
        m_footer = new(_chosen, window, m_baseRepairInfo);
        m_sort.OnClickSortTypeItem(OnClickBaseSortType);
        m_sort.AddOnClickReverse(OnClickBaseReverse);
    }

    public enum eRepairMenuState
    {
        SELECT_BASE, SELECTED_BASE, CONFIRM, RESULT
    }

    public void SetShown(bool shown) => _page.SetShown(shown);

    /// <summary>Nothing is chosen then.</summary>
    public void Init()
    {
        // Goes first, so that ShowList finds the details hidden and marks no row for a piece
        // picked on an earlier visit.
        ChangeActiveView(eRepairMenuState.SELECT_BASE);
        LoadStateSort();
        UpdateList();
        // FindIndex gives -1 when the piece clicked last is not in this list, as after a change
        // from equipment to garments, and Max turns that into the first row.
        _list.GiveKeys(Math.Max(m_baseItemList.FindIndex(item => item.lItemId == _lastItemId), 0));
    }

    public void ChangeActiveView(eRepairMenuState state)
    {
        // CONFIRM and RESULT pass through here without effect and leave the panes as they are.
        if (state is eRepairMenuState.SELECT_BASE or eRepairMenuState.SELECTED_BASE)
        {
            _choose.SetShown(state == eRepairMenuState.SELECT_BASE);
            _chosen.SetShown(state == eRepairMenuState.SELECTED_BASE);
        }
    }

    public void LoadStateSort()
    {
        if (m_repairWindow.IsDressUp)
        {
            m_sort.Init(Options.GetDressUpRepairSortMode(), Options.GetDressUpRepairIsAscending(), dressUp: true);
        }
        else
        {
            m_sort.Init(Options.GetEquipRepairSortMode(), Options.GetEquipRepairIsAscending(), dressUp: false);
        }
    }

    public void SaveStateSort()
    {
        // The type is compared twice instead of asking IsDressUp, because the top menu and the
        // list of kits belong to neither order and must not overwrite the one for equipment.
        if (m_repairWindow.m_currentWindowType == RepairWindow.eRepairWindowType.REPAIR_DRESS_UP)
        {
            Options.SetDressUpRepairSortMode(m_sort.SortTypeIndex);
            Options.SetDressUpRepairIsAscending(m_sort.IsLow);
        }
        else if (m_repairWindow.m_currentWindowType == RepairWindow.eRepairWindowType.REPAIR_EQUIP)
        {
            Options.SetEquipRepairSortMode(m_sort.SortTypeIndex);
            Options.SetEquipRepairIsAscending(m_sort.IsLow);
        }

        Options.save(force: false);
    }

    /// <summary>Also what is whole: the player sees that it is.</summary>
    public List<ItemDataSet> MakeList() => Game.m_itemList is null ? [] :
        [.. Game.mergeDressUpLinkItemDataSet(Game.m_itemList).OfType<ItemDataSet>().Where(m_repairWindow.IsDressUp ? IsDressUp : IsEquipment)];

    public void UpdateList()
    {
        m_baseItemList = m_sort.Operator.Sort(MakeList(), m_sort.IsLow);
        ShowList();
    }

    public void OnClickBaseSortType() => UpdateList();

    public void OnClickBaseReverse()
    {
        // Nothing is sorted anew here: the whole order is turned round, pieces of equal rank
        // included.
        m_baseItemList.Reverse();
        ShowList();
    }

    public void OnClickBaseItem(ItemDataSet item)
    {
        _lastItemId = item.lItemId;
        m_baseRepairInfo.Init(item);
        m_footer.Init(RepairCost.Of(item));
        ChangeActiveView(eRepairMenuState.SELECTED_BASE);
    }

    /// <summary>The piece has been mended: its row and the details show it as the server has it now.</summary>
    public void UpdateBaseItem(long itemId)
    {
        if (Game.findLinkItemDataSet(itemId) is { } item)
        {
            int index = m_baseItemList.FindIndex(one => one.lItemId == itemId);
            if (index >= 0)
            {
                // The row gets the same object as the details below, so both show the same
                // durability; a piece that is no longer listed still updates the details.
                m_baseItemList[index] = item;
            }

            _list.Refresh();
            m_baseRepairInfo.Init(item);
        }

        // A cost of 0 disables the button, so the piece just mended cannot be sent again from
        // here. This also happens when the piece was not found above.
        m_footer.Init(cost: 0);
        _list.GiveKeys(m_baseItemList.FindIndex(one => one.lItemId == itemId), scrolls: EventCamera.Scheme == Scheme.Controller);
    }

    /// <summary>What the details show stays marked, and in sight.</summary>
    private void ShowList()
    {
        // The details keep their piece while their pane is hidden, so the pane has to be active
        // before that piece counts as chosen; otherwise -1 stands for no row.
        int chosen = _chosen.Node.Active ? m_baseItemList.FindIndex(item => item.lItemId == m_baseRepairInfo.baseItem?.lItemId) : -1;
        _list.Show(m_baseItemList, chosen);
        if (chosen >= 0)
        {
            _list.ScrollTo(chosen);
        }
    }

    private static bool IsDressUp(ItemDataSet item) => item.isDressUpFlag();

    /// <summary>
    /// Garments are excluded here and required above, so no piece is in both lists. Equipment whose
    /// rarity gives the image id -1 is left out as well.
    /// </summary>
    private static bool IsEquipment(ItemDataSet item) =>
        !item.isDressUpFlag() && item.isCategoryEquip() && Game.m_reinforceWindow.getRareImageId(item.nRareId) != -1;
}
