/*
 * Feeds log lines to a console window that is opened on first need. addDebugConsole strips the
 * text, picks a tone by level and asks the console's own filters; Console finds or opens the
 * window. Nothing is opened or added while enableDebugConsole is off.
 */
namespace zq3d;

/// <summary>The log on the screen.</summary>
public sealed partial class Utilzq3d
{
    private static DebugConsoleLUMO? s_console;
    private static bool s_opening;

    /// <summary>The console may be shown and takes lines.</summary>
    public static bool enableDebugConsole { get; set; }

    public static void showDebugConsole(bool show) => Console()?.ShowDebugconsole(true);

    public static void destroyDebugConsole()
    {
        // Resetting both fields lets the next line or show request open a new console.
        Scene.Destroy(s_console?.Node);
        (s_console, s_opening) = (null, false);
    }

    public static void addDebugConsole(int lv, string text)
    {
        // Switched off, the text becomes empty and the method returns before Console is asked.
        text = enableDebugConsole ? Label.Strip(text) : "";
        if (text.Length == 0 || Console() is not { } console)
        {
            return;
        }
        if (lv is LOG_ERROR or LOG_EXCEPTION && console.isFilterError())
        {
            console.Add(Tone.Bad.Mark(text));
        }
        else if (lv == LOG_WARN && console.isFilterWarning())
        {
            console.Add(Tone.Title.Mark(text));
        }
        else if (console.isFilterInfo())
        {
            console.Add(text);
        }
    }

    private static DebugConsoleLUMO? Console()
    {
        if (!enableDebugConsole || s_opening)
        {
            return null; // what opening it logs must not open it again
        }
        // Also true after the window was destroyed elsewhere, so a dead reference is replaced.
        if (!s_console.Live())
        {
            s_opening = true;
            s_console = ZQUITools.OpenPrefab(ZQUITools.FindUIRoot(false), ZQResources.Load<Template>(DebugConsoleLUMO.Path), true,
                false)?.Get<DebugConsoleLUMO>();
            s_opening = false;
        }
        return s_console;
    }
}
