namespace Widgets;

/// <summary>Fades the widget or panel of its node, and with it all below.</summary>
public sealed class FadeTween : Tween
{
    private Area? _area;

    public float From { get; set; } = 1;
    public float To { get; set; } = 1;

    private Area? Area => _area.Live() ? _area : _area = Node.Get<Panel>() ?? (Area?)Node.Get<Widget>();

    /// <summary>From the alpha that the node has now.</summary>
    public static FadeTween Begin(Node node, float duration, float to)
    {
        FadeTween tween = Begin<FadeTween>(node, duration);
        (tween.From, tween.To) = (tween.Area?.Alpha ?? 1, to);
        return tween;
    }

    protected override void Apply(float share, bool finished)
    {
        if (Area is { } area)
        {
            area.Alpha = Math.Clamp(From + (To - From) * share, 0, 1);
        }
    }
}
