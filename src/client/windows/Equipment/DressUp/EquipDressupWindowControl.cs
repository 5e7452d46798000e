/*
 * Runs the window that puts pieces over the equipment, as a state machine over three controls: the
 * top view of slots, the list for one slot and the details of a choice. A click records what the
 * slot holds, then setMode shows the matching control, and makeList or makeInfo fills it. The
 * edited set belongs to the class chosen in the top control, so OnClickTop reads it again through
 * JobSet. The result of a link command goes straight to the info control.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>
/// Clothes over the equipment. Each class wears one of the player's sets; for each slot a set has a piece that counts and a look that shows.
/// </summary>
public sealed partial class EquipDressupWindowControl : EquipWindowControlBase
{
    public const string Path = "Equip/EquipDressupWindow";

    private Mode m_mode;

    private EquipDressupWindowControl(Node root)
        : base(root, Texts.MES_INDEX_EQUIP_WINDOW_TITLE_DRESS, "BT_CMN_MENUDRESSUP", Texts.BAG_EQUIPMENT, EquipTopControl.Mode.DressUpEquip)
    {
    }

    public enum Mode
    {
        /// <summary>
        /// The value 3 is left out. For DBox, setMode leaves the three controls as they were and
        /// changes only the mode and the subtitle.
        /// </summary>
        Top, Select, Info, DBox = 4
    }

    /// <summary>What the player chooses.</summary>
    public enum EquipType
    {
        None, Main, Sub, Appearance
    }

    public EquipType m_equipType { get; private set; } = EquipType.Main;

    /// <summary>The set that the chosen class wears.</summary>
    public int m_dressupSlotId { get; set; }

    // What the slot holds
    public ItemDataSet? m_selectedMainItem { get; set; }

    public ItemDataSet? m_selectedSubItem { get; set; }

    /// <summary>What the edited slot shows as its appearance.</summary>
    public ItemDataSet? m_selectedApperanceItem { get; set; }

    /// <summary>The slot holds nothing: the choice is one more, not another one.</summary>
    public bool m_selectItemIsAdd { get; private set; }

    protected override int ReinforceMenuID => 0x140005;

    protected override bool IsAtTop => m_mode == Mode.Top;

    /// <summary>
    /// Follows the class chosen in the top control, while initialize starts from GetLinkSetId();
    /// the two can differ.
    /// </summary>
    private int JobSet => Game.m_myStatus.GetJobLinkSetId(m_equipTopControl.JobId);

    public override void initialize()
    {
        m_dressupSlotId = Game.m_myStatus.GetLinkSetId();
        dispSetup = Game.HasEquipSetupItem;
        base.initialize();
        setMode(Mode.Top, isReset: true);
        m_equipTopControl.SetDressupSlotCurrentName(m_dressupSlotId);
    }

    public override bool CheckFocus() => base.CheckFocus() && !m_equipTopControl.isDressupSlotListOpen;

    /// <param name="item">The piece that counts.</param>
    public override void OnClickTop(int slot, ItemDataSet? item)
    {
        // Read again on each click, as another class may have been chosen since the last one.
        m_dressupSlotId = JobSet;
        (m_selectedMainItem, m_selectItemIsAdd) = (item, item is null);
        // Fetched in both views, so the piece and the look are both known; isLook decides which of
        // them the list starts from.
        m_selectedApperanceItem = Game.getAppearanceLinkSetItem(m_dressupSlotId, slot);
        bool isLook = m_equipTopControl.IsAppearanceViewList;
        m_equipType = isLook ? EquipType.Appearance : EquipType.Main;
        setMode(Mode.Select, isReset: true);
        m_equipSelectControl.makeList(m_equipTopControl.JobId, slot, isLook ? m_selectedApperanceItem : item, dressUpFlag: true, isLook);
    }

    /// <summary>One of the pieces that a slot has beside the one that counts.</summary>
    public void OnClickSub(long itemId)
    {
        // An id that the box list lacks gives null, and the choice then counts as an addition.
        // OnClickPiece passes 0 when it has no piece.
        m_selectedSubItem = GetDressupBoxItemList().Find(item => item.lItemId == itemId);
        (m_equipType, m_selectItemIsAdd) = (EquipType.Sub, m_selectedSubItem is null);
        ChooseForSlot(m_selectedSubItem, isLook: false);
    }

    /// <summary>Changes, or takes off, one of the pieces that the slot has; null adds one.</summary>
    public void OnClickPiece(ItemDataSet? piece)
    {
        int slot = SlotChosen;
        if (!CheckFocus())
        {
            return;
        }

        // The piece that counts takes the path of a slot click, so it opens as Main, or as
        // Appearance while the looks are listed. A null piece goes on to OnClickSub.
        if (piece is not null && piece.lItemId == m_selectedMainItem?.lItemId)
        {
            OnClickTop(slot, piece);
            return;
        }

        OnClickSub(piece?.lItemId ?? 0);
        if (piece is not null)
        {
            OnClickSelect(slot, piece, piece); // its own list does not offer it, so it can be taken off at once
        }
    }

    [Spare]
    public void OnClickAppearance()
    {
        m_selectedApperanceItem = Game.getAppearanceLinkSetItem(JobSet, SlotChosen);
        (m_equipType, m_selectItemIsAdd) = (EquipType.Appearance, m_selectedApperanceItem is null);
        ChooseForSlot(m_selectedApperanceItem, isLook: true);
    }

    /// <summary>
    /// The last argument of makeInfo comes from m_equipType, so the click handler that ran before
    /// decides whether a look or a piece is meant.
    /// </summary>
    public override void OnClickSelect(int slot, ItemDataSet? baseItem, ItemDataSet? changeItem)
    {
        setMode(Mode.Info, isReset: true);
        m_equipInfoControl.makeInfo(m_equipTopControl.JobId, slot, baseItem, changeItem, isDressUp: true, m_equipType == EquipType.Appearance);
    }

    public override void OnClickBack()
    {
        // An open list of sets takes the press and closes; the base class handles it only when
        // that list is shut.
        if (IsFree && m_equipTopControl.isDressupSlotListOpen)
        {
            m_equipTopControl.TapCloseDressupSlotButton();
            return;
        }

        base.OnClickBack();
    }

    public override void OnClickChangeMode()
    {
        if (IsFree)
        {
            Game.openEquipWindow();
        }
    }

    public override void TapHelpButton() => OpenHelp(Texts.MES_INDEX_EQUIP_DRESSUP_HELP_TITLE, Texts.MES_INDEX_EQUIP_DRESSUP_HELP_MESSAGE);

    public void recvDressUpLinkCommandResult(int result) => m_equipInfoControl.recvDressUpLinkCommandResult(result);

    /// <summary>Between the pieces that count and the looks, also while a piece for a slot is chosen.</summary>
    public void OnClickDressupViewChange()
    {
        if (!CheckFocus())
        {
            return;
        }

        // The "or" joins the two modes inside the pattern, so the setup test holds for both. A
        // setup slot falls through to the top view.
        if (m_mode is Mode.Select or Mode.Info && !m_equipSelectControl.IsSetupSlot)
        {
            // Flipped before the click is repeated, because OnClickTop reads IsAppearanceViewList
            // to pick the piece or the look.
            m_equipTopControl.ChangeDressupViewMode();
            m_equipTopControl.ClickLastSelected(isUpdateCharaRender: false);
            return;
        }

        setMode(Mode.Top, isReset: m_mode != Mode.Top);
        m_equipTopControl.OnClickDressupViewChange();
    }

    public void OnChangedDressupViewMode() => UpdateSubtitle();

    /// <summary>
    /// The runtime calls this when the module loads, which makes the window known by its Path. The
    /// attribute needs a static, parameterless void method that is not private.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new EquipDressupWindowControl(root)));

    protected override void Frame()
    {
        base.Frame();
        AwaitSetChange();
    }

    /// <summary>
    /// Without a reset the top control keeps its own mode and is not initialized again.
    /// </summary>
    protected override void ReturnToTop() => setMode(Mode.Top, isReset: false);

    /// <summary>
    /// The selected index is a place in the table built with dispSetup, not a slot number. An index
    /// outside it, such as -1, gives 0.
    /// </summary>
    private int SlotChosen =>
        Game.getItemEquipSlotTable(isDressup: true, dispSetup, dispSetupAppearanceOff: false).ElementAtOrDefault(m_equipTopControl.SelectedAttachIndex);

    private void ChooseForSlot(ItemDataSet? item, bool isLook)
    {
        setMode(Mode.Select, isReset: true);
        m_equipSelectControl.makeList(m_equipTopControl.JobId, SlotChosen, item, dressUpFlag: true, isLook);
    }

    /// <summary>
    /// isReset runs initialize() of the top or the select control; for Info and DBox it has no
    /// effect.
    /// </summary>
    private void setMode(Mode mode, bool isReset)
    {
        // Read before m_mode is overwritten. Top to Select resets the status panel, while Info to
        // Select leaves it alone.
        bool comesFromTop = m_mode == Mode.Top;
        m_mode = mode;
        if (mode != Mode.DBox)
        {
            m_equipTopControl.disp = mode == Mode.Top;
            m_equipSelectControl.disp = mode != Mode.Top;
            m_equipInfoControl.disp = mode == Mode.Info;
        }

        if (mode == Mode.Top || mode == Mode.Select && comesFromTop)
        {
            m_topStatus.ResetData(disabled: false);
        }

        if (mode == Mode.Top && isReset)
        {
            m_equipTopControl.initialize();
        }
        else if (mode == Mode.Top)
        {
            m_equipTopControl.setMode(m_equipTopControl.m_mode, selectSlot: -1, updateStatus: true, slotNumChanged: false);
        }
        else if (mode == Mode.Select && isReset)
        {
            m_equipSelectControl.initialize();
        }

        // Comes last, so that the subtitle reads the view after the top control has been set up.
        UpdateSubtitle();
    }

    private void UpdateSubtitle()
    {
        string list = m_equipTopControl.IsAppearanceViewList ? Texts.MES_INDEX_EQUIP_APPEARANCE_TITLE : Texts.MES_INDEX_EQUIP_STATUS_TITLE;
        ShowSubtitle(m_mode switch
        {
            Mode.Top => list,
            Mode.DBox => $"{Texts.MES_INDEX_EQUIP_DECORUNE} ({list})",
            _ => $"{Texts.MES_INDEX_SP_00765} ({list})",
        });
    }
}
