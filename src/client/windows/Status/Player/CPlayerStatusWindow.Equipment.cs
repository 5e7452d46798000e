/*
 * Fills the rows of the equipment tab and moves the item detail through them. Two kinds of index
 * meet here: a position in the slot table, which rows and m_eqListIndex use, and an index into the
 * own item list, which getMyEquipListIndex finds for each position. EquipListMode decides which
 * slot table applies and which item of a slot is taken, so a change of mode gives positions a new
 * meaning. FillRows, the click and the flicks all get their items through getEquipItemDataSet,
 * which searches the own items or the shown player's lists.
 */
namespace yxMobile;

/// <summary>Which item stands in which row of the equipment tab, and the steps of the item detail through those rows.</summary>
public sealed partial class CPlayerStatusWindow
{
    /// <summary>
    /// Length of the result of getMyEquipListIndex. The slot table must not be longer, or writing a
    /// position would run past the array.
    /// </summary>
    private const int OwnEquipEntries = 16;

    /// <summary>The position in the slot table whose detail is shown.</summary>
    private int m_eqListIndex;

    public enum EquipListType
    {
        Base, DressUp, Appearance, Potential
    }

    /// <summary>Setting it fills the list anew.</summary>
    public EquipListType EquipListMode
    {
        get;
        set
        {
            // Stored before the list is filled, because ListsDressUp and FillRows read the mode
            // back.
            field = value;
            if (value == EquipListType.Potential)
            {
                setPotentialList();
            }
            else if (View is { } view)
            {
                FillRows(view.playerStatusEquipControl);
            }
        }
    }

    /// <summary>
    /// The appearance list shares the slot table of the dress-up list, so both modes count the same
    /// positions.
    /// </summary>
    private bool ListsDressUp => EquipListMode is EquipListType.DressUp or EquipListType.Appearance;

    public static int getMyItemListNum() => Game.countItemListValidNum();

    /// <summary>The equip points of the current list, in the order of its rows.</summary>
    public int[] getItemEquipSlotTable() => Game.getItemEquipSlotTable(ListsDressUp, ListsDressUp, dispSetupAppearanceOff: false);

    /// <returns>For each position of the slot table the index of the worn item in the own item list, or -1.</returns>
    public int[] getMyEquipListIndex()
    {
        int[] indexes = [.. Enumerable.Repeat(-1, OwnEquipEntries)];
        ItemDataSet?[] items = Game.m_itemList ?? [];
        int count = getMyItemListNum();
        foreach ((int position, int point) in getItemEquipSlotTable().Index())
        {
            // Searches only the valid part of the list, and the first item at the point wins. The
            // count must not exceed the array, or FindIndex throws; for a missing list it
            // therefore has to be 0.
            indexes[position] = Array.FindIndex(items, 0, count, item => item?.getEquipPoint() == point);
        }
        return indexes;
    }

    /// <summary>
    /// A point that the current table lacks gives position -1, which getMyEquipData answers with
    /// null.
    /// </summary>
    public ItemDataSet? getMyEquipItem(int equipPoint) => getMyEquipData(Array.IndexOf(getItemEquipSlotTable(), equipPoint));

    /// <summary>
    /// The cast turns -1 into 4294967295, so a single comparison rejects negative and too large
    /// positions. An empty slot, marked -1 in the index list, also gives null.
    /// </summary>
    public ItemDataSet? getMyEquipData(int index) =>
        (uint)index < OwnEquipEntries && getMyEquipListIndex()[index] is >= 0 and var item ? Game.m_itemList![item] : null;

    /// <param name="index">A position in the slot table.</param>
    public ItemDataSetWork getEquipItemDataSet(int index)
    {
        // The position is not checked, so it must lie within the current table.
        int point = getItemEquipSlotTable()[index];
        if (_isOwn)
        {
            (ItemDataSet? worn, ItemDataSet? dress) = OwnItemsAt(point);
            ItemDataSet?[] looks = Game.getAppearanceDataSetList(Game.m_myStatus.GetClassID(), dispSetup: true, dispSetupAppearanceOff: false);
            // Looks are found by position and not by equip point; a list that is too short gives
            // null.
            return new(worn, dress, looks.ElementAtOrDefault(index));
        }
        PlayerDataSet other = Game.m_StatusShow;
        return new(Among(other.itemBaseEquip), Among(other.itemDressupEquip), Among(other.m_appearanceItemEquip));

        // An entry with the right point counts only if it has one of the two names; otherwise the
        // search goes on.
        ItemDataSet? Among(ItemDataSet?[]? items) =>
            items?.FirstOrDefault(item => item?.getEquipPoint() == point && (item.isName() || item.isDressUpItemName()));
    }

    public ItemDataSet? eqDataGet(int index, EquipListType type) => getEquipItemDataSet(index).Of(type);

    public void OnClickEquip(int index)
    {
        if (_isOwn && HasDetail(index) && View is { } view)
        {
            // Must be set before ShowDetail, which takes the position from this field.
            m_eqListIndex = index;
            ShowDetail();
            view.setModeEquipInfo();
        }
    }

    public void OnFlickLeft() => Turn(-1);

    public void OnFlickRight() => Turn(1);

    /// <returns>Whether the character has potential skills.</returns>
    public bool setPotentialList()
    {
        // The answer depends on the skills alone: it is true even when there is no view to show
        // them.
        if (Shown.m_potentialSkillDataList is not { Length: > 0 } skills)
        {
            return false;
        }
        View?.playerStatusPotentialControl.UpdateList(skills);
        return true;
    }

    private static (ItemDataSet? Worn, ItemDataSet? Dress) OwnItemsAt(int point)
    {
        PlayerDataSet me = Game.m_myStatus;
        ItemDataSet? worn = null, dress = null;
        // A later match replaces an earlier one until both places are filled, which ends the walk.
        // One worn item that carries the dress-up flag fills both at once.
        foreach (ItemDataSet? item in Game.mergeDressUpLinkItemDataSet(Game.m_itemList))
        {
            if (item?.isCategoryEquip() != true)
            {
                continue;
            }
            if (item.isDressUpFlagComp())
            {
                // Such an item needs the character's link set as well as the right point; failing
                // either, the dress found so far stays.
                dress = item.findMainLinkSetId(me.GetLinkSetId()) && item.convEquipPoint(item.nSrcEquipPointBit) == point ? item : dress;
            }
            else if (item.isEquipedClass(me.GetClassBit()) && item.getEquipPointBitList() is [int bit, ..] && item.convEquipPoint(bit) == point)
            {
                worn = item;
                dress = item.isDressUpFlag() ? item : dress;
            }
            if (worn is not null && dress is not null)
            {
                break;
            }
        }
        return (worn, dress);
    }

    private void FillRows(PlayerStatusEquipControl rows)
    {
        int[] points = getItemEquipSlotTable();
        rows.SetSlots(points);
        for (int i = 0; i < points.Length; i++)
        {
            ItemDataSet? item = eqDataGet(i, EquipListMode);
            rows.setEquip(EquipListMode, i, RowName(item), item, _isOwn, OnClickEquip);
        }
    }

    /// <summary>
    /// The cases are tried in order. In the dress-up lists an item that is neither a target nor
    /// flagged gets an empty name, which differs from the name of an empty slot.
    /// </summary>
    private string RowName(ItemDataSet? item) =>
        item is null ? PlayerStatusEquipItem.EmptyName
        : !ListsDressUp ? item.getName()
        : item.isDressUpFlagTarget() ? item.stDressUpItemName
        : item.isDressUpFlag() ? item.getName()
        : "";

    /// <summary>
    /// Appearance rows are judged by their dress-up item, because ShowDetail does not show the
    /// appearance item.
    /// </summary>
    private bool HasDetail(int index) => eqDataGet(index, ListsDressUp ? EquipListType.DressUp : EquipListMode) is not null;

    private void Turn(int step)
    {
        // The remainder brings a position left from a longer table back into range: 10 of 8
        // becomes 2. The table must not be empty.
        int count = getItemEquipSlotTable().Length, start = m_eqListIndex % count;
        // Tries the other positions in the given direction and keeps the start if none has a
        // detail. Adding count keeps the sum from going negative: from 0 of 8 with step -1 the
        // tries are 7, 6 and so on down to 1.
        m_eqListIndex = Enumerable.Range(1, count - 1).Select(steps => (start + count + steps * step) % count).FirstOrDefault(HasDetail, start);
        ShowDetail();
    }

    private void ShowDetail()
    {
        ItemDataSetWork slot = getEquipItemDataSet(m_eqListIndex);
        // Without an item or a view the detail already on screen stays as it is.
        if ((ListsDressUp ? slot.m_dressItemDataSet ?? slot.m_baseItemDataSet : slot.Of(EquipListMode)) is { } item && View is { } view)
        {
            view.playerStatusEquipInfo.setDetail(item, view.Node, view.OnClosedEquipInfoDetailDialog);
        }
    }
}
