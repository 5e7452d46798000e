using wrap;

namespace ClientTests;

/// <summary>The client's clock stands still until it is moved.</summary>
public sealed class ClockAt : TimeProvider, IDisposable
{
    private DateTimeOffset _now;

    public ClockAt(DateTimeOffset now)
    {
        _now = now;
        JavaSystem.Source = this;
    }

    public override DateTimeOffset GetUtcNow() => _now;

    public void Pass(double seconds) => _now += TimeSpan.FromSeconds(seconds);

    public void Dispose() => JavaSystem.Source = System;
}
