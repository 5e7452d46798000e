namespace Server;

/// <summary>
/// The machine's clock, for times that are compared with it later. It may be set while the world runs, and may have been wrong at an earlier start:
/// a time that was noted then can lie years ahead. From any thread.
/// </summary>
public static class Clock
{
    /// <summary>Tests put their own here.</summary>
    public static TimeProvider Source { get; set; } = TimeProvider.System;

    public static DateTimeOffset Now => Source.GetUtcNow();
}
