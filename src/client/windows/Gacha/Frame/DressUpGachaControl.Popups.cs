namespace yxMobile;

/// <summary>Windows and dialogs that lie over the pages.</summary>
public sealed partial class DressUpGachaControl
{
    /// <summary>They hang below it.</summary>
    public Node m_popupRoot { get; }

    /// <summary>One of this kind is open.</summary>
    public bool CheckPopupWindow<T>() where T : Component => CheckOtherPopupWindow<T>(null);

    /// <summary>One of this kind is open beside the given one.</summary>
    public bool CheckOtherPopupWindow<T>(Node? go) where T : Component
    {
        foreach (Node window in m_popupRoot.Children)
        {
            if (window.ActiveInScene && window != go && window.Get<T>() is not null)
            {
                return true;
            }
        }
        return false;
    }
}
