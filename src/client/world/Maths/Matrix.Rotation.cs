namespace zq3d;

/// <summary>Turning, and the angles of a turn.</summary>
/// <remarks>The angles are read as those of a view, which turns the other way round: invert a pose before asking for its own.</remarks>
public sealed partial class Matrix
{
    private const double RadiansPerDegree = Math.PI / 180;

    /// <summary>About an axis of its own, before the transform so far.</summary>
    /// <param name="angle">Degrees.</param>
    public void rotate(float x, float y, float z, float angle)
    {
        var axis = new Vector3(x, y, z);
        Rotate(axis.Length() > 0 ? Vector3.Normalize(axis) : axis, angle);
    }

    /// <param name="axis">Of length 1.</param>
    /// <param name="angle">Degrees.</param>
    public void rotate(Vector3D axis, float angle) => Rotate(axis.m_value, angle);

    /// <summary>About x, then y, then z.</summary>
    public void setRotationXYZ(float x, float y, float z) => SetTurns((Vector3.UnitZ, z), (Vector3.UnitY, y), (Vector3.UnitX, x));

    /// <summary>About z, then x, then y.</summary>
    public void setRotationZXY(float x, float y, float z) => SetTurns((Vector3.UnitY, y), (Vector3.UnitX, x), (Vector3.UnitZ, z));

    /// <param name="type">The order: 0 XYZ and 2 ZXY as above, 1 YZX, 3 XZY, 4 YXZ, 5 ZYX. Any other changes nothing.</param>
    [Spare]
    public void setOrderedRotation(float x, float y, float z, int type)
    {
        switch (type)
        {
            case 0:
                setRotationXYZ(x, y, z);
                break;
            case 1:
                SetTurns((Vector3.UnitX, x), (Vector3.UnitZ, z), (Vector3.UnitY, y));
                break;
            case 2:
                setRotationZXY(x, y, z);
                break;
            case 3:
                SetTurns((Vector3.UnitY, y), (Vector3.UnitZ, z), (Vector3.UnitX, x));
                break;
            case 4:
                SetTurns((Vector3.UnitZ, z), (Vector3.UnitX, x), (Vector3.UnitY, y));
                break;
            case 5:
                SetTurns((Vector3.UnitX, x), (Vector3.UnitY, y), (Vector3.UnitZ, z));
                break;
        }
    }

    /// <returns>False when the middle angle is a right one, and the other two are no longer unique.</returns>
    [Spare]
    public bool getRotationXYZ(Vector3D result)
    {
        float y = MiddleAngle(-m_at.m_value.X);
        switch (Side(y))
        {
            case 0:
                result.set(FloatMath.atan2(m_at.m_value.Y, m_at.m_value.Z), y, FloatMath.atan2(m_up.m_value.X, m_right.m_value.X));
                return true;
            case var side:
                result.set(side * FloatMath.atan2(m_right.m_value.Y, m_up.m_value.Y), y, 0);
                return false;
        }
    }

    /// <returns>False when it looks straight up or down.</returns>
    public bool getRotationZXY(Vector3D result)
    {
        float x = MiddleAngle(-m_up.m_value.Z);
        switch (Side(x))
        {
            case 0:
                result.set(x, FloatMath.atan2(m_right.m_value.Z, m_at.m_value.Z), FloatMath.atan2(m_up.m_value.X, m_up.m_value.Y));
                return true;
            case var side:
                result.set(x, 0, side * FloatMath.atan2(m_at.m_value.X, m_right.m_value.X));
                return false;
        }
    }

    /// <returns>False when the middle angle is a right one.</returns>
    [Spare]
    public bool getRotationYZX(Vector3D result)
    {
        float z = MiddleAngle(-m_right.m_value.Y);
        switch (Side(z))
        {
            case 0:
                result.set(FloatMath.atan2(m_at.m_value.Y, m_up.m_value.Y), FloatMath.atan2(m_right.m_value.Z, m_right.m_value.X), z);
                return true;
            case var side:
                result.set(0, side * FloatMath.atan2(m_up.m_value.Z, m_at.m_value.Z), z);
                return false;
        }
    }

    /// <summary>Makes the axes upright to each other again; at is rebuilt.</summary>
    [Spare]
    public void normalizeFast()
    {
        m_right.normalize();
        m_up.normalize();
        m_at.cross(m_right, m_up);
    }

    /// <summary>Makes the axes upright to each other again. The two that are so the best stay.</summary>
    [Spare]
    public void normalize()
    {
        Vector3 right = Vector3.Normalize(m_right.m_value);
        Vector3 up = Vector3.Normalize(m_up.m_value);
        Vector3 at = Vector3.Normalize(m_at.m_value);
        float upAt = Math.Abs(Vector3.Dot(up, at));
        float atRight = Math.Abs(Vector3.Dot(at, right));
        float rightUp = Math.Abs(Vector3.Dot(right, up));
        if (!float.IsFinite(right.X) || (float.IsFinite(up.X) && float.IsFinite(at.X) && upAt < atRight && upAt < rightUp))
        {
            right = Vector3.Normalize(Vector3.Cross(up, at));
            at = Vector3.Normalize(Vector3.Cross(right, up));
        }
        else if (!float.IsFinite(up.X) || (float.IsFinite(at.X) && upAt >= atRight && atRight < rightUp))
        {
            up = Vector3.Normalize(Vector3.Cross(at, right));
            right = Vector3.Normalize(Vector3.Cross(up, at));
        }
        else
        {
            at = Vector3.Normalize(Vector3.Cross(right, up));
            up = Vector3.Normalize(Vector3.Cross(at, right));
        }
        Set(right, up, at, m_pos.m_value);
    }

    private void SetTurns((Vector3 Axis, float Angle) last, (Vector3 Axis, float Angle) middle, (Vector3 Axis, float Angle) first)
    {
        setIdentity();
        Rotate(last.Axis, last.Angle);
        Rotate(middle.Axis, middle.Angle);
        Rotate(first.Axis, first.Angle);
    }

    private void Rotate(Vector3 axis, float angle)
    {
        (double s, double c) = Math.SinCos(angle * RadiansPerDegree);
        (float sine, float cosine) = ((float)s, (float)c);
        float rest = 1 - cosine;
        (float x, float y, float z) = (axis.X, axis.Y, axis.Z);
        Vector3 right = Turn(new(1 - (1 - x * x) * rest, x * y * rest + z * sine, z * x * rest - y * sine));
        Vector3 up = Turn(new(x * y * rest - z * sine, 1 - (1 - y * y) * rest, y * z * rest + x * sine));
        Vector3 at = Turn(new(z * x * rest + y * sine, y * z * rest - x * sine, 1 - (1 - z * z) * rest));
        Set(right, up, at, m_pos.m_value);
    }

    /// <summary>Rounding may carry a sine just beyond 1.</summary>
    private static float MiddleAngle(float sine) => FloatMath.asin(Math.Clamp(sine, -1, 1));

    /// <returns>0 between the right angles, else 1 or -1.</returns>
    private static int Side(float angle) => angle >= FloatMath.PI_DIV2 ? 1 : angle <= -FloatMath.PI_DIV2 ? -1 : 0;
}
