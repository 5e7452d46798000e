namespace yxMobile;

/// <summary>Plays a window's way in again.</summary>
public sealed class WindowAnimation : Behaviour
{
    public bool isAnimation => Node.GetBelow<Opening>() is { IsMoving: true };

    public void openAnim() => Node.GetBelow<Opening>()?.Open();
}
