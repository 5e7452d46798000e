namespace yxMobile;

/// <summary>Turns its node toward each camera that draws it.</summary>
[Spare]
public sealed class SimpleBillBoard : Behaviour
{
    /// <summary>It stays upright.</summary>
    public bool lockVerticalRotation;

    protected override void Started()
    {
        // Only nodes with a renderer hear of cameras.
        if (Node.Get<MeshRenderer>() is null && Node.Get<SkinRenderer>() is null)
        {
            Node.Add<MeshRenderer>();
        }
    }

    protected override void CameraWillDraw(Camera camera) =>
        Node.LookAt(lockVerticalRotation ? camera.Node.Position with { Y = Node.Position.Y } : camera.Node.Position);
}
