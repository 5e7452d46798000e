namespace yxMobile;

/// <summary>
/// On the camera that looks into the world: with a pad there is no touch, so a fixed point of the screen is aimed at what can be used there.
/// </summary>
public class BeamCursorControl : Behaviour
{
    /// <summary>The layer of what can be hit.</summary>
    private const uint Mask = 1 << 8;

    private const string Tag = "BeamCursor", RootName = "BeamCursorRoot";

    private static BeamCursorControl? ms_instance;

    public Template? m_cursorPrefab;
    public bool m_showCursor = true;

    /// <summary>The cursor hides by itself after <see cref="m_autoHideTime"/> seconds.</summary>
    public bool m_autoCursor = true;

    public float m_autoHideTime = 0.2f;

    /// <summary>The height of the point, as a share of the screen's, from below.</summary>
    public float m_camRateY = 0.7f;

    private BeamCursor3D? m_cursor;
    private bool m_hitCursor;
    private float m_autoHideTimer;

    public static BeamCursorControl? Instance => ms_instance.Live() ? ms_instance : ms_instance = Scene.FindTag(Tag)?.Get<BeamCursorControl>();

    public MyCharacterController.HitType m_hitType { get; private set; }

    public Node? m_hitObj { get; private set; }

    /// <summary>Made when it is asked for and there is a place for it.</summary>
    public BeamCursor3D? cursor
    {
        get
        {
            if (!m_cursor.Live() && m_cursorPrefab is not null && Scene.Find(RootName) is { } root)
            {
                m_cursor = m_cursorPrefab.Open(root).Get<BeamCursor3D>();
            }
            return m_cursor;
        }
    }

    /// <summary>Pixels from the lower left corner of the screen.</summary>
    public Vector3 GetCursorPos() => new(Screen.Width * 0.5f, Screen.Height * m_camRateY, 0);

    /// <summary>Shows the cursor, for a moment or for good.</summary>
    public void SetAutoCursor(bool auto)
    {
        m_autoHideTimer = 0;
        m_autoCursor = auto;
        m_showCursor = true;
    }

    protected override void Created() => ms_instance = this;

    protected override void Started()
    {
        ms_instance = this;
        cursor?.Show(false);
    }

    protected override void Destroyed() => m_hitObj = null;

    protected override void Frame()
    {
        Aim();
        cursor?.Show(m_showCursor && m_hitCursor);
        if (m_autoCursor)
        {
            m_autoHideTimer = m_showCursor ? m_autoHideTimer + FrameTime.Delta : 0;
            if (m_autoHideTimer >= m_autoHideTime)
            {
                m_autoHideTimer = 0;
                m_showCursor = false;
            }
        }
    }

    private void Aim()
    {
        Vector3 point = GetCursorPos();
        m_hitCursor = InputPoller.IsPadMode && cursor is not null && Node.Get<Camera>() is { } camera
            && Casts.Ray(camera.ScreenRay(point.X, point.Y), out Hit hit, mask: Mask, triggers: false) && Meet(hit);
        if (!m_hitCursor)
        {
            (m_hitType, m_hitObj) = (MyCharacterController.HitType.None, null);
        }
    }

    private bool Meet(in Hit hit)
    {
        Node node = hit.Collider.Node;
        cursor!.UpdatePos(hit.Point, hit.Normal);
        m_hitType = node.Tag == SceneTags.VideoBoard ? MyCharacterController.HitType.SignageVideo : MyCharacterController.HitType.None;
        m_hitObj = node;
        return true;
    }
}
