namespace yxMobile;

/// <summary>Plays a window's way in again.</summary>
public sealed class WindowAnimation : Behaviour
{
    public bool isAnimation => Node.GetBelow<WindowMotion>() is { IsMoving: true };

    public void openAnim() => Node.GetBelow<WindowMotion>()?.Open();
}
