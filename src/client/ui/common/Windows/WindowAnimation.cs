namespace yxMobile;

/// <summary>Plays a window's way in again.</summary>
public sealed class WindowAnimation : Behaviour
{
    public void openAnim() => Node.GetBelow<WindowMotion>()?.Open();
}
