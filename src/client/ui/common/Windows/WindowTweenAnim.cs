using System.Collections;

namespace yxMobile;

/// <summary>Shows and hides a window by its tween, as routines for its owner.</summary>
public sealed class WindowTweenAnim : Behaviour
{
    private int _fadingOut;

    public required Tween tweener { get; init; }

    /// <param name="onEnd">May be null.</param>
    public IEnumerator FadeIn(Action? onEnd)
    {
        Node.Active = true;
        tweener.Play(true);
        while (tweener.Live() && tweener.Enabled)
        {
            yield return null;
        }
        onEnd?.Invoke();
    }

    /// <summary>Hides the window at the end, unless another fade of it goes on.</summary>
    public IEnumerator FadeOut(Action? onEnd)
    {
        _fadingOut++;
        tweener.Play(false);
        while (tweener.Live() && tweener.Enabled)
        {
            yield return null;
        }
        if (--_fadingOut == 0 && tweener.Direction < 0)
        {
            ZQUITools.SetObjActive(Node, false);
        }
        onEnd?.Invoke();
    }
}
