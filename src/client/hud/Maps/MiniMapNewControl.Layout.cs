/*
 * Builds the nodes of the small and the large map and registers the builder under Path. The
 * picture, the fog and the marks hang under m_scrollMap, which starts in the small frame's view;
 * m_bigmapRootSprite is the enlarged place for it in the large one. FitTo sets the window by which
 * picture, fog and marks are laid out, and KeepCorner places the small frame and reserves its room
 * on the main screen. The constructor leaves both maps switched off.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The two frames. The picture with all its marks is one node, which moves from one frame to the other.</summary>
public sealed partial class MiniMapNewControl
{
    public const string Path = "MiniMap/WindowMiniMapNew";

    /// <summary>
    /// Sizes the icons as well as the list of the members' zones, which share their index.
    /// </summary>
    private const int PartyIcons = 3;
    private const int SmallFrame = 164, SmallRim = 12, NameHeight = 28, BigRim = 14, HintWidth = 240, CornerButton = 36;
    private const float BigScale = 1.4f;

    /// <summary>The large map stands beside the chat and above the shortcuts, not in the very middle.</summary>
    private const int BigRight = 64, BigUp = 36;

    /// <summary>Panels: the large map covers the field display, but no window.</summary>
    private const int SmallDepth = 1, BigDepth = 20;

    private readonly Node m_uiTop, m_bigmapRoot, m_bigmapRootSprite, m_scrollMap, m_markListRoot, m_miniMapFrame, m_infoObj, m_tutorialObj;
    private readonly Node m_iconArrow, m_iconArrowStatic, m_iconSight, m_iconKakko, m_iconTargetArrow;
    private readonly Node _scrollView, _bigFrame, _hintFrame;
    private readonly Sprite m_iconRange, m_backgrandSprite;
    private readonly Button _switchButton;
    private readonly Sprite[] m_iconParty;
    private readonly Label m_frameLocation, m_infoLabel, m_tutorialMessage, _zoneName;
    private readonly Button m_worldMapButton;
    private readonly Widget _tapArea;
    private readonly Picture _picture;
    private readonly MiniMapFog _fog;

    /// <summary>Keeps the map's corner of the main screen free.</summary>
    private Flow? _room;

    /// <summary>
    /// Each map takes three panel depths in a row for ground, clipped view and controls: 1, 2, 3
    /// and 20, 21, 22. The controls so stay above the marks, whatever depth a mark has within its
    /// own panel.
    /// </summary>
    private MiniMapNewControl(Node root)
    {
        m_uiTop = root.Add("MiniMap");
        m_uiTop.Panel(SmallDepth);
        // The middle lies at (-82, -82), so the frame's top right corner is the origin of m_uiTop,
        // the point that KeepCorner moves.
        _tapArea = m_uiTop.Add("Corner").Widget().At(-SmallFrame / 2, -SmallFrame / 2, SmallFrame, SmallFrame);
        OnTap(_tapArea, TapMiniMapFrame);
        m_miniMapFrame = _tapArea.Node.Add("Frame");
        m_miniMapFrame.Add("Shadow").Sprite("shadow_small", -1).SetSize(SmallFrame, SmallFrame);
        m_miniMapFrame.Sprite("panel_ink").SetSize(SmallFrame, SmallFrame);
        // The view is 164 - 2 × 12 = 140 units wide and leaves the rim free.
        _scrollView = Clipped(m_miniMapFrame, SmallFrame - 2 * SmallRim, SmallDepth + 1);

        Node over = _tapArea.Node.Add("Controls");
        over.Panel(SmallDepth + 2);
        const int Corner = SmallFrame / 2 - CornerButton / 2 + Sizes.Hair + 2;
        _switchButton = over.IconButton("Switch", "minimap_zoom", ButtonKind.Plain, Corner, -Corner, TapMiniMapFrame, CornerButton).InField();
        _switchButton.Node.Sounds(CSEManager.JoyConSE.None);
        switchButtonPadIcon = over.Add("PadBadge").Sprite("", MapMark.PRI_TEXT).At(Corner + 12, -Corner + 22, 24, 24).Node
            .Add(new GPadBtnBadge { m_iconKeyCode = DisplayKeyCode.PAD_WEST });
        m_worldMapButton = over.IconButton("WorldMap", "glyph_earth", ButtonKind.Plain, -Corner, -Corner, TapWorldMapIcon, CornerButton).InField();
        Flow caption = Flow.RowOn(over, "Caption", Sizes.Small);
        caption.Widget.Pivot = Pivot.Right;
        caption.Node.LocalPosition = new(SmallFrame / 2, -(SmallFrame + NameHeight) / 2 - Sizes.Hair, 0);
        _zoneName = caption.Text("Zone", style: TextStyle.Small);
        m_frameLocation = caption.Text("Location", style: TextStyle.Tiny, tone: Tone.Second);
        _zoneName.UseCodes = false;

        m_tutorialObj = over.Add("Tutorial", -Corner, -Corner);
        m_tutorialObj.Add("Ring").Sprite("focus", MapMark.PRI_FRAME).At(0, 0, CornerButton, CornerButton);
        Flow hint = Flow.ColumnOn(m_tutorialObj, "Hint").On(Ground.Paper).Wide(HintWidth);
        hint.Widget.Pivot = Pivot.TopRight;
        hint.Node.LocalPosition = new(-CornerButton / 2, -CornerButton / 2, 0);
        (_hintFrame, m_tutorialMessage) = (hint.Node, hint.Paragraph("Message", style: TextStyle.Small));

        m_bigmapRoot = root.Add("BigMap");
        m_bigmapRoot.Panel(BigDepth);
        // 64 cells × 6 × 1.4 = 537.6, cut to 537, and 565 with both rims. mapchipsize can be used
        // here because field initializers run before the constructor's body.
        int side = (int)(MapWindow.GridCells * mapchipsize * BigScale), frame = side + 2 * BigRim;
        _bigFrame = m_bigmapRoot.Add("Frame", BigRight, BigUp);
        m_backgrandSprite = _bigFrame.Add("Ground").Sprite("panel_ink").At(0, 0, frame, frame);
        OnTap(m_backgrandSprite, OnClickClose);
        m_bigmapRootSprite = Clipped(_bigFrame, side, BigDepth + 1).Add("Scale");
        // The map keeps its own measure in both frames; only this node enlarges it, from 384 to
        // about 537 units.
        m_bigmapRootSprite.LocalScale = new(BigScale);
        Node texts = _bigFrame.Add("Texts");
        texts.Panel(BigDepth + 2);
        Flow info = Flow.ColumnOn(texts, "Info").On(Ground.Plate);
        info.Node.LocalPosition = new(0, frame / 2, 0);
        (m_infoObj, m_infoLabel) = (info.Node, info.Text("Text"));
        m_infoLabel.UseCodes = false;
        texts.Add("Hints", side / 2 - Sizes.Base, Sizes.Group - side / 2).Add(new KeyHintRow
        {
            Hints = [(DisplayKeyCode.KEY_Y, Texts.MAP_WORLD), (DisplayKeyCode.KEY_CLEAR, Texts.MAP_CLOSE)],
        });

        m_scrollMap = _scrollView.Add("Map");
        _picture = m_scrollMap.Add("Picture").Picture(null, MapMark.PRI_IMAGE);
        // Stays disabled until MiniMapFog.Follow has painted its first texture.
        _fog = m_scrollMap.Add("Fog").Add(new Picture { Depth = MapMark.PRI_MASK, Enabled = false }).Node.Add<MiniMapFog>();
        m_markListRoot = m_scrollMap.Add("Marks");
        m_iconParty = [.. Enumerable.Range(0, PartyIcons).Select(i => Icon($"Party{i}", MapMark.MARK_PLAYER, MapMark.PRI_PARTY, 13))];
        // 24 × 1.5 × 0.72 = 25.92, cut to 25. The bracket grows with iconSize, as the marks do.
        m_iconKakko = Icon("Tracked", "minimap_bracket", MapMark.PRI_TRACKING, (int)(24 * BracketScale * iconSize)).Node;
        m_iconTargetArrow = Icon("TargetArrow", "minimap_target", MapMark.PRI_TRACKING, 18).Node;
        // One below the arrow, so the sight never covers it.
        m_iconSight = Icon("Sight", "minimap_sight", MapMark.PRI_ME - 1, 120).Node;
        m_iconArrow = Icon("Arrow", "minimap_arrow", MapMark.PRI_ME, 20).Node;
        m_iconArrowStatic = Icon("ArrowStatic", "minimap_arrow", MapMark.PRI_ME, 22).Node;
        // The size of 2 is only a start; MarkRewardRange sets the real one before the icon is
        // seen.
        m_iconRange = Icon("Range", "minimap_range", MapMark.PRI_ME + 2, 2);
        m_uiTop.Active = m_bigmapRoot.Active = _bigFrame.Active = m_tutorialObj.Active = false;
    }

    /// <summary>The pad's button on the switch.</summary>
    public GPadBtnBadge switchButtonPadIcon { get; }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new MiniMapNewControl(root)));

    protected override void Destroyed()
    {
        // The room belongs to the main screen and would outlast this node, so its owner is emptied
        // here.
        if (_room.Live())
        {
            _room.Owner!.Clear();
        }
    }

    private static void OnTap(Widget area, Action tap) => area.Click(tap).Node.Add<ResetTouchEvent>();

    /// <summary>
    /// Gives the node of a square panel that cuts off what lies outside it, with a soft edge of 3.
    /// </summary>
    private static Node Clipped(Node frame, int side, int depth)
    {
        Panel view = frame.Add("View").Panel(depth).At(0, 0, side, side);
        (view.Clips, view.Softness) = (true, new(3));
        return view.Node;
    }

    private Sprite Icon(string name, string sprite, int priority, int size) => m_scrollMap.Add(name).Sprite(sprite, priority).At(0, 0, size, size);

    private void FitTo(MapWindow window)
    {
        // Must come first, because MapPosition reads _window.
        _window = window;
        // The whole grid's middle, not the window's: the picture grows around the map's origin,
        // and whoever moves the map chooses the part to show. At magnification 1 this is (-1, 1)
        // with a side of 384, at 2 it is (-2, 2) with 768.
        Vector3 middle = MapPosition(MapWindow.Whole.Middle * cellsize);
        int side = (int)MathF.Round(MapWindow.GridCells * mapchipsize * window.Magnification);
        _picture.At(middle.X, middle.Y, side, side);
        _fog.Node.Get<Picture>()!.At(middle.X, middle.Y, side, side);
    }

    private void KeepCorner()
    {
        Vector2 safe = new Vector2(Screen.SafeArea.Width, Screen.SafeArea.Height) / UiRoot.PixelsPerUnit;
        // Positions count from the middle of the screen, so half the safe area leads to its top
        // right corner. Rounding keeps the frame on whole units.
        m_uiTop.LocalPosition = new(Vector2.Round(safe / 2 - new Vector2(Sizes.ScreenEdgeField)), 0);
        // Reserves 164 × 192 once, and only for a zone that has a map. Without a main screen _room
        // stays null, and the next call tries again.
        if (!_room.Live() && HasPicture && !IsZoneWithoutMap)
        {
            _room = MainScreen.Instance?.MiniMapPlace.Row("MiniMapRoom").Wide(SmallFrame).High(SmallFrame + NameHeight);
        }
    }
}
