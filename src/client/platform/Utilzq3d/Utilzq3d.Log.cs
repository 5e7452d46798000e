/*
 * Filters log lines and hands them to up to three places. log checks level and user, adds a
 * prefix, and passes the line to Write, which picks the native or the managed log. The bare text
 * then goes to the screen console, and in debug display mode the prefixed line is queued until
 * getLogStr takes it. logLevel and m_useNativePrintLog are shared by all callers and take effect
 * from the next line.
 */
namespace zq3d;

/// <summary>The model layer's log. Lines below the level are dropped; below a warning, those of other developers too. Main thread.</summary>
public sealed partial class Utilzq3d
{
    public const int LOG_ALL = 0;
    public const int LOG_DEBUG = 1;
    public const int LOG_INFO = 2;
    public const int LOG_WARN = 3;
    public const int LOG_ERROR = 4;
    public const int LOG_EXCEPTION = 5;
    /// <summary>
    /// As logLevel this drops levels 0 to 5 and logged exceptions as well.
    /// </summary>
    public const int LOG_NONE = 255;

    public const int LOG_USER_NONE = 0;
    public const int LOG_USER_NORMAL = 1;
    public const int LOG_USER_ALL = -1;
    public const int LOG_USER_MODELS = 16;
    public const int LOG_USER_WORLD = 32;
    public const int LOG_USER_WINDOWS = 64;
    public const int LOG_USER_NETWORK = 128;
    public const int LOG_USER_SOUND = 256;

    private const int MostQueuedLines = 101;

    public static int logLevel = LOG_ALL;
    /// <summary>
    /// Tested bit by bit: LOG_USER_ALL (-1) &amp; 1 is 1 and passes, LOG_USER_MODELS (16) &amp; 1
    /// is 0 and is dropped below a warning.
    /// </summary>
    private const int m_logUserFilter = LOG_USER_NORMAL;

    /// <summary>Lines go through the host's native log.</summary>
    public static bool m_useNativePrintLog;

    private static readonly Queue<string> m_log = [];
    /// <summary>
    /// Indexed by level, so the order must follow LOG_ALL to LOG_EXCEPTION.
    /// </summary>
    private static readonly string[] s_prefixes = ["", "##debug:", "##info:", "##warn:", "##error:", "##exception:"];

    /// <returns>The level before.</returns>
    public static int setLogLevel(int lv)
    {
        int before = logLevel;
        logLevel = lv;
        return before;
    }

    /// <summary>
    /// Unknown names, and "LOG_USER_NORMAL" itself, end in the default arm.
    /// </summary>
    [Spare]
    public static int getLogUserFromString(string name) => name switch
    {
        "LOG_USER_NONE" => LOG_USER_NONE,
        "LOG_USER_ALL" => LOG_USER_ALL,
        "LOG_USER_MODELS" => LOG_USER_MODELS,
        "LOG_USER_WORLD" => LOG_USER_WORLD,
        "LOG_USER_WINDOWS" => LOG_USER_WINDOWS,
        "LOG_USER_NETWORK" => LOG_USER_NETWORK,
        "LOG_USER_SOUND" => LOG_USER_SOUND,
        _ => LOG_USER_NORMAL,
    };

    public static void setUseNativePrintLog(bool flag) => m_useNativePrintLog = flag;

    /// <param name="userFilter">Whose line it is; only for lines below a warning.</param>
    public static void log(int lv, int userFilter, string text)
    {
        // Warnings and errors skip the user test but not the level test.
        if ((lv is not (LOG_WARN or LOG_ERROR or LOG_EXCEPTION) && (userFilter & m_logUserFilter) == 0) || lv < logLevel)
        {
            return;
        }
        // Levels outside 1 to 5 have no prefix to look up; they are written bare and reach neither
        // console nor queue.
        if (lv is < LOG_DEBUG or > LOG_EXCEPTION)
        {
            Write(lv, text);
            return;
        }
        string line = s_prefixes[lv] + text;
        Write(lv, line);
        addDebugConsole(lv, text);
        if (BootOption.getDebugDispViewMode())
        {
            // Room is made before adding, so the queue holds the newest 101 lines at most.
            while (m_log.Count >= MostQueuedLines)
            {
                m_log.Dequeue();
            }
            m_log.Enqueue(line);
        }
    }

    public static void trace(string text)
    {
    }

    /// <param name="context">The object that it happened to.</param>
    public static void logException(Exception? e, object? context = null)
    {
        // Bypasses log, so an exception reported here gets no prefix and is not queued for the
        // game.
        if (e is not null && logLevel <= LOG_EXCEPTION)
        {
            Log.Exception(context?.ToString() ?? "Caught", e);
        }
    }

    /// <summary>For the debugger: nothing is written.</summary>
    public static void logStackTrace(int lv, Exception? e = null)
    {
    }

    /// <returns>The oldest line that waits to be shown in the game, once; null when there is none.</returns>
    public static string? getLogStr() => m_log.TryDequeue(out string? line) ? line : null;

    private static void Write(int lv, string line)
    {
        // Order matters: the native case for other levels must stay below the warning and error
        // cases, or it would take their lines too.
        switch (lv)
        {
            case LOG_WARN when m_useNativePrintLog:
                NativeUtility.DebugLog_Warning(line);
                break;
            case LOG_ERROR or LOG_EXCEPTION when m_useNativePrintLog:
                NativeUtility.DebugLog_Error(line);
                break;
            case LOG_WARN:
                Log.Warning(line);
                break;
            case LOG_ERROR or LOG_EXCEPTION:
                Log.Error(line);
                break;
            case var _ when m_useNativePrintLog:
                NativeUtility.DebugLog(line);
                break;
            default:
                Log.Info(line);
                break;
        }
    }
}
