namespace Kit;

/// <summary>
/// Shows where the keys or the pad are inside its window: a golden ring that glides from widget to widget and breathes, with a flame on its corner.
/// The mouse and touches show none, except around a text field that is written in and, beside the mouse, around a dialog's answer that
/// Return gives.
/// </summary>
public sealed class FocusRing : Behaviour
{
    private const int Reach = 9; // beyond the widget on each side

    private Node? _ring;
    private Sprite? _frame;
    private Sprite? _flame;
    private Node? _target;
    private RectF _from, _to;
    private float _moved = 1;

    /// <summary>The window is a question.</summary>
    internal bool MarksAnswer { get; set; }

    /// <summary>A ring that stands still around one control, for a screen that reads its keys itself. Hidden at first.</summary>
    public static Node Around(Widget control)
    {
        Node ring = control.Node.Add("Cursor");
        (Sprite frame, Sprite flame) = Parts(ring, Sizes.FocusDepth);
        frame.SetSize(control.Width, control.Height);
        flame.Node.LocalPosition = FlamePlace(control.Width, control.Height);
        ring.Active = false;
        return ring;
    }

    protected override void LateFrame()
    {
        Node? focus = EventCamera.InputSelected ? EventCamera.Selected
            : EventCamera.Scheme == Scheme.Controller ? EventCamera.Hovered
            : MarksAnswer && EventCamera.Scheme == Scheme.Mouse && EventCamera.NavTarget is { } next && next.Get<Button>() is not null ? next
            : null;
        if (!focus.Live() || !focus.IsBelow(Node) || NearestRing(focus) != this || focus.Get<Widget>() is not { } widget)
        {
            if (_target is not null && EventCamera.Marked == _target)
            {
                EventCamera.Marked = null;
            }
            _target = null;
            if (_ring.Live())
            {
                _ring.Active = false;
            }
            return;
        }
        EventCamera.Marked = focus;
        bool fresh = _target is null;
        if (focus != _target)
        {
            (_target, _from, _moved) = (focus, Shown(), fresh ? 1 : 0);
        }
        Bounds bounds = widget.BoundsIn(Node);
        // a knob stands out of its bar
        Vector2 more = focus.Get<Slider>()?.Thumb?.Get<Widget>() is { } knob ? new(knob.Width, knob.Height - widget.Height) : default;
        _to = new(bounds.Min.X - more.X / 2, bounds.Min.Y - more.Y / 2, bounds.Size.X + more.X, bounds.Size.Y + more.Y);
        _moved = Math.Min(1, _moved + FrameTime.RealDelta / Times.FocusMove);
        Draw();
    }

    private static (Sprite Frame, Sprite Flame) Parts(Node ring, int depth) =>
        (ring.Add("Ring").Sprite("focus", depth), ring.Add("Flame").Sprite("focus_flame", depth + 1).At(0, 0, 29, 36));

    private static Vector3 FlamePlace(float width, float height) => new(-width / 2 - Reach + 4, height / 2 + Reach + 1, 0);

    private static FocusRing? NearestRing(Node node) => node.GetAbove<FocusRing>();

    private RectF Shown()
    {
        float t = Times.EaseOut.At(_moved);
        return new(_from.X + (_to.X - _from.X) * t, _from.Y + (_to.Y - _from.Y) * t, _from.Width + (_to.Width - _from.Width) * t,
            _from.Height + (_to.Height - _from.Height) * t);
    }

    private void Draw()
    {
        if (!_ring.Live())
        {
            Make();
        }
        _ring!.Active = true;
        RectF place = Shown();
        double phase = FrameTime.RealNow / Times.FocusBreath % 1;
        float breath = Times.FocusGrow * (0.5f - 0.5f * MathF.Cos((float)(phase * 2 * Math.PI)));
        _ring.LocalPosition = new(place.X + place.Width / 2, place.Y + place.Height / 2, 0);
        _frame!.SetSize((int)MathF.Round(place.Width + breath), (int)MathF.Round(place.Height + breath));
        _flame!.Node.LocalPosition = FlamePlace(place.Width, place.Height);
    }

    private void Make()
    {
        _ring = Node.Add("Focus");
        _ring.Panel((Node.Get<Panel>()?.Depth ?? 0) + Sizes.FocusDepth);
        (_frame, _flame) = Parts(_ring, 0);
    }
}
