/*
 * Puts the local time before a text and passes the line first to logOutput, then to the engine's
 * log, if the level lets it through. LogException obeys the level too but goes straight to the
 * engine. SetLogData stands apart: it only raises logMessageReceived, whatever the level.
 */
using System.Diagnostics;
using System.Globalization;

namespace tbx;

/// <summary>The log of the in-house library. Its lines end in the engine's log.</summary>
[Spare]
public static class Log
{
    public enum Level
    {
        /// <summary>
        /// A higher level lets more through: at WARN (4) an error (3) is written, an info line (5)
        /// is not.
        /// </summary>
        NONE = 0, EXCEPTION = 2, ERROR = 3, WARN = 4, INFO = 5
    }

    public delegate void LogMessageReceived(string message, string stackTrace, string systemStackTrace, LogLevel type);

    public static event LogMessageReceived? logMessageReceived;

    /// <summary>Also gets each line.</summary>
    public static Action<string>? logOutput { get; set; }

    public static Level level { get; set; } = Level.INFO;

    public static void LogInfo(string text) => Write(Level.INFO, "[INFO]" + text, Engine.Log.Info);

    public static void LogWarn(string text, object? context = null) => Write(Level.WARN, "[WARN]" + text, Engine.Log.Warning);

    public static void LogError(string text, object? context = null) => Write(Level.ERROR, "[ERR]" + text, Engine.Log.Error);

    /// <summary>
    /// Skips one frame, this method's own, so the trace begins at the caller.
    /// </summary>
    public static void LogErrorStackTrace() => Write(Level.ERROR, new StackTrace(1).ToString(), Engine.Log.Error);

    public static void LogException(Exception e)
    {
        if (level >= Level.EXCEPTION)
        {
            Engine.Log.Exception("Caught", e);
        }
    }

    public static void SetLogData(string message, string stackTrace, string systemStackTrace, LogLevel type) =>
        logMessageReceived?.Invoke(message, stackTrace, systemStackTrace, type);

    private static void Write(Level least, string text, Action<string> write)
    {
        if (level < least)
        {
            return;
        }
        string line = $"[{JavaSystem.Source.GetLocalNow().ToString("HH:mm:ss", CultureInfo.InvariantCulture)}]{text}";
        logOutput?.Invoke(line);
        write(line);
    }
}
