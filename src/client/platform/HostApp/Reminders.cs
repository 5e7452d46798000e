using System.Diagnostics;

namespace wrap;

/// <summary>Desktop notifications at a later time, as long as the program runs.</summary>
internal sealed class Reminders
{
    private const string All = "-1";

    /// <summary>Options end at the first argument that is none: the text after it cannot be taken for one.</summary>
    private const string EndOfOptions = "game";

    private readonly Dictionary<string, Timer> _waiting = [];

    /// <returns>False where the desktop shows none.</returns>
    public bool Set(string id, TimeSpan after, string text)
    {
        if (Command(text) is not { } command)
        {
            return false;
        }
        Clear(id);
        _waiting[id] = new(_ => Show(command), null, after, Timeout.InfiniteTimeSpan);
        return true;
    }

    public void Clear(string id)
    {
        if (id == All)
        {
            foreach (Timer timer in _waiting.Values)
            {
                timer.Dispose();
            }
            _waiting.Clear();
        }
        else if (_waiting.Remove(id, out Timer? timer))
        {
            timer.Dispose();
        }
    }

    /// <summary>The text comes from a server: it is an argument of its own, never part of a command line.</summary>
    private static ProcessStartInfo? Command(string text) =>
        OperatingSystem.IsLinux() ? new("notify-send", ["--", text])
        : OperatingSystem.IsMacOS()
        ? new("osascript", ["-e", "on run argv", "-e", "display notification (item 2 of argv)", "-e", "end run", EndOfOptions, text])
        : null;

    /// <summary>Runs on a timer's thread.</summary>
    private static void Show(ProcessStartInfo command)
    {
        try
        {
            Process.Start(command)?.Dispose();
        }
        catch (Exception e)
        {
            Log.Warning($"This desktop shows no notifications: {e.Message}");
        }
    }
}
