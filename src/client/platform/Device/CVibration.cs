namespace yxMobile;

/// <summary>Shakes the device for a moment.</summary>
public sealed class CVibration
{
    // Milliseconds.
    public const int SHORT_TIME = 300;
    public const int LONG_TIME = 500;

    private bool m_status;
    private bool m_enable = true;
    private long m_playTime = SHORT_TIME;
    private long m_startTime;

    public bool isVibration() => m_status;

    /// <param name="playTime">How long it counts as running, in milliseconds. The pulse itself has the device's own length.</param>
    public void startVibration(long playTime)
    {
        if (!m_enable)
        {
            return;
        }
        if (Device.IsPhone)
        {
            Device.Vibrate();
        }
        (m_status, m_playTime, m_startTime) = (true, playTime, JavaSystem.currentTimeMillisStatic());
    }

    public void stopVibration() => m_status = false;

    public void setEnable(bool flag)
    {
        if (m_enable != flag)
        {
            m_enable = flag;
            m_status = false;
        }
    }

    /// <summary>Every frame.</summary>
    public void proceed()
    {
        if (isVibration() && JavaSystem.currentTimeMillisStatic() - m_startTime >= m_playTime)
        {
            stopVibration();
        }
    }

    public void cleanup() => (m_status, m_playTime, m_startTime) = (false, SHORT_TIME, 0);
}
