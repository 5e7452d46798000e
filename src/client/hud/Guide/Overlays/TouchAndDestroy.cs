namespace yxMobile;

/// <summary>Removes its node at the first touch or click.</summary>
public sealed class TouchAndDestroy : Behaviour
{
    protected override void Frame()
    {
        if (InputPoller.isSimpleTouchDown() || InputPoller.GetMouseButtonDown(0))
        {
            Scene.Destroy(Node);
        }
    }
}
