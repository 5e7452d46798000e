/*
 * Fills one reusable dialog with the data of an item: its name, counts and description, and for
 * equipment also a table of values, a preview of the model, two bars and the classes that can wear
 * it. Init takes the item, writes the widgets and lets ShowPages pick the loading sign or one of
 * two pages. If the details of the item are absent, Init requests them, and Frame watches the item
 * until they arrive and writes the texts again. The arrows and the close button only raise
 * ItemStepped and Dismissed, so the owner decides what is shown next and when the dialog fades
 * out. Init comes before Fade.
 */
namespace yxMobile;

/// <summary>All about one item, on paper over the window. In a storage window it can also be chosen here; the status window shows what is worn.</summary>
public sealed partial class StorageItemDetail : FadingView
{
    private const int AboveWindow = 50, Width = 720;
    /// <summary>
    /// PageHeight is used for the pile of pages, the preview and the extras alike, so turning the
    /// page does not change the size of the dialog.
    /// </summary>
    private const int IconSize = 72, MarkSize = 24, PreviewWidth = 130, PageHeight = 196, BarWidth = 200, BarHeight = 14, CaptionWidth = 140, ValueWidth = 70, ClassesInLine = 3, ExtrasWidth = 180;

    private static readonly CharaRenderWindow.CustomZoomParam s_zoom = new() { m_zoomParamList = [new(0.8f, (20, 20), (100, 158))] };

    /// <summary>Null where nothing can be moved.</summary>
    private readonly IStorageOwner? m_storageWindow;
    private readonly EquipThumbnail m_thumbnail;
    private readonly Label _name, _held, _category, _flavour, _wait, _expText, _durabilityText, _notMovable, _selected;
    private readonly Sprite m_equipMark1, m_equipMark2, _loading;
    private readonly Button _left, _right, _skill, _potential, _additional, _page, _dismiss, _select;
    private readonly Flow _pages, _page1, _page2, _equipment, _other, _expTop, _classes;
    private readonly Label[] _values;
    private readonly Gauge _exp, _durability;
    private readonly ScrollColumn _story;
    private readonly ReinforceAdditionalWindow _extras;
    private readonly CharaRenderWindow m_charaRenderWindow;
    /// <summary>
    /// m_bItemDetail tells whether the details were there when the widgets were last written. The
    /// flag of the item can be ahead of it, and Frame acts on that difference. m_bDispDetail2 is
    /// the chosen page and outlives a change of item unless Init resets it.
    /// </summary>
    private bool m_bItemDetail, m_bDispDetail2, m_charaRenderWindowInitilized;
    private ItemDataSet? m_selectedItemDataSet;

    /// <summary>
    /// The root needs a parent, which becomes the place for pop-ups. Create sees to that by adding
    /// the root below the node it is given.
    /// </summary>
    private StorageItemDetail(Node root, IStorageOwner? owner) : base(root.Dialog("glyph_magnify", ButtonKind.Plain, Width), AboveWindow)
    {
        (m_storageWindow, m_popupRoot) = (owner, root.Parent!);
        Flow head = Window.Body.Row("Head", Sizes.Wide);
        _left = head.IconButton("Left", "glyph_chevron-left", size: Sizes.SmallButton);
        m_thumbnail = new(head, IconSize);
        Flow names = head.Column("Names", Sizes.Hair).Grow();
        _name = names.Text("ItemName", style: TextStyle.Title);
        Flow facts = names.Row("Facts", Sizes.Small);
        // Both badges are looked up by a name that ends in this suffix, so each value of it needs
        // its own pair of pictures.
        string language = BootOption.PictureSuffix;
        m_equipMark1 = facts.Icon("Worn", "EQUIP_MINIICON" + language, MarkSize);
        m_equipMark2 = facts.Icon("WornByOther", "EQUIP_OTHER_MINIICON" + language, MarkSize);
        _category = facts.Text("Category", tone: Tone.Second);
        _held = facts.Text("Held");
        _right = head.IconButton("Right", "glyph_chevron-right", size: Sizes.SmallButton);
        Window.Body.Line();

        // The loading sign and both pages lie in the same place, and ShowPages leaves exactly one
        // of them visible.
        _pages = Window.Body.Pile("Pages").High(PageHeight);
        _loading = _pages.Icon("Loading", "emblem").Aligned(Pivot.Centre);
        _loading.Node.Add<WaitingFlame>();
        _page1 = _pages.Column("Values");
        _equipment = _page1.Row("Equipment", Sizes.Group);
        // Two pairs of caption and value stand side by side. The 13 captions make 26 cells, which
        // is six full rows and half of a seventh.
        Flow table = _equipment.Grid(columns: 4, "Table", Sizes.Hair).Grow();
        table.Gap = new(Sizes.Wide, Sizes.Hair);
        // The lambda runs in the order of the captions and adds each caption just before its
        // value, so _values[i] belongs to entry i of Captions.
        _values = Array.ConvertAll(Captions(), caption =>
        {
            table.Text("Caption", caption, tone: Tone.Second).Wide(CaptionWidth);
            return table.Text("Value").Wide(ValueWidth).Aligned(Pivot.Right);
        });
        Flow room = _equipment.Column("Preview").Wide(PreviewWidth).High(PageHeight);
        m_charaRenderWindow = CharaRenderWindow.Create(room.Node, CharaRenderWindow.ZoomType.Custom, s_zoom);
        m_charaRenderWindow.setPostion(room.Node, PreviewWidth - Sizes.SmallButton, 0);
        m_charaRenderWindow.ZoomDisplayKey.Node.Active = false;
        _other = _page1.Column("Other");
        _wait = _other.Value("Wait", Texts.BAG_WAIT);
        _page2 = _pages.Row("More", Sizes.Group);
        Flow state = _page2.Column("State").Aligned(Pivot.Top).Grow();
        _expTop = state.Row("Exp");
        (_exp, _expText) = AddBar(_expTop, Texts.BAG_REINFORCED, Tones.Gauges.Exp);
        (_durability, _durabilityText) = AddBar(state.Row("Durability"), Texts.MES_INDEX_SP_00717, Tones.Gauges.Hp);
        _classes = state.Grid(ClassesInLine, "Classes", Sizes.Hair);
        _classes.Gap = new(Sizes.Wide, Sizes.Hair);
        _extras = new(_page2.Column("Extras").Wide(ExtrasWidth).High(PageHeight));

        // High enough for two lines; a longer text scrolls.
        _story = Window.Body.Column("Story").On(Ground.Well).ScrollColumn("Text").High(2 * TextStyle.Body.Line + Sizes.Small);
        _flavour = _story.Content.Paragraph("Flavour");
        Flow tools = Window.Body.Row("Tools", Sizes.Small);
        _skill = tools.Button("Skill", Texts.BAG_SKILL, height: Sizes.SmallButton);
        _potential = tools.Button("Potential", Texts.MES_INDEX_SP_00754, height: Sizes.SmallButton);
        _additional = tools.Button("Additional", Texts.BAG_EXTRAS, height: Sizes.SmallButton);
        tools.Space();
        _page = tools.IconButton("Page", "glyph_swap-horizontal", size: Sizes.SmallButton);
        _notMovable = Window.Footer.Paragraph("NotMovable", style: TextStyle.Small, tone: Tone.Bad);
        _selected = Window.Footer.Text("Selected", style: TextStyle.Number, tone: Tone.Good);
        _dismiss = Window.Footer.Button("Dismiss", Texts.MES_INDEX_COMMON_CLOSE_STR).Cancels();
        // Dismissed is read at the click, not here, so a handler that is set or replaced after
        // construction is the one that runs.
        _dismiss.OnClick.Add(() => Dismissed?.Invoke());
        _select = Window.Footer.Button("Select", Texts.STORAGE_CHOOSE, ButtonKind.Yes);
        _select.OnClick.Add(OnClickedCheckBox);
        _left.OnClick.Add(OnTapLeftArrow);
        _right.OnClick.Add(OnTapRightArrow);
        _skill.OnClick.Add(TapSkillButton);
        _potential.OnClick.Add(OnClickPotential);
        _additional.OnClick.Add(OnClickAdditional);
        _page.OnClick.Add(TapDetail2Button);
    }

    /// <summary>Pop-ups open below it.</summary>
    public Node m_popupRoot { get; set; }

    /// <summary>The arrows: true for the next one.</summary>
    public Action<bool>? ItemStepped { get; set; }

    /// <summary>The player wants to leave the details.</summary>
    public Action? Dismissed { get; set; }

    /// <summary>Makes it below its window, hidden.</summary>
    /// <param name="owner">Null for a window that only shows items.</param>
    public static StorageItemDetail Create(Node parent, IStorageOwner? owner = null) => new(parent.Add("ItemDetail"), owner);

    /// <param name="bResetDetail">Turns back to the first page.</param>
    /// <param name="isFreeCount">What the other list holds does not limit the amount.</param>
    public void Init(ItemDataSet item, bool bResetDetail, bool isFreeCount)
    {
        (m_selectedItemDataSet, IsFreeCount) = (item, isFreeCount);
        // Must come before SetData, which counts the held pieces in this list. It is null without
        // an owner, or when no list has the item any more.
        m_currentStorage = m_storageWindow?.GetStorageItemListByItemDataSet(item);
        // What was opened for the item before is closed before the new one is written.
        CloseSkillInfoWindow();
        OnClosePotential();
        SetData(item);
        _extras.ClearParameterWidget();
        _extras.Init(item);
        _extras.IsShown = item.isCategoryEquip();
        _skill.IsEnabled = item.m_dispSkillId.Count > 0;
        _potential.IsEnabled = item.hasPotentialSkill();
        // At most one of the two marks shows: the second needs nEquipPoint to be 0, which is just
        // when the first is hidden.
        m_equipMark1.SetShown(item.nEquipPoint != 0);
        m_equipMark2.SetShown(item.nEquipPoint == 0 && item.isOtherClassEquiped());
        ShowBars(item);
        ShowMovability(item);
        m_bItemDetail = item.bDetailInfo;
        // Can only clear the flag, never set it. When the arrows step on with bResetDetail false,
        // a player on the second page stays there.
        m_bDispDetail2 &= !bResetDetail;
        ShowPages();
        if (!m_bItemDetail)
        {
            // Nothing waits for the answer here; Frame notices it through bDetailInfo. Without a
            // list the request names the item box.
            Game.m_syncItemManager.loadItemDetail(m_currentStorage?.SyncListType ?? SyncItemManager.ItemListType.ITEM_LIST_ITEMBOX,
                [item.lItemId], num: 1);
        }
    }

    public void Fade(bool fadeIn)
    {
        if (fadeIn)
        {
            // Keys begin at the select button only if it is shown and enabled, otherwise at the
            // close button, so that the first key press has something to act on.
            Window.Focus.First = (_select.Node.Active && _select.IsEnabled ? _select : _dismiss).Node;
            Show();
        }
        else
        {
            Hide();
        }
    }

    public void FadeOut() => Fade(fadeIn: false);

    /// <summary>For owners that have no reinforcement.</summary>
    [Spare]
    public void OffExp() => _expTop.SetShown(false);

    public void OnTapLeftArrow() => Step(isNext: false);

    public void OnTapRightArrow() => Step(isNext: true);

    public void TapDetail2Button()
    {
        // Until the details are there both pages are hidden behind the loading sign, so there is
        // nothing to turn.
        if (m_bItemDetail)
        {
            ControlSounds.Play(CSEManager.JoyConSE.Cursor);
            SetDetailButtonAndWindow(!m_bDispDetail2);
        }
    }

    /// <param name="display">The second page.</param>
    public void SetDetailButtonAndWindow(bool display)
    {
        // While details are missing the choice is only kept; it takes effect when Frame calls
        // ShowPages.
        m_bDispDetail2 = display;
        ShowPages();
    }

    /// <summary>
    /// One preview serves all items in turn, so it is released with the dialog and not when the
    /// item changes.
    /// </summary>
    protected override void Destroyed() => m_charaRenderWindow.release();

    /// <summary>The details may arrive while the item shows.</summary>
    protected override void Frame()
    {
        // Runs once per item, because setting m_bItemDetail stops it until Init meets another item
        // without details. It looks at the very object Init was given, so the details have to be
        // filled into that object to be seen.
        if (!m_bItemDetail && m_selectedItemDataSet is { bDetailInfo: true } item)
        {
            m_bItemDetail = true;
            SetData(item);
            ShowMovability(item);
            ShowPages();
        }
    }

    /// <summary>
    /// Entry i names entry i of ValuesOf, so an entry added, removed or moved here needs the same
    /// change there.
    /// </summary>
    private static string[] Captions()
    {
        static string Name(string key) => ItemDataSet.DispEquipReinforceExtParam.GetExtParamName(key, excludeStatus: false);

        return
        [
            Texts.MES_INDEX_SP_00721, Texts.MES_INDEX_SP_00718, Texts.MES_INDEX_SP_00719, Texts.BAG_MAGIC, Texts.MES_INDEX_SP_00720,
            Texts.STATUS_EVASION, Texts.MES_INDEX_SP_00764,
            Name("STR"), Name("VIT"), Name("AGI"), Name("INT"), Name("DEX"), Name("MND"),
        ];
    }

    /// <summary>
    /// As many values as there are captions, in the same order. ShowEquipment writes one label for
    /// each: a longer array would run past the end of _values, a shorter one would leave the text
    /// of the item before in the last labels.
    /// </summary>
    private static int[] ValuesOf(ItemDataSet item) =>
    [
        item.nEquipLimitLevel, item.GetEquipWeaponDmg(), item.GetEquipArmorDef(), item.GetEquipMagicDmg(), item.getEquipWeaponDelay(),
        item.GetEquipAvoid(), item.nEquipGuard,
        item.GetEquipSTR(), item.GetEquipVIT(), item.GetEquipAGI(), item.GetEquipINT(), item.GetEquipDEX(), item.GetEquipMND(),
    ];

    private static (Gauge, Label) AddBar(Flow row, string caption, Colour colour)
    {
        row.Text("Caption", caption, tone: Tone.Second).Wide(CaptionWidth);
        return (row.Gauge("Bar", colour, BarHeight).Wide(BarWidth), row.Text("Value"));
    }

    /// <summary>
    /// Does not change the item itself: the handler looks for the neighbour and calls Init with it.
    /// Without a handler only the sound is heard.
    /// </summary>
    private void Step(bool isNext)
    {
        ControlSounds.Play(CSEManager.JoyConSE.Cursor);
        ItemStepped?.Invoke(isNext);
    }

    /// <summary>
    /// Runs in Init and again in Frame for the same item, so whatever it adds has to be cleared
    /// first, as is done with _classes.
    /// </summary>
    private void SetData(ItemDataSet item)
    {
        bool isEquipment = item.isCategoryEquip();
        int held = m_currentStorage?.GetHaveItemNum(item.lItemId) ?? 0;
        _name.Text = item.getName();
        // The label is reused, and EquipNG changes the tone only when it warns, so the tone of the
        // item before has to be undone first.
        _name.Toned(Tone.Main);
        if (isEquipment)
        {
            item.EquipNG(Game.m_myStatus, _action_Ok: null, _action_Warning: () => _name.Toned(Tone.Title), _action_NG: null);
        }

        m_thumbnail.setIcon(item, item.isDressUpFlag(), thumbnailDownload: false);
        _category.Text = item.stDispCategoryName;
        // Equipment shows the bare count, such as 2, and other items the count and the stack
        // limit, such as 5 / 99. Without a list equipment shows nothing, as the count would be a
        // meaningless 0.
        _held.Text = m_currentStorage is null && isEquipment ? ""
            : $"{(isEquipment ? $"{held}" : $"{held} / {item.nMaxStackCnt}")} {Texts.MES_INDEX_UI_ITEM_LIST_PLAYER_HAVE_UNIT}";
        _flavour.Text = FormatTextCodeToUICode.ConvertToUICode(item.getComment(ItemDataSet.COMMENT_FLAG_NONE));
        _story.ToTop();
        _equipment.SetShown(isEquipment);
        _other.SetShown(!isEquipment);
        // Whole-number division drops the rest: 2500 gives 2, and anything below 1000 gives 0.
        _wait.Text = $"{item.nDownTime / 1000} {Texts.MES_INDEX_REINFORCE_SKILL_DOWN_SECOND}";
        _classes.Clear();
        if (isEquipment)
        {
            ShowEquipment(item);
        }
        else
        {
            // The preview is shared, so it would otherwise go on showing the equipment displayed
            // before.
            m_charaRenderWindow.dispEnable = false;
        }
    }

    private void ShowEquipment(ItemDataSet item)
    {
        const int enchanter = 3; // has no name: nobody can become one
        int[] values = ValuesOf(item);
        for (int i = 0; i < values.Length; i++)
        {
            _values[i].Text = $"{values[i],3}";
        }

        // The preview is set up when the first equipment is shown, once for the life of the
        // dialog, and before it gets a model.
        if (!m_charaRenderWindowInitilized)
        {
            m_charaRenderWindowInitilized = true;
            m_charaRenderWindow.initialize(defaultDistance: 0, onChangedZoom: null);
        }

        m_charaRenderWindow.dispEnable = true;
        m_charaRenderWindow.setViewModel(item);
        // The position in classNameFull is also the number of the bit in both masks: position 4 is
        // tested with 1 << 4, which is 16. DispEquipLimitClassBitMask decides whether a class is
        // listed at all, and nEquipLimitClassBit of the item only whether its name is bright or
        // dimmed.
        foreach ((int job, int name) in GameDataSet.classNameFull.Index())
        {
            if (job != enchanter && ((1 << job) & GameDataSet.DispEquipLimitClassBitMask) != 0)
            {
                _classes.Text("Class", Util.getGameMessage(name), style: TextStyle.Small, tone: ((1 << job) & item.nEquipLimitClassBit) != 0 ? Tone.Main : Tone.Disabled);
            }
        }
    }

    /// <summary>
    /// For anything but equipment all four numbers stay 0, which gives empty bars and dashes
    /// instead of numbers. Dress-up items have their own level, limit and experience.
    /// </summary>
    private void ShowBars(ItemDataSet item)
    {
        bool isEquipment = item.isCategoryEquip();
        (int level, int most, int exp, int next) = !isEquipment ? default : item.isDressUpFlag()
            ? (item.nDressUpReinforceLv, Game.m_dressUpReinforceWindow.getReinforceSettingMaxLv(item), item.nDressUpReinforceExpDisp,
                item.nDressUpReinforceExpNext)
            : (item.nReinforceLv, Game.m_reinforceWindow.getReinforceSettingMaxLv(item), item.nReinforceExpDisp, item.nReinforceExpNext);
        // Hides the row only for equipment whose highest level is 0; other items keep it, with
        // dashes.
        _expTop.SetShown(!isEquipment || most >= 1);
        // The test keeps a 0 in next from becoming a division by zero. With 30 of 120 the bar is a
        // quarter full.
        _exp.Set(next == 0 ? 0 : (float)exp / next);
        _expText.Text = isEquipment ? $"{level}/{most}" : "-/-";
        // Equipment without a durability limit counts as full and other items as empty. 45 of 60
        // gives 0.75, shown as 75%; the text cuts fractions off, so 0.999 reads 99%.
        float left = isEquipment && item.nDurabilityMax > 0 ? Math.Clamp((float)item.nDurability / item.nDurabilityMax, 0, 1) : isEquipment ? 1 : 0;
        _durability.Set(left);
        _durabilityText.Text = isEquipment ? $"{(int)(left * 100)}%" : "-%";
        _additional.SetShown(isEquipment);
    }

    /// <summary>
    /// Has to follow a change of m_bItemDetail or m_bDispDetail2, as nothing else here brings the
    /// pages in line with them.
    /// </summary>
    private void ShowPages()
    {
        _loading.SetShown(!m_bItemDetail);
        _page1.SetShown(m_bItemDetail && !m_bDispDetail2);
        _page2.SetShown(m_bItemDetail && m_bDispDetail2);
    }
}
