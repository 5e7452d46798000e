/*
 * Builds the frame from a background, a clipped view with the model's renderer and a zoom button,
 * and lays it out. The zoom level selects a size and a scale, from s_levels or from the host's
 * CustomZoomParam. Setting it resizes the view, and LayOut hangs the background on the button and
 * passes the scale to the renderer. A host calls Create and initialize, places the button with
 * setPostion, chooses a character with setViewModel and then shows the frame through dispEnable.
 */
namespace yxMobile;

/// <summary>A small frame that shows a character in its equipment. Dragging turns it; a button enlarges the frame step by step.</summary>
public sealed partial class CharaRenderWindow : Behaviour
{
    private const string m_zoomDownSpriteName = "BUTTON_LUPE_ZOOM_DOWN", m_zoomUpSpriteName = "BUTTON_LUPE_ZOOM_UP";
    /// <summary>
    /// FrameMargin is the total by which the background exceeds the view in each direction, and
    /// ClipInset the total by which the clipping stays inside the background.
    /// </summary>
    private const int FrameMargin = 30, ClipInset = 4, BadgeSize = 28, BadgeDepth = 10;
    private const float Middle = 0.5f, ModelScale = 4, FeetBelowMiddle = 102, FacingFront = 160;

    /// <summary>By zoom type and level.</summary>
    private static readonly CustomZoomParam.ZoomParam[][] s_levels =
    [
        [new(0.9f, default, (150, 240)), new(1.1f, default, (220, 320)), new(1.3f, default, (390, 380))],
        [new(0.8f, default, (100, 150)), new(1.5f, default, (500, 360))],
        [new(0.8f, default, (90, 150)), new(1, default, (170, 260))],
        [new(1.5f, default, (430, 430))],
    ];

    /// <summary>Shines on all models between widgets, over the viewer's shoulder, whatever the zone's sun does.</summary>
    private static readonly LightMood s_light = LightMood.Day with { SunFrom = Vector3.Transform(-Vector3.UnitZ, Angles.ToRotation(new(50, 30, 0))) };

    private readonly ZoomType m_zoomType;
    private readonly CustomZoomParam m_customZoomParam;
    private readonly Sprite m_backgroundSprite;
    private readonly Panel m_viewClipPanel;
    private readonly Widget m_charaViewWidget, m_zoomWidget;
    private readonly CharaViewRenderPanel _renderer;
    private readonly CharaViewControl m_charaViewControl;
    private readonly ZQUIKeyNavigation m_btnZoomKeyNavi;
    /// <summary>
    /// Called after each change of level, when the new layout is already in place.
    /// </summary>
    private Action? m_onChangedZoom;
    private int m_zoomLevel;

    private CharaRenderWindow(Node root, ZoomType type, CustomZoomParam custom)
    {
        (m_zoomType, m_customZoomParam) = (type, custom);
        root.Add<Panel>();
        m_backgroundSprite = root.Add("Background").Sprite("panel_ink", 0).Touch();
        m_backgroundSprite.Node.Add("Ground").Sprite("panel_ink", -1).Fill(); // one alone lets the texts behind it through
        m_viewClipPanel = m_backgroundSprite.Node.Add("Clip").Add<Panel>();
        m_viewClipPanel.Clips = true;
        m_charaViewWidget = m_viewClipPanel.Node.Add("View").Widget().Touch();
        Node model = m_charaViewWidget.Node.Add("Model");
        CharaViewModelClip clip = model.Add(new CharaViewModelClip { m_panel = m_viewClipPanel, m_modelScaler = model });
        _renderer = m_charaViewWidget.Node.Add(new CharaViewRenderPanel { m_modelParent = model, m_modelClip = clip });
        // These three replace the renderer's own defaults, among them scale 5 and offset -130, to
        // suit the small frame.
        _renderer.m_scaleModel = ModelScale;
        _renderer.m_offset = new(0, -FeetBelowMiddle, 0);
        _renderer.m_rotModel.Y = FacingFront;
        m_charaViewControl = m_charaViewWidget.Node.Add(new CharaViewControl { m_charaViewRenderPanel = _renderer });

        Button zoom = root.Add("Controls").Add<Panel>().Node.IconButton("Zoom", m_zoomUpSpriteName, ButtonKind.Plain, 0, 0, OnClickZoom, Sizes.SmallButton);
        m_zoomWidget = zoom.Node.Get<Widget>()!;
        m_btnZoomKeyNavi = zoom.Node.Get<ZQUIKeyNavigation>()!;
        ZoomBadge = zoom.Node.Add("PadBadge").Sprite("", BadgeDepth).At(Sizes.SmallButton / 2f, -Sizes.SmallButton / 2f, BadgeSize, BadgeSize);
        GPadBtnBadge badge = ZoomBadge.Node.Add(new GPadBtnBadge { m_iconKeyCode = DisplayKeyCode.None });
        ZoomDisplayKey = zoom.Node.Add(new DisplayKeyToOnClick { m_onClick = zoom.Node, m_GPadBadge = badge });
        // This type has a single level, so there is nothing to step through. LayOut and
        // updatePostion test the button's state and do without it.
        zoom.Node.Active = type != ZoomType.PlayerStatus;
    }

    /// <summary>
    /// The first four values index s_levels, so their order must match its rows. Custom has no row
    /// and must not be used as an index.
    /// </summary>
    public enum ZoomType
    {
        Default, Equip, Shop, PlayerStatus, Custom
    }

    public bool dispEnable
    {
        get => Node.Active;
        set => Node.Active = value;
    }

    /// <summary>0 is the smallest frame.</summary>
    public int zoomLevel
    {
        set
        {
            // Must be set first: the sizes, the scale and the layout below are all read through
            // it.
            m_zoomLevel = value;
            m_charaViewWidget.SetSize(WindowWidth, WindowHeight);
            // At the last level the next click goes back to 0, so the button shows the other icon.
            m_zoomWidget.Node.Get<Button>()!.SetIcon(value == ZoomLevelMax ? m_zoomDownSpriteName : m_zoomUpSpriteName);
            updatePostion();
            m_onChangedZoom?.Invoke();
        }
    }

    public bool IsZoomed => m_zoomLevel != 0;

    /// <summary>
    /// The highest level, not their number: the three entries of Default give 2.
    /// </summary>
    public int ZoomLevelMax => m_zoomType == ZoomType.Custom ? m_customZoomParam.m_zoomLevelMax : s_levels[(int)m_zoomType].Length - 1;

    public (int Width, int Height) WindowSize => Level.m_size;

    public int WindowWidth => WindowSize.Width;

    public int WindowHeight => WindowSize.Height;

    public float OffsetScale => Level.m_scale;

    /// <summary>A host may give the zoom button a key.</summary>
    public DisplayKeyToOnClick ZoomDisplayKey { get; }

    /// <summary>Shows the pad's button for that key.</summary>
    public Sprite ZoomBadge { get; }

    /// <summary>
    /// A level out of range is clamped for the built-in types, while a custom one falls back to the
    /// entry that At supplies.
    /// </summary>
    private CustomZoomParam.ZoomParam Level =>
        m_zoomType == ZoomType.Custom ? m_customZoomParam.At(m_zoomLevel) : s_levels[(int)m_zoomType][Math.Clamp(m_zoomLevel, 0, ZoomLevelMax)];

    private bool SkipsMiddleLevel => m_zoomType == ZoomType.Default && ResolutionSetting.RotateScreenNormal();

    /// <summary>It is hidden at first.</summary>
    public static CharaRenderWindow Create(Node parent, ZoomType type, CustomZoomParam? custom = null)
    {
        Node root = parent.Add(nameof(CharaRenderWindow));
        // Turned off before the window is added, so nothing shows until the host turns it on.
        root.Active = false;
        return root.Add(new CharaRenderWindow(root, type, custom ?? new()));
    }

    /// <summary>Whoever shows models between widgets calls it once.</summary>
    internal static void LightModels() => UiRoot.Current?.Node.GetBelow<Camera>()?.Mood ??= s_light;

    /// <param name="defaultDistance">0 keeps the renderer's.</param>
    public void initialize(float defaultDistance, Action? onChangedZoom)
    {
        // The new callback is stored only at the end, so this reset does not reach it; on a
        // repeated call the previous callback still hears of it.
        zoomLevel = 0;
        if (defaultDistance > 0)
        {
            _renderer.m_defaultDistance = defaultDistance;
        }

        // Also hides the frame, so a host must show it after initialize.
        release();
        clearTempEquipInfoList();
        LightModels();
        m_onChangedZoom = onChangedZoom;
    }

    /// <summary>
    /// Default runs 0, 1, 2, 0, or 0, 2, 0 when the middle level is skipped; a type with one level
    /// stays at 0.
    /// </summary>
    public void OnClickZoom() => zoomLevel = SkipsMiddleLevel && m_zoomLevel == 0 ? ZoomLevelMax : m_zoomLevel < ZoomLevelMax ? m_zoomLevel + 1 : 0;

    [Spare]
    public void SetFocus() => m_btnZoomKeyNavi.SetFocus();

    public void SetFocusCheckFrame(BaseFrameBehaviour? view)
    {
        ZoomDisplayKey.focusCheck = view;
        m_charaViewControl.SetFocusCheckFrame(view);
    }

    /// <summary>The position of the zoom button: its upper left corner stays so far from the parent's. The frame hangs on the button.</summary>
    public void setPostion(Node parent, int xpos, int ypos)
    {
        (int width, int height) = (m_zoomWidget.Width, m_zoomWidget.Height);
        // ypos counts downwards from the parent's top edge. For xpos 10, ypos 20 and a button of
        // 60 by 60, left and right are 10 and 70, top and bottom -20 and -80.
        m_zoomWidget.Left = new(parent, 0, xpos);
        m_zoomWidget.Right = new(parent, 0, xpos + width);
        m_zoomWidget.Bottom = new(parent, 1, -ypos - height);
        m_zoomWidget.Top = new(parent, 1, -ypos);
    }

    /// <summary>The usual position and size.</summary>
    public void updatePostion() => LayOut(WindowWidth + FrameMargin, WindowHeight + FrameMargin);

    /// <summary>A position and a size of the host's own.</summary>
    public void updatePostion(Vector3 pos, int width, int height)
    {
        Node.LocalPosition = pos;
        LayOut(width, height);
        // Without a button the view takes the host's size too. With one it keeps the size of its
        // level, and only the background and the clipping change.
        if (!m_zoomWidget.Node.Active)
        {
            m_charaViewWidget.SetSize(width, height);
        }
    }

    /// <summary>Frame, model and button lie one above the other, right over the host.</summary>
    protected override void TurnedOn()
    {
        // A panel must exist above the parent. Its depth is read each time the frame is turned on,
        // so a change made while it was off is followed.
        int host = Node.Parent!.GetAbove<Panel>()!.Depth;
        Node.Get<Panel>()!.Depth = host + 1;
        m_viewClipPanel.Depth = host + 2;
        m_zoomWidget.Node.Parent!.Get<Panel>()!.Depth = host + 3;
    }

    private void LayOut(int width, int height)
    {
        m_backgroundSprite.SetSize(width, height);
        m_viewClipPanel.BaseClip = new(0, 0, width - ClipInset, height - ClipInset);
        // The setter rescales the model at once.
        _renderer.offsetScale = OffsetScale;
        // Without a button there is nothing to hang the background on, so its size alone is set.
        if (!m_zoomWidget.Node.Active)
        {
            return;
        }

        (int x, int y) = Level.m_offset;
        (int right, int top) = m_zoomType switch // from the middle of the button
        {
            ZoomType.Custom => (x, m_customZoomParam.m_anchorType == CustomZoomParam.AnchorType.RT ? y : height - y),
            ZoomType.Shop => (0, 0),
            ZoomType.Default when m_zoomLevel == 1 => (width + 50, 0),
            _ => (20, 10),
        };
        // All four edges are measured from the button's middle. With height 250 and a custom
        // offset y of 10, the top lies at 10 for RT. For RB it lies at 240, which puts the bottom
        // at -10.
        m_backgroundSprite.Left = new(m_zoomWidget.Node, Middle, right - width);
        m_backgroundSprite.Right = new(m_zoomWidget.Node, Middle, right);
        m_backgroundSprite.Bottom = new(m_zoomWidget.Node, Middle, top - height);
        m_backgroundSprite.Top = new(m_zoomWidget.Node, Middle, top);
    }

    /// <summary>The levels of a frame whose host chooses them.</summary>
    public sealed class CustomZoomParam
    {
        public AnchorType m_anchorType;
        /// <summary>
        /// The highest index in m_zoomParamList; change both together, as a level without an entry
        /// shrinks to 1 by 1.
        /// </summary>
        public int m_zoomLevelMax = 1;
        public ZoomParam[]? m_zoomParamList = [new(0.8f, (10, 10), (130, 220)), new(1.5f, (10, 10), (550, 430))];

        /// <summary>The corner from which offsets are measured: right top or right bottom.</summary>
        public enum AnchorType
        {
            RT, RB
        }

        /// <summary>
        /// A null list or a level outside it gives scale 1 and a size of 1 by 1 instead of an
        /// exception.
        /// </summary>
        public ZoomParam At(int level) => m_zoomParamList?.ElementAtOrDefault(level) ?? new(1, default, (1, 1));

        /// <summary>
        /// m_size is the view without the margin, and m_offset affects the layout only for the
        /// Custom type.
        /// </summary>
        public sealed record ZoomParam(float m_scale, (int X, int Y) m_offset, (int Width, int Height) m_size);
    }
}
