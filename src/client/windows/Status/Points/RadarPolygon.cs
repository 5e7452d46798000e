/*
 * Draws a polygon as one quad for each edge, built in MakeQuads from the corners that Show has
 * copied.
 */
namespace yxMobile;

/// <summary>A plain polygon around its node, filled or as a line.</summary>
public sealed class RadarPolygon : Widget
{
    private readonly List<Vector2> _corners = [];

    /// <summary>Units; 0 fills it.</summary>
    public float Border { get; init; }

    public RadarPolygon Show(ReadOnlySpan<Vector2> corners)
    {
        _corners.Clear();
        _corners.AddRange(corners);
        Changed();
        return this;
    }

    protected override void MakeQuads(Quads quads)
    {
        quads.Use(null);
        Span<Vector2> quad = stackalloc Vector2[4], uvs = stackalloc Vector2[4];
        for (int i = 0; i < _corners.Count; i++)
        {
            // The remainder closes the shape: with six corners, the last edge runs from corner 5
            // to corner 0. When filled, two points of the quad meet in the middle, which makes a
            // triangle.
            Vector2 a = _corners[i], b = _corners[(i + 1) % _corners.Count];
            (quad[0], quad[1], quad[2], quad[3]) = Border > 0 ? (Inner(a), a, b, Inner(b)) : (Vector2.Zero, a, b, Vector2.Zero);
            quads.Add(quad, uvs, Tint);
        }
    }

    /// <summary>
    /// Moves a corner towards the middle by Border units: with a border of 2, a length of 150
    /// becomes 148. A corner within the border lands in the middle, which also avoids dividing by
    /// zero.
    /// </summary>
    private Vector2 Inner(Vector2 corner) => corner.Length() > Border ? corner * (1 - Border / corner.Length()) : Vector2.Zero;
}
