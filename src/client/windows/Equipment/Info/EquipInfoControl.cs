/*
 * Holds the one item that the player considers for a slot and shows its effect before anything is
 * sent. makeInfo stores the class, slot and flags, asks the item list whether the change is
 * possible, and updates the values, the character and the button. ShowCharacter also sets the id
 * and the remove flag that a decision sends, so preview and request rest on the same choice. The
 * arrow buttons step through the list and call makeInfo again.
 */
namespace yxMobile;

/// <summary>The item that the player considers: it shows on the character and in the values, and the decision sends it.</summary>
public sealed partial class EquipInfoControl
{
    private const int NoItem = -1;

    private readonly EquipWindowControlBase _window;
    private readonly Flow _bar;
    private readonly Button _decide;

    /// <summary>What a decision would send. Among looks, -1 and -2 switch one off.</summary>
    private long m_lItemId = NoItem;
    private int m_jobId, m_slot;
    private bool m_appearaceMode, m_dressUpFlag, m_removeFlag;

    public EquipInfoControl(Flow footer, EquipWindowControlBase window)
    {
        _window = window;
        _bar = footer.Row("Decision", Sizes.BetweenButtons);
        _bar.IconButton("PreviousItem", "glyph_chevron-up", size: Sizes.Button).OnClick.Add(OnCursorLeft);
        _bar.IconButton("NextItem", "glyph_chevron-down", size: Sizes.Button).OnClick.Add(OnCursorRight);
        _decide = _bar.Button("Decide", Texts.MES_INDEX_COMMON_EQUIP_STR, ButtonKind.Yes);
        _decide.OnClick.Add(OnClickDecide);
        disp = false;
    }

    public bool disp
    {
        set => _bar.SetShown(value);
    }

    /// <summary>
    /// Null in the window for base equipment, which makes EquipType None and ChoosesLook false
    /// there.
    /// </summary>
    private EquipDressupWindowControl? DressUpWindow => _window as EquipDressupWindowControl;

    private EquipDressupWindowControl.EquipType EquipType => DressUpWindow?.m_equipType ?? EquipDressupWindowControl.EquipType.None;

    private bool ChoosesLook => EquipType == EquipDressupWindowControl.EquipType.Appearance;

    /// <summary>Shows one choice.</summary>
    /// <param name="baseItem">What the slot holds.</param>
    /// <param name="changeItem">The same, or null, to take that off.</param>
    public void makeInfo(int jobId, int slot, ItemDataSet? baseItem, ItemDataSet? changeItem, bool isDressUp, bool isAppearanceMode)
    {
        (m_dressUpFlag, m_jobId, m_slot, m_appearaceMode) = (isDressUp, jobId, slot, isAppearanceMode);
        (m_lItemId, m_removeFlag) = (NoItem, false);
        EquipTopStatusPanel status = _window.m_topStatus;
        bool isPossible = _window.m_equipSelectControl.CheckEquipChangeEnabled(changeItem);
        // A refused change keeps NoItem and leaves the character as it was. NoItem equals one of
        // the ids that switch a look off, so for looks it is the disabled button that stops a
        // decision.
        if (!isPossible)
        {
            status.ResetData(disabled: true);
            status.ApplyJobIcons(baseItem, changeItem);
        }
        else
        {
            ShowValues(baseItem, changeItem);
            ShowCharacter(baseItem, changeItem);
        }

        // An empty slot with no item chosen offers nothing to put on or take off.
        _decide.IsEnabled = isPossible && (baseItem ?? changeItem) is not null;
        // Needs m_removeFlag from ShowCharacter, so it comes after the preview. The other texts
        // depend on whether the slot was empty.
        _decide.SetText(m_removeFlag ? Texts.MES_INDEX_ITEM_WINDOW_EQUIP_DETACH
            : baseItem is null ? Texts.MES_INDEX_COMMON_EQUIP_STR
            : Texts.MES_INDEX_SP_40006);
    }

    public void OnCursorLeft() => setNextPage(-1);

    public void OnCursorRight() => setNextPage(1);

    public void setNextPage(int addIndex)
    {
        EquipSelectControl list = _window.m_equipSelectControl;
        // No paging during a wait, since the result message still reads the considered item.
        // setNextItem comes last, so a refused step does not reach the list.
        if (m_netStatus == NET_STATUS_STOP && _window.IsFree && list.setNextItem(addIndex) is { } item)
        {
            makeInfo(m_jobId, m_slot, list.getBaseItemDataSet(), item, m_dressUpFlag, m_appearaceMode);
        }
    }

    private void ShowValues(ItemDataSet? baseItem, ItemDataSet? changeItem)
    {
        if (ChoosesLook)
        {
            return; // a look changes no value
        }

        // The same item, or null on both sides, shows the present values; null against a held item
        // goes through Preview as a change.
        if (changeItem == baseItem)
        {
            _window.m_topStatus.ResetData(disabled: false);
            _window.m_topStatus.ApplyJobIcons(baseItem, changeItem);
        }
        else
        {
            _window.m_topStatus.Preview(baseItem, changeItem);
        }
    }

    private void ShowCharacter(ItemDataSet? baseItem, ItemDataSet? changeItem)
    {
        // With item 10 in the slot, choosing 20 stores 20 to put on; choosing 10 or null stores 10
        // with the remove flag. With null on both sides the id stays NoItem.
        if (changeItem is not null && changeItem != baseItem)
        {
            UpdateCharaRenderView(changeItem);
            m_lItemId = changeItem.lItemId;
        }
        else if (baseItem is not null)
        {
            // The model drops the item only if the same one was chosen. For null it is still
            // drawn, although m_removeFlag is set either way.
            _window.SetViewModel(m_jobId, baseItem, removeFlag: changeItem == baseItem, m_appearaceMode);
            m_lItemId = baseItem.lItemId;
            m_removeFlag = true;
        }
    }

    /// <summary>Clothes that count do not show under a chosen look.</summary>
    private void UpdateCharaRenderView(ItemDataSet changeItem)
    {
        // A main piece is hidden if the slot's entry has a look, and a piece beside it is hidden
        // in any case. A look shows. Without a type, the item shows only outside the dress-up
        // window.
        bool isHidden = EquipType switch
        {
            EquipDressupWindowControl.EquipType.Main =>
                Game.getLinkSetItem(Game.m_myStatus.GetLinkSetId(m_jobId), m_slot) is { m_appearanceItemId: not 0 },
            EquipDressupWindowControl.EquipType.Sub => true,
            EquipDressupWindowControl.EquipType.None => DressUpWindow is not null,
            _ => false,
        };
        _window.SetViewModel(m_jobId, isHidden ? null : changeItem, removeFlag: false, m_appearaceMode);
    }
}
