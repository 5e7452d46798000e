namespace yxMobile;

/// <summary>Turns the right stick into steps of a slider that come faster the longer it is held. Its owner calls <see cref="Update"/> in each frame.</summary>
[Spare]
public sealed class AnalogStickSlider
{
    private const float MIN_INTERVAL = 0, MAX_INTERVAL = 1;

    /// <summary>Seconds between the first steps, and what each step adds to that.</summary>
    public float m_startInterval = 0.1f, m_accel = -0.02f;

    /// <summary>Every step is a whole one, however far the stick is pushed.</summary>
    public bool m_constraintStep = true;

    private Type m_type;
    private float m_timer, m_interval;
    private bool m_pressed;
    private Action<float>? m_onAction;

    public enum Type
    {
        Horizontal = 0, Vertical = 1
    }

    public float sliderStep { get; set; } = 0.1f;

    public void Initialize(Type type, float step, Action<float> onAction) =>
        (m_type, sliderStep, m_onAction, m_pressed) = (type, step, onAction, false);

    public void Clear() => m_onAction = null;

    public void Press(bool pressed)
    {
        m_pressed = pressed;
        m_timer = m_interval = Math.Clamp(m_startInterval, MIN_INTERVAL, MAX_INTERVAL);
    }

    public void AddSlider(float axis, float rate) => m_onAction?.Invoke((!m_constraintStep ? axis : axis < 0 ? -1 : 1) * sliderStep * rate);

    public void Update()
    {
        float axis = m_type == Type.Horizontal ? InputPoller.getAnalogRX() : -InputPoller.getAnalogRY();
        if (Math.Abs(axis) > GPadScroll.DeadZone != m_pressed)
        {
            Press(!m_pressed);
        }
        if (m_pressed && (m_timer += FrameTime.Delta) >= m_interval)
        {
            m_timer = 0;
            m_interval = Math.Clamp(m_interval + m_accel, MIN_INTERVAL, MAX_INTERVAL);
            AddSlider(axis, rate: 1);
        }
    }
}
