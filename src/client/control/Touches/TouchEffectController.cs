namespace yxMobile;

/// <summary>Shows where the screen is touched: a ripple for each new touch, the knob of the floating pad, and icons for camera and zoom.</summary>
/// <remarks>Screen places are pixels from the lower left corner.</remarks>
public sealed class TouchEffectController : Behaviour
{
    /// <summary>How strongly an icon shows under a finger and on a button, and how long it takes to fade.</summary>
    public const float FingerIconAlpha = 0.6f, ButtonIconAlpha = 0.8f, IconFadeSeconds = 0.4f;

    private const int RippleLayer = 30, PanelDepth = 9000;
    private const float RippleDistance = 10, RippleSeconds = 1;

    /// <summary>The ripples' camera sees this many units above and below its middle.</summary>
    private const float RippleView = 200;

    /// <summary>The ripples that are playing, the oldest first, with the real time at which each ends.</summary>
    private readonly Queue<(Node Ripple, double End)> _ripples = [];

    private Node? m_res;
    private bool m_showTracingArrow;

    public static TouchEffectController? Current => Scene.Find(GameLoop.ObjectName)?.Get<GameLoop>()?.m_touchEffect;

    public required Node m_tracingArrow { get; init; }

    public required Sprite m_cameraIcon { get; init; }

    public required Sprite m_zoomIcon { get; init; }

    /// <summary>Draws the ripples over everything; it is on only while there are any.</summary>
    public required Camera m_effectCamera { get; init; }

    private static bool IsInField => Services.Find<GameDataSet>(INSTANCEID.GAMEDATASET) is null or { m_controlMode: GameDataSet.CTRLMODE_NORMAL };

    public static TouchEffectController Create(UiRoot ui)
    {
        Node root = ui.Node.Add("TouchEffect");
        root.Panel(PanelDepth);
        Sprite knob = Icon("Knob", "glyph_crosshairs-gps");
        knob.Alpha = ButtonIconAlpha;
        knob.Node.Active = false;
        Sprite zoom = Icon("Zoom", "glyph_magnify");
        var eye = new Node("Touch Effect Camera") { Position = new(0, -100000, 0) }; // far from all that the world's camera sees
        return root.Add(new TouchEffectController
        {
            m_tracingArrow = knob.Node,
            m_cameraIcon = Icon("Camera", "glyph_camera"),
            m_zoomIcon = zoom,
            m_effectCamera = eye.Add(new Camera
            {
                Enabled = false,
                Mask = 1 << RippleLayer,
                Depth = MainCameraUtil.CAMERA_DEPTH_TOUCH_EFFECT_CAMERA,
                Clear = ClearMode.DepthOnly,
                Ortho = true,
                OrthoSize = RippleView,
                Near = 1,
            }),
        });

        Sprite Icon(string name, string glyph)
        {
            Sprite icon = root.Add(name).Sprite(glyph, 1).At(0, 0, Sizes.TouchLeast, Sizes.TouchLeast);
            icon.Alpha = 0;
            return icon;
        }
    }

    /// <summary>Shows the knob while a finger is down in the field.</summary>
    public void SetTracingEffect(Vector2 screenPos)
    {
        if (IsInField)
        {
            m_showTracingArrow = true;
            Place(m_tracingArrow, screenPos);
        }
    }

    public void EraseTracingEffect() => m_showTracingArrow = false;

    public void SetCameraIconPosition(Vector2 screenPos) => Place(m_cameraIcon.Node, screenPos);

    [Spare]
    public void SetZoomIconPosition(Vector2 screenPos) => Place(m_zoomIcon.Node, screenPos);

    /// <param name="pos">In the world space of the interface.</param>
    public void SetCameraIconPositionToolkit(Vector3 pos) => m_cameraIcon.Node.Position = pos with { Z = 0 };

    public void FadeCameraIcon(float time, float alpha) => Fade(m_cameraIcon, time, alpha);

    public void FadeZoomIcon(float time, float alpha) => Fade(m_zoomIcon, time, alpha);

    /// <summary>At once: a picture is taken.</summary>
    public void RemoveRipples()
    {
        while (_ripples.TryDequeue(out (Node Ripple, double End) one))
        {
            Scene.DestroyNow(one.Ripple);
        }
        m_effectCamera.Enabled = false;
    }

    protected override void Started() => m_res = ZQResources.Load<Node>("effect/Particle/TouchEffect");

    protected override void LateFrame()
    {
        m_showTracingArrow &= IsInField && InputPoller.CountPoint > 0;
        m_tracingArrow.Active = m_showTracingArrow;
        for (int i = 0; i < InputPoller.CountPoint; i++)
        {
            if (InputPoller.Points[i].phase == TouchPhase.Began)
            {
                AddRipple(InputPoller.Points[i].position);
            }
        }
        while (_ripples.TryPeek(out (Node Ripple, double End) oldest) && oldest.End < FrameTime.RealNow)
        {
            Scene.Destroy(_ripples.Dequeue().Ripple);
        }
        m_effectCamera.Enabled = _ripples.Count > 0;
    }

    private static void Place(Node marker, Vector2 screenPos) =>
        marker.LocalPosition = new((screenPos - new Vector2(Screen.Width / 2, Screen.Height / 2)) / UiRoot.PixelsPerUnit, 0);

    private static void Fade(Sprite icon, float time, float alpha)
    {
        if (icon.Alpha != alpha)
        {
            FadeTween.Begin(icon.Node, Math.Max(time, 0), alpha);
        }
    }

    private void AddRipple(Vector2 screenPos)
    {
        if (m_res?.Copy(m_effectCamera.Node) is not { } ripple)
        {
            return;
        }
        Ray ray = m_effectCamera.ScreenRay(screenPos.X, screenPos.Y);
        ripple.Position = ray.Origin + ray.Direction * RippleDistance;
        List<Renderer> parts = [];
        ripple.CollectBelow(parts);
        parts.ForEach(static part => part.Node.Layer = RippleLayer);
        _ripples.Enqueue((ripple, FrameTime.RealNow + RippleSeconds));
    }
}
