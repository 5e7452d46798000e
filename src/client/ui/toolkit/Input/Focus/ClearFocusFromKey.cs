using System.Collections;

namespace yxMobile;

/// <summary>The node loses the focus after it was clicked or left by a cancel key.</summary>
[Spare]
public class ClearFocusFromKey : Behaviour
{
    public bool m_selectKey = true;
    public bool m_cancelKey = true;

    /// <summary>At the end of the next frame, when the click that asked for it is done with.</summary>
    public void ClearFocus() => OrvMainThreadDispatcher.Instance.Enqueue(DelayMethodNextFrame(Clear));

    protected void OnKey(KeyCode keyCode)
    {
        if (m_cancelKey && EventCamera.Current is { } eye && (keyCode == eye.Cancel0 || keyCode == eye.Cancel1))
        {
            ClearFocus();
        }
    }

    protected void OnClick()
    {
        if (m_selectKey)
        {
            ClearFocus();
        }
    }

    private void Clear()
    {
        if (EventCamera.Hovered == Node)
        {
            EventCamera.Hovered = null;
        }
        if (EventCamera.Selected == Node)
        {
            EventCamera.Selected = null;
        }
        if (EventCamera.NavTarget == Node)
        {
            EventCamera.NavTarget = null;
        }
    }

    private static IEnumerator DelayMethodNextFrame(Action action)
    {
        yield return Wait.EndOfFrame;
        action();
    }
}
