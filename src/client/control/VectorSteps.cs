namespace yxMobile;

/// <summary>The small steps of vector arithmetic that movement and camera share. Angles are degrees, and yaw 0 faces +Z.</summary>
internal static class VectorSteps
{
    private const float Tiny = 1e-5f;

    /// <summary>From game coordinates to the engine's, or back.</summary>
    public static Vector3 Mirrored(this Vector3 v) => new(-v.X, v.Y, v.Z);

    public static Vector3 Flat(this Vector3 v) => new(v.X, 0, v.Z);

    public static Vector3 Raised(this Vector3 v, float height) => new(v.X, v.Y + height, v.Z);

    /// <returns>Zero for a vector too short to have a direction.</returns>
    public static Vector3 Unit(this Vector3 v) => v.Length() is > Tiny and var length ? v / length : Vector3.Zero;

    public static Vector3 Turned(this Vector3 v, float yaw) => Vector3.Transform(v, YawRotation(yaw));

    public static float Yaw(this Vector3 v) => float.RadiansToDegrees(MathF.Atan2(v.X, v.Z));

    public static Quaternion YawRotation(float yaw) => Angles.ToRotation(new(0, yaw, 0));

    /// <summary>Makes the matrix the upright frame whose front is the given horizontal unit vector.</summary>
    public static void Face(this Matrix world, Vector3 front)
    {
        world.getRight().m_value = Vector3.Cross(Vector3.UnitY, front);
        world.m_up.m_value = Vector3.UnitY;
        world.m_at.m_value = front;
    }
}
