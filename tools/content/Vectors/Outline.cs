/*
 * Collects the contours that PathReader and Stroker produce and that Mask fills. New points enter
 * through Add, which drops repeats so that each piece between neighbours has a length and a
 * direction.
 */
namespace ContentBuilder.Vectors;

/// <summary>A shape as closed and open lines of straight pieces; y runs down.</summary>
public sealed class Outline
{
    private readonly List<Contour> _contours = [];

    public IReadOnlyList<Contour> Contours => _contours;

    /// <summary>The corners of the smallest upright box around it.</summary>
    public (Vector2 Min, Vector2 Max) Bounds
    {
        get
        {
            Vector2 min = new(float.MaxValue), max = new(float.MinValue);
            foreach (Vector2 p in _contours.SelectMany(static c => c.Points))
            {
                min = Vector2.Min(min, p);
                max = Vector2.Max(max, p);
            }
            // Without contours the loop leaves min above max, so an empty box at zero is returned
            // instead.
            return _contours.Count == 0 ? default : (min, max);
        }
    }

    public void Add(IEnumerable<Vector2> points, bool closed)
    {
        var kept = new List<Vector2>();
        foreach (Vector2 p in points)
        {
            if (kept.Count == 0 || p != kept[^1])
            {
                kept.Add(p);
            }
        }
        // The closing piece is implied, so a last point equal to the first would give it no
        // length.
        if (closed && kept.Count > 1 && kept[0] == kept[^1])
        {
            kept.RemoveAt(kept.Count - 1);
        }
        if (kept.Count > 0)
        {
            _contours.Add(new Contour([.. kept], closed));
        }
    }

    public Outline Moved(Matrix3x2 by)
    {
        var moved = new Outline();
        foreach (Contour c in _contours)
        {
            // Goes through Add because a transform can make neighbouring points equal.
            moved.Add(c.Points.Select(p => Vector2.Transform(p, by)), c.Closed);
        }
        return moved;
    }

    /// <summary>
    /// Changes this outline and returns it for chaining.
    /// </summary>
    public Outline Add(Outline other)
    {
        _contours.AddRange(other._contours);
        return this;
    }
}
