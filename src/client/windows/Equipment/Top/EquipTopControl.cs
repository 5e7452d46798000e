using static yxMobile.GameDataSet;

namespace yxMobile;

/// <summary>The first view of both equipment windows: the slots of the chosen class, and what it wears there.</summary>
public sealed partial class EquipTopControl
{
    private const int RowHeight = 48;

    /// <summary>By equip point.</summary>
    private static readonly string[] ms_bodyIconNameMap =
    [
        "", "ICO_CMN_ARMOR_GLOVE_L", "ICO_CMN_ARMOR_GLOVE_R", "ICO_CMN_ARMOR_HELMET", "ICO_CMN_ARMOR_BREASTPLATE", "ICN_ARMOR_TASSET",
        "ICN_ARMOR_DORSUM", "ICO_CMN_ARMOR_CLOAK", "ICO_CMN_ARMOR_RING", "ICO_CMN_ARMOR_FACE", "ICO_CMN_SETUP_ITEM",
    ];

    private readonly EquipWindowControlBase _window;
    private readonly EquipJobListControl m_equipJobListControl;
    private readonly Flow _page;
    private readonly ItemList<int> _rows;

    /// <summary>The shown slots, by their index in the table of slots.</summary>
    private int[] _shown = [];

    // In the order of the table of slots
    private ItemDataSet?[] m_equipList = [], m_appearanceEquipList = [];

    private DressupViewList m_dressupViewList;
    private bool m_slotNumChanged;
    private int _lastSlot;

    /// <param name="sets">Above the pages of the window; only the dress-up window has something there.</param>
    public EquipTopControl(Flow sets, Flow pages, EquipWindowControlBase window, EquipJobListControl jobs, Mode mode)
    {
        (_window, m_equipJobListControl, m_mode) = (window, jobs, mode);
        _page = pages.Column("Slots", Sizes.Small);
        sets.SetShown(isDressUp);
        if (isDressUp)
        {
            BuildSetBar(sets);
        }

        _rows = _page.List<int>("BodySlots", BuildRow, RowHeight);
        _rows.Picked += OnClickItem;
    }

    public enum Mode
    {
        BaseEquip, DressUpEquip
    }

    /// <summary>What the dress-up window lists: the items that count, or the looks that are shown.</summary>
    public enum DressupViewList
    {
        Main, Appearance
    }

    public Node Area => _page.Node;

    public Mode m_mode { get; private set; }

    /// <summary>-1 before the first list.</summary>
    public int JobId { get; private set; } = -1;

    public bool isDressUp => m_mode == Mode.DressUpEquip;

    public bool IsAppearanceViewList => m_dressupViewList == DressupViewList.Appearance;

    /// <summary>The slot last chosen, by its index in the table.</summary>
    public int SelectedAttachIndex { get; private set; }

    public bool disp
    {
        get;
        set
        {
            field = value;
            _page.SetShown(value);
            m_equipJobListControl.isTouchEnable = value;
        }
    } = true;

    private ItemDataSet?[] ShownList => IsAppearanceViewList ? m_appearanceEquipList : m_equipList;

    /// <summary>The chosen looks contain a whole outfit.</summary>
    private bool ShowsOutfit => IsAppearanceViewList
        && (Game.HasEquipSetupItem || Array.Exists(ShownList, static item => item is { nDrAppearanceEquipped: not 0 } && item.isEquipSetupItem()));

    private int[] SlotTable => Game.getItemEquipSlotTable(isDressUp, _window.dispSetup, ShowsOutfit);

    public void initialize()
    {
        m_equipJobListControl.initialize();
        setMode(m_mode, selectSlot: -1, updateStatus: true, slotNumChanged: false);
    }

    /// <param name="updateStatus">Also shows the character of the chosen class.</param>
    /// <param name="slotNumChanged">A slot has come or gone with the last change.</param>
    public void setMode(Mode mode, int selectSlot, bool updateStatus, bool slotNumChanged)
    {
        m_mode = mode;
        makeList();
        if (updateStatus)
        {
            setCharaRender();
        }

        m_slotNumChanged = slotNumChanged;
    }

    /// <returns>What the chosen class wears, in the order of the slots.</returns>
    public ItemDataSet?[] getEquipList(bool isDressUp) => getEquipList(getClassBit(Math.Max(JobId, 0)), isDressUp);

    public ItemDataSet?[] getEquipList(int classBit, bool isDressUp) => Game.getEquipList(classBit, isDressUp, isDressUp && _window.dispSetup);

    public void changeJob(int jobId) => changeJob(jobId, force: false);

    public void changeJob(int jobId, bool force)
    {
        if (!force && JobId == jobId)
        {
            return;
        }

        if (_window is EquipDressupWindowControl dressUp)
        {
            int set = Game.m_myStatus.GetJobLinkSetId(jobId);
            SetDressupSlotListFlash(set);
            SetDressupSlotCurrentName(set);
            dressUp.m_dressupSlotId = set;
        }

        makeList();
        setCharaRender();
        _window.ShowClass();
    }

    /// <param name="index">In the table of slots.</param>
    public void OnClickItem(int index)
    {
        SelectedAttachIndex = index;
        if (JobId < 0 || SlotTable.ElementAtOrDefault(index) is not (> 0 and var slot))
        {
            return;
        }

        _lastSlot = slot;
        _window.OnClickTop(slot, ItemIn(m_equipList, slot));
        Game.SetUpdateArmsTimeStampFlag(slot, isDressUp);
    }

    /// <summary>Back to the items of the slot last chosen, which the server may have changed.</summary>
    public void ClickLastSelected(bool isUpdateCharaRender)
    {
        UpdateEquipList();
        if (isUpdateCharaRender)
        {
            setCharaRender();
        }

        int index = Array.IndexOf(SlotTable, _lastSlot);
        if (m_slotNumChanged || index < 0)
        {
            _window.OnClickBack();
        }
        else
        {
            OnClickItem(index);
        }
    }

    public void OnClickReinforce()
    {
        if (!_window.CheckFocus())
        {
            return;
        }

        Game.m_itemSimpleWindow.resetReturnWork();
        Game.m_ItemWindow.closeLayer();
        Game.clearBackupSelectEquipIndex_PlayerStatusWindow();
        if (isDressUp)
        {
            Game.openDressUpReinforceWindow((int)CReinforceWindow.Param.ForgingMaterialFromEquip);
        }
        else
        {
            Game.openReinforceWindow((int)CReinforceWindow.Param.ForgingMaterialFromEquip);
        }
    }

    /// <summary>The character in the equipment of the chosen class; a class that it has never been has none.</summary>
    private void setCharaRender()
    {
        if (Game.m_myStatus.isJobChange(JobId))
        {
            _window.SetViewModel(JobId, item: null, removeFlag: false, IsAppearanceViewList);
        }
        else
        {
            _window.charaRenderWindow.dispEnable = false;
        }
    }

    private void UpdateEquipList()
    {
        m_equipList = Game.getEquipList(getClassBit(JobId), isDressUp, _window.dispSetup);
        if (IsAppearanceViewList)
        {
            m_appearanceEquipList = Game.getAppearanceDataSetList(JobId, _window.dispSetup, Game.HasEquipSetupItem);
        }
    }

    private void makeList()
    {
        JobId = m_equipJobListControl.getSelectJob();
        m_currentSlotName?.SetShown(Game.m_myStatus.isJobChange(JobId));
        UpdateEquipList();
        bool hasRing = !isDressUp && JobId == Game.m_myStatus.GetClassID();
        _shown = [.. SlotTable.Index().Where(slot => slot.Item != ITEM_EQUIP_SLOT_RING || hasRing).Select(static slot => slot.Index)];
        _rows.Show(_shown);
        if (disp && _rows.PlaceOf(Math.Max(Array.IndexOf(_shown, SelectedAttachIndex), 0)) is { } row)
        {
            _window.Window.Focus.First = row;
        }
    }

    private Action<int> BuildRow(Flow row)
    {
        EquipItem view = new(row);
        return index => UpdateEquipItem(index, view);
    }

    /// <summary>A list may have been made for a table with or without the outfit, so an item is found by the first slot that it fits.</summary>
    private static ItemDataSet? ItemIn(ItemDataSet?[] list, int slot) =>
        Array.Find(list, item => item?.getEquipPointBitList() is [int first, ..] && ItemDataSet.convertEquipPoint(first) == slot);

    private void UpdateEquipItem(int index, EquipItem row)
    {
        int slot = SlotTable[index];
        ItemDataSet? item = ItemIn(ShownList, slot);
        bool isBlocked = slot != ITEM_EQUIP_SLOT_SETUP && _window is EquipDressupWindowControl dressUp && dressUp.IsEquipedSetupItem(IsAppearanceViewList);
        bool isNew = Game.GetNewArmsList(slot, isDressUp).Count > 0;
        row.setMessage("");
        if (isBlocked)
        {
            row.setDressUpEquip(Texts.MES_INDEX_EQUIP_WINDOW_SETUP_ERROR_1, "glyph_lock", isNew);
            row.setIconDisabledColor();
            return;
        }

        string name = item is null ? Tone.Disabled.Mark(Texts.MES_INDEX_EQUIP_WINDOW_SELECT_NO_EQUIPED) : VrEquipItem.NameOf(item, isDressUp) ?? "";
        row.setBaseEquip(name, ms_bodyIconNameMap[slot], isNew);
        switch (item?.lItemId)
        {
            case null:
                return;
            case ITEM_ID_DRESSUP_OFF:
                row.setDispDressupOff();
                return;
            case ITEM_ID_APPEARANCE_OFF:
                row.setDispAppearanceOff();
                return;
        }

        row.setThumbnailIcon(item, isDressUp);
        if (!IsAppearanceViewList)
        {
            row.SetCondition(VrEquipItem.ConditionOf(item));
        }
    }
}
