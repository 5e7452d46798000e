namespace zq3d;

/// <summary>The pools of the whole process. Main thread.</summary>
public static partial class Mem
{
    public static readonly PoolVector3D Vector3D = new();
    public static readonly PoolMatrix Matrix = new();

    /// <summary>The frame is over: everything that was taken is free again.</summary>
    public static void Recycle()
    {
        Matrix.recycle();
        Vector3D.recycle();
    }
}
