namespace Engine;

/// <summary>A ribbon through points that always shows its broad side to the camera.</summary>
public sealed class LineStrip : Renderer
{
    public override Bounds Bounds => new(Node.Position, Node.Position);

    internal override void Gather(in GatherContext context) => NotBuilt.Yet();

    /// <summary>Call <see cref="Changed"/> after you changed them in place.</summary>
    public List<Vector3> Points { get; } = [];

    public float StartWidth { get; set; } = 1;
    public float EndWidth { get; set; } = 1;
    public Colour StartColour { get; set; } = Colour.White;
    public Colour EndColour { get; set; } = Colour.White;

    /// <summary>The points are in the world, not relative to the node.</summary>
    public bool WorldSpace { get; set; } = true;

    public void Changed() => NotBuilt.Yet();
}
