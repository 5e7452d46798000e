namespace yxMobile;

/// <summary>A mouse pointer that floats before a camera, for a headset. It starts hidden; whoever needs it activates its node.</summary>
public sealed class MouseCursor3DPC : Behaviour
{
    public Camera? m_targetCamera;

    /// <summary>How far before the camera it floats, and how far it travels there across the whole screen.</summary>
    public float m_mouseDepth = 4, m_speedX = 4, m_speedY = 2.3f;

    /// <summary>Pixels for each unit of the mouse's axes.</summary>
    public float m_mouseSpeed = 16;

    /// <summary>The next frame puts it into the middle.</summary>
    public bool m_mouseReset;

    private Vector2 m_mousePosition;

    /// <summary>From the camera to the pointer.</summary>
    public Vector3 Forward => m_targetCamera.Live() ? (Node.Position - m_targetCamera.Node.Position).Unit() : Vector3.UnitZ;

    protected override void Started() => Node.Active = false;

    protected override void Frame()
    {
        Vector2 size = new(Screen.Width, Screen.Height);
        Vector2 move = Vector2.Truncate(new Vector2(InputPoller.GetAxis("Mouse X"), InputPoller.GetAxis("Mouse Y")) * m_mouseSpeed);
        m_mousePosition = Vector2.Clamp((m_mouseReset ? size / 2 : m_mousePosition) + move, Vector2.Zero, size);
        m_mouseReset = false;
        if (m_targetCamera.Live())
        {
            Node eye = m_targetCamera.Node;
            Vector2 share = m_mousePosition / size - new Vector2(0.5f);
            Node.LocalPosition = eye.Position + eye.Right * m_speedX * share.X + eye.Up * m_speedY * share.Y + eye.Forward * m_mouseDepth;
        }
    }
}
