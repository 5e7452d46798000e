/*
 * Builds the equipment tab and decides what each slot row shows. A pager switches between the slot
 * grid and the potential skills, and PageChanged tells the owner which page is on. SetSlots gives
 * the rows their equip points and has to run before setEquip, which fills one row at a time and
 * reads those points for the looks.
 */
using static yxMobile.CPlayerStatusWindow;
using static yxMobile.GameDataSet;

namespace yxMobile;

/// <summary>The equipment tab: what is worn, the garments over it, the chosen looks, and the potential skills.</summary>
public sealed class PlayerStatusEquipControl
{
    /// <summary>
    /// WholeSetUp is the equip point whose look switch also governs the other rows.
    /// </summary>
    private const int MostSlots = 9, WholeSetUp = 10;

    private readonly Flow _page, _grid;
    private readonly PlayerStatusEquipItem[] _rows;
    private int[] _points = [];

    public PlayerStatusEquipControl(Flow pages)
    {
        _page = pages.Column("Equipment");
        StatusPager pager = new(_page, Texts.STATUS_WORN, Texts.MES_INDEX_EQUIP_WINDOW_TITLE_DRESS, Texts.STATUS_LOOKS, Texts.MES_INDEX_SP_00754);
        _grid = _page.Grid(2, "Slots", Sizes.RowGap);
        _rows = [.. Enumerable.Range(0, MostSlots).Select(index => new PlayerStatusEquipItem(_grid, index))];
        // Created before the handler is attached, because the handler sets its visibility.
        Potentials = new(_page);
        pager.Turned += OnChangedPagerValue;
        pager.Show(0);
    }

    public Action<EquipListType>? PageChanged { get; set; }

    public PlayerStatusPotentialControl Potentials { get; }

    public bool disp
    {
        set => _page.SetShown(value);
    }

    /// <param name="points">The equip point of each row.</param>
    public void SetSlots(int[] points)
    {
        _points = points;
        foreach (PlayerStatusEquipItem row in _rows)
        {
            // Rows beyond the end of the table get 0, which hides them.
            row.EquipPoint = points.ElementAtOrDefault(row.Index);
        }
    }

    /// <summary>Of another player an item shows also where its look is switched off.</summary>
    public void setEquip(EquipListType mode, int index, string name, ItemDataSet? itemData, bool isOwn, Action<int> callbackFunc)
    {
        if (_rows.ElementAtOrDefault(index) is not { } row)
        {
            return;
        }
        // An item of another player with source id 0 counts as an empty slot.
        ItemDataSet? item = isOwn || itemData?.nItemSrcId is not (null or 0) ? itemData : null;
        bool isDressUp = mode != EquipListType.Base;
        // Own looks obey the switches in every case. For another player they are read only when
        // there is no item to show.
        if (mode == EquipListType.Appearance && (isOwn || item is null))
        {
            // With the whole set switched off, a row at point 3 shows as empty. The row at point
            // 10 skips this test and goes by its own switch below, which names the reason in the
            // row.
            if (_points[index] != WholeSetUp && SwitchOf(WholeSetUp, isOwn) != AppearanceOffMode.NONE)
            {
                item = null;
            }
            else if (SwitchOf(_points[index], isOwn) is (AppearanceOffMode.ALL_OFF or AppearanceOffMode.DR_OFF) and var off)
            {
                row.setEquipAppearance(off == AppearanceOffMode.ALL_OFF ? Texts.STATUS_HIDE_PART : Texts.STATUS_NO_DRESS_UP, off);
                return;
            }
        }
        // An own item without a name is shown as an empty slot; another player's is kept.
        row.setEquip(name, isOwn && name.Length == 0 ? null : item, isDressUp, isOwn, callbackFunc);
    }

    private static AppearanceOffMode SwitchOf(int point, bool isOwn)
    {
        return isOwn
            ? Game.getAppearanceOffMode(Game.m_myStatus.GetLinkSetId(), point)
            : (AppearanceOffMode)Game.m_StatusShow.getAppearanceOffAttachMode(point);
    }

    private void OnChangedPagerValue(int value)
    {
        // The pager's value is cast straight to the enum, so the order of the pager titles has to
        // follow EquipListType.
        var mode = (EquipListType)value;
        _grid.SetShown(mode != EquipListType.Potential);
        Potentials.disp = mode == EquipListType.Potential;
        PageChanged?.Invoke(mode);
    }
}
