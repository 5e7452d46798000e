/*
 * Takes the six planes out of a combined view and projection matrix and tests boxes against them.
 * They are stored unscaled, which is enough for the comparison in Sees; CopyTo normalizes them for
 * callers that need distances.
 */
namespace Engine;

/// <summary>The six sides of what a camera sees, facing in.</summary>
internal readonly struct Frustum
{
    private readonly Vector4 _left, _right, _bottom, _top, _near, _far;

    public Frustum(in Matrix4x4 m)
    {
        // Points are row vectors, so each column yields one clip coordinate. A point is inside
        // when -w <= x <= w, which gives the planes w + x and w - x.
        var x = new Vector4(m.M11, m.M21, m.M31, m.M41);
        var y = new Vector4(m.M12, m.M22, m.M32, m.M42);
        var z = new Vector4(m.M13, m.M23, m.M33, m.M43);
        var w = new Vector4(m.M14, m.M24, m.M34, m.M44);
        (_left, _right, _bottom, _top, _near, _far) = (w + x, w - x, w + y, w - y, w + z, w - z);
    }

    public bool Sees(in Bounds box)
    {
        if (box.IsEmpty)
        {
            return false;
        }
        Vector3 centre = box.Centre, extents = box.Extents;
        return Inside(_left, centre, extents) && Inside(_right, centre, extents) && Inside(_near, centre, extents)
            && Inside(_far, centre, extents) && Inside(_bottom, centre, extents) && Inside(_top, centre, extents);
    }

    public void CopyTo(Span<Plane> six)
    {
        ReadOnlySpan<Vector4> all = [_left, _right, _bottom, _top, _near, _far];
        for (int i = 0; i < all.Length && i < six.Length; i++)
        {
            six[i] = Plane.Normalize(new(all[i]));
        }
    }

    private static bool Inside(Vector4 side, Vector3 centre, Vector3 extents)
    {
        var normal = new Vector3(side.X, side.Y, side.Z);
        // The right side is how far the box reaches along the normal: with normal (1, 0, 0) and
        // extents (2, 1, 1) the centre may lie 2 behind the plane.
        return Vector3.Dot(normal, centre) + side.W >= -Vector3.Dot(Vector3.Abs(normal), extents);
    }
}
