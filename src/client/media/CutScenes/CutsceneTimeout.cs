namespace cutscene;

/// <summary>A deadline on the client's clock.</summary>
[Spare]
public sealed class CutsceneTimeout
{
    private long m_starttime, m_endtime, m_millisecond;

    public bool IsActive => m_starttime != 0;

    /// <summary>The time is up, or there is no deadline.</summary>
    public bool Check => m_endtime == 0 || JavaSystem.currentTimeMillisStatic() > m_endtime;

    /// <param name="ms">From now.</param>
    public void Start(long ms)
    {
        m_millisecond = ms;
        m_starttime = JavaSystem.currentTimeMillisStatic();
        m_endtime = m_starttime + m_millisecond;
    }

    public void Reset() => m_starttime = m_endtime = m_millisecond = 0;
}
