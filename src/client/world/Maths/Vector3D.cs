using System.Globalization;

namespace zq3d;

/// <summary>A point or direction in the game's own space, changed in place and shared by whoever holds it.</summary>
/// <remarks>The engine's space is the same one mirrored in x. Conversions here copy the numbers; whoever places engine objects mirrors.</remarks>
public sealed class Vector3D
{
    private const float TooShort = 0.00001f;
    internal const float SamePlace = 1e-10f;

    // Read only by agreement: all users share them.
    public static readonly Vector3D xAxis = new(1, 0, 0);
    public static readonly Vector3D yAxis = new(0, 1, 0);
    public static readonly Vector3D zAxis = new(0, 0, 1);
    public static readonly Vector3D up = new(0, 1, 0);

    public Vector3 m_value;

    public Vector3D()
    {
    }

    public Vector3D(float x, float y, float z) => m_value = new(x, y, z);

    public Vector3D(Vector3 v) => m_value = v;

    public Vector3D(Vector3D v) => m_value = v.m_value;

    [Spare]
    public static Vector3D getAxis(int n) => n switch
    {
        1 => yAxis,
        2 => zAxis,
        _ => xAxis,
    };

    [Spare]
    public Vector3D getNative() => new(m_value);

    public Vector3 getEngine() => m_value;

    public float getX() => m_value.X;

    public float getY() => m_value.Y;

    public float getZ() => m_value.Z;

    /// <param name="axis">0, 1 or 2; 0 for any other.</param>
    [Spare]
    public float get(int axis) => axis is >= 0 and <= 2 ? m_value[axis] : 0;

    public void setX(float x) => m_value.X = x;

    public void setY(float y) => m_value.Y = y;

    public void setZ(float z) => m_value.Z = z;

    public void set(float x, float y, float z) => m_value = new(x, y, z);

    public void set(Vector3D src) => m_value = src.m_value;

    [Spare]
    public void set(int axis, float value)
    {
        if (axis is >= 0 and <= 2)
        {
            m_value[axis] = value;
        }
    }

    public void copyFrom(Vector3D src) => m_value = src.m_value;

    [Spare]
    public void add(Vector3D a) => m_value += a.m_value;

    [Spare]
    public void add(float x, float y, float z) => m_value += new Vector3(x, y, z);

    [Spare]
    public void add(Vector3D a, Vector3D b) => m_value = a.m_value + b.m_value;

    [Spare]
    public void sub(Vector3D b) => m_value -= b.m_value;

    public void sub(Vector3D a, Vector3D b) => m_value = a.m_value - b.m_value;

    public void scale(float f) => m_value *= f;

    /// <summary>Each component by its own factor.</summary>
    [Spare]
    public void scale(Vector3D v) => m_value *= v.m_value;

    [Spare]
    public void cross(Vector3D v) => m_value = Vector3.Cross(m_value, v.m_value);

    public void cross(Vector3D a, Vector3D b) => m_value = Vector3.Cross(a.m_value, b.m_value);

    [Spare]
    public float dot(Vector3D v) => dot(this, v);

    [Spare]
    public static float dot(Vector3D a, Vector3D b) => Vector3.Dot(a.m_value, b.m_value);

    /// <summary>A vector that is too short for a direction becomes zero.</summary>
    /// <returns>False for a zero vector.</returns>
    public bool normalize()
    {
        float length = m_value.Length();
        if (length == 0)
        {
            return false;
        }
        m_value = length > TooShort ? m_value / length : Vector3.Zero;
        return true;
    }

    /// <param name="s">0 for a to 1 for b; kept between them.</param>
    [Spare]
    public void lerp(Vector3D a, Vector3D b, float s) => m_value = a.m_value + (b.m_value - a.m_value) * Math.Clamp(s, 0, 1);

    /// <summary>Whole numbers on the ground plane.</summary>
    [Spare]
    public void cutDecimalXZ() => m_value = new(MathF.Truncate(m_value.X), m_value.Y, MathF.Truncate(m_value.Z));

    public float getLength() => m_value.Length();

    [Spare]
    public float getLengthSq() => m_value.LengthSquared();

    public float getLengthXZ() => MathF.Sqrt(getLengthXZSq());

    public float getLengthXZSq() => m_value.X * m_value.X + m_value.Z * m_value.Z;

    [Spare]
    public float getDistance(Vector3D b) => Vector3.Distance(m_value, b.m_value);

    public float getDistanceSq(Vector3D b) => Vector3.DistanceSquared(m_value, b.m_value);

    public float getDistanceXZ(Vector3D b) => MathF.Sqrt(getDistanceXZSq(b));

    public float getDistanceXZSq(Vector3D b)
    {
        Vector3 way = b.m_value - m_value;
        return way.X * way.X + way.Z * way.Z;
    }

    /// <summary>Two places count as one when they are very near.</summary>
    public static bool operator ==(Vector3D? a, Vector3D? b) =>
        ReferenceEquals(a, b) || (a is not null && b is not null && Vector3.DistanceSquared(a.m_value, b.m_value) < SamePlace);

    public static bool operator !=(Vector3D? a, Vector3D? b) => !(a == b);

    [Spare]
    public bool equals(Vector3D? v) => this == v;

    public bool equalsXZ(Vector3D? v) => this == v || (v is not null && m_value.X == v.m_value.X && m_value.Z == v.m_value.Z);

    public override bool Equals(object? obj) => obj is Vector3D v && this == v;

    public override int GetHashCode() => m_value.X.GetHashCode() ^ (m_value.Y.GetHashCode() << 2) ^ (m_value.Z.GetHashCode() >> 2);

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"({m_value.X:F2}, {m_value.Y:F2}, {m_value.Z:F2})");

    [Spare]
    public string ToStringXyz() => ToString();

    [Spare]
    public string ToStringXz() => string.Create(CultureInfo.InvariantCulture, $"({m_value.X}, {m_value.Z})");
}
