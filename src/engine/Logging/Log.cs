namespace Engine;

public enum LogLevel
{
    Debug, Info, Warning, Error
}

/// <summary>The engine's own log. Any thread. The game decides where the lines go.</summary>
public static class Log
{
    private static long s_errors;

    /// <summary>Gets each line. May be called on any thread.</summary>
    public static event Action<LogLevel, string>? Written;

    public static LogLevel Level { get; set; } = LogLevel.Info;

    /// <summary>Errors since the start. Tests compare it before and after.</summary>
    public static long ErrorCount => Interlocked.Read(ref s_errors);

    public static void Debug(string line) => Write(LogLevel.Debug, line);

    public static void Info(string line) => Write(LogLevel.Info, line);

    public static void Warning(string line) => Write(LogLevel.Warning, line);

    public static void Error(string line) => Write(LogLevel.Error, line);

    public static void Exception(string place, Exception e) => Write(LogLevel.Error, $"{place}: {e}");

    private static void Write(LogLevel level, string line)
    {
        if (level == LogLevel.Error)
        {
            Interlocked.Increment(ref s_errors);
        }
        if (level >= Level)
        {
            Written?.Invoke(level, line);
        }
    }
}
