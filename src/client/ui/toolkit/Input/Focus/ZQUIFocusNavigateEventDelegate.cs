namespace yxMobile;

/// <summary>Runs an event when the node gains the focus, or when it loses it.</summary>
public class ZQUIFocusNavigateEventDelegate : Behaviour
{
    /// <summary>Which of the two.</summary>
    public bool m_isFocus = true;

    public Action? m_onFocusNavigate;

    protected void OnFocusNavigate(bool isFocus)
    {
        Log.Debug($"ZQUIFocusNavigateEventDelegate[{Name}]OnFocusNavigate: {isFocus}");
        if (isFocus == m_isFocus)
        {
            m_onFocusNavigate?.Invoke();
        }
    }
}
