namespace zq3d;

/// <summary>A point or direction in the game's own space, changed in place.</summary>
public sealed class Vector3D
{
    public Vector3 m_value;

    public Vector3D()
    {
    }

    public Vector3D(float x, float y, float z) => m_value = new(x, y, z);

    public float getX() => m_value.X;

    public float getY() => m_value.Y;

    public float getZ() => m_value.Z;

    public Vector3 getEngine() => m_value;
}
