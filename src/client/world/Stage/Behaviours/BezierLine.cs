namespace yxMobile;

/// <summary>The curve of a flying effect, from p1 to p4, for t from 0 to 1. In the engine's space.</summary>
public static class BezierLine
{
    public static Vector3 GetPosition(float t, Vector3 p1, Vector3 p2, Vector3 p3, Vector3 p4)
    {
        float u = 1 - t;
        return u * u * u * p1 + 3 * t * u * u * p2 + 3 * t * t * u * p3 + t * t * t * p4;
    }

    /// <summary>The last leg weighs three times as much as in the true tangent, so an effect turns toward its goal early.</summary>
    public static Quaternion GetRotation(float t, Vector3 p1, Vector3 p2, Vector3 p3, Vector3 p4)
    {
        float u = 1 - t;
        Vector3 way = u * u * (p2 - p1) + 2 * t * u * (p3 - p2) + 3 * t * t * (p4 - p3);
        return Angles.ToRotation(new(float.RadiansToDegrees(MathF.Atan2(way.Z, way.Y)), float.RadiansToDegrees(MathF.Atan2(way.Z, way.X)), 0));
    }
}
