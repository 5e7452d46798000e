/*
 * Computes how far a ball flies along a line before it touches a triangle or another ball. A
 * triangle is tried as a face first; where the ball misses the face, MeetEdge tries the three
 * edges and MeetPoint their ends. Lengths are worked out from a point of the line near the target,
 * and skipped, the distance of that point from Origin, is added back. Callers of Meet have to tell
 * apart infinity, -1 and a real distance.
 */
namespace Engine;

/// <summary>A ball that flies along a line.</summary>
internal readonly struct BallPath(Vector3 origin, Vector3 direction, float radius)
{
    public readonly Vector3 Origin = origin;

    /// <summary>Of length 1.</summary>
    public readonly Vector3 Direction = direction;

    public readonly float Radius = radius;

    /// <summary>How far it flies until it touches the triangle's front.</summary>
    /// <returns>Infinite for none, -1 when it touches it from the start.</returns>
    public float Meet(Vector3 a, Vector3 b, Vector3 c, float max, out Vector3 point)
    {
        point = default;
        Vector3 normal = Vector3.Cross(b - a, c - a);
        float toward = -Vector3.Dot(normal, Direction);
        // Zero or less means flying along the plane or towards the back. A triangle without area
        // ends here too, before the division by the normal's length.
        if (!(toward > 0))
        {
            return float.PositiveInfinity;
        }
        float over = 1 / normal.Length();
        (normal, toward) = (normal * over, toward * over);
        // From a point of the line beside the triangle: a far origin would cost the exactness of the small numbers here.
        float skipped = Vector3.Dot(a - Origin, Direction);
        Vector3 beside = Origin + skipped * Direction;
        float height = Vector3.Dot(normal, beside - a), startHeight = height + skipped * toward;
        if (startHeight < -Radius)
        {
            return float.PositiveInfinity;
        }
        // The ball already reaches through the plane: it touches the triangle now, or can only run
        // into an edge later.
        if (startHeight <= Radius)
        {
            if (Vector3.DistanceSquared(Origin, Triangles.Nearest(Origin, a, b, c)) <= Radius * Radius)
            {
                return -1;
            }
        }
        else
        {
            // The centre stops Radius above the plane. From height 5 straight down with Radius 1,
            // skipped is 5, height 0 and along -1, so the ball flies 4.
            float along = (height - Radius) / toward;
            // The edges lie in the same plane, so they cannot be reached sooner.
            if (skipped + along > max)
            {
                return float.PositiveInfinity;
            }
            Vector3 touch = beside + along * Direction - Radius * normal;
            if (Triangles.Contains(touch, a, b, c, normal))
            {
                point = touch;
                return Math.Max(0, skipped + along);
            }
        }
        float first = Math.Min(MeetEdge(a, b, beside, skipped), Math.Min(MeetEdge(b, c, beside, skipped), MeetEdge(c, a, beside, skipped)));
        if (!(first <= max))
        {
            return float.PositiveInfinity;
        }
        point = Triangles.Nearest(Origin + first * Direction, a, b, c);
        return first;
    }

    /// <summary>How far it flies until it touches another ball; -1 from the start, infinite for never.</summary>
    public float Meet(Vector3 centre, float radius)
    {
        float reach = Radius + radius;
        if (Vector3.DistanceSquared(Origin, centre) <= reach * reach)
        {
            return -1;
        }
        float nearest = Vector3.Dot(centre - Origin, Direction);
        return MeetPoint(centre, Origin + nearest * Direction, nearest, reach);
    }

    private float MeetEdge(Vector3 p, Vector3 q, Vector3 beside, float skipped)
    {
        Vector3 edge = q - p, from = beside - p;
        float ee = edge.LengthSquared(), de = Vector3.Dot(Direction, edge), me = Vector3.Dot(from, edge), md = Vector3.Dot(from, Direction);
        // As Direction has length 1, a is ee times the squared sine of the angle between line and
        // edge. Close to zero the two are parallel, and only the ends can be met first.
        float a = ee - de * de, b = ee * md - me * de, c = ee * (from.LengthSquared() - Radius * Radius) - me * me;
        if (a > 1e-6f * ee)
        {
            float under = b * b - a * c;
            if (under < 0)
            {
                return float.PositiveInfinity;
            }
            float along = (-b - MathF.Sqrt(under)) / a, share = (me + along * de) / ee;
            // The touch lies at share of the way from p to q; outside 0 to 1 the edge is missed
            // and the nearer end decides.
            if (share is >= 0 and <= 1)
            {
                return skipped + along >= 0 ? skipped + along : float.PositiveInfinity;
            }
            return MeetPoint(share < 0 ? p : q, beside, skipped, Radius);
        }
        return Math.Min(MeetPoint(p, beside, skipped, Radius), MeetPoint(q, beside, skipped, Radius));
    }

    private float MeetPoint(Vector3 centre, Vector3 beside, float skipped, float reach)
    {
        Vector3 from = beside - centre;
        float b = Vector3.Dot(from, Direction), under = b * b - from.LengthSquared() + reach * reach;
        // With the centre 10 ahead on the line and a reach of 2, b is 0, under is 4 and the
        // distance 8. Max spares the root a negative number, which the next line refuses.
        float distance = skipped - b - MathF.Sqrt(Math.Max(0, under));
        return under >= 0 && distance >= 0 ? distance : float.PositiveInfinity;
    }
}
