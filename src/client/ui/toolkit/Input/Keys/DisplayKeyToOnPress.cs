namespace yxMobile;

/// <summary>A logical key that is held runs its event again and again, ever faster.</summary>
[Spare]
public class DisplayKeyToOnPress : DisplayKeyBehaviour
{
    private readonly RepeatPace _pace = new();
    private bool m_pressed;

    /// <summary>Seconds from the first to the second event, about.</summary>
    public float m_startInterval
    {
        get => _pace.Start;
        set => _pace.Start = value;
    }

    /// <summary>Seconds by which each pause is longer than the one before.</summary>
    public float m_accel
    {
        get => _pace.Change;
        set => _pace.Change = value;
    }

    public void Press(bool pressed)
    {
        m_pressed = pressed;
        _pace.Reset();
    }

    protected override void TurnedOff() => Press(false);

    protected override void CheckKey()
    {
        if (IsReady && (m_mkeyInput.oneCheckKeyForToolkit(m_displayKeyCode) || m_mkeyInput.checkKey(m_displayKeyCode)))
        {
            if (!m_pressed)
            {
                Press(true);
            }
            if (_pace.IsDue(FrameTime.Delta))
            {
                m_onClickEvent?.Invoke();
            }
        }
        else if (m_pressed)
        {
            Press(false);
        }
    }
}
