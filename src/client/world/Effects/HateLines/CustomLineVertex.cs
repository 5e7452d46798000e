namespace gameMainParts;

/// <summary>One point of a <see cref="CustomLineRenderer"/>.</summary>
public sealed class CustomLineVertex
{
    public Vector3 position;
    public Colour color = Colour.White;
    public float width = 1;
}
