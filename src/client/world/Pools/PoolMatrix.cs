/*
 * Hands out matrices, taking one from get and adding a new one only when that yields null. Each
 * alloc then sets the start value itself, so callers need not care what a reused instance held.
 */
namespace zq3d;

public sealed class PoolMatrix : InstancePool<Matrix>
{
    [Spare]
    public Matrix alloc()
    {
        Matrix m = get() ?? add(new());
        m.setIdentity();
        return m;
    }

    /// <summary>
    /// The argument has no effect: alloc(5) gives an identity matrix.
    /// </summary>
    [Spare]
    public Matrix alloc(int ignored) => alloc();

    [Spare]
    public Matrix alloc(Matrix src)
    {
        Matrix m = get() ?? add(new());
        m.copyFrom(src);
        return m;
    }

    [Spare]
    public Matrix alloc(Transform src)
    {
        Matrix m = get() ?? add(new());
        m.copyFrom(src);
        return m;
    }

    [Spare]
    public Matrix alloc(Matrix4x4 src)
    {
        Matrix m = get() ?? add(new());
        m.copyFrom(src);
        return m;
    }
}
