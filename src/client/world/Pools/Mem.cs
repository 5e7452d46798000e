namespace zq3d;

/// <summary>The pools of the whole process. Main thread.</summary>
public static partial class Mem
{
    public static readonly PoolVector3D Vector3D = new();
    public static readonly PoolMatrix Matrix = new();
    public static readonly PoolPlayerObjectInfo PlayerObjectInfo = new();

    /// <summary>These outlive the frame: they are free again when the next image of the world is read.</summary>
    public static readonly PoolRenewObject RenewObject = new();

    /// <summary>The frame is over: everything that was taken is free again.</summary>
    public static void Recycle()
    {
        Matrix.recycle();
        Vector3D.recycle();
        PlayerObjectInfo.recycle();
    }
}
