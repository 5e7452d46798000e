namespace yxMobile;

/// <summary>Moves a slider by itself.</summary>
public sealed class ZQUITweenSliderValue : Tween
{
    public float from, to;

    /// <summary>Null for the one of its own node.</summary>
    public Slider? m_slider;

    /// <summary>0 without a slider.</summary>
    public float value
    {
        get => Slider?.Value ?? 0;
        set
        {
            if (Slider is { } slider)
            {
                slider.Value = value;
            }
        }
    }

    private Slider? Slider => m_slider.Live() ? m_slider : m_slider = Node.Get<Slider>();

    /// <param name="duration">Seconds; from 0 down it is there at once.</param>
    [Spare]
    public static ZQUITweenSliderValue Begin(Node go, float duration, float pos)
    {
        ZQUITweenSliderValue tween = Begin<ZQUITweenSliderValue>(go, duration);
        (tween.from, tween.to) = (tween.value, pos);
        if (duration <= 0)
        {
            tween.Sample(1, true);
            tween.Enabled = false;
        }
        return tween;
    }

    protected override void Apply(float share, bool finished) => value = (1 - share) * from + share * to;
}
