namespace Widgets;

/// <summary>Moves, turns and sizes its node from one node's pose to another's. The two may move meanwhile.</summary>
public sealed class PoseTween : Tween
{
    public Node? From { get; set; }
    public Node? To { get; set; }

    protected override void Apply(float share, bool finished)
    {
        if (From.Live() && To.Live())
        {
            Node.Position = Vector3.Lerp(From.Position, To.Position, share);
            Node.Rotation = Quaternion.Slerp(From.Rotation, To.Rotation, share);
            Node.LocalScale = Vector3.Lerp(From.LocalScale, To.LocalScale, share);
        }
    }
}
