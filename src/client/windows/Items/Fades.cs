namespace yxMobile;

/// <summary>Gives panes and dialogs the tween by which they come and go.</summary>
internal static class Fades
{
    public static WindowTweenAnim Fading(this Node node) =>
        node.Add(new WindowTweenAnim { tweener = node.Add(new FadeTween { From = 0, To = 1, Duration = Times.WindowClose }) });
}
