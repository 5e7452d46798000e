namespace Widgets;

/// <summary>Turns its node; the angles are mixed one by one, so that a turn may go all the way round.</summary>
public sealed class TurnTween : Tween
{
    /// <summary>Degrees.</summary>
    public Vector3 From { get; set; }

    public Vector3 To { get; set; }

    /// <summary>From how the node is turned now.</summary>
    public static TurnTween Begin(Node node, float duration, Vector3 to)
    {
        TurnTween tween = Begin<TurnTween>(node, duration);
        (tween.From, tween.To) = (node.LocalEuler, to);
        return tween;
    }

    protected override void Apply(float share, bool finished) => Node.LocalEuler = Vector3.Lerp(From, To, share);
}
