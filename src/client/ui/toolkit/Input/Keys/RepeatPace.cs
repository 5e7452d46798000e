namespace yxMobile;

/// <summary>When something that is held happens again: at once, and then after pauses that change from one to the next. Seconds.</summary>
public sealed class RepeatPace
{
    private const float MIN_INTERVAL = 0, MAX_INTERVAL = 1;

    private float m_interval, m_timer;

    public float Start { get; set; } = 0.1f;

    public float Change { get; set; } = -0.02f;

    /// <summary>The next time comes at once.</summary>
    public void Reset() => m_timer = m_interval = Math.Clamp(Start, MIN_INTERVAL, MAX_INTERVAL);

    public bool IsDue(float passed)
    {
        m_timer += passed;
        if (m_timer < m_interval)
        {
            return false;
        }
        (m_timer, m_interval) = (0, Math.Clamp(m_interval + Change, MIN_INTERVAL, MAX_INTERVAL));
        return true;
    }
}
