namespace Widgets;

/// <summary>One mouse button, finger or submit key on its way from press to release.</summary>
internal sealed class Pointer(int id)
{
    private const float DragDistance = 10; // units; less is a trembling hand
    private const double DoubleClickTime = 0.35;

    private static Node? s_lastClicked;
    private static double s_lastClickAt;

    private Vector2 _start;
    private Node? _dragged;

    public int Id { get; set; } = id;

    /// <summary>Pixels from the lower left corner.</summary>
    public Vector2 Position { get; set; }

    public bool IsDown { get; private set; }

    /// <summary>The node that was pressed, until it is let go.</summary>
    public Node? Holds { get; private set; }

    /// <param name="hit">What lies there; null lets the press fall through.</param>
    public void Press(Node? hit)
    {
        IsDown = true;
        Holds = hit ?? EventCamera.FallThrough;
        _start = Position;
        _dragged = null;
        if (hit is not null && Told.Navigates(hit))
        {
            EventCamera.NavTarget = hit; // keys go on from here
        }
        EventCamera.Selected = hit;
        EventCamera.TellPressed(Holds, true);
        Told.Press(Holds, true);
    }

    public void Move(Vector2 position)
    {
        Vector2 by = position - Position;
        Position = position;
        if (Holds is null || by == Vector2.Zero)
        {
            return;
        }
        float unit = UiRoot.Current?.PixelSize ?? 1;
        if (_dragged is null)
        {
            _dragged = WhoIsDragged(Holds, (position - _start).Length() * unit);
            _dragged?.Tell(nameof(ITouched.OnDragStart));
        }
        Told.Drag(_dragged, by * unit);
    }

    public void Release(Node? hit, bool cancelled)
    {
        Node? held = Holds;
        bool clicked = !cancelled && _dragged is null && held is not null && held == (hit ?? EventCamera.FallThrough);
        _dragged?.Tell(nameof(ITouched.OnDragEnd));
        _dragged = null;
        IsDown = false;
        Holds = null;
        if (held is null)
        {
            return;
        }
        Told.Press(held, false);
        EventCamera.TellPressed(held, false);
        if (clicked)
        {
            Click(held);
        }
    }

    /// <summary>The right and middle buttons do nothing to widgets, but a widget still covers the world.</summary>
    public void PressOnlyWorld(Node? hit, KeyCode button)
    {
        if (RawInput.KeyDown(button))
        {
            IsDown = true;
            Holds = hit ?? EventCamera.FallThrough;
            TellWorld(true);
        }
        if (!RawInput.Key(button) && IsDown)
        {
            IsDown = false;
            TellWorld(false);
            Holds = null;
        }
    }

    private static void Click(Node node)
    {
        bool isSecond = s_lastClicked == node && FrameTime.RealNow - s_lastClickAt <= DoubleClickTime;
        s_lastClicked = isSecond ? null : node;
        s_lastClickAt = FrameTime.RealNow;
        node.Tell(nameof(ITouched.OnClick));
        if (isSecond)
        {
            node.Tell(nameof(ITouched.OnDoubleClick));
        }
    }

    private void TellWorld(bool down)
    {
        EventCamera.TellPressed(Holds, down);
        if (Holds == EventCamera.FallThrough)
        {
            Told.Press(Holds, down);
        }
    }

    /// <summary>What was pressed, if it can be dragged, else the scroll view that it stands in. Without either the press stays a click.</summary>
    private static Node? WhoIsDragged(Node pressed, float distance)
    {
        bool far = distance >= DragDistance;
        if (Told.TakesDrags(pressed, far))
        {
            return pressed;
        }
        return far && ScrollView.Above(pressed) is { ShouldMove: true } view ? view.Node : null;
    }
}
