/*
 * Answers point and box questions about one triangle from dot and cross products, and keeps no
 * state. Contains checks the inner side of each edge, and Nearest rules out corners and edges
 * before it settles on the face. TouchBox looks for an axis that separates the two shapes; its box
 * is centred on the origin, so the corners must be given relative to that centre.
 */
namespace Engine;

/// <summary>Geometry of single triangles.</summary>
internal static class Triangles
{
    /// <param name="p">A point of the triangle's plane.</param>
    /// <param name="normal">Of length 1.</param>
    public static bool Contains(Vector3 p, Vector3 a, Vector3 b, Vector3 c, Vector3 normal) =>
        Vector3.Dot(Vector3.Cross(b - a, p - a), normal) >= 0 &&
        Vector3.Dot(Vector3.Cross(c - b, p - b), normal) >= 0 &&
        Vector3.Dot(Vector3.Cross(a - c, p - c), normal) >= 0;

    /// <summary>The point of the triangle that is nearest to p.</summary>
    public static Vector3 Nearest(Vector3 p, Vector3 a, Vector3 b, Vector3 c)
    {
        Vector3 ab = b - a, ac = c - a, ap = p - a;
        float d1 = Vector3.Dot(ab, ap), d2 = Vector3.Dot(ac, ap);
        if (d1 <= 0 && d2 <= 0)
        {
            return a;
        }
        Vector3 bp = p - b;
        float d3 = Vector3.Dot(ab, bp), d4 = Vector3.Dot(ac, bp);
        if (d3 >= 0 && d4 <= d3)
        {
            return b;
        }
        // vc, vb and va are the unscaled weights of c, b and a; one at or below 0 puts p beyond
        // the opposite edge.
        float vc = d1 * d4 - d3 * d2;
        if (vc <= 0 && d1 >= 0 && d3 <= 0)
        {
            return a + d1 / (d1 - d3) * ab;
        }
        Vector3 cp = p - c;
        float d5 = Vector3.Dot(ab, cp), d6 = Vector3.Dot(ac, cp);
        if (d6 >= 0 && d5 <= d6)
        {
            return c;
        }
        float vb = d5 * d2 - d1 * d6;
        if (vb <= 0 && d2 >= 0 && d6 <= 0)
        {
            return a + d2 / (d2 - d6) * ac;
        }
        float va = d3 * d6 - d5 * d4;
        if (va <= 0 && d4 - d3 >= 0 && d5 - d6 >= 0)
        {
            return b + (d4 - d3) / (d4 - d3 + d5 - d6) * (c - b);
        }
        // For a (0,0,0), b (1,0,0), c (0,1,0) and p (0.25,0.25,1), va is 0.5, vb and vc 0.25,
        // giving (0.25,0.25,0).
        float over = 1 / (va + vb + vc);
        return a + ab * (vb * over) + ac * (vc * over);
    }

    /// <summary>Whether the triangle has a point in common with the box from -half to half.</summary>
    public static bool TouchBox(Vector3 a, Vector3 b, Vector3 c, Vector3 half)
    {
        Vector3 ab = b - a, bc = c - b, ca = a - c;
        if (Apart(Vector3.UnitX) || Apart(Vector3.UnitY) || Apart(Vector3.UnitZ) || Apart(Vector3.Cross(ab, bc)))
        {
            return false;
        }
        foreach (Vector3 edge in (ReadOnlySpan<Vector3>)[ab, bc, ca])
        {
            // Cross products of the edge with the three box axes. One parallel to the edge gives a
            // zero axis, which separates nothing.
            if (Apart(new(0, -edge.Z, edge.Y)) || Apart(new(edge.Z, 0, -edge.X)) || Apart(new(-edge.Y, edge.X, 0)))
            {
                return false;
            }
        }
        return true;

        bool Apart(Vector3 axis)
        {
            float pa = Vector3.Dot(a, axis), pb = Vector3.Dot(b, axis), pc = Vector3.Dot(c, axis), reach = Vector3.Dot(half, Vector3.Abs(axis));
            // Strict comparisons, so shapes that merely touch count as having a point in common.
            return Math.Min(pa, Math.Min(pb, pc)) > reach || Math.Max(pa, Math.Max(pb, pc)) < -reach;
        }
    }
}
