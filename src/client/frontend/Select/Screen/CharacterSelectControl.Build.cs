/*
 * Builds the character selection screen in code and ties its buttons, keys and slots to their
 * handlers. Register puts a factory under Path, and opening that template runs the constructor. It
 * lays out the preview, the corners, the waiting row and the windows, then wires the input, and at
 * last hides what has no content yet. The fields are filled in the order of the layout, so a step
 * may use only what stands above it. The choice itself hangs on _choice, while the waiting row,
 * the mask and the windows hang on the root.
 */
using System.Runtime.CompilerServices;
using static orv.DisplayKeyCode;

namespace yxMobile;

/// <summary>What stands where.</summary>
public sealed partial class CharacterSelectControl
{
    public const string Path = "CharaSel/CharaSelect";

    /// <summary>
    /// PlaceWidth and PlaceHeight keep the shape of 16:9, as 176 * 9 / 16 = 99; change them
    /// together.
    /// </summary>
    private const int SlotCount = 5, PlateHeight = 48, StartWidth = 320, StartHeight = 76, ButtonHeight = 52, PlaceWidth = 176, PlaceHeight = 99;
    private const int WindowDepth = 5;

    /// <summary>Below the buttons there is room for the pad's guide.</summary>
    private const int GuideRoom = 12;

    private readonly CharaViewRenderBG m_charaViewRenderBG;
    private readonly CharaSlotBar[] m_charaSlotBars;
    private readonly ServerListItem m_recommendServerButton;
    private readonly CharacterSelectBannerControl m_bannerControl;
    private readonly EventBanner m_eventBanner;
    private readonly CommonHelpWindowControl m_exitDialog;
    private readonly FrontMask m_mask;
    private readonly Node _choice;
    private readonly Flow m_serverButton, _slots, _place, _waiting, _balance, _hints, _searchPlate, _modeSwitch;
    private readonly Label m_modeSwitchLabel;
    private readonly Label m_serverName, m_serverStatus, m_placeLabel, m_connectIdLabel, m_searchInfoLabel, m_miniKxPointLabel, _waitMessage, _pageName;
    private readonly Sprite _serverLight;
    private readonly Button _start, _giveUp, m_exitButton, m_optionButton, m_deleteButton, m_newsButton;
    private readonly FocusScope _focus;

    private CharacterSelectControl(Node root)
    {
        root.Panel().Fill();
        // Comes before the layout, because the picture of the place is handed to this object
        // further down.
        m_charaViewRenderBG = BuildPreview(root);
        _choice = root.Add("Choice");

        Flow left = _choice.Corner(Pivot.TopLeft, Sizes.ScreenEdgePage);
        left.Gap = new(Sizes.Small);
        m_serverButton = left.Row("Server", Sizes.Small).On(Ground.Plate).Padded(Sizes.Wide, 0).Wide(CharaSlotBar.Width).High(PlateHeight);
        m_serverButton.Icon("Sign", "sign_server", size: 26);
        m_serverName = m_serverButton.Text("Name").Grow();
        _serverLight = m_serverButton.Glyph("Light", "dot", size: Sizes.Base);
        m_serverStatus = m_serverButton.Text("Status", style: TextStyle.Small);
        m_serverButton.Clickable().OnClick.Add(TapChangeServer);
        m_recommendServerButton = ServerListItem.AddRecommended(left).Wide(CharaSlotBar.Width);
        m_recommendServerButton.OnClickCallback = _ => TapRecommendServerButton();
        _slots = left.Column("Slots", Sizes.Small);
        // The bars are made once, SlotCount of them with indices 0 to 4, and the array is not
        // replaced afterwards.
        m_charaSlotBars = [.. Enumerable.Range(0, SlotCount).Select(index => CharaSlotBar.AddTo(_slots, index, this))];

        Flow buttons = Footer(Pivot.BottomLeft).Row("Buttons");
        m_exitButton = buttons.Button("Exit", Texts.SELECT_LEAVE, icon: "glyph_chevron-left", height: ButtonHeight);
        m_optionButton = buttons.IconButton("Option", "glyph_cog", size: ButtonHeight);
        m_optionButton.Node.Add(new OptionBadge { m_badge = m_optionButton.Pinned(Pivot.TopRight).Badge("Badge", "!", Tones.Reward).Node.Parent! });
        m_deleteButton = buttons.IconButton("Delete", "glyph_trash-can", size: ButtonHeight);
        _start = Footer(Pivot.Bottom).Button("Start", "", ButtonKind.Yes, "glyph_play", StartHeight).Wide(StartWidth);

        Flow right = _choice.Corner(Pivot.TopRight, Sizes.ScreenEdgePage);
        m_bannerControl = CharacterSelectBannerControl.AddTo(right, this);
        m_eventBanner = EventBanner.AddTo(right, TapEventBanner);
        Flow pages = right.Row("Pages", Sizes.Small).Holding(Pivot.Right);
        m_newsButton = SideButton(pages, "News", "glyph_bullhorn", Texts.SELECT_PAGE_NEWS, GotoNews);
        SideButton(pages, "Import", "glyph_download", Texts.SELECT_PAGE_IMPORT, TapCsImport);
        SideButton(pages, "Export", "glyph_upload", Texts.SELECT_PAGE_EXPORT, TapExport);
        SideButton(pages, "MyPage", "glyph_account", Texts.SELECT_PAGE_MYPAGE, TapMyPage);
        SideButton(pages, "Account", "glyph_clipboard-text", Texts.SELECT_PAGE_ACCOUNT, TapAccount);
        // Kept in a local because PAD_EX2 below needs this button as a target for the focus.
        Button showId = SideButton(pages, "ShowId", "glyph_information", Texts.SELECT_PAGE_ID, OnShowConnectIdStart);
        _pageName = right.Text("PageName", style: TextStyle.Small).Aligned(Pivot.Right);
        m_connectIdLabel = right.Text("ConnectId", style: TextStyle.Small).Aligned(Pivot.Right);
        // The ground must be a sprite: setSearchInfoLabel casts this row's Widget to Sprite and
        // swaps its picture with the status.
        _searchPlate = right.Row("Search", Sizes.Hair).On(Ground.Row).Padded(Sizes.Base, Sizes.Hair).Aligned(Pivot.Right);
        _searchPlate.Icon("Sign", "glyph_magnify", size: 18).Colour = Tones.OnButton.Bright;
        // Has the fixed width SearchWidth, so the plate need not follow the length of the text
        // while the countdown changes it.
        m_searchInfoLabel = _searchPlate.Put(_searchPlate.Node.Text("Text", "", TextStyle.Small, Tones.OnButton.Bright,
            depth: _searchPlate.Depth)).Wide(SearchWidth).High(TextStyle.Small.Line);
        _searchPlate.Clickable().OnClick.Add(OnClickSearchInfo);

        Flow corner = Footer(Pivot.BottomRight);
        _place = corner.Column("Place", Sizes.Hair).On(Ground.Plate).Padded(Sizes.Small, Sizes.Small).Aligned(Pivot.Right).Wide(PlaceWidth + 2 * Sizes.Small);
        // The preview keeps this picture as its m_mapBG, so the layout places it here while the
        // preview object can reach it too.
        m_charaViewRenderBG.m_mapBG = _place.Picture("Picture", null, PlaceWidth, PlaceHeight);
        m_placeLabel = _place.Text("Name", style: TextStyle.Small).Aligned(Pivot.Centre);
        _hints = corner.Row("Keys").Holding(Pivot.Right).High(TextStyle.Small.Line);
        _hints.Put(_hints.Node.Add("Hints").Widget().At(0, 0, 2, 2)).Node.Add("End").Add(new KeyHintRow
        {
            Hints = [(KEY_UP, ""), (KEY_DOWN, Texts.HINT_CHOOSE), (KEY_SELECT, Texts.HINT_CONFIRM), (KEY_CLEAR, Texts.HINT_BACK)],
        });

        Flow top = _choice.Corner(Pivot.Top, Sizes.ScreenEdgePage);
        _modeSwitch = top.Row("ModeSwitch").On(Ground.Plate);
        m_modeSwitchLabel = _modeSwitch.Text("Caption");
        _modeSwitch.SetShown(false); // there is one game mode to choose from
        _balance = top.Row("Balance", Sizes.Small).On(Ground.Plate);
        _balance.Icon("Sign", CharaSlotBar.MONEY_MINIKX_ON_SPRITE, Sizes.Group);
        m_miniKxPointLabel = _balance.Text("Value");
        // Hangs on root and not on _choice, so hiding _choice would leave the waiting message and
        // its give-up button in place.
        _waiting = root.Corner(Pivot.Bottom, Sizes.Row).Row("Waiting", Sizes.Group).On(Ground.Plate);
        _waiting.Put(_waiting.Node.Waiting(depth: _waiting.Depth));
        _waitMessage = _waiting.Text("Text", style: TextStyle.Button);
        _giveUp = _waiting.Button("GiveUp", Texts.SELECT_GIVE_UP, height: Sizes.TouchLeast).Cancels();

        m_mask = new(root);
        m_exitDialog = BuildExitDialog(root);
        // Both windows receive this screen while its constructor still runs, so their own
        // constructors must not touch what is set further down, such as _focus.
        _deletion = new(root, WindowDepth, this);
        _purchase = new(root, WindowDepth, this);
        _focus = root.Add(new FocusScope { First = _start.Node });
        root.Add<SearchInfo>();

        _start.OnClick.Add(TapStartButton);
        // A lambda reads CharacterSelect at the tap; a method group would bind the object that is
        // there while the screen is being built.
        _giveUp.OnClick.Add(() => CharacterSelect.GiveUpWaiting());
        m_exitButton.Cancels().OnClick.Add(TapExit);
        m_optionButton.OnClick.Add(TapOption);
        m_deleteButton.OnClick.Add(TapDelete);
        m_deleteButton.Node.OnKey(this, TapDelete, KEY_DELETE, PAD_NORTH);
        _choice.OnKey(this, TapOption, PAD_EX1);
        // Only moves the focus to the button, whose caption then tells what it is for; it does not
        // press it.
        _choice.OnKey(this, () => ZQUIKeyNavigation.SetFocus(showId), PAD_EX2);
        _choice.OnKey(this, ReloadByPad, PAD_WEST);
        foreach (CharaSlotBar bar in m_charaSlotBars)
        {
            // From each slot, the right key leads to the start button. This needs both the bars
            // and _start, so it cannot move up into the layout.
            bar.Button.Steered().onRight = _start.Node;
        }
        // Hidden until there is something to show; the search plate, for one, appears once
        // setSearchInfoLabel finds a status that has a plate.
        foreach (Component later in (Component[])[m_recommendServerButton, m_bannerControl, m_eventBanner, m_connectIdLabel, _searchPlate,
            _place, _balance, _waiting])
        {
            later.SetShown(false);
        }
        // Comes last, when the bars, buttons and windows exist, and leaves the screen without
        // characters or slots until a roster is set.
        SetRoster([], slots: 0);
    }

    /// <summary>
    /// The runtime calls this before other code of the module is used, so Path is known by the time
    /// the template is loaded. The lambda makes a new control for each root it is given.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new CharacterSelectControl(root)));

    private static CharaViewRenderBG BuildPreview(Node root)
    {
        const float WideScreen = 16 / 9f;
        // The resting values must lie inside their limits: the distance 152 within 125 to 170, and
        // the pitch -6 within -30 to 0.
        CharaViewRenderBG render = root.Add("Render").Add(new CharaViewRenderBG
        {
            m_offset = Vector3.Zero,
            m_cameraAxisOffset = new(-CharaViewRenderBG.SideStep * WideScreen, 15, 0), // the character stands in the middle
            m_defaultDistance = 152,
            m_clampDistance = new(125, 170),
            m_clampRotateX = new(-30, 0),
            RestPitch = -6,
        });
        // Covers the whole screen, so it lies at depth -5, under the buttons and windows that have
        // to be reached first.
        root.Add("CharaView").Widget(-5).Fill().Node.Add(new CharaViewControlBG { m_charaViewRenderBG = render, m_slideScale = 0.5f });
        return render;
    }

    /// <summary>
    /// Each call takes another bottom corner or edge of _choice with the same padding, so the
    /// footers line up and all leave the guide its room.
    /// </summary>
    private Flow Footer(Pivot corner) => _choice.Corner(corner, Sizes.ScreenEdgePage).Padded(0, GuideRoom);

    /// <param name="caption">Shows below the row while the mouse or the keys are at the button.</param>
    private Button SideButton(Flow row, string name, string icon, string caption, Action click)
    {
        Button button = row.IconButton(name, icon);
        button.OnClick.Add(click);
        // All side buttons share the one _pageName label, so leaving a button must empty it, or
        // its caption would stay behind.
        button.Node.Add(new Listener { OnHover = over => _pageName.Text = over ? caption : "" });
        button.Node.Add(new CharaSelMenuButton { m_csControl = this });
        return button;
    }

    private CommonHelpWindowControl BuildExitDialog(Node root)
    {
        (CommonHelpWindowControl control, WindowFrame frame) = Popups.Standing(root, "ExitDialog", WindowDepth, "glyph_logout", ButtonKind.Plain);
        frame.Footer.Button("ExitNo", Texts.MES_INDEX_DRAWLIB_03002).Cancels().OnClick.Add(TapExitNo);
        frame.Footer.Button("ExitYes", Texts.MES_INDEX_DRAWLIB_03001, ButtonKind.Yes).OnClick.Add(TapExitYes);
        return control;
    }

    private void ReloadByPad()
    {
        // The pad's button does nothing unless the screen offers a reload; then it goes the same
        // way as a tap on the start button.
        if (m_isReloadUI)
        {
            TapStartButton();
        }
    }
}
