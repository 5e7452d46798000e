namespace Widgets;

/// <summary>The hand on the content: dragging, gliding on, and the mouse wheel.</summary>
public partial class ScrollView : ITouched, IDraggable
{
    private const float BackStrength = 12;
    private const float PulledOver = 0.4f; // the share of a drag that content outside its range still follows
    private const float WheelDistance = 90; // units for a notch
    private const float Notch = 0.1f; // of the axis
    private const float WheelStrength = 16;
    private const float Slowest = 12; // units a second: slower gliding looks like trembling
    private const float LongestMemory = 0.1f; // seconds: a finger that rested before it let go throws nothing

    private Vector2 _wheel;

    /// <summary>What the wheel was turned beyond the row where the content stands: small turns of a touch pad add up to a row.</summary>
    private Vector2 _beyondRow;
    private double _lastDragAt;
    private bool _isHeld, _isGliding;

    /// <summary>The content glides on when it is let go.</summary>
    public bool Momentum { get; set; } = true;

    /// <summary>How far it glides: hundredths of a second at the speed of the hand.</summary>
    public float MomentumAmount { get; set; } = 35;

    /// <summary>False while drags and wheel do nothing, as for content that fits.</summary>
    public virtual bool ShouldMove
    {
        get
        {
            ScrollRange range = MeasureRange();
            return IsOn && (((Moves & Axes.Horizontal) != 0 && range.OverflowsX) || ((Moves & Axes.Vertical) != 0 && range.OverflowsY));
        }
    }

    public Callbacks OnDragStart { get; } = new();
    public Callbacks OnDragEnd { get; } = new();

    /// <summary>The content stands still after it was let go.</summary>
    public Callbacks OnStop { get; } = new();

    /// <summary>Of the hand, and then of the gliding content, in units a second.</summary>
    internal Vector2 Speed { get; private set; }

    /// <summary>Turns whole pages.</summary>
    internal CentreSnap? Pages { get; set; }

    bool IDraggable.TakesDrags => ShouldMove;

    /// <summary>As the wheel does: positive towards the start, 0.1 for a notch.</summary>
    public void Scroll(float delta)
    {
        if (!ShouldMove || delta == 0)
        {
            return;
        }
        if (Pages is { IsOn: true })
        {
            Pages.Turn(delta > 0 ? -1 : 1);
            return;
        }
        StopGliding();
        Vector2 way = (Moves & Axes.Vertical) != 0 ? new(0, -delta) : new(delta, 0);
        float distance = RowSize > 0 ? Math.Max(MathF.Round(WheelDistance / RowSize), 1) * RowSize : WheelDistance; // as many rows at each notch
        _wheel += way / Notch * distance + _beyondRow;
        _beyondRow = Vector2.Zero;
    }

    public void StopSpring()
    {
        if (Node.Get<SpringScroll>() is { } spring)
        {
            spring.Enabled = false;
        }
        _wheel = _beyondRow = Vector2.Zero;
        StopGliding();
    }

    void ITouched.OnPress(bool down)
    {
        _isHeld = down;
        if (down)
        {
            StopSpring();
        }
        else if (IsOn && !_isGliding && KeepInside && Node.Get<SpringScroll>() is not { Enabled: true })
        {
            KeepWithin(instant: false);
        }
    }

    void ITouched.OnDragStart()
    {
        if (ShouldMove)
        {
            StopSpring();
            _isHeld = true;
            OnDragStart.Run();
        }
    }

    void ITouched.OnDrag(Vector2 move)
    {
        if (!_isHeld || !ShouldMove)
        {
            return;
        }
        Vector3 inParent = Node.Parent is { } parent ? Vector3.TransformNormal(new(move, 0), parent.WorldToLocal) : new(move, 0);
        Vector2 way = Along(new(inParent.X, inParent.Y));
        if (KeepInside)
        {
            Vector2 back = MeasureRange().Back;
            way *= new Vector2(back.X * way.X < 0 ? PulledOver : 1, back.Y * way.Y < 0 ? PulledOver : 1);
        }
        MoveBy(way);
        float time = Math.Max(FrameTime.RealDelta, 0.001f), share = Math.Min(time / (LongestMemory / 2), 1);
        Speed += (way / time - Speed) * share;
        _lastDragAt = FrameTime.RealNow;
    }

    void ITouched.OnDragEnd()
    {
        if (!_isHeld)
        {
            return;
        }
        _isHeld = false;
        if (!Momentum || FrameTime.RealNow - _lastDragAt > LongestMemory)
        {
            Speed = Vector2.Zero;
        }
        _isGliding = true;
        OnDragEnd.Run();
    }

    void ITouched.OnScroll(float delta) => Scroll(delta);

    protected override void LateFrame()
    {
        float step = Math.Min(FrameTime.RealDelta, FrameTime.MaxDelta);
        if (_wheel != Vector2.Zero)
        {
            TurnOn(step);
        }
        if (_isGliding)
        {
            Glide(step);
        }
        FollowWithBars();
    }

    private void StopGliding()
    {
        Speed = Vector2.Zero;
        _isGliding = false;
    }

    /// <summary>The wheel never pulls over.</summary>
    private void TurnOn(float step)
    {
        Vector2 before = Along(MeasureRange().Back);
        Vector2 left = _wheel with { Y = ToWholeRow(_wheel.Y, MidpointRounding.ToEven) };
        bool ends = left.Length() < 0.5f;
        Vector2 way = ends ? left : left * (1 - MathF.Exp(-WheelStrength * step));
        _wheel -= way;
        MoveBy(way);
        if (ends)
        {
            (_beyondRow, _wheel) = (_wheel.Length() <= RowSize / 2 ? _wheel : Vector2.Zero, Vector2.Zero); // more is what an end held back
        }
        Vector2 after = Along(MeasureRange().Back);
        if (after.Length() > before.Length())
        {
            MoveBy(after - before);
            _wheel = Vector2.Zero;
        }
    }

    private void Glide(float step)
    {
        Vector2 back = KeepInside ? Along(MeasureRange().Back) : Vector2.Zero;
        float still = MathF.Exp(-step * 100 / Math.Max(MomentumAmount, 1) * (back == Vector2.Zero ? 1 : 8));
        MoveBy(Speed * step);
        Speed *= still;
        if (Speed.Length() < (back == Vector2.Zero ? Slowest : Slowest * 10))
        {
            StopGliding();
            if (!KeepInside || !KeepWithin(instant: false))
            {
                OnStop.Run();
            }
            else
            {
                Node.Get<SpringScroll>()!.OnFinished.Add(OnStop, TellStop, once: true);
            }
        }
    }

    private void TellStop() => OnStop.Run();
}
