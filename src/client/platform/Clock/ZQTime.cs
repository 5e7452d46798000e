namespace tbx;

/// <summary>The clock of web requests: that of the client, unless another source is installed.</summary>
public static class ZQTime
{
    public delegate long NowTimeMillisDelegate();

    public delegate void ResetTimeDelegate();

    private static NowTimeMillisDelegate? m_nowTimeMillisDelegate;
    private static ResetTimeDelegate? m_resetTimeDelegate;

    /// <summary>Milliseconds by which the stopwatch clock goes before the steady one.</summary>
    private static long s_lead = WallLead;

    /// <summary>Any thread.</summary>
    public static long currentTimeMillis() => m_nowTimeMillisDelegate?.Invoke() ?? testTimeMillis();

    public static long testTimeMillis() => JavaSystem.currentTimeMillisStatic();

    [Spare]
    public static void SetDelegate(ResetTimeDelegate? reset, NowTimeMillisDelegate? now) => (m_resetTimeDelegate, m_nowTimeMillisDelegate) = (reset, now);

    /// <summary>Never jumps, also when the player sets the clock.</summary>
    [Spare]
    public static long stopwatchTimeMillis() => JavaSystem.steadyTimeMillis() + s_lead;

    /// <summary>The stopwatch clock starts again at the wall clock.</summary>
    [Spare]
    public static void ResetTime()
    {
        m_resetTimeDelegate?.Invoke();
        s_lead = WallLead;
    }

    private static long WallLead => JavaSystem.wallTimeMillis() - JavaSystem.steadyTimeMillis();
}
