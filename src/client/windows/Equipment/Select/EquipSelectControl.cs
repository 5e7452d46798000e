/*
 * Keeps the list of items that fit one slot of a job, together with its sort bar, its filter and,
 * for garments, the row of pieces in the slot. makeList sets the job, slot and mode, and on its
 * first call it also loads the order and the filter from the options. UpdateList then collects,
 * sorts and filters into m_listData, and ResetContents puts the result on the screen. A new sort
 * type, the switch for other jobs and an applied filter run the same two steps through Renew,
 * while a reversal only turns the present list round.
 */
using static yxMobile.GameDataSet;

namespace yxMobile;

/// <summary>The items that can go into the chosen slot. Its order and its filter outlive the window in the options.</summary>
public sealed partial class EquipSelectControl
{
    private readonly EquipWindowControlBase _window;
    private readonly Flow _page;
    private readonly EquipSort _sort;
    private readonly FilterButton _filterButton;
    private readonly EquipPieces? _pieces;
    private readonly ItemList<ItemDataSet> _rows;
    /// <summary>
    /// Null until the first makeList has run InitFilter; m_isInitSort tells whether it can be used.
    /// </summary>
    private FilterWindowControl? m_filterWindow;
    /// <summary>
    /// InitFilter gives this object to the filter window and to the filter button, and the choice
    /// made there is read back from it. Replacing it later would cut the list off from both.
    /// </summary>
    private FilterWindowControl.FilterSetting m_setting = new();
    private List<ItemDataSet> m_listData = [];
    private ItemDataSet? m_baseItemDataSet;
    private bool m_dressUpFlag, m_appearanceMode, m_isInitSort;

    /// <summary>The worn item was picked last. Picked again it shows the values without it, and then its own once more.</summary>
    private bool m_isSelectedBaseItem;

    private int m_jobId, m_slot, m_selectIndex;
    /// <summary>
    /// Survives initialize and makeList, so a list that is built again can return to the item
    /// picked last.
    /// </summary>
    private long m_lastSelectItemId;

    public EquipSelectControl(Flow pages, EquipWindowControlBase window)
    {
        _window = window;
        _page = pages.Column("Items", Sizes.Small);
        Flow order = _page.Row("Order", Sizes.Small);
        _sort = new(order, offersOtherJobs: !window.IsDressUp, switches: window.IsDressUp ? null : _page.Row("Switches", Sizes.Small));
        _filterButton = new(order);
        // Exists only in a window for garments, which lets makeList use DressUpWindow without a
        // test wherever _pieces is set.
        _pieces = window is EquipDressupWindowControl dressUp ? new(_page, dressUp.OnClickPiece) : null;
        _rows = _page.List<ItemDataSet>("FittingItems", BuildRow);
        _rows.Picked += OnClickItem;
    }

    public Node Area => _page.Node;

    public bool disp
    {
        set => _page.SetShown(value);
    }

    private EquipDressupWindowControl? DressUpWindow => _window as EquipDressupWindowControl;

    /// <summary>It serves the slot of whole outfits.</summary>
    public bool IsSetupSlot => m_slot == ITEM_EQUIP_SLOT_SETUP;

    /// <summary>Nothing is listed until the next <see cref="makeList"/>.</summary>
    public void initialize()
    {
        (m_dressUpFlag, m_jobId, m_slot, m_selectIndex, m_baseItemDataSet) = (false, 0, 0, 0, null);
        release();
    }

    public void release() => m_listData = [];

    /// <param name="itemDataSet">What the slot holds.</param>
    public void makeList(int jobId, int slot, ItemDataSet? itemDataSet, bool dressUpFlag, bool isAppearanceMode)
    {
        (m_jobId, m_slot, m_baseItemDataSet, m_dressUpFlag, m_appearanceMode) = (jobId, slot, itemDataSet, dressUpFlag, isAppearanceMode);
        // A new list forgets earlier presses, so the first press on the worn item shows its own
        // values again.
        m_isSelectedBaseItem = false;
        // Done once, or the handlers would be added again with each list. It has to come after the
        // fields are set, since m_dressUpFlag picks the stored options, and before UpdateList,
        // which needs the order and the filter.
        if (!m_isInitSort)
        {
            InitSort();
            InitFilter();
            m_isInitSort = true;
        }

        // In appearance mode the empty list hides the row of pieces.
        _pieces?.Show(isAppearanceMode ? [] : DressUpWindow!.PiecesOf(slot), itemDataSet);
        UpdateList();
        ResetContents();
    }

    /// <summary>Steps through the rows, round and round.</summary>
    /// <returns>Null when there are none.</returns>
    public ItemDataSet? setNextItem(int addIndex)
    {
        if (m_listData.Count == 0)
        {
            return null;
        }

        // Of five rows, a step of +1 from index 4 gives 0 and a step of -1 from 0 gives 4. A
        // longer step past an end stops at the opposite end and carries nothing over: +3 from 3
        // gives 0, not 1.
        m_selectIndex = m_selectIndex + addIndex is var next && next < 0 ? m_listData.Count - 1 : next >= m_listData.Count ? 0 : next;
        _rows.Chosen = m_selectIndex;
        _rows.ScrollTo(m_selectIndex);
        return m_listData[m_selectIndex];
    }

    /// <summary>
    /// True only for an open filter window, and false while the list of sort types is open. The
    /// test of m_isInitSort comes first because m_filterWindow is null before the first makeList.
    /// </summary>
    public bool isPopupWindowOpen() => m_isInitSort && !_sort.IsOpenSortTypeList && m_filterWindow!.IsOpen;

    public void CloseEquipSort() => _sort.Close();

    public ItemDataSet? getBaseItemDataSet() => m_baseItemDataSet;

    /// <summary>Whether the slot can take the item. Under a whole outfit no other slot of the clothes can change.</summary>
    public bool CheckEquipChangeEnabled(ItemDataSet? item) => DressUpWindow is { } dressUp
        ? IsSetupSlot || !dressUp.IsEquipedSetupItem(m_appearanceMode)
        : item is null || CanWear(item);

    public void SaveStateSort()
    {
        // Before the first makeList the bar does not yet hold the stored order, and saving it
        // would overwrite the player's choice.
        if (!m_isInitSort)
        {
            return;
        }

        // Garments and equipment have separate options; the display of other jobs is stored for
        // equipment alone, as only its bar offers the switch.
        if (m_dressUpFlag)
        {
            Options.SetDressupSortMode(_sort.SortTypeIndex);
            Options.SetDressupIsAscending(_sort.IsLow);
        }
        else
        {
            Options.SetOtherJobDisplay(_sort.IsOtherJobDisplay);
            Options.SetEquipSortMode(_sort.SortTypeIndex);
            Options.SetEquipIsAscending(_sort.IsLow);
        }

        Options.save(force: false);
    }

    /// <summary>
    /// Takes the level and class of the job whose list is open, not those of the class the player
    /// has now.
    /// </summary>
    private bool CanWear(ItemDataSet item) =>
        item.checkEquipLimit(Game.m_myStatus.GetJobLevel(m_jobId), Game.m_myStatus.GetSexBit(), getClassBit(m_jobId));

    private void InitSort()
    {
        if (m_dressUpFlag)
        {
            _sort.Init(Options.GetDressupSortMode(), Options.GetDressupIsAscending(), baseItemData: null);
        }
        else
        {
            _sort.Init(Options.GetOtherJobDisplay(), Options.GetEquipSortMode(), Options.GetEquipIsAscending(), baseItemData: null);
            _sort.AddOnClickOtherJobDisplay(Renew);
        }

        _sort.OnClickSortTypeItem(Renew);
        _sort.AddOnClickReverse(() =>
        {
            // The reversal also sends the entries that switch a look off to the end, and
            // ResetContents brings them back to the top.
            m_listData.Reverse();
            ResetContents();
        });
    }

    private void InitFilter()
    {
        Dictionary<int, string> offered = EquipFilterList.Offer();
        m_setting = m_dressUpFlag
            ? FilterWindowControl.FilterSetting.Restore(offered, Options.GetDressupFilterTypeUp(), Options.GetDressupFilterTypeDown())
            : FilterWindowControl.FilterSetting.Restore(offered, Options.GetEquipFilterUp(), Options.GetEquipFilterDown());
        m_filterWindow = FilterWindowControl.Create(_window.Node);
        m_filterWindow.Init(offered, m_setting, m_dressUpFlag ? Texts.MES_INDEX_EQUIP_DRESSUP_FILTER_WARNING : Texts.MES_INDEX_EQUIP_BASE_FILTER_WARNING);
        m_filterWindow.RegisterApplyCallBack(() =>
        {
            // The filter removes items from m_listData, so a wider choice can only bring them back
            // by collecting the list anew.
            Renew();
            SaveStateFilter();
        });
        _filterButton.Init(m_filterWindow, m_setting, _sort);
    }

    private void SaveStateFilter()
    {
        if (m_dressUpFlag)
        {
            Options.SetDressupFilterTypeUp(m_setting.UpId);
            Options.SetDressupFilterTypeDown(m_setting.DownId);
        }
        else
        {
            Options.SetEquipFilterUp(m_setting.UpId);
            Options.SetEquipFilterDown(m_setting.DownId);
        }

        Options.save(force: false);
    }

    private void Renew()
    {
        UpdateList();
        ResetContents();
    }

    private void UpdateList()
    {
        int ownClass = getClassBit(Game.m_myStatus.GetClassID());
        // Candidates wants exactly the bit of the slot: slot 3 takes items whose nSrcEquipPointBit
        // is 8, but not 12. Outside the appearance type, a window for garments also leaves out
        // those already linked to its set.
        m_listData = _sort.Operator.Sort(Candidates(), _sort.IsLow);
        // With other jobs switched off, the player's own class decides what stays, even when
        // m_jobId is a different job.
        if (!_sort.IsOtherJobDisplay)
        {
            m_listData.RemoveAll(item => !item.checkEquipLimitClass(ownClass));
        }

        // Chosen between the two removals on purpose of order: a list that is empty here has
        // nothing that fits, while one that becomes empty on the next line was emptied by the
        // filter.
        _rows.EmptyText = m_listData.Count == 0 ? Texts.EQUIP_NOTHING_FITS : Texts.EQUIP_ALL_FILTERED;
        m_listData.RemoveAll(item => !m_setting.HasEffectParam(item));
    }

    /// <summary>The newest first, which the order keeps among equals.</summary>
    private IEnumerable<ItemDataSet> Candidates() => Game.mergeDressUpLinkItemDataSet(Game.m_itemList).OfType<ItemDataSet>().Reverse()
        .Where(item => !item.isDressUpFlagTarget() && item.nSrcEquipPointBit == 1 << m_slot && item.isDressUpFlag() == m_dressUpFlag)
        .Where(item => DressUpWindow is not { m_equipType: not EquipDressupWindowControl.EquipType.Appearance } dressUp
            || !item.findSubLinkSetId(dressUp.m_dressupSlotId));
}
