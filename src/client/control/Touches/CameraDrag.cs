namespace yxMobile;

/// <summary>A pad of the easy control: dragging one turns the camera, dragging the other zooms.</summary>
/// <remarks>It stands in a container that is shown and hidden as a whole. While it is dragged it follows the finger, and then springs back.</remarks>
public sealed class CameraDrag : Behaviour, ITouched
{
    private const float IdleSeconds = 6, RestingAlpha = 0.7f;
    private const int DragStart = 1, DragEnd = 2;

    private bool m_isDrag, m_pressed;
    private Vector2 m_dragDelta;
    private Sprite? m_spr;
    private float m_time;
    private Vector3 m_lastPos;

    public bool IsDrag => m_isDrag;

    /// <summary>Of the last movement, in units. Whoever has used it sets it to zero.</summary>
    public Vector2 dragDelta
    {
        get => m_dragDelta;
        set => m_dragDelta = value;
    }

    private Node? Container => Node.Parent;

    public void Enable(bool f)
    {
        if (Container is { } container && container.Active != f)
        {
            Forget();
            container.Active = f;
        }
    }

    public void Reset()
    {
        Forget();
        Node.LocalPosition = Vector3.Zero;
        Container?.Active = false;
    }

    void ITouched.OnPress(bool down) => m_pressed = down;

    void ITouched.OnDragStart()
    {
        Begin();
        Log(DragStart, "drag start");
    }

    void ITouched.OnDrag(Vector2 move)
    {
        m_dragDelta = move;
        m_spr?.Alpha = 0;
        Begin();
    }

    void ITouched.OnDragEnd() => End();

    protected override void Started()
    {
        Forget();
        m_spr = Node.Get<Sprite>();
        Enable(false);
    }

    protected override void Frame()
    {
        Vector3 place = Node.Position;
        if (m_isDrag)
        {
            bool rests = Vector3.DistanceSquared(place, m_lastPos) < Vector3D.SamePlace;
            m_time = rests ? m_time - FrameTime.Delta : IdleSeconds;
            if (m_time < 0)
            {
                m_time = 0;
                End();
            }
        }
        m_lastPos = place;
    }

    protected override void LateFrame()
    {
        if (m_isDrag && !m_pressed)
        {
            End();
        }
    }

    private static void Log(int what, string memo) => Game.m_userActionLog
        .addUserActionLog(UserActionLog.ActionType.EASY_CAMERA_BTN, what, 0, 0, memo);

    private void Begin() => (m_isDrag, m_time) = (true, IdleSeconds);

    private void Forget() => (m_isDrag, m_dragDelta) = (false, Vector2.Zero);

    private void End()
    {
        Forget();
        Node.LocalPosition = Vector3.Zero;
        m_spr?.Alpha = RestingAlpha;
        Log(DragEnd, "drag end");
    }
}
