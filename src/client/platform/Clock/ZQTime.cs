using System.Diagnostics;

namespace tbx;

/// <summary>The clock of web requests: milliseconds since 1970 UTC, unless another source is installed.</summary>
public static class ZQTime
{
    public delegate long NowTimeMillisDelegate();

    public delegate void ResetTimeDelegate();

    private static NowTimeMillisDelegate? m_nowTimeMillisDelegate;
    private static ResetTimeDelegate? m_resetTimeDelegate;

    // The stopwatch clock counts from here; 0 is "not yet".
    private static long m_startMilliseconds;
    private static long m_startStopWatchTime;

    /// <summary>Any thread.</summary>
    public static long currentTimeMillis() => m_nowTimeMillisDelegate?.Invoke() ?? testTimeMillis();

    public static long testTimeMillis() => JavaSystem.currentTimeMillisStatic();

    [Spare]
    public static void SetDelegate(ResetTimeDelegate? reset, NowTimeMillisDelegate? now) => (m_resetTimeDelegate, m_nowTimeMillisDelegate) = (reset, now);

    /// <summary>Never jumps, also when the player sets the clock.</summary>
    [Spare]
    public static long stopwatchTimeMillis()
    {
        long now = Stopwatch.GetTimestamp();
        if (m_startStopWatchTime == 0)
        {
            (m_startMilliseconds, m_startStopWatchTime) = (testTimeMillis(), now);
        }
        return m_startMilliseconds + (now - m_startStopWatchTime) * 1000 / Stopwatch.Frequency;
    }

    /// <summary>The stopwatch clock starts again at the wall clock.</summary>
    [Spare]
    public static void ResetTime()
    {
        m_resetTimeDelegate?.Invoke();
        m_startStopWatchTime = 0;
    }
}
