/*
 * Lets the player edit a private copy of a list's filter and writes it to the owner's setting only
 * on Apply. Init loads the copy, wires the buttons and leaves the window hidden; Open shows it.
 * Pressing a side fills a shared pool of toggles with the entries, and each toggle writes its id
 * to the copy for that side. Apply copies the result out and Close copies the owner's values back
 * in, so the two agree whenever either button has shut the window.
 */
namespace yxMobile;

/// <summary>
/// Over a list of items: what they must raise or lower, and for some lists which kinds of equipment show. Nothing counts before the player
/// applies it; closing puts back what was.
/// </summary>
public sealed partial class FilterWindowControl : WindowView
{
    private const int Width = 640, Columns = 3, NameWidth = 320, GridHeight = 190;

    private readonly Flow m_equipType;
    private readonly FilterEquipTypeItem[] m_equipTypeList;
    private readonly Side _up, _down;
    private readonly Button m_resetButton, m_applyButton;
    private readonly Label m_warningText;
    private readonly ScrollColumn _choice;
    private readonly Flow m_toggleGrid;
    private readonly List<FilterToggle> m_toggles = [];

    private IReadOnlyDictionary<int, string> m_filterList = new Dictionary<int, string>();

    // What the player has chosen since the window opened
    private readonly FilterSetting _working = new();

    /// <summary>
    /// The toggle that is on now, and the first entry, which steps in when that one is turned off.
    /// Both belong to the side opened last.
    /// </summary>
    private FilterToggle? m_lastSelectedFilter, _fallback;
    /// <summary>
    /// m_isUpView keeps its value after the entries close, so that CloseToggles knows which side
    /// gets the focus back.
    /// </summary>
    private bool m_isOpen, m_isOpenedToggles, m_isUpView = true;

    private FilterWindowControl(Node root) : base(root.Dialog("glyph_filter-variant", ButtonKind.Plain, Width))
    {
        Window.Header.Text("Title", Texts.BAG_FILTER, TextStyle.Button);
        m_equipType = Window.Body.Row("EquipmentTypes", Sizes.Small).Aligned(Pivot.Centre);
        m_equipTypeList = [.. Enum.GetValues<FilterEquipTypeItem.ItemType>().Select(type => new FilterEquipTypeItem(m_equipType, type))];
        Flow sides = Window.Body.Grid(2, "Sides", Sizes.Base).Aligned(Pivot.Centre);
        _up = AddSide(sides, "Up", Texts.EQUIP_FILTER_UP);
        _down = AddSide(sides, "Down", Texts.EQUIP_FILTER_DOWN);
        _choice = Window.Body.ScrollColumn("Choice").High(GridHeight);
        m_toggleGrid = _choice.Content.Grid(Columns, "Toggles", Sizes.BetweenButtons).Aligned(Pivot.Centre);
        m_warningText = Window.Body.Paragraph("Warning", style: TextStyle.Small, tone: Tone.Second);
        m_resetButton = Window.Footer.Button("Reset", Texts.EQUIP_FILTER_RESET);
        closeButton = Window.Footer.Button("Dismiss", Texts.MES_INDEX_COMMON_CLOSE_STR).Cancels();
        m_applyButton = Window.Footer.Button("Apply", Texts.EQUIP_FILTER_APPLY, ButtonKind.Yes);
        foreach ((int index, FilterEquipTypeItem type) in m_equipTypeList.Index())
        {
            type.Button.OnClick.Add(() => OnClickTypeItems(index));
        }
    }

    public Button closeButton { get; }

    public bool IsOpen => m_isOpen && Node.Active;

    /// <summary>Hidden, below the window that owns it.</summary>
    public static FilterWindowControl Create(Node parent)
    {
        Node root = parent.Add(nameof(FilterWindowControl));
        root.Active = false;
        return root.Add(new FilterWindowControl(root));
    }

    /// <summary>For a list that shows one kind of equipment.</summary>
    /// <param name="filterList">Id and name of each entry, in the order of the choice.</param>
    /// <param name="setting">The owner's: it changes when the player applies.</param>
    public void Init(IReadOnlyDictionary<int, string> filterList, FilterSetting setting, string warningText)
    {
        // The kinds are not loaded from the setting on this path; only the two ids are, in Fill.
        m_equipType.SetShown(false);
        Fill(filterList, setting, warningText);
    }

    /// <summary>The same with the kinds of equipment.</summary>
    /// <param name="constraintRoot">The keys stay below it; null for this window.</param>
    public void Init(IReadOnlyDictionary<int, string> filterList, FilterSetting setting, string warningText, Node? constraintRoot)
    {
        // Loads the kinds into the working copy; Fill loads only the ids and the labels.
        DisplayEquipType(setting, constraintRoot);
        Fill(filterList, setting, warningText);
    }

    /// <summary>Runs after the setting has changed.</summary>
    public void RegisterApplyCallBack(Action callBack) => m_applyButton.OnClick.Add(callBack);

    /// <summary>
    /// Does not load the setting: the working copy is as Fill, Apply or Close left it. The depth is
    /// worked out at each opening from the nearest panel at or above the parent, so it follows a
    /// parent that has moved.
    /// </summary>
    public void Open()
    {
        CloseToggles();
        m_isOpen = true;
        Node.Active = true;
        Node.Get<Panel>()!.Depth = Node.Parent!.GetAbove<Panel>()!.Depth + Sizes.WindowDepth;
    }

    /// <summary>
    /// Only hides the window. Putting back the owner's values is the work of OnClickClose.
    /// </summary>
    public void Close() => m_isOpen = Node.Active = false;

    /// <summary>
    /// Writes into the owner's object instead of replacing it, so all who hold that setting see the
    /// change.
    /// </summary>
    public void Result(FilterSetting setting)
    {
        (setting.UpId, setting.DownId) = (_working.UpId, _working.DownId);
        CopyTypes(_working, setting);
    }

    public void EquipTypeInit(FilterSetting setting) => CopyTypes(setting, _working);

    public void ResetTypeFilter()
    {
        // A new setting has no bits and no flags, which counts as all types. The raise and lower
        // ids stay as chosen.
        CopyTypes(new(), _working);
        UpdateTypeFilterItemActiveView();
    }

    public override bool CheckFocus() => base.CheckFocus() && !m_isOpenedToggles;

    /// <summary>Opens the entries for one side; a second press on the same side closes them.</summary>
    public void OnClickFilter(bool isUp) => InitToggles(m_filterList, isUp, isUp ? _working.UpId : _working.DownId, isUp ? ButtonKind.Yes : ButtonKind.Danger,
        toggle =>
        {
            // Captured when the side was pressed, so a toggle writes to the side it was filled
            // for.
            if (isUp)
            {
                _working.UpId = toggle.ID;
            }
            else
            {
                _working.DownId = toggle.ID;
            }

            UpdateLabel();
        });

    public void InitToggles(IReadOnlyDictionary<int, string> filterList, bool isUp, int defaultID, ButtonKind chosenKind, Action<FilterToggle> callback)
    {
        // Only a press on the same side closes. A press on the other side goes on and refills the
        // toggles in place.
        if (m_isOpenedToggles && m_isUpView == isUp)
        {
            CloseToggles();
            return;
        }

        // The pool grows and never shrinks. After a list of 13 entries, one of 5 uses the first 5
        // toggles and leaves 8 hidden.
        while (m_toggles.Count < filterList.Count)
        {
            m_toggles.Add(new FilterToggle(m_toggleGrid, m_toggles.Count));
        }

        _choice.SetShown(true);
        TurnArrows(isUp, !isUp);
        (m_isOpenedToggles, m_isUpView, m_lastSelectedFilter, _fallback) = (true, isUp, null, m_toggles.FirstOrDefault());
        // Empties the whole pool first, so toggles beyond the new list stay hidden and no callback
        // of the other side remains.
        m_toggles.ForEach(static toggle => toggle.ResetData());
        foreach (((int id, string name), FilterToggle toggle) in filterList.Zip(m_toggles))
        {
            toggle.SetData(id, name, chosenKind, changed => OnChangedToggle(changed, callback));
        }

        // Take leaves out the unused toggles, whose ID is -1. Without it a default of -1 that is
        // not among the entries would match a hidden toggle and turn it on.
        FilterToggle? chosen = m_toggles.Take(filterList.Count).FirstOrDefault(toggle => toggle.ID == defaultID);
        // Goes through ChangeValue, not IsOn, so that OnChangedToggle records it as the last
        // selected. Without a match no entry is on until the player presses one.
        chosen?.ChangeValue(true);
        _choice.ToTop();
        ZQUIKeyNavigation.SetFocus((chosen ?? _fallback)?.KeyNavi.Node);
    }

    public void CloseToggles()
    {
        // Remembered before the flag is cleared: Open and Fill also call this with nothing open,
        // and then the focus must not move.
        bool wasOpen = m_isOpenedToggles;
        m_toggles.ForEach(static toggle => toggle.ResetData());
        _choice.SetShown(false);
        TurnArrows(false, false);
        (m_isOpenedToggles, m_lastSelectedFilter) = (false, null);
        if (wasOpen)
        {
            ZQUIKeyNavigation.SetFocus((m_isUpView ? _up : _down).Button.Node);
        }
    }

    public void OnClickReset()
    {
        // Changes the working copy only; the owner's setting keeps its values until Apply.
        _working.DefalutSetting();
        CloseToggles();
        UpdateLabel();
        UpdateTypeFilterItemActiveView();
    }

    public void OnClickApply(FilterSetting setting)
    {
        Result(setting);
        Close();
    }

    /// <summary>Leaves the owner's setting as it is, and forgets what was chosen since.</summary>
    public void OnClickClose(FilterSetting setting)
    {
        (_working.UpId, _working.DownId) = (setting.UpId, setting.DownId);
        CopyTypes(setting, _working);
        // The window is used again, so the labels and the lit kinds must match the restored values
        // before it is next opened.
        UpdateLabel();
        UpdateTypeFilterItemActiveView();
        Close();
    }

    public void OnClickTypeItems(int index)
    {
        // ALL has the bit 0, with which the XOR below would change nothing, so it clears the kinds
        // instead.
        if (m_equipTypeList[index].Type == FilterEquipTypeItem.ItemType.ALL)
        {
            ResetTypeFilter();
            return;
        }

        // Each press flips one bit. From 0, BODY (16) gives 16, HEAD (8) then gives 24, and BODY
        // again leaves 8. Turning off the last one gives 0, which lights ALL if neither item flag
        // is set.
        _working.SelectedEquipPointBits ^= m_equipTypeList[index].GetEquipPointBit();
        UpdateTypeFilterItemActiveView();
    }

    public void UpdateLabel()
    {
        _up.Name.Text = NameOf(_working.UpId);
        _down.Name.Text = NameOf(_working.DownId);
    }

    public void UpdateTypeFilterItemActiveView()
    {
        foreach (FilterEquipTypeItem type in m_equipTypeList)
        {
            type.SetActiveView(type.Type == FilterEquipTypeItem.ItemType.ALL
                ? _working.IsEquipTypeAll
                : (_working.SelectedEquipPointBits & type.GetEquipPointBit()) != 0);
        }
    }

    public void DisplayEquipType(FilterSetting setting, Node? constraintRoot)
    {
        m_equipType.SetShown(true);
        EquipTypeInit(setting);
        foreach (FilterEquipTypeItem type in m_equipTypeList)
        {
            type.Button.Node.Get<ZQUIKeyNavigation>()!.constraintRoot = constraintRoot ?? Node;
        }

        UpdateTypeFilterItemActiveView();
    }

    /// <summary>
    /// Leaves out the ids, so that ResetTypeFilter can clear the kinds without touching them.
    /// </summary>
    private static void CopyTypes(FilterSetting from, FilterSetting to) =>
        (to.SelectedEquipPointBits, to.IsFilterNormalItem, to.IsFilterUseItem) = (from.SelectedEquipPointBits, from.IsFilterNormalItem, from.IsFilterUseItem);

    /// <summary>Looks like a drop-down; its entries open below both sides.</summary>
    private static Side AddSide(Flow sides, string name, string caption)
    {
        sides.Text($"{name}Caption", caption);
        Flow well = sides.Row(name).On(Ground.Well).Padded(Sizes.Wide, 0).Holding(Pivot.Left).Wide(NameWidth).High(Sizes.Field);
        return new(well.Text("Name").Grow(), well.Glyph("Arrow", "glyph_chevron-down", Tone.Second), well.Clickable());
    }

    private void TurnArrows(bool up, bool down)
    {
        _up.Arrow.SpriteName = up ? "glyph_chevron-up" : "glyph_chevron-down";
        _down.Arrow.SpriteName = down ? "glyph_chevron-up" : "glyph_chevron-down";
    }

    /// <summary>
    /// An id without an entry, such as -1 for none where the list does not offer it, shows the text
    /// for nothing.
    /// </summary>
    private string NameOf(int id) => m_filterList.GetValueOrDefault(id) ?? Texts.MES_INDEX_COMMON_NOTHING_STR;

    private void Fill(IReadOnlyDictionary<int, string> filterList, FilterSetting setting, string warningText)
    {
        // Set before UpdateLabel, which looks up the names in it.
        m_filterList = filterList;
        (_working.UpId, _working.DownId) = (setting.UpId, setting.DownId);
        UpdateLabel();
        _up.Button.OnClick.Set(() => OnClickFilter(isUp: true));
        _down.Button.OnClick.Set(() => OnClickFilter(isUp: false));
        m_resetButton.OnClick.Set(OnClickReset);
        // Apply writes to this very object and Close reads from it, so the owner must keep using
        // the instance it passed.
        m_applyButton.OnClick.Set(() => OnClickApply(setting));
        closeButton.OnClick.Set(() => OnClickClose(setting));
        m_warningText.Text = warningText;
        CloseToggles();
        Close();
    }

    /// <summary>One is always on: when the player turns that one off, the first entry takes its place.</summary>
    private void OnChangedToggle(FilterToggle changed, Action<FilterToggle> callback)
    {
        // ChangeValue has already stored the new state. With A first and on, pressing B reports B
        // and turns A off; pressing B again turns A on through _fallback and reports A.
        if (changed.IsOn)
        {
            callback(changed);
            FilterToggle? before = m_lastSelectedFilter;
            m_lastSelectedFilter = changed;
            if (before is not null && before != changed)
            {
                // Set through IsOn, not ChangeValue, so the callback does not hear of the one that
                // goes off and this method is not entered again.
                before.IsOn = false;
                before.SetEnabled(true);
            }
        }
        else if (m_lastSelectedFilter == changed)
        {
            _fallback!.ChangeValue(true);
        }

        // The first entry ignores clicks while it is on, since nothing could take its place;
        // others can be turned off.
        changed.SetEnabled(changed != _fallback || !changed.IsOn);
    }

    private sealed record Side(Label Name, Sprite Arrow, Button Button);
}
