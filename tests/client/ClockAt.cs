/*
 * Takes the place of the client's time source from construction until Dispose, which sets the
 * system's clock whatever was there before. Wall time and elapsed time are kept apart: Pass moves
 * both, Set moves the wall time alone.
 */
using wrap;

namespace ClientTests;

/// <summary>The client's clock stands still until it is moved.</summary>
public sealed class ClockAt : TimeProvider, IDisposable
{
    private DateTimeOffset _now;
    private TimeSpan _passed;

    public ClockAt(DateTimeOffset now)
    {
        _now = now;
        JavaSystem.Source = this;
    }

    /// <summary>
    /// Makes a timestamp's unit 100 ns, so GetTimestamp can return the ticks of a TimeSpan
    /// unchanged.
    /// </summary>
    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override DateTimeOffset GetUtcNow() => _now;

    public override long GetTimestamp() => _passed.Ticks;

    public void Pass(double seconds)
    {
        _now += TimeSpan.FromSeconds(seconds);
        _passed += TimeSpan.FromSeconds(seconds);
    }

    /// <summary>Somebody sets the machine's clock.</summary>
    public void Set(double secondsAhead) => _now += TimeSpan.FromSeconds(secondsAhead);

    public void Dispose() => JavaSystem.Source = System;
}
