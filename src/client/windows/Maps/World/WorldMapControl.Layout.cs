/*
 * Builds the whole view once, in the constructor; InitMapdata later fills in title, prices and
 * places. The ground listener lies lowest and feeds the camera gestures, the place buttons come
 * above it, and the frame with menus and curtain has a panel of its own. Register puts the builder
 * into Template under Path, from where the view is opened.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>What lies over the model.</summary>
public sealed partial class WorldMapControl
{
    public const string Path = "WorldMap/WorldMapWindow";

    /// <summary>The town has a button of its own.</summary>
    private const int TownWarpId = 1020;

    private const int WarpButtonWidth = 196;

    /// <summary>
    /// One above a highlighted label, so the warp button and markers stay visible on a selected
    /// place.
    /// </summary>
    private const int MarkerDepth = WorldMapPlaceItem.LABEL_HIGH_DEPTH + 1;

    /// <summary>Of panels. The layer opens the view itself at 100.</summary>
    private const int FrameDepth = 101, HelpDepth = 110;

    /// <summary>
    /// The marker for the player's place sits left of the stone's icon, or takes the icon's spot
    /// when the place has no stone.
    /// </summary>
    private static readonly Vector3 s_warpButtonPlace = new(0, -43, 0), s_besideStone = new(-32, 36, 0), s_withoutStone = new(0, 36, 0);

    private readonly Node _placeRoot, _hereMarker, _questMarker;
    private readonly Button _warpButton, _changeAreaButton;
    private readonly Label _title, m_bottomInfo;
    private readonly Flow _topMenu;
    private readonly Box _curtain;
    private readonly FocusScope _focus;
    private readonly CommonHelpWindowControl _help;

    private WorldMapControl(Node root)
    {
        root.Panel();
        // The wheel counts by direction alone: however many notches one event reports, the rate
        // changes by 0.15, nearer for a positive value.
        root.Add("Ground").Widget(-1).Fill().Touch().Node.Add(new Listener
        {
            OnPress = PressGround,
            OnDrag = DragGround,
            OnScroll = notches => Zoom(-Math.Sign(notches) * WheelZoomStep),
        });
        // Home of the warp button and both markers. They exist once, are hung on a place's button
        // while in use, and come back here in ClearPlaces.
        _placeRoot = root.Add("Places");
        _warpButton = _placeRoot.TextButton("Warp", "", ButtonKind.Yes, 0, 0, WarpButtonWidth, TapWarpButton, "glyph_two-coins", height: Sizes.SmallButton, depth: MarkerDepth);
        _hereMarker = _placeRoot.Add("Here").Sprite("worldmap_here", MarkerDepth).At(0, 0, 30, 30).Node;
        _questMarker = _placeRoot.Add("Tracked").Sprite("minimap_bracket", MarkerDepth).At(0, 0, 28, 28).Node;
        _warpButton.Node.Active = _hereMarker.Active = _questMarker.Active = false;

        Node frame = root.Add("Frame");
        frame.Panel(FrameDepth);
        _topMenu = frame.Corner(Pivot.TopLeft).Row("TopMenu").On(Ground.Plate);
        _topMenu.Glyph("Icon", "glyph_compass-rose", Tone.Title, 32);
        _title = _topMenu.Text("Area", style: TextStyle.Title);
        _changeAreaButton = _topMenu.Button("ChangeArea", Texts.MAP_NEXT_AREA, icon: "glyph_swap-horizontal", height: Sizes.SmallButton);
        _changeAreaButton.OnClick.Add(TapChangeAreaButton);
        Flow buttons = frame.Corner(Pivot.TopRight).Row("Buttons");
        buttons.IconButton("Help", "glyph_help").OnClick.Add(TapHelpButton);
        buttons.IconButton(Frames.CloseButton, "glyph_close").Cancels().OnClick.Add(TapCloseButton);

        Flow bottom = frame.Corner(Pivot.BottomLeft).Column("Bottom", Sizes.Small).On(Ground.Plate);
        Flow price = bottom.Row("Price", Sizes.Small);
        price.Icon("Coin", WarpLook.Coin, Sizes.SmallCoin);
        m_bottomInfo = price.Text("Text");
        bottom.Row("Keys").Hints(
            (DisplayKeyCode.DISP_STICK_L, Texts.MAP_KEY_MOVE),
            (DisplayKeyCode.DISP_STICK_R, Texts.MAP_KEY_SCROLL),
            (DisplayKeyCode.KEY_CLEAR, Texts.MAP_KEY_CLOSE),
            (DisplayKeyCode.KEY_SELECT, Texts.MES_INDEX_JOYCON_DESC_DECIDE));
        // Must hang below this root, since the shortcut looks upwards for its WorldMapControl.
        WorldMapShortcutIcon.Create(frame.Corner(Pivot.BottomRight), TownWarpId);

        // Hides the change of areas. It is anchored to the UI root instead of the frame, lies
        // above the focus mark and is active only during the change.
        _curtain = frame.Add("Curtain").Add(new Box { Colour = Tones.InkEdge, Depth = Sizes.FocusDepth + 1 }).Touch();
        _curtain.AnchorTo(ZQUITools.FindUIRoot(false));
        _curtain.Node.Active = false;
        _focus = root.Add<FocusScope>();
        _help = WarpLook.AddHelp(root, HelpDepth);
    }

    /// <summary>
    /// The runtime calls this by itself when the assembly is first used, so no other code has to.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new WorldMapControl(root)));
}
