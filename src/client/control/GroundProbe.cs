namespace yxMobile;

/// <summary>Vertical rays against the ground mesh, in engine coordinates.</summary>
internal static class GroundProbe
{
    /// <summary>Longer than any map is high.</summary>
    public const float Depth = 20000;

    private const float Sky = 10000;

    /// <summary>The highest ground at the point's X and Z, whatever its height.</summary>
    public static bool At(Vector3 point, out Hit hit) => Below(point with { Y = Sky }, out hit);

    public static bool Below(Vector3 point, out Hit hit, float depth = Depth, uint mask = CastMasks.Ground) =>
        PhysicsUtil.RaycastWrap(point, -Vector3.UnitY, out hit, depth, mask);
}
