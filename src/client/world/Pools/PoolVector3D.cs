/*
 * Hands out vectors; the overloads all end in the one with three floats, which overwrites a reused
 * vector's old values.
 */
namespace zq3d;

public sealed class PoolVector3D : InstancePool<Vector3D>
{
    public Vector3D alloc() => alloc(0, 0, 0);

    [Spare]
    public Vector3D alloc(Vector3D v) => alloc(v.m_value);

    public Vector3D alloc(Vector3 v) => alloc(v.X, v.Y, v.Z);

    public Vector3D alloc(float x, float y, float z)
    {
        Vector3D v = get() ?? add(new());
        v.set(x, y, z);
        return v;
    }
}
