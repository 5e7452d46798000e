/*
 * Tests a box, given by centre and half size, against rays, flying balls and triangle tests. Ray
 * works on the three pairs of sides directly, in the box's own space. Meet and Touch instead go
 * through the twelve triangles of Faces, which Corners places in the world, so they know only the
 * skin of the box and not its inside.
 */
namespace Engine;

/// <summary>Geometry of box colliders.</summary>
internal static class Boxes
{
    /// <summary>Corners of the twelve triangles; each faces outwards. A bit is set where a corner lies on the positive side.</summary>
    private static ReadOnlySpan<byte> Faces =>
    [
        0, 4, 6, 0, 6, 2, 1, 3, 7, 1, 7, 5,
        0, 1, 5, 0, 5, 4, 2, 6, 7, 2, 7, 3,
        0, 2, 3, 0, 3, 1, 4, 5, 7, 4, 7, 6,
    ];

    /// <summary>From outside only.</summary>
    /// <param name="side">The axis of the side that was hit, pointing outwards.</param>
    public static bool Ray(Vector3 origin, Vector3 direction, Vector3 half, float max, out float distance, out Vector3 side)
    {
        distance = 0;
        side = default;
        float leave = max;
        for (int i = 0; i < 3; i++)
        {
            float o = origin[i], d = direction[i], h = half[i];
            // A ray along this pair of sides never crosses them, so it must already run between
            // them.
            if (d == 0)
            {
                if (Math.Abs(o) > h)
                {
                    return false;
                }
                continue;
            }
            // With half 1, origin -3 and direction 1, the ray enters at 2 and leaves at 4. The
            // latest entry and the earliest exit over all axes bound the hit.
            float enter = (-MathF.CopySign(h, d) - o) / d, end = (MathF.CopySign(h, d) - o) / d;
            if (enter >= distance && enter >= 0)
            {
                distance = enter;
                side = default;
                side[i] = -MathF.Sign(d);
            }
            leave = Math.Min(leave, end);
        }
        // From inside, each entry lies behind the origin, so side was never set and there is no
        // hit.
        return side != default && distance <= leave;
    }

    /// <summary>As <see cref="BallPath.Meet(Vector3, Vector3, Vector3, float, out Vector3)"/>.</summary>
    public static float Meet(in BallPath path, in Placement placement, Vector3 centre, Vector3 half, float max, out Vector3 point)
    {
        point = default;
        float nearest = float.PositiveInfinity;
        for (int i = 0; i < Faces.Length; i += 3)
        {
            Corners(i, placement, centre, half, out Vector3 a, out Vector3 b, out Vector3 c);
            // The nearest distance so far becomes the limit, so later triangles count only when
            // they are closer.
            float met = path.Meet(a, b, c, Math.Min(max, nearest), out Vector3 where);
            if (met < 0)
            {
                return -1;
            }
            if (met < nearest)
            {
                (nearest, point) = (met, where);
            }
        }
        return nearest;
    }

    /// <summary>
    /// False as well when what is tested lies wholly inside without reaching the skin;
    /// Collider.Touches tries the centres for that.
    /// </summary>
    public static bool Touch<T>(in Placement placement, Vector3 centre, Vector3 half, in T test) where T : struct, ITriangleTest
    {
        for (int i = 0; i < Faces.Length; i += 3)
        {
            Corners(i, placement, centre, half, out Vector3 a, out Vector3 b, out Vector3 c);
            if (test.Holds(a, b, c))
            {
                return true;
            }
        }
        return false;
    }

    private static void Corners(int face, in Placement placement, Vector3 centre, Vector3 half, out Vector3 a, out Vector3 b, out Vector3 c)
    {
        Vector3 first = Corner(Faces[face]);
        placement.Corners(first, Corner(Faces[face + 1]) - first, Corner(Faces[face + 2]) - first, out a, out b, out c);

        // Bits 1, 2 and 4 stand for X, Y and Z: 5 gives (1, -1, 1) times half.
        Vector3 Corner(int bits) => centre + half * new Vector3((bits & 1) * 2 - 1, (bits & 2) - 1, (bits & 4) / 2 - 1);
    }
}
