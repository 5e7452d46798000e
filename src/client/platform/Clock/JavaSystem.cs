namespace wrap;

/// <summary>The client's time base: the wall clock in milliseconds since 1970 UTC. It jumps when the player sets the clock. Any thread.</summary>
public sealed class JavaSystem
{
    public static readonly DateTime Jan1970 = DateTime.UnixEpoch;

    /// <summary>Where the time comes from. Tests put their own here.</summary>
    public static TimeProvider Source { get; set; } = TimeProvider.System;

    public static long currentTimeMillisStatic() => (long)(Source.GetUtcNow().UtcDateTime - Jan1970).TotalMilliseconds;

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
