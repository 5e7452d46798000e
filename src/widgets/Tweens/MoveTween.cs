namespace Widgets;

/// <summary>Moves its node, in the parent's space.</summary>
public sealed class MoveTween : Tween
{
    public Vector3 From { get; set; }
    public Vector3 To { get; set; }

    /// <summary>From where the node stands now.</summary>
    public static MoveTween Begin(Node node, float duration, Vector3 to)
    {
        MoveTween tween = Begin<MoveTween>(node, duration);
        (tween.From, tween.To) = (node.LocalPosition, to);
        return tween;
    }

    protected override void Apply(float share, bool finished) => Node.LocalPosition = Vector3.Lerp(From, To, share);
}
