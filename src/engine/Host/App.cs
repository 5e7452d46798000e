namespace Engine;

/// <summary>The running program: its focus, its end, what the desktop hands to it. Main thread.</summary>
public static partial class App
{
    private static bool s_fullScreen, s_cursorVisible = true, s_keepAwake;

    /// <summary>True when the window got the keyboard, false when it lost it.</summary>
    public static event Action<bool>? FocusChanged;

    /// <summary>True when the window was minimised, false when it is back. Frames go on meanwhile, but slowly.</summary>
    public static event Action<bool>? PauseChanged;

    /// <summary>Once, after the last frame. Nothing can stop the end.</summary>
    public static event Action? Quitting;

    /// <summary>A link that another program opened for this one. It may sign the player in: tell only links whose sender is known.</summary>
    public static event Action<string>? DeepLink;

    /// <summary>The link that started the program; empty for none.</summary>
    public static string LaunchLink { get; set; } = "";

    public static string Name { get; set; } = "Game";

    public static string Version { get; set; } = "";

    public static bool HasFocus { get; private set; } = true;

    public static bool IsPaused { get; private set; }

    public static bool FullScreen
    {
        get => s_fullScreen;
        set
        {
            if (s_fullScreen != value)
            {
                s_fullScreen = value;
                Host.SetFullScreen(value);
            }
        }
    }

    public static bool CursorVisible
    {
        get => s_cursorVisible;
        set
        {
            if (s_cursorVisible != value)
            {
                s_cursorVisible = value;
                Host.ShowCursor(value);
            }
        }
    }

    /// <summary>Keeps the screen from going dark.</summary>
    public static bool KeepAwake
    {
        get => s_keepAwake;
        set
        {
            if (s_keepAwake != value)
            {
                s_keepAwake = value;
                Host.KeepAwake(value);
            }
        }
    }

    /// <summary>Opens pages; null is the player's browser. Tests put their own here.</summary>
    public static Func<string, bool>? Browser { get; set; }

    /// <summary>Ends the program after this frame.</summary>
    public static void Quit() => Host.End();

    /// <summary>Opens a web page in the player's browser. Other kinds of address could start any program, so they are refused.</summary>
    /// <param name="isSecret">Other users of the machine must not see the address.</param>
    public static bool OpenUrl(string url, bool isSecret = false)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out Uri? address) || address.Scheme is not ("http" or "https" or "mailto"))
        {
            Log.Warning("A page was not opened: its address is none of the web.");
            return false;
        }
        return Browser?.Invoke(url) ?? (isSecret ? PrivateVisit.Open(address.AbsoluteUri, Show) : Show(address.AbsoluteUri));

        static bool Show(string address) => SDL.SDL3.SDL_OpenURL(address);
    }

    /// <summary>Hands over a link; the program's start and tests use it too.</summary>
    // Links hold secrets, so a failure is logged under the program's name.
    public static void TellDeepLink(string link) => Guard.Run(Name, nameof(DeepLink), _ => DeepLink?.Invoke(link));

    /// <summary>The window tells it; tests may too.</summary>
    public static void TellFocus(bool on)
    {
        if (HasFocus != on)
        {
            HasFocus = on;
            Guard.Run(on, nameof(FocusChanged), static o => FocusChanged?.Invoke(o));
        }
    }

    /// <summary>The window tells it; tests may too.</summary>
    public static void TellPause(bool on)
    {
        if (IsPaused != on)
        {
            IsPaused = on;
            Guard.Run(on, nameof(PauseChanged), static o => PauseChanged?.Invoke(o));
        }
    }

    internal static void TellQuit()
    {
        Guard.Run(Name, nameof(Quitting), static _ => Quitting?.Invoke());
        StoredSettings.Flush();
    }

    /// <summary>The player changed it at the window itself.</summary>
    internal static void NoteFullScreen(bool on) => s_fullScreen = on;
}
