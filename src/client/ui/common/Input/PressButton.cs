namespace yxMobile;

/// <summary>Acts when it is pressed, and again and again while it is held, faster each time.</summary>
public sealed class PressButton : Behaviour
{
    // Seconds. The first wait is longer than any click, which must not count twice.
    private const float Click = 0.4f, UsualWait = 0.1f, LongestWait = 1;

    public Action? m_action;

    private float _wait, _time;

    /// <summary>Seconds that each wait differs from the one before.</summary>
    public float Acceleration { get; init; } = -0.02f;

    public float LeastWait { get; init; }

    public bool pressed { get; private set; }

    public void OnPress(bool press)
    {
        reset();
        pressed = press;
        if (press)
        {
            m_action?.Invoke();
        }
    }

    public void reset() => (pressed, _wait, _time) = (false, Click, 0);

    protected override void TurnedOff() => reset();

    protected override void Frame()
    {
        if (pressed && (_time += FrameTime.RealDelta) >= _wait)
        {
            _time = 0;
            _wait = Math.Clamp((_wait == Click ? UsualWait : _wait) + Acceleration, LeastWait, LongestWait);
            m_action?.Invoke();
        }
    }
}
