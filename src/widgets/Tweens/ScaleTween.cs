/*
 * Scales its node between two sizes, with the base class supplying timing and curve.
 */
namespace Widgets;

public sealed class ScaleTween : Tween
{
    public Vector3 From { get; set; } = Vector3.One;
    public Vector3 To { get; set; } = Vector3.One;

    /// <summary>From the size that the node has now.</summary>
    public static ScaleTween Begin(Node node, float duration, Vector3 to)
    {
        // A tween already on the node is reused, starting again from the size reached.
        ScaleTween tween = Begin<ScaleTween>(node, duration);
        (tween.From, tween.To) = (node.LocalScale, to);
        return tween;
    }

    protected override void Apply(float share, bool finished) => Node.LocalScale = Vector3.Lerp(From, To, share);
}
