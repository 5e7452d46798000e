/*
 * Shows the own values in three tables, the skills on a fourth tab, and the classes that can wear
 * a considered item. ResetData and Preview both begin with InitData, which empties the lists,
 * takes the own status into m_tmpStatus and draws the lines plain. Preview then draws each line
 * again, coloured by the difference between its value now and after the change. The numbers come
 * from EquipStatusRow, which gets the status, both items and the weapon delays in one Change
 * record. Proceed has to run once a frame, since it is what redraws the skill rows.
 */
namespace yxMobile;

/// <summary>
/// The own values, and how a considered item changes them: what rises is green, what falls is red. Nothing is asked of the server. Other views
/// of equipment share its colours.
/// </summary>
public sealed partial class EquipTopStatusPanel
{
    /// <summary>Of the icon of a class that cannot wear a piece, and of one that wears it.</summary>
    public static readonly Colour JobGrayColor = Tones.Greyed.WithAlpha(Tones.Pale), JobClassEquipColor = Tones.Info;

    private const int LineHeight = 28, JobsInLine = 10;

    private readonly EquipWindowControlBase m_equipWindowControlBase;
    /// <summary>
    /// Holds the lines of the three tables together, so values on hidden tabs are kept up to date
    /// and ShowTab only has to switch visibility.
    /// </summary>
    private readonly List<Line> _lines = [];
    private readonly Flow[] _tables;
    private readonly TabBar _tabs;
    private readonly EquipTopStatusSkillInfoPanel m_skillInfoPanel;
    private readonly Flow _wearers, m_jobIconGrid;
    private readonly Button m_btnOpenPotential;
    /// <summary>
    /// Keyed by class bit, the form in which an item names its classes, so ApplyJobIcons can test a
    /// key against the item's masks directly.
    /// </summary>
    private readonly Dictionary<int, Sprite> m_jobIcons = [];

    /// <summary>The own status as it was at the last reset: what a change is compared with.</summary>
    private readonly PlayerDataSet m_tmpStatus = new();

    private JobHelp? m_jobHelp;

    public EquipTopStatusPanel(Flow columns, EquipWindowControlBase window)
    {
        m_equipWindowControlBase = window;
        Flow whole = columns.Column("Values", Sizes.Small).Grow();
        _tabs = whole.Tabs("ValueTabs", [Texts.STATUS_TAB_BASE, Texts.STATUS_TAB_DETAIL, Texts.EQUIP_RESISTANCE, Texts.BAG_SKILL]);
        Flow panel = whole.Column("Paper", Sizes.Small).On(Ground.Paper).Padded(Sizes.Wide, Sizes.Wide).Grow();
        Flow pages = panel.Pile("ValuePages").Grow();
        // The order must follow the tab titles above, because ShowTab matches a table to a tab by
        // index.
        _tables = [BuildTable(pages, EquipStatusRow.Main), BuildTable(pages, EquipStatusRow.Detail), BuildTable(pages, EquipStatusRow.Resistance)];
        m_skillInfoPanel = new(pages, this);
        _wearers = panel.Column("WearableBy", Sizes.Hair);
        _wearers.Text("Caption", Texts.EQUIP_WEARERS, TextStyle.Small, Tone.Second);
        m_jobIconGrid = _wearers.Grid(JobsInLine, "Jobs", Sizes.Hair);
        Flow buttons = panel.Row("ValueButtons", Sizes.Small);
        m_btnOpenPotential = buttons.Button("OpenPotential", Texts.MES_INDEX_SP_00754, ButtonKind.Paper, "glyph_star-four-points", Sizes.SmallButton);
        m_btnOpenPotential.OnClick.Add(window.OpenPotentialListDialog);
        if (window is EquipDressupWindowControl dressUp)
        {
            buttons.Button("OpenBox", Texts.MES_INDEX_EQUIP_DECORUNE, ButtonKind.Paper, "glyph_treasure-chest", Sizes.SmallButton)
                .OnClick.Add(dressUp.OnClickDBox);
        }

        m_btnDebugMode = buttons.Button("DebugMode", s_debugLabels[DEBUG_MODE_DEFAULT], height: Sizes.SmallButton);
        m_btnDebugMode.OnClick.Add(ChangeDebugMode);
        m_btnDebugMode.SetShown(false);
        _tabs.OnChange.Add(ShowTab);
        // Sets the first visibility by hand. It uses the tables and the skill panel, so it has to
        // come after both are built.
        ShowTab();
    }

    public Node TabArea => _tabs.Node;

    public Node ButtonArea => m_btnOpenPotential.Node.Parent!;

    /// <summary>The values as they are.</summary>
    /// <param name="disabled">Grey: the considered item cannot be worn.</param>
    public void ResetData(bool disabled)
    {
        InitData(disabled);
        ApplyEquipedItemStatus();
    }

    public void InitData(bool disabled)
    {
        // The classes stay hidden until ApplyJobIcons has an item to judge.
        _wearers.SetShown(false);
        m_skillDataList.Clear();
        m_potentialDataList.Clear();
        (m_lastBaseItemData, m_lastChangeItemData) = (null, null);
        // Must come before the lines are read, since ChangeTo works from this snapshot.
        m_tmpStatus.SetStatus(Game.m_myStatus);
        EquipStatusRow.Change none = ChangeTo(null, null);
        foreach (Line line in _lines)
        {
            // Kept for OnChangedDressupSlot, which colours a line by its distance from this value.
            line.Known = line.Row.Now(none);
            line.Show(m_tmpStatus, line.Known, disabled ? Tone.Disabled : Tone.Main);
        }
    }

    /// <summary>The values with another item in the slot.</summary>
    /// <param name="baseItem">What the slot holds; null for nothing.</param>
    /// <param name="changeItem">Null takes the base item off.</param>
    public void Preview(ItemDataSet? baseItem, ItemDataSet? changeItem)
    {
        // Open details belong to a row of the old list, which InitData empties next.
        m_skillInfoPanel.CloseDialog();
        // This also forgets the items remembered for the debug button, which is why they are set
        // again only at the end.
        InitData(disabled: false);
        ApplyJobIcons(baseItem, changeItem);
        ApplyEquipItemPotential(changeItem, baseItem);
        PreviewSkills(baseItem, changeItem);
        EquipStatusRow.Change change = ChangeTo(baseItem, changeItem);
        foreach (Line line in _lines)
        {
            // With 100 now and 120 after, the line reads 120 in the good tone; equal values stay
            // in the main tone.
            int now = line.Row.Now(change), after = line.Row.After(change);
            line.Show(m_tmpStatus, after, ToneOf(after - now), DebugTextOf(line.Row, now, after, changeItem));
        }

        (m_lastBaseItemData, m_lastChangeItemData) = IsDebugging ? (baseItem, changeItem) : (null, null);
    }

    /// <summary>The character has put on another set of clothes.</summary>
    public void OnChangedDressupSlot(PlayerDataSet plyData, bool isAppearanceView)
    {
        // The appearance view gets a plain redraw, while the other way compares the new values
        // with those known before.
        if (isAppearanceView)
        {
            ResetData(disabled: false);
            return;
        }

        m_skillDataList.Clear();
        m_potentialDataList.Clear();
        ApplyEquipedItemStatus();
        // Only the status is replaced by the given one; the weapon delays in the record still come
        // from the window.
        EquipStatusRow.Change now = ChangeTo(null, null) with { Status = plyData };
        foreach (Line line in _lines)
        {
            int value = line.Row.Now(now);
            // A value known as 50 that is now 45 is drawn in the bad tone. Known then moves to 45,
            // so a second call with the same values shows no colour.
            line.Show(plyData, value, ToneOf(value - line.Known));
            line.Known = value;
        }

        m_tmpStatus.SetStatus(plyData);
    }

    /// <summary>Which classes can wear the considered item; without one the icons stay hidden.</summary>
    public void ApplyJobIcons(ItemDataSet? baseItem, ItemDataSet? changeItem)
    {
        MakeJobIcons();
        if ((changeItem ?? baseItem) is not { } item)
        {
            return;
        }

        // For an item with the dress-up flag no class counts as wearing it, so the colour for
        // wearers does not appear.
        int own = GameDataSet.getClassBit(Game.m_myStatus.GetClassID()), wearers = item.isDressUpFlag() ? 0 : item.nEquipedClassBit;
        foreach ((int bit, Sprite icon) in m_jobIcons)
        {
            bool isOwn = bit == own;
            // The item's limit mask decides first: a class missing from it is grey, or in the
            // danger tone if it is the own class. With mask 3 and own bit 4 the own icon warns,
            // since 4 & 3 is 0. Among the classes that are allowed, those in wearers get their
            // colour and the rest are drawn as they are.
            icon.Colour = (bit & item.nEquipLimitClassBit) == 0 ? isOwn ? Tones.Danger : JobGrayColor
                : (bit & wearers) != 0 ? JobClassEquipColor
                : Tones.AsDrawn;
        }

        _wearers.SetShown(true);
    }

    public void OnOpenedDialog() => m_skillInfoPanel.CloseDialog();

    public void OnChangedCharaRenderWindowZoom() => m_skillInfoPanel.CloseDialog();

    /// <summary>Whether a pad's shoulder buttons turn the tabs.</summary>
    public void EnableDisplayKey(bool enable) => _tabs.Node.Get<TabKeys>()!.UsesPad = enable;

    public void SetFocusOpenPotentialButton() => ZQUIKeyNavigation.SetFocus(m_btnOpenPotential.Node);

    /// <summary>Once a frame.</summary>
    public void Proceed()
    {
        m_skillInfoPanel.Proceed();
        // Asked anew each frame, so the button follows the setting while the panel is in use.
        m_btnDebugMode.SetShown(IsDebugging);
    }

    private static Tone ToneOf(int change) => change switch { 0 => Tone.Main, > 0 => Tone.Good, _ => Tone.Bad };

    /// <summary>
    /// Null for both items describes the present state. The two delays are read from the window at
    /// each call, so they belong to what is worn at that moment.
    /// </summary>
    private EquipStatusRow.Change ChangeTo(ItemDataSet? baseItem, ItemDataSet? changeItem) =>
        new(m_tmpStatus, baseItem, changeItem, m_equipWindowControlBase.GetEquipedWeaponDelay(), m_equipWindowControlBase.GetBuffWeaponDelay());

    private Flow BuildTable(Flow pages, EquipStatusRow[] rows)
    {
        Flow table = pages.Grid(2, "Table", 0);
        table.Gap = new(Sizes.Group, 0);
        foreach (EquipStatusRow row in rows)
        {
            Flow cell = table.Row("Cell", Sizes.Hair).High(LineHeight).Grow();
            cell.Text("Caption", row.Title, TextStyle.Small, Tone.Second).Grow();
            _lines.Add(new(row, cell.Text("Value", style: TextStyle.Strong)));
        }

        return table;
    }

    /// <summary>
    /// There are three tables and four tabs, so the last tab, index 3, equals the count of tables
    /// and shows the skills instead.
    /// </summary>
    private void ShowTab()
    {
        for (int i = 0; i < _tables.Length; i++)
        {
            _tables[i].SetShown(_tabs.Chosen == i);
        }

        m_skillInfoPanel.disp = _tabs.Chosen == _tables.Length;
    }

    private void MakeJobIcons()
    {
        // Does its work only once, as m_jobHelp is set below. A class bit is 1 shifted by the job
        // number, so job 3 gives 8; a bit that the display mask lacks makes no icon, and neither
        // does the enchanter's.
        for (int job = 0; m_jobHelp is null && job < JobHelp.m_jobIconName.Count; job++)
        {
            int bit = 1 << job;
            if (bit != (1 << GameDataSet.CLASS_ENCHANTER) && (bit & GameDataSet.DispEquipLimitClassBitMask) != 0)
            {
                Sprite icon = m_jobIcons[bit] = m_jobIconGrid.Icon($"Job{job}", JobHelp.m_jobIconName[job], JobHelp.IconSize);
                icon.Touch().Node.Add<JobIconItem>().SetParam(job, DisplayJobHelp);
            }
        }

        m_jobHelp ??= JobHelp.Create(m_jobIconGrid.Node.Parent!);
    }

    /// <summary>
    /// The help exists before an icon can be pressed, because MakeJobIcons creates both in the same
    /// call.
    /// </summary>
    private void DisplayJobHelp(JobIconItem item) => m_jobHelp!.Show(item.Node.Position.X, item.Node.Position.Y, item.Node.Position.Z, item.JobId);

    private sealed class Line(EquipStatusRow row, Label label)
    {
        public EquipStatusRow Row => row;

        /// <summary>The present value, whatever a considered item would make of it.</summary>
        public int Known { get; set; }

        /// <param name="text">In place of the value.</param>
        public void Show(PlayerDataSet status, int value, Tone tone, string? text = null) => label.Toned(tone).Text = text ?? row.Text(status, value);
    }
}
