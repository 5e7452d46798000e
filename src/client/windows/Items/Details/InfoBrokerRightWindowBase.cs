using System.Collections;

namespace yxMobile;

/// <summary>A pane beside a list, for the details of what is chosen. Its owner runs the fades.</summary>
public class InfoBrokerRightWindowBase
{
    private readonly WindowTweenAnim m_Tweener;

    /// <param name="panes">A pile that holds all panes of the window.</param>
    protected InfoBrokerRightWindowBase(Flow panes, string name)
    {
        widget = panes.Column(name, Sizes.Small).Grow();
        m_Tweener = widget.Node.Fading();
    }

    public Flow widget { get; }

    public Action? ResetAction { get; set; }

    public Action? PreProcess_FadeOut { get; set; }

    /// <summary>The pane for when nothing is chosen.</summary>
    public static InfoBrokerRightWindowBase Empty(Flow panes, string hint)
    {
        var pane = new InfoBrokerRightWindowBase(panes, "Nothing");
        pane.widget.SayNothingChosen(hint, "sign_bag");
        return pane;
    }

    public IEnumerator FadeIn() => m_Tweener.FadeIn(null);

    public IEnumerator FadeOut()
    {
        if (widget.Node.Active)
        {
            PreProcess_FadeOut?.Invoke();
            yield return m_Tweener.FadeOut(null);
        }
    }

    [Spare]
    public void ReSet() => ResetAction?.Invoke();

    public virtual void DestroyRelease()
    {
    }
}
