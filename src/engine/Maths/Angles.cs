namespace Engine;

/// <summary>Euler angles in degrees: the turn is about z first, then x, then y.</summary>
public static class Angles
{
    private const float ToRadians = MathF.PI / 180;

    public static Quaternion ToRotation(Vector3 euler) =>
        Quaternion.CreateFromYawPitchRoll(euler.Y * ToRadians, euler.X * ToRadians, euler.Z * ToRadians);

    /// <summary>Each angle comes back in 0..360.</summary>
    public static Vector3 ToEuler(Quaternion rotation)
    {
        Matrix4x4 m = Matrix4x4.CreateFromQuaternion(rotation);
        float sinX = Math.Clamp(-m.M32, -1, 1);
        bool straightUp = Math.Abs(sinX) > 0.99999f; // y and z turn about the same axis there: all of it goes into y
        float y = straightUp ? MathF.Atan2(-m.M13, m.M11) : MathF.Atan2(m.M31, m.M33);
        float z = straightUp ? 0 : MathF.Atan2(m.M12, m.M22);
        return new(Positive(MathF.Asin(sinX)), Positive(y), Positive(z));
    }

    private static float Positive(float radians)
    {
        float degrees = radians / ToRadians % 360;
        return degrees < -1e-4f ? degrees + 360 : Math.Max(degrees, 0);
    }
}
