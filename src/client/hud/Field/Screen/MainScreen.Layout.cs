using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Where everything stands. A part of another subject is built by its own Create, into the place that bears its name.</summary>
public sealed partial class MainScreen
{
    public const string Path = "prefabs/orvLUMO/MainScreen/MainScreen";

    /// <summary>A stop of the tab focus.</summary>
    public const int TabParty = 20;

    private const int MenuButtonSize = 52, EscapeSize = 56;

    private readonly Node _scaler;
    private readonly FadeTween _hateEffect;
    private readonly Button _speakerListButton, _normalPartyRequest, _raidPartyRequest;
    private readonly MainScreen_StatusBarSeparetedContentsController m_statusBarSeparatedContentRoot;

    private MainScreen(Node root)
    {
        root.GetOrAdd<Panel>();
        screenMask = root.Add("ScreenMask").Widget();
        _scaler = root.Add("Scaler");
        showPadIconController = root.Add<MainScreenShowPadIconController>();
        tabFocusControl = root.Add(new MainScreenTabFocusControl { m_loop = false });
        root.Add<FocusRing>();

        Flow topRight = Corner(Pivot.TopRight), mapRow = topRight.Row("MapRow", Sizes.Small).Holding(Pivot.TopRight);
        MenuPlace = mapRow.Column("MenuPlace", Sizes.Small).Holding(Pivot.TopRight);
        MiniMapPlace = mapRow.Column("MiniMapPlace", Sizes.Hair).Aligned(Pivot.TopRight);
        QuestPlace = topRight.Column("QuestPlace", Sizes.Small).Holding(Pivot.TopRight);
        mainMenuButton = MenuPlace.IconButton("MainMenuButton", "glyph_menu", size: MenuButtonSize).InField();
        showPadIconController.m_mainMenuIcon = mainMenuButton.PadBadge(DisplayKeyCode.KEY_MENU, Pivot.BottomLeft);
        Flow hiddenMenu = MenuPlace.Row("MainMenuButtonForHiddenUI").Wide(MenuButtonSize).High(MenuButtonSize);
        mainMenuButtonForUI_HIDE = Hidden(hiddenMenu.Clickable().InField()).Node;
        spriteForUI_HIDE_PORTION = Hidden(hiddenMenu.Glyph("HiddenMenuSign", "glyph_menu", Tone.Second, MenuButtonSize)).Node;
        _partyRequestButton = _normalPartyRequest = PartyRequestButton("PartyRequest", Texts.HUD_INVITATION, "glyph_account-plus");
        _raidPartyRequest = PartyRequestButton("RaidPartyRequest", Texts.HUD_CALL_FOR_HELP, "glyph_account-group");

        Flow topLeft = Corner(Pivot.TopLeft);
        topLeft.Gap = new(Sizes.Small);
        statusBar = Hidden(StatusBar.Create(topLeft, mainMenuButton));
        _hateEffect = HateEffect(statusBar.Face);
        BuildExpBars(statusBar.ExpPlace, out m_expBarObj, out _expBars);
        Flow companions = topLeft.Column("Companions", Sizes.Hair);
        BurstGaugeAnimController.Create(companions, StatusBar.BarsLeft);
        Flow alive = companions.Row("DeadHideGroup", 0);
        m_statusBarSeparatedContentRoot = Hidden(companions.Node.Add(new MainScreen_StatusBarSeparetedContentsController(alive.Node)));
        alive.Row("Indent").Wide(StatusBar.BarsLeft);
        BuffController.CreateOwn(alive);
        _floorInfo = Hidden(companions.Text("FloorInfo", tone: Tone.Title));

        Flow party = topLeft.Column("Party", Sizes.Small).Aligned(Pivot.TopLeft);
        party.Widget.Pivot = Pivot.TopLeft;
        partyStatusRoot = party.Node;
        partyStatusWidget = party.Node.Add("Frame").Widget();
        partyStatusWidget.AnchorTo(party.Node);
        BuffStatusWidget partyBuffs = BuffStatusWidget.Create(_scaler, party);
        partyStatus = [.. Enumerable.Range(0, CMainUI.DrawData.m_ptyMemberMax).Select(i => MainScreenPartyStatus.Create(party, i, partyBuffs))];
        showPadIconController.m_showBuffDetailIcon.AddRange(partyStatus.Select(static gauge => gauge.BuffBadge));
        party.FocusStop(TabParty, usable: partyStatus[0].Node);
        StuffStatusInfo.Create(topLeft);
        DurabilityStatusInfo.Create(topLeft);
        GMTargetInfo.Create(topLeft);
        GamePadInfoState.Create(topLeft);

        Flow top = Corner(Pivot.Top, _scaler.Add("TargetSlide")), targetRow = top.Row("TargetRow", Sizes.Small).Holding(Pivot.Top);
        Flow bottomRight = BottomCorner(Pivot.BottomRight);
        ActionInfoPlace = bottomRight.Column("ActionInfoPlace", Sizes.Hair).Holding(Pivot.BottomRight);
        SubButtonPlace = bottomRight.Row("SubButtonPlace", Sizes.Small).Holding(Pivot.BottomRight);
        Flow helpers = bottomRight.Row("Helpers").High(EscapeSize + Sizes.Wide).Holding(Pivot.TopRight);
        escapedButtonAnchorTarget = helpers.Row("EscapePlace").Wide(EscapeSize).High(EscapeSize).Node;
        autoRunControl = AutoRunControl.Create(helpers, showPadIconController);
        Button shiftLeft = targetRow.IconButton("ShiftLeft", "glyph_chevron-left").Aligned(Pivot.Centre).InField();
        targetInfo = Hidden(TargetInfoDisplay.Create(targetRow));
        Button shiftRight = targetRow.IconButton("ShiftRight", "glyph_chevron-right").Aligned(Pivot.Centre).InField();
        changeTargetController = ChangeTargetController.Create(helpers, shiftLeft, shiftRight);
        showPadIconController.m_targetChangeIcon = changeTargetController.TargetButton.PadBadge(DisplayKeyCode.KEY_DOWN);
        SkillTargetController markers = root.Add(new SkillTargetController(statusBar, targetInfo));
        root.Add(new TargetAnimController(changeTargetController, markers, top.Node.Parent!));
        BuildLines(top, out _targetMessage, out _simpleInfo, out _skillName, out _gameInfo);
        m_gameInfoMessageTop = _gameInfo.Node.Parent!;

        ActionPlace = bottomRight.Row("ActionPlace", Sizes.Wide).Holding(Pivot.BottomRight);
        ShortcutPlace = BottomCorner(Pivot.Bottom, shift: ShortcutShift);
        ChatPlace = BottomCorner(Pivot.BottomLeft);
        CenterMessage = MainScreen_LeftLogChat.Create(ChatPlace);
        chatMenuControl = CenterMessage.ChatMenu;
        _speakerListButton = Hidden(CenterMessage.SpeakerListButton);
        _speakerListButton.OnClick.Add(OnClickChatSpeakerListButton);
        _toasts = ToastCorner();

        actionButtonControl = ActionButtonControl.Create(this);
        shortcutControl = ShortcutControl.Create(this);
        shortcutMenuControl = ShortcutMenuControl.Create(this);
        ballonControl = BalloonUIController.Create(this);
        ActionBalloon2DList.Create(this);

        List<TabFocusItem> stops = [];
        root.CollectBelow(stops, inactiveToo: true);
        stops.ForEach(stop => stop.m_control = tabFocusControl);
        tabFocusControl.m_items = [.. stops];
    }

    /// <summary>Top right, a column left of the map. The main menu button is its first.</summary>
    public Flow MenuPlace { get; }

    /// <summary>Top right, a column.</summary>
    public Flow MiniMapPlace { get; }

    /// <summary>A column below the map, for the shortcut menu with the tracked quest.</summary>
    public Flow QuestPlace { get; }

    /// <summary>Bottom right, a row for the jump and action buttons.</summary>
    public Flow ActionPlace { get; }

    /// <summary>Above the action buttons: a column for what they would do, and a row for the small buttons.</summary>
    public Flow ActionInfoPlace { get; }

    public Flow SubButtonPlace { get; }

    /// <summary>A column on the bottom edge, for the shortcut bar. It has 640 units between the chat and the action buttons.</summary>
    public Flow ShortcutPlace { get; }

    /// <summary>Bottom left, a column for the chat menu and the log, up to 392 units wide.</summary>
    public Flow ChatPlace { get; }

    /// <summary>The middle of the screen, scaled with the show mode: for what stands in no corner.</summary>
    public Node Overlay => _scaler;

    public ActionButtonControl? actionButtonControl { get; }

    public ShortcutControl? shortcutControl { get; }

    public ShortcutMenuControl? shortcutMenuControl { get; }

    public ChatMenuController? chatMenuControl { get; }

    /// <summary>The chat log.</summary>
    public MainScreen_LeftLogChat? CenterMessage { get; }

    public BalloonUIController? ballonControl { get; }

    public AutoRunControl autoRunControl { get; }

    public MainScreenTabFocusControl tabFocusControl { get; }

    public MainScreenShowPadIconController showPadIconController { get; }

    public Widget screenMask { get; }

    public Button mainMenuButton { get; }

    /// <summary>Cannot be seen: it lies where the menu button was while the interface is hidden.</summary>
    public Node mainMenuButtonForUI_HIDE { get; }

    public Node spriteForUI_HIDE_PORTION { get; }

    public StatusBar statusBar { get; }

    public MainScreenPartyStatus[] partyStatus { get; }

    public Node partyStatusRoot { get; }

    public Widget partyStatusWidget { get; }

    public Node escapedButtonAnchorTarget { get; }

    public TargetInfoDisplay targetInfo { get; }

    public ChangeTargetController changeTargetController { get; }

    /// <summary>The shortcuts stand in the middle between the chat and the action buttons, not of the screen.</summary>
    private static Vector2 ShortcutShift => new(98, -5);

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new MainScreen(root)));

    private static T Hidden<T>(T control) where T : Component
    {
        control.SetShown(false);
        return control;
    }

    /// <summary>A red ring around the portrait that fades: a monster has turned on the player.</summary>
    private static FadeTween HateEffect(ItemSlot face)
    {
        const float Seconds = 1.2f;
        const int Reach = 6;
        Widget slot = face.Node.Get<Widget>()!;
        Sprite ring = face.Node.Add("HateEffect").Sprite("slot_rarity", slot.Depth + 4).At(0, 0, slot.Width + Reach, slot.Height + Reach);
        ring.Colour = Tones.Danger;
        ring.Node.Active = false;
        return ring.Node.Add(new FadeTween { From = 1, To = 0, Duration = Seconds, Curve = Times.EaseIn });
    }

    private Button PartyRequestButton(string name, string text, string icon)
    {
        Button button = MenuPlace.Button(name, text, ButtonKind.Yes, icon, MenuButtonSize).InField();
        button.OnClick.Add(static () => Game.openPartyWindow());
        return Hidden(button);
    }

    /// <summary>Stays in its corner of the screen whatever the scale is.</summary>
    private Flow Corner(Pivot corner, Node? parent = null)
    {
        Flow flow = (parent ?? _scaler).Corner(corner);
        Func<Vector2> unscaled = flow.Pin!;
        flow.Pin = () => unscaled() / scalerScale;
        return flow;
    }

    /// <summary>Rises above the pad's guide while that is shown.</summary>
    private Flow BottomCorner(Pivot corner, Vector2 shift = default)
    {
        Flow flow = Corner(corner);
        Func<Vector2> onEdge = flow.Pin!;
        flow.Pin = () => onEdge() + shift + new Vector2(0, _bottomLift / scalerScale);
        return flow;
    }
}
