namespace Widgets;

/// <summary>A bar that the player can set, by its touch area and those of its parts.</summary>
public class Slider : Bar, ITouched, IDraggable
{
    private float _grip;

    /// <summary>The knob at the end of the foreground.</summary>
    public Node? Thumb { get; set; }

    /// <summary>How many values there are, both ends included; 0 for any.</summary>
    public int Steps { get; set; }

    /// <summary>A pointer holds it.</summary>
    public bool IsPressed { get; private set; }

    /// <summary>The player let go.</summary>
    public Callbacks OnReleased { get; } = new();

    bool IDraggable.TakesDrags => IsOn;

    bool IDraggable.AtOnce => true;

    /// <summary>The share of the length that the value 1 covers.</summary>
    protected virtual float Reach => 1;

    public override void Refresh()
    {
        base.Refresh();
        if (Thumb.Live() && Foreground.Live() && Foreground.Node.Parent is { } parent)
        {
            RectF full = FullRect();
            float at = IsReversed ? 1 - Value : Value;
            Vector3 old = Thumb.Position;
            Vector3 place = Vector3.Transform(old, parent.WorldToLocal);
            place = IsAcross ? place with { X = full.X + at * full.Width } : place with { Y = full.Y + at * full.Height };
            Thumb.Position = Vector3.Transform(place, parent.LocalToWorld);
        }
    }

    protected override void Started()
    {
        base.Started();
        Lend(Thumb);
        Lend(Background?.Node);
        Lend(Foreground?.Node);
    }

    protected override void TurnedOff() => IsPressed = false;

    protected override float Allowed(float value) => Steps > 1 ? MathF.Round(value * (Steps - 1)) / (Steps - 1) : value;

    protected override void ShowAlpha(float alpha)
    {
        base.ShowAlpha(alpha);
        if (Thumb.Live() && Thumb.Get<Widget>() is { } knob)
        {
            knob.Alpha = alpha;
        }
    }

    /// <param name="at">Where it was pressed, as a share of the length.</param>
    /// <returns>How far that is from the place which stands for the value.</returns>
    protected virtual float Grip(float at) => 0;

    void ITouched.OnPress(bool down) => Press(down, onThumb: false);

    /// <param name="onThumb">The knob is taken where it is; anywhere else the value jumps to the pointer.</param>
    internal void Press(bool down, bool onThumb)
    {
        if (down && IsOn && EventCamera.TouchId != EventCamera.KeysId && Touched() is { } at) // a confirm by key has no place on the bar
        {
            IsPressed = true;
            _grip = onThumb ? at - Value * Reach : Grip(at);
            if (!onThumb)
            {
                Value = (at - _grip) / Reach;
            }
        }
        else if (!down && IsPressed)
        {
            IsPressed = false;
            OnReleased.Run();
        }
    }

    void ITouched.OnDrag(Vector2 move)
    {
        if (IsPressed && Touched() is { } at)
        {
            Value = (at - _grip) / Reach;
        }
    }

    /// <summary>Where the pointer is along the bar, 0 to 1 and beyond.</summary>
    private float? Touched()
    {
        RectF full = FullRect();
        float length = IsAcross ? full.Width : full.Height;
        if (!Foreground.Live() || length <= 0 || HitTest.PointOn(Foreground.Node.Parent ?? Node, EventCamera.TouchPosition) is not { } point)
        {
            return null;
        }
        float at = (IsAcross ? point.X - full.X : point.Y - full.Y) / length;
        return IsReversed ? 1 - at : at;
    }

    private void Lend(Node? part)
    {
        if (part.Live() && part != Node && part.Get<TouchArea>() is not null)
        {
            part.GetOrAdd<SliderPart>().Slider = this;
        }
    }
}
