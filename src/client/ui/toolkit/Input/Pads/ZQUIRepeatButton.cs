namespace yxMobile;

/// <summary>A button that clicks again and again while it is held, also while the game's time stands still.</summary>
[Spare]
public class ZQUIRepeatButton : Behaviour
{
    // Seconds from the press to the second click, and from there on.
    public float m_delay = 0.8f, m_interval = 0.1f;

    /// <summary>Clicks at once.</summary>
    public bool m_callFirstPress = true;

    private double m_nextTime;
    private bool m_pressed;
    private Button? m_button;

    public Callbacks onClick { get; } = new();

    public bool isEnabled => m_button is { IsEnabled: true };

    protected void OnPress(bool pressed)
    {
        m_pressed = pressed;
        m_nextTime = FrameTime.RealNow + m_delay;
        if (isEnabled && pressed && m_callFirstPress)
        {
            onClick.Run();
        }
    }

    protected override void Created() => m_button = Node.Get<Button>();

    protected override void Started()
    {
        m_nextTime = 0;
        m_pressed = false;
    }

    /// <summary>A hidden button does not hear that it was let go.</summary>
    protected override void TurnedOff() => m_pressed = false;

    protected override void Frame()
    {
        if (isEnabled && m_pressed && m_nextTime < FrameTime.RealNow)
        {
            m_nextTime = FrameTime.RealNow + m_interval;
            onClick.Run();
        }
    }
}
