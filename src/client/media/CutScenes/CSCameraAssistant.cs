namespace cutscene;

/// <summary>On each camera of a cut-scene: fits the picture to the screen. Very wide screens get bars at the sides, so that no camera sees behind the scenery.</summary>
public sealed class CSCameraAssistant : Behaviour
{
    public const string SkyName = "SkyCamera";

    public const float portraitViewY = 0.3f, portraitViewH = 0.5f;

    private const float WidestAspect = 854 / 480f;

    /// <summary>Vertical, in degrees.</summary>
    public float fovLandscape = 60, fovPortrait = 60;

    /// <summary>The camera keeps its own.</summary>
    public bool dontOverrideFov;

    private Camera? m_camera, m_skycamera;

    /// <summary>Gets the node of each camera that starts, and may give it a sky.</summary>
    public static Action<Node>? OnStartDelegate { get; set; }

    /// <summary>The share of a screen's width that stays free at each side of the picture.</summary>
    internal static float SideOf(float aspect) => Math.Max(0, 1 - WidestAspect / aspect) / 2;

    protected override void Started()
    {
        if (OnStartDelegate is { } start)
        {
            start(Node);
            m_skycamera = Node.Child(SkyName)?.Get<Camera>();
        }
        m_camera = Node.Get<Camera>();
        UpdateFov();
    }

    protected override void Frame() => UpdateFov();

    private void UpdateFov()
    {
        int width = SafeAreaManager.ScreenWidth, height = SafeAreaManager.ScreenHeight;
        if (!m_camera.Live() || width <= 0 || height <= 0)
        {
            return;
        }
        RectF safe = SafeAreaManager.GetSafeArea();
        bool portrait = height > width;
        float below = safe.Y / height, side = SideOf(width / (float)height);
        m_camera.Viewport = portrait
            ? new(0, below + portraitViewY * safe.Height / height, 1, portraitViewH * safe.Height / height)
            : new(side, below, 1 - 2 * side, 1 - below);
        if (!dontOverrideFov)
        {
            m_camera.Fov = portrait ? fovPortrait : fovLandscape;
        }
        if (m_skycamera.Live())
        {
            m_skycamera.Viewport = m_camera.Viewport;
        }
    }
}
