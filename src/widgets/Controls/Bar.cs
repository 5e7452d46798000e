namespace Widgets;

/// <summary>Shows a value from 0 to 1, as gauges do.</summary>
public class Bar : Behaviour
{
    private float _value;
    private float _alpha = 1;

    /// <summary>The foreground's rectangle when the bar is full, in its parent's space.</summary>
    private RectF _full;

    private (int Width, int Height) _shown = (-1, -1);

    public float Value
    {
        get => _value;
        set
        {
            value = Allowed(float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1));
            if (_value != value)
            {
                _value = value;
                Refresh();
                OnChange.Run();
            }
        }
    }

    public BarDirection Direction { get; set; }

    /// <summary>The part that grows. A filled sprite is filled, anything else is resized.</summary>
    public Widget? Foreground { get; set; }

    public Widget? Background { get; set; }

    /// <summary>Of all parts together. A bar with 0 counts as hidden.</summary>
    public float Alpha
    {
        get => _alpha;
        set
        {
            if (_alpha != value)
            {
                _alpha = value;
                ShowAlpha(value);
            }
        }
    }

    /// <summary>Only when the value really changed, also by code.</summary>
    public Callbacks OnChange { get; } = new();

    protected bool IsAcross => Direction is BarDirection.LeftToRight or BarDirection.RightToLeft;

    protected bool IsReversed => Direction is BarDirection.RightToLeft or BarDirection.TopToBottom;

    /// <summary>Where the foreground begins and ends, as shares of the full length.</summary>
    protected virtual (float From, float To) Span => (0, Value);

    /// <summary>Shows the value again after a part or the direction was changed.</summary>
    public virtual void Refresh()
    {
        if (!Foreground.Live())
        {
            return;
        }
        if (Foreground is Sprite { Kind: SpriteKind.Filled } filled)
        {
            filled.FillDirection = IsAcross ? FillDirection.Horizontal : FillDirection.Vertical;
            filled.FillInverted = IsReversed;
            filled.FillAmount = Value;
            return;
        }
        RectF full = FullRect();
        (float from, float to) = IsReversed ? (1 - Span.To, 1 - Span.From) : Span;
        float length = IsAcross ? full.Width : full.Height;
        int low = (int)MathF.Round(from * length), size = (int)MathF.Round(to * length) - low;
        Foreground.Enabled = size > 0;
        Foreground.SetSize(IsAcross ? size : (int)full.Width, IsAcross ? (int)full.Height : size);
        _shown = (Foreground.Width, Foreground.Height);
        Vector2 pivot = Foreground.Pivot.Offset();
        float reversed = IsReversed ? size - (IsAcross ? _shown.Width : _shown.Height) : 0; // a short one keeps its borders and grows past its start
        Vector3 place = Foreground.Node.LocalPosition;
        Foreground.Node.LocalPosition = new(
            full.X + pivot.X * _shown.Width + (IsAcross ? low + reversed : 0), full.Y + pivot.Y * _shown.Height + (IsAcross ? 0 : low + reversed), place.Z);
    }

    /// <summary>Gives the bar another length: the foreground's rectangle when it is full, in its parent's space.</summary>
    public void SetFull(RectF full)
    {
        if (Foreground.Live())
        {
            (_full, _shown) = (full, (Foreground.Width, Foreground.Height));
            Refresh();
        }
    }

    protected virtual float Allowed(float value) => value;

    protected virtual void ShowAlpha(float alpha)
    {
        if (Foreground.Live())
        {
            Foreground.Alpha = alpha;
        }
        if (Background.Live())
        {
            Background.Alpha = alpha;
        }
    }

    /// <summary>Whoever resizes the foreground from outside gives the bar another length.</summary>
    protected RectF FullRect()
    {
        if (Foreground.Live() && _shown != (Foreground.Width, Foreground.Height))
        {
            Vector2 pivot = Foreground.Pivot.Offset();
            Vector3 place = Foreground.Node.LocalPosition;
            _full = new(place.X - pivot.X * Foreground.Width, place.Y - pivot.Y * Foreground.Height, Foreground.Width, Foreground.Height);
        }
        return _full;
    }

    protected override void Started() => Refresh();
}
