using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Where a collider's shape lies in the world.</summary>
internal readonly struct Placement
{
    public readonly Matrix4x4 ToWorld, ToLocal;

    /// <summary>The longest side of a unit cube in the world.</summary>
    public readonly float Scale;

    private readonly bool _mirrored;

    public Placement(in Matrix4x4 toWorld)
    {
        ToWorld = toWorld;
        IsFlat = !Matrix4x4.Invert(toWorld, out ToLocal);
        _mirrored = toWorld.GetDeterminant() < 0;
        Scale = MathF.Sqrt(Math.Max(Row(0).LengthSquared(), Math.Max(Row(1).LengthSquared(), Row(2).LengthSquared())));
    }

    /// <summary>Scaled to nothing along an axis: such a shape is never hit.</summary>
    public bool IsFlat { get; }

    /// <summary>Half the size of the box around a ball of the world, in the shape's space.</summary>
    public Vector3 LocalReach(float radius) => radius * new Vector3(
        new Vector3(ToLocal.M11, ToLocal.M21, ToLocal.M31).Length(),
        new Vector3(ToLocal.M12, ToLocal.M22, ToLocal.M32).Length(),
        new Vector3(ToLocal.M13, ToLocal.M23, ToLocal.M33).Length());

    /// <summary>The direction in the world that stands on a plane with this normal in the shape's space.</summary>
    public Vector3 NormalToWorld(Vector3 normal) => Vector3.Normalize(new(
        Vector3.Dot(normal, new(ToLocal.M11, ToLocal.M12, ToLocal.M13)),
        Vector3.Dot(normal, new(ToLocal.M21, ToLocal.M22, ToLocal.M23)),
        Vector3.Dot(normal, new(ToLocal.M31, ToLocal.M32, ToLocal.M33))));

    /// <summary>A triangle in the world; it keeps its front also in a mirrored node.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public void Corners(in Vector3 a, in Vector3 ab, in Vector3 ac, out Vector3 worldA, out Vector3 worldB, out Vector3 worldC)
    {
        worldA = Vector3.Transform(a, ToWorld);
        worldB = worldA + Vector3.TransformNormal(_mirrored ? ac : ab, ToWorld);
        worldC = worldA + Vector3.TransformNormal(_mirrored ? ab : ac, ToWorld);
    }

    private Vector3 Row(int i) => i switch
    {
        0 => new(ToWorld.M11, ToWorld.M12, ToWorld.M13),
        1 => new(ToWorld.M21, ToWorld.M22, ToWorld.M23),
        _ => new(ToWorld.M31, ToWorld.M32, ToWorld.M33),
    };
}
