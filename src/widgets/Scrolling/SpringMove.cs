namespace Widgets;

/// <summary>Draws its node to a place, fast at first. It is enabled while it moves.</summary>
public class SpringMove : Behaviour
{
    /// <summary>Units that nobody sees any more: there the way ends.</summary>
    private const float Near = 0.2f;

    /// <summary>In the parent's space.</summary>
    public Vector3 Target { get; set; }

    /// <summary>How much of the way is left after a second: e to the power of minus this.</summary>
    public float Strength { get; set; } = 10;

    /// <summary>False follows the game's time, which may stand still.</summary>
    public bool RealTime { get; set; } = true;

    public Callbacks OnFinished { get; } = new();

    /// <summary>The node's spring or a new one. It keeps its handlers.</summary>
    public static SpringMove Begin(Node node, Vector3 target, float strength) => Begin<SpringMove>(node, target, strength);

    protected static T Begin<T>(Node node, Vector3 target, float strength) where T : SpringMove, new()
    {
        T spring = node.GetOrAdd<T>();
        (spring.Target, spring.Strength) = (target, strength);
        spring.Enabled = true;
        return spring;
    }

    /// <summary>Arrives now.</summary>
    public void Finish()
    {
        MoveBy(Target - Node.LocalPosition);
        Enabled = false;
        OnFinished.Run();
    }

    protected override void Frame()
    {
        float step = RealTime ? Math.Min(FrameTime.RealDelta, FrameTime.MaxDelta) : FrameTime.Delta;
        Vector3 left = Target - Node.LocalPosition;
        if (left.Length() <= Near)
        {
            Finish();
        }
        else
        {
            MoveBy(left * (1 - MathF.Exp(-Strength * step)));
        }
    }

    private protected virtual void MoveBy(Vector3 by) => Node.LocalPosition += by;
}
