/*
 * Mixes the colour of its node's widget from one end to the other as the base class advances the
 * share; without a widget it does nothing.
 */
namespace Widgets;

public sealed class ColourTween : Tween
{
    private Widget? _widget;

    public Colour From { get; set; } = Colour.White;
    public Colour To { get; set; } = Colour.White;

    /// <summary>
    /// Looked up again only when the kept widget is no longer live.
    /// </summary>
    private Widget? Widget => _widget.Live() ? _widget : _widget = Node.Get<Widget>();

    /// <summary>From the colour that the widget has now.</summary>
    public static ColourTween Begin(Node node, float duration, Colour to)
    {
        ColourTween tween = Begin<ColourTween>(node, duration);
        (tween.From, tween.To) = (tween.Widget?.Colour ?? to, to);
        return tween;
    }

    protected override void Apply(float share, bool finished)
    {
        if (Widget is { } widget)
        {
            widget.Colour = Colour.Mix(From, To, share);
        }
    }
}
