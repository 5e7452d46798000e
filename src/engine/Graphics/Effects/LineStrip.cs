/*
 * Builds a flat band along a list of points, turned to the eye anew for each camera that gathers
 * it. Gather writes one quad for each pair of neighbouring points and asks Joint for the place and
 * the sideways direction at both ends. Width and colour run evenly by the point's number, not by
 * the length of the line. Bounds keeps a measured box, which Changed throws away.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A ribbon through points that always shows its broad side to the camera.</summary>
public sealed class LineStrip : Renderer
{
    private Bounds _bounds = Bounds.Empty;
    /// <summary>
    /// The number of points when the box was last measured. Edits that leave this number as it was
    /// go unnoticed until Changed sets it to -1, which no count can equal.
    /// </summary>
    private int _measured = -1;

    public override Bounds Bounds
    {
        get
        {
            if (_measured != Points.Count)
            {
                _measured = Points.Count;
                _bounds = Bounds.Empty;
                foreach (Vector3 point in Points)
                {
                    _bounds = _bounds.With(point);
                }
                var half = new Vector3(Math.Max(StartWidth, EndWidth) / 2);
                _bounds = new(_bounds.Min - half, _bounds.Max + half);
            }
            // Without points the box has no size and sits at the node.
            return _bounds.IsEmpty ? new(Node.Position, Node.Position) : WorldSpace ? _bounds : _bounds.Moved(Node.LocalToWorld);
        }
    }

    /// <summary>Call <see cref="Changed"/> after you changed them in place.</summary>
    public List<Vector3> Points { get; private set; } = [];

    public float StartWidth { get; set; } = 1;
    public float EndWidth { get; set; } = 1;
    public Colour StartColour { get; set; } = Colour.White;
    public Colour EndColour { get; set; } = Colour.White;

    /// <summary>The points are in the world, not relative to the node.</summary>
    public bool WorldSpace { get; set; } = true;

    public void Changed() => _measured = -1;

    internal override void Gather(in GatherContext context)
    {
        ReadOnlySpan<Vector3> points = CollectionsMarshal.AsSpan(Points);
        if (points.Length < 2 || context.Stream is not { } stream || SurfaceOf(0) is not { } surface)
        {
            return;
        }
        Matrix4x4 place = WorldSpace ? Matrix4x4.Identity : Node.LocalToWorld;
        int first = stream.Quads;
        Span<QuadStream.Corner> corners = stream.Add(points.Length - 1);
        float last = points.Length - 1;
        // Three points give two quads, with from and to running 0 to 0.5 and 0.5 to 1. The end of
        // one quad and the start of the next come from the same Joint and the same share, so the
        // band has no gaps at its bends.
        for (int i = 0; i * 4 < corners.Length; i++)
        {
            (Vector3 a, Vector3 sideA) = Joint(points, i, place, context.Eye);
            (Vector3 b, Vector3 sideB) = Joint(points, i + 1, place, context.Eye);
            float from = i / last, to = (i + 1) / last;
            uint start = Colour.Mix(StartColour, EndColour, from).ToRgba32(), end = Colour.Mix(StartColour, EndColour, to).ToRgba32();
            sideA *= (StartWidth + (EndWidth - StartWidth) * from) / 2;
            sideB *= (StartWidth + (EndWidth - StartWidth) * to) / 2;
            corners[i * 4] = new() { Place = a - sideA, Colour = start, Uv = new(from, 0) };
            corners[i * 4 + 1] = new() { Place = a + sideA, Colour = start, Uv = new(from, 1) };
            corners[i * 4 + 2] = new() { Place = b + sideB, Colour = end, Uv = new(to, 1) };
            corners[i * 4 + 3] = new() { Place = b - sideB, Colour = end, Uv = new(to, 0) };
        }
        if (corners.Length > 0)
        {
            context.Pass.Add(
                new() { Surface = surface, Renderer = this, Stream = stream, Part = first, Count = corners.Length / 4, Bones = -1, Place = Matrix4x4.Identity },
                context.DistanceTo(Bounds.Centre));
        }
    }

    /// <summary>A point, and the way across the ribbon there: square to the line as it runs past the point, and to the view.</summary>
    private static (Vector3 Point, Vector3 Side) Joint(ReadOnlySpan<Vector3> points, int i, in Matrix4x4 place, Vector3 eye)
    {
        Vector3 point = Vector3.Transform(points[i], place);
        // The direction runs from the point before to the point after, which halves the turn at a
        // bend when both pieces are equally long. At the two ends the index is held in range, so
        // only the one piece there counts.
        Vector3 along = Vector3.TransformNormal(points[Math.Min(i + 1, points.Length - 1)] - points[Math.Max(i - 1, 0)], place);
        Vector3 side = Vector3.Cross(along, point - eye);
        // The cross product vanishes when the neighbours coincide or the line runs straight at the
        // eye. Normalising it would then give NaN, so a fixed direction steps in.
        return (point, side.LengthSquared() > 1e-12f ? Vector3.Normalize(side) : Vector3.UnitY);
    }
}
