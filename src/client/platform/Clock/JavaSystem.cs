namespace wrap;

/// <summary>The client's two clocks, in milliseconds since 1970 UTC. Any thread.</summary>
public sealed class JavaSystem
{
    public static readonly DateTime Jan1970 = DateTime.UnixEpoch;

    /// <summary>Where the steady clock began.</summary>
    private static Start s_start = new(TimeProvider.System);

    /// <summary>Where the time comes from. Tests put their own here.</summary>
    public static TimeProvider Source
    {
        get => s_start.Source;
        set => s_start = new(value);
    }

    /// <summary>The clock for all waits: it begins with the wall clock and never jumps. On some systems it stands still while the machine sleeps.</summary>
    public static long currentTimeMillisStatic() => s_start.Millis + (long)Source.GetElapsedTime(s_start.Stamp).TotalMilliseconds;

    /// <summary>The wall clock, for what is stored or told to servers. It jumps when the machine's time is set.</summary>
    public static long wallTimeMillis() => Millis(Source);

    private static long Millis(TimeProvider source) => (long)(source.GetUtcNow().UtcDateTime - Jan1970).TotalMilliseconds;

    private sealed class Start(TimeProvider source)
    {
        public readonly TimeProvider Source = source;
        public readonly long Millis = JavaSystem.Millis(source), Stamp = source.GetTimestamp();
    }

    [Spare]
    public long currentTimeMillis() => currentTimeMillisStatic();

    [Spare]
    public systemTime getTime()
    {
        DateTime now = Source.GetLocalNow().DateTime;
        Log.Info($"{now} {now.Date}");
        return new systemTime(now);
    }
}
