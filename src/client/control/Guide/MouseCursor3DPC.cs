namespace yxMobile;

/// <summary>The pointer in the world.</summary>
public sealed partial class MouseCursor3DPC : Behaviour
{
    public Vector3 Forward => NotBuilt.Yet<Vector3>();
}
