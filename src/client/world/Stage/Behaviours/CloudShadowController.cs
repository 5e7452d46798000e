namespace yxMobile;

/// <summary>Lets the shadow of a cloud drift over the map, and begins anew when it is too far away.</summary>
[Spare]
public sealed class CloudShadowController : Behaviour
{
    /// <summary>The shadow stays around this node.</summary>
    public Node? parent;

    /// <summary>Units a second.</summary>
    public float speedMin = 150, speedMax = 300;

    /// <summary>Along the node's own axes.</summary>
    public Vector3 direction = new(1, 1, 0);

    /// <summary>As seen from <see cref="parent"/>.</summary>
    public Vector3 startPosition = new(-2000, 3000, -2000);

    public float resetDistance = 4000;

    private float _speed;

    protected override void Started() => ChooseSpeed();

    protected override void Frame()
    {
        if (!parent.Live())
        {
            return;
        }
        Node.Position += Vector3.Transform(direction * _speed * FrameTime.Delta, Node.Rotation);
        if (((Node.Position - parent.Position) with { Y = 0 }).Length() >= resetDistance)
        {
            Node.Position = parent.Position + startPosition;
            ChooseSpeed();
        }
    }

    private void ChooseSpeed() => _speed = float.Lerp(speedMin, speedMax, System.Random.Shared.NextSingle());
}
