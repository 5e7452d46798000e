namespace Kit;

/// <summary>
/// Shows where the keys or the pad are inside its window: a golden ring that glides from widget to widget and breathes, with a flame on its corner.
/// The mouse and touches show none, except around a text field that is written in.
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

    protected override void LateFrame()
    {
        Node? focus = EventCamera.InputSelected ? EventCamera.Selected : EventCamera.Scheme == Scheme.Controller ? EventCamera.Hovered : null;
        if (!focus.Live() || !focus.IsBelow(Node) || NearestRing(focus) != this || focus.Get<Widget>() is not { } widget)
        {
            _target = null;
            if (_ring.Live())
            {
                _ring.Active = false;
            }
            return;
        }
        bool fresh = _target is null;
        if (focus != _target)
        {
            (_target, _from, _moved) = (focus, Shown(), fresh ? 1 : 0);
        }
        Bounds bounds = widget.BoundsIn(Node);
        _to = new(bounds.Min.X, bounds.Min.Y, bounds.Size.X, bounds.Size.Y);
        _moved = Math.Min(1, _moved + FrameTime.RealDelta / Times.FocusMove);
        Draw();
    }

    private static FocusRing? NearestRing(Node node) => node.GetAbove<FocusRing>();

    private RectF Shown()
    {
        float t = Times.EaseOut.At(_moved);
        return new(_from.X + (_to.X - _from.X) * t, _from.Y + (_to.Y - _from.Y) * t, _from.Width + (_to.Width - _from.Width) * t, _from.Height + (_to.Height - _from.Height) * t);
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
        _flame!.Node.LocalPosition = new(-place.Width / 2 - Reach + 4, place.Height / 2 + Reach + 4, 0);
    }

    private void Make()
    {
        _ring = Node.Add("Focus");
        _ring.Panel((Node.Get<Panel>()?.Depth ?? 0) + Sizes.FocusDepth);
        _frame = _ring.Add("Ring").Sprite("focus", 0);
        _flame = _ring.Add("Flame").Sprite("focus_flame", 1);
        _flame.SetSize(29, 36);
    }
}
