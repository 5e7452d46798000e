namespace yxMobile;

/// <summary>Keeps its node turning.</summary>
[Spare]
public class AutoRotateWidget : Behaviour
{
    /// <summary>Degrees a second about the node's own axes.</summary>
    public Vector3 rotateAccel;

    /// <summary>The turn of the last frame.</summary>
    public Vector3 rotateOffset;

    protected override void LateFrame()
    {
        rotateOffset = rotateAccel * FrameTime.Delta;
        Node.Turn(rotateOffset);
    }
}
