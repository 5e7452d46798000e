namespace yxMobile;

/// <summary>A logical key clicks a button.</summary>
public class DisplayKeyToOnClick : DisplayKeyBehaviour
{
    /// <summary>A second key that must be held, or must not.</summary>
    public DisplayKeyCode m_shiftKeyCode = DisplayKeyCode.None;

    public bool m_excludeByShiftKey;

    /// <summary>Clicks when the key is let go.</summary>
    public bool m_useUpEdge;

    /// <summary>Gets the click; a text field is written in instead.</summary>
    public Node? m_onClick;

    /// <summary>Only while the keys are on the own node; the view is not asked.</summary>
    public bool m_focusCheckBySelfHover;

    public override bool isFocus => m_focusCheckBySelfHover ? EventCamera.Hovered == Node : base.isFocus;

    /// <summary>Takes the press, or the release.</summary>
    public bool oneCheckEdge(DisplayKeyCode keyCode)
    {
        _ = keyCode;
        return m_useUpEdge ? m_mkeyInput.oneCheckOffKey(m_displayKeyCode) : m_mkeyInput.oneCheckKeyForToolkit(m_displayKeyCode);
    }

    /// <summary>As if the player had clicked it: whatever the node carries hears it.</summary>
    internal static void Click(Node node) => node.Tell("OnClick");

    protected override void CheckKey()
    {
        if (!IsReady || (m_shiftKeyCode != DisplayKeyCode.None && m_mkeyInput.checkKey(m_shiftKeyCode) == m_excludeByShiftKey)
            || !oneCheckEdge(m_displayKeyCode))
        {
            return;
        }
        if (m_onClick.Live() && m_onClick.Get<TextInput>() is { } field)
        {
            Log.Debug($"DisplayKeyToOnClick selects {field.Name}: {FrameTime.Count}");
            field.IsSelected = true;
        }
        else if (m_onClick.Live())
        {
            Log.Debug($"DisplayKeyToOnClick!: {FrameTime.Count}");
            Click(m_onClick);
        }
        if (m_onClickEvent is not null)
        {
            Log.Debug($"DisplayKeyToOnClickEvent!: {FrameTime.Count}");
            m_onClickEvent();
        }
    }
}
