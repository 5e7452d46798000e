namespace yxMobile;

/// <summary>Closes a window as if its "CloseButton" had been pressed.</summary>
[Spare]
public sealed class ZQToggleClose : Behaviour
{
    public void OnCloseButton()
    {
        if (ZQUITools.FindChild(Node, "CloseButton") is { } close)
        {
            close.Get<Button>()?.OnClick.Run();
            close.Get<TweenStarter>()?.Play(true);
        }
    }
}
