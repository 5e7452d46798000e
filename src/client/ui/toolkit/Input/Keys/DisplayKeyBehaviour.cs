namespace yxMobile;

/// <summary>Does something for a logical key while its view has the focus and nobody writes or chooses from a list.</summary>
public abstract class DisplayKeyBehaviour : Behaviour
{
    /// <summary>Frames for which a list or text field keeps the keys after it was left: the same press must not count twice.</summary>
    private const int Rest = 5;

    public DisplayKeyCode m_displayKeyCode = DisplayKeyCode.None;

    /// <summary>Only while this view has the focus.</summary>
    public BaseFrameBehaviour? m_focusCheck;

    /// <summary>The operation by which the view is asked; empty for its own test.</summary>
    public string m_focusCheckMethodName = "";

    /// <summary>Shows the key's sign.</summary>
    public GPadBtnBadge? m_GPadBadge;

    public Action? m_onClickEvent;

    private readonly ViewFocus m_checkFocusParam = new();
    private long m_popupOpenFrame, m_inputSelectionFrame;
    private Button? m_cachedButton;
    private bool m_checkedCachedButton;

    public DisplayKeyCode displayKeyCode
    {
        get => m_displayKeyCode;
        set
        {
            if (m_displayKeyCode != value)
            {
                m_displayKeyCode = value;
                UpdateGPadBadgeIconKeyCode();
            }
        }
    }

    public BaseFrameBehaviour? focusCheck
    {
        get => m_focusCheck;
        set => m_focusCheck = value;
    }

    public virtual bool isFocus => m_checkFocusParam.Holds(m_focusCheck, m_focusCheckMethodName);

    protected static MultiKeyInput m_mkeyInput { get; } = new();

    /// <summary>The button of the own node: while it is off, so is the key.</summary>
    protected Button? cachedButton
    {
        get
        {
            if (!m_checkedCachedButton)
            {
                m_checkedCachedButton = true;
                m_cachedButton = Node.Get<Button>();
            }
            return m_cachedButton;
        }
    }

    /// <summary>Keys count now.</summary>
    protected bool IsReady => isFocus && DropList.Open is null && FrameTime.Count - m_popupOpenFrame > Rest
        && !EventCamera.InputSelected && FrameTime.Count - m_inputSelectionFrame > Rest && cachedButton is not { IsEnabled: false };

    public void UpdateGPadBadgeIconKeyCode()
    {
        if (m_GPadBadge.Live())
        {
            m_GPadBadge.iconKeyCode = m_displayKeyCode;
        }
    }

    protected abstract void CheckKey();

    protected override void Started() => UpdateGPadBadgeIconKeyCode();

    protected override void Frame()
    {
        if (m_displayKeyCode == DisplayKeyCode.None)
        {
            return;
        }
        CheckKey();
        m_popupOpenFrame = DropList.Open is null ? m_popupOpenFrame : FrameTime.Count;
        m_inputSelectionFrame = EventCamera.InputSelected ? FrameTime.Count : m_inputSelectionFrame;
    }
}
