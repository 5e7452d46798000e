/*
 * Drives the base-equipment window through the three states in m_mode: the slots, the items for a
 * chosen slot, and one considered item. Clicks in the panels arrive at OnClickTop and
 * OnClickSelect, which switch the state through setMode and then fill the panel concerned. Going
 * back runs through ReturnToTop, which selects the remembered slot again instead of initializing
 * the slots. The character view exists only from initialize on, so that call has to come before a
 * click.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The equipment of each class: a slot, then an item for it, then the change.</summary>
public sealed class EquipWindowControl : EquipWindowControlBase
{
    public const string Path = "Equip/EquipWindow";

    private Mode m_mode;

    /// <summary>The slot last chosen; -1 for none.</summary>
    private int m_lastTopSlot = -1;

    private EquipWindowControl(Node root)
        : base(root, Texts.BAG_EQUIPMENT, "BT_CMN_MENUEQUIP", Texts.MES_INDEX_EQUIP_WINDOW_TITLE_DRESS, EquipTopControl.Mode.BaseEquip)
    {
    }

    public enum Mode
    {
        Top, Select, Info
    }

    protected override int ReinforceMenuID => 0x140001;

    protected override bool IsAtTop => m_mode == Mode.Top;

    public override void initialize()
    {
        base.initialize();
        setMode(Mode.Top, isReset: true);
    }

    public override void OnClickTop(int slot, ItemDataSet? item)
    {
        // The switch initializes the list, so it has to come before makeList fills it.
        setMode(Mode.Select, isReset: true);
        // Read again in setMode when the player comes back, so that the same slot can be selected.
        m_lastTopSlot = slot;
        m_equipSelectControl.makeList(m_equipTopControl.JobId, slot, item, IsDressUp, isAppearanceMode: false);
    }

    public override void OnClickSelect(int slot, ItemDataSet? baseItem, ItemDataSet? changeItem)
    {
        // Info has no case in the switch of setMode: the list is not initialized again and stays
        // visible beside the decision bar.
        setMode(Mode.Info, isReset: true);
        m_equipInfoControl.makeInfo(m_equipTopControl.JobId, slot, baseItem, changeItem, IsDressUp, isAppearanceMode: false);
    }

    public override void OnClickChangeMode()
    {
        if (IsFree)
        {
            Game.openDressUpEquipWindow();
        }
    }

    public override void ShowClass() => ShowSubtitle(GameDataSet.getClassName(m_equipTopControl.JobId, bFullName: true));

    public override void TapHelpButton() => OpenHelp(Texts.MES_INDEX_EQUIP_HELP_TITLE, Texts.MES_INDEX_EQUIP_HELP_MESSAGE);

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new EquipWindowControl(root)));

    protected override void ReturnToTop() => setMode(Mode.Top, isReset: false);

    private void setMode(Mode mode, bool isReset)
    {
        m_mode = mode;
        m_equipTopControl.disp = mode == Mode.Top;
        // The list shows in both Select and Info, so the player can still pick another item while
        // considering one.
        m_equipSelectControl.disp = mode != Mode.Top;
        m_equipInfoControl.disp = mode == Mode.Info;
        switch (mode)
        {
            case Mode.Top when isReset:
                m_equipTopControl.initialize();
                break;
            case Mode.Top:
                m_equipTopControl.setMode(m_equipTopControl.m_mode, m_lastTopSlot, updateStatus: true, slotNumChanged: false);
                break;
            case Mode.Select when isReset:
                m_equipSelectControl.initialize();
                break;
        }

        if (mode == Mode.Top)
        {
            m_topStatus.ResetData(disabled: false);
            ShowClass();
        }
        else
        {
            ShowSubtitle(Texts.MES_INDEX_SP_00765);
        }
    }
}
