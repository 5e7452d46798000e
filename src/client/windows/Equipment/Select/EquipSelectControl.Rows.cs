/*
 * Shows the prepared item list as rows, words what an item asks of its wearer, and passes presses
 * on to the window. ResetContents works on m_listData after it has been sorted, filtered or
 * reversed, and restores the selection by item id. OnUpdateItem fills a row from the item together
 * with the job, slot and mode that makeList has set. A press on a row goes through OnClickItem,
 * while the button in the row also has the window decide at once.
 */
using static yxMobile.GameDataSet;

namespace yxMobile;

/// <summary>The rows, and what a press on one does.</summary>
public sealed partial class EquipSelectControl
{
    /// <summary>What the item asks of its wearer; in red what the shown class lacks.</summary>
    /// <param name="useSymbol">Only whether it fits.</param>
    public string GetEquipStatusString(ItemDataSet item, bool useSymbol)
    {
        const int equipment = 1;
        // Garments and items of other categories skip the checks of class, sex and level. They get
        // a slot name in the slot of whole outfits and an empty text elsewhere.
        if (item.nCategory != equipment || item.isDressUpFlag())
        {
            return IsSetupSlot ? Tone.Bad.Mark(item.getEquipedDressUpSlotName()) : "";
        }

        PlayerDataSet me = Game.m_myStatus;
        // Class and sex come before the level, so an item that either of them rules out shows the
        // refusal and no level.
        if (!item.checkEquipLimitClass(getClassBit(m_jobId)) || (item.nEquipLimitSexBit & me.GetSexBit()) == 0)
        {
            return Tone.Bad.Mark(Texts.MES_INDEX_UI_ITEM_LIST_EQUIPNG);
        }

        string caption = Tone.Title.Mark(Texts.MES_INDEX_SP_00721), level = $" {item.nEquipLimitLevel}";
        // With a job level of 30, an item for level 45 shows the caption and a red 45; with a job
        // level of 50 the number is not red. A limit below 1 that is met gives an empty text,
        // unless the symbol is asked for.
        if (me.GetJobLevel(m_jobId) < item.nEquipLimitLevel)
        {
            return useSymbol ? Tone.Bad.Mark(Texts.MES_INDEX_UI_ITEM_LIST_EQUIPOK2) : caption + Tone.Bad.Mark(level);
        }

        return useSymbol ? Texts.MES_INDEX_UI_ITEM_LIST_EQUIPOK1 : item.nEquipLimitLevel < 1 ? "" : caption + level;
    }

    /// <summary>Whatever the order and the filter, the two entries that switch a look off come first.</summary>
    private void ResetContents()
    {
        if (m_dressUpFlag && DressUpWindow?.m_equipType == EquipDressupWindowControl.EquipType.Appearance)
        {
            // Each call inserts at the top, so the entry made second ends up above this one.
            InsertItemDataSet(ITEM_ID_DRESSUP_OFF, getDressupOffItem);
            InsertItemDataSet(ITEM_ID_APPEARANCE_OFF, getAppearanceOffItem);
        }

        // The index is found anew from the id, because sorting and filtering move the rows. An id
        // of 0 means that nothing was picked, and then, as for an item that is gone, the first row
        // is taken.
        int last = m_listData.FindIndex(item => item.lItemId == m_lastSelectItemId && item.lItemId != 0);
        m_selectIndex = Math.Max(last, 0);
        _rows.Show(m_listData);
        if (EventCamera.Scheme == Scheme.Controller)
        {
            _rows.ScrollTo(m_selectIndex);
        }

        if (_rows.PlaceOf(m_selectIndex) is { } row)
        {
            _window.Window.Focus.First = row;
        }
    }

    /// <summary>
    /// Takes an existing entry out before putting it in front, so repeated calls after a reversal
    /// add no duplicates. For an entry that was just made, Remove finds nothing and changes
    /// nothing.
    /// </summary>
    private void InsertItemDataSet(long id, Func<int, ItemDataSet> make)
    {
        ItemDataSet entry = m_listData.Find(item => item.lItemId == id) ?? make(m_slot);
        m_listData.Remove(entry);
        m_listData.Insert(0, entry);
    }

    /// <summary>
    /// The view is made once for a row and captured by the returned action, which fills it again
    /// for each item it is given.
    /// </summary>
    private Action<ItemDataSet> BuildRow(Flow row)
    {
        VrEquipItem view = new(row);
        return item => OnUpdateItem(view, item);
    }

    private void OnUpdateItem(VrEquipItem row, ItemDataSet item)
    {
        int job = getClassBit(m_jobId);
        // byShownClass goes by the job whose list is open, while isEquiped below goes by the
        // player's own class; the two can differ when another job is shown. A negative id is
        // treated as an entry that switches a look off, not as an item.
        bool isCurrent = IsCurrent(item), byShownClass = item.isEquipedClass(job), isOff = item.lItemId < 0;
        row.setItemName(
            VrEquipItem.NameOf(item, m_dressUpFlag) ?? "",
            isEquipMark: item.nEquipedClassBit != 0 && byShownClass,
            isEquipOtherMark: item.nEquipedClassBit != 0 && !byShownClass,
            enable: CanWear(item),
            isEquiped: m_appearanceMode ? isCurrent : item.isEquipedClass(getClassBit(Game.m_myStatus.GetClassID())),
            m_appearanceMode,
            Game.IsNewArms(item, m_dressUpFlag));
        row.SetCondition(m_appearanceMode ? null : VrEquipItem.ConditionOf(item));
        row.SetCanEquipString(GetEquipStatusString(item, useSymbol: false));
        if (item.lItemId == ITEM_ID_DRESSUP_OFF)
        {
            row.DispDressupOff(true);
        }
        else
        {
            row.DispAppearanceOff(isOff);
        }

        row.setThumbnailIcon(item, m_dressUpFlag, isOff);
        // An empty slot has to be tested first, since IsCurrent is false for it and the row would
        // offer a change.
        VrEquipItem.DecideButtonType type = m_baseItemDataSet is null ? VrEquipItem.DecideButtonType.Equip
            : isCurrent ? VrEquipItem.DecideButtonType.Detach
            : VrEquipItem.DecideButtonType.Change;
        row.SetDecideButton(type, () => OnClickItemDecide(item));
        if (!CheckEquipChangeEnabled(item))
        {
            row.SetDisabled();
        }
    }

    private bool IsCurrent(ItemDataSet item) => m_baseItemDataSet is { } worn && worn.lItemId == item.lItemId;

    private void OnClickItem(ItemDataSet item)
    {
        m_lastSelectItemId = item.lItemId;
        m_selectIndex = m_listData.IndexOf(item); // the arrows go on from here
        bool isCurrent = IsCurrent(item);
        // With A worn, pressing A, A, A, B passes A, null, A, B. The flag is read here and changed
        // only afterwards, and a press on any other item resets it.
        _window.OnClickSelect(m_slot, m_baseItemDataSet, !isCurrent ? item : m_isSelectedBaseItem ? null : m_baseItemDataSet);
        m_isSelectedBaseItem = isCurrent && !m_isSelectedBaseItem;
        SaveStateSort();
    }

    /// <summary>Chooses and decides in one step.</summary>
    private void OnClickItemDecide(ItemDataSet item)
    {
        if (!_window.CheckFocus())
        {
            return;
        }

        _rows.Chosen = m_listData.IndexOf(item);
        // OnClickItemDecide takes no item, so the choice has to reach the window through
        // OnClickItem first.
        OnClickItem(item);
        _window.OnClickItemDecide();
    }
}
