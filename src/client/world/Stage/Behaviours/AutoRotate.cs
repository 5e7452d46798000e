namespace yxMobile;

/// <summary>Keeps its node turning while it is drawn.</summary>
[Spare]
public sealed class AutoRotate : AutoRotateWidget
{
    protected override void LateFrame()
    {
        if (Node.Get<Renderer>() is { Enabled: true })
        {
            base.LateFrame();
        }
    }
}
