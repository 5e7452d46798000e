namespace Engine;

/// <summary>The running program: its focus, its end, what the desktop hands to it, and its folders. Main thread.</summary>
public static class App
{
    /// <summary>True when the window got the keyboard, false when it lost it.</summary>
    public static event Action<bool>? FocusChanged;

    /// <summary>True when the window was minimised, false when it is back. Frames go on meanwhile, but slowly.</summary>
    public static event Action<bool>? PauseChanged;

    /// <summary>Once, before the last frame's end. Nothing can stop it.</summary>
    public static event Action? Quitting;

    /// <summary>A link that another program opened for this one.</summary>
    public static event Action<string>? DeepLink;

    public static string Version { get; set; } = "";

    public static bool HasFocus => true;

    public static bool IsPaused => false;

    public static bool FullScreen { get; set; }

    public static bool CursorVisible { get; set; } = true;

    /// <summary>Keeps the screen from going dark.</summary>
    public static bool KeepAwake { get; set; }

    /// <summary>What the player would miss: settings, own pictures.</summary>
    public static string DataFolder { get; set; } = "";

    /// <summary>What can be made or fetched again.</summary>
    public static string CacheFolder { get; set; } = "";

    /// <summary>What ships with the program; read only.</summary>
    public static string ContentFolder { get; set; } = "";

    /// <summary>Ends the program after this frame.</summary>
    public static void Quit() => NotBuilt.Yet();

    /// <summary>Opens a web page in the player's browser.</summary>
    public static bool OpenUrl(string url) => NotBuilt.Yet<bool>();

    internal static void TellFocus(bool on) => FocusChanged?.Invoke(on);

    internal static void TellPause(bool on) => PauseChanged?.Invoke(on);

    internal static void TellQuit() => Quitting?.Invoke();

    /// <summary>Hands over a link; the program's start and tests use it too.</summary>
    public static void TellDeepLink(string link) => DeepLink?.Invoke(link);
}
