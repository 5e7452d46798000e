using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>A ray, prepared for many questions about boxes.</summary>
internal readonly struct Slabs
{
    private readonly Vector3 _origin, _over, _slack;

    public Slabs(Vector3 origin, Vector3 direction)
    {
        _origin = origin;
        _over = Vector3.One / new Vector3(NotZero(direction.X), NotZero(direction.Y), NotZero(direction.Z));
        // Boxes count as wider by a rounding error: a ray that runs exactly in a side, or through a flat box, must not miss.
        Vector3 far = Vector3.Abs(origin);
        _slack = Vector3.Abs(_over) * (1e-6f * Math.Max(1e-3f, Math.Max(far.X, Math.Max(far.Y, far.Z))));
    }

    /// <summary>Where the ray enters a box, 0 from inside; infinite when it misses it or comes there only after the end.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public float Enter(Vector3 min, Vector3 max, float end)
    {
        Vector3 one = (min - _origin) * _over, other = (max - _origin) * _over;
        Vector3 into = Vector3.Min(one, other) - _slack, outOf = Vector3.Max(one, other) + _slack;
        float enter = Math.Max(Math.Max(into.X, into.Y), Math.Max(into.Z, 0));
        float leave = Math.Min(Math.Min(outOf.X, outOf.Y), Math.Min(outOf.Z, end));
        return enter <= leave ? enter : float.PositiveInfinity;
    }

    /// <summary>Zero would give "not a number" for a ray that runs exactly in a side of the box.</summary>
    private static float NotZero(float v) => Math.Abs(v) > 1e-20f ? v : 1e-20f;
}
