namespace Widgets;

/// <summary>A slider whose foreground is a thumb: its length tells how much of the content is seen.</summary>
public class ScrollBar : Slider
{
    private const float ShortestThumb = 36; // units: the finger must still find it

    private float _thumbSize = 1;

    /// <summary>0 to 1.</summary>
    public float ThumbSize
    {
        get => _thumbSize;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (_thumbSize != value)
            {
                _thumbSize = value;
                Refresh();
            }
        }
    }

    protected override (float From, float To) Span
    {
        get
        {
            float size = ShownThumb, from = Value * (1 - size);
            return (from, from + size);
        }
    }

    protected override float Reach => Math.Max(1 - ShownThumb, 1e-4f);

    /// <summary>A press beside the thumb brings its middle there; a press on it holds it where it was taken.</summary>
    protected override float Grip(float at)
    {
        (float from, float to) = Span;
        return at >= from && at <= to ? at - from : ShownThumb / 2;
    }

    private float ShownThumb
    {
        get
        {
            RectF full = FullRect();
            float length = Math.Max(IsAcross ? full.Width : full.Height, 1);
            return Math.Min(Math.Max(ThumbSize, ShortestThumb / length), 1);
        }
    }
}
