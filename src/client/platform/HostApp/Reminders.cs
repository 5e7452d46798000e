using System.Diagnostics;

namespace wrap;

/// <summary>Desktop notifications at a later time, as long as the program runs.</summary>
internal sealed class Reminders
{
    public const string All = "-1";

    /// <summary>Options end at the first argument that is none: the text after it cannot be taken for one.</summary>
    private const string EndOfOptions = "game";

    private readonly Dictionary<string, (Timer Timer, long Due)> _waiting = [];

    /// <param name="title">Empty for none.</param>
    /// <returns>False where the desktop shows none.</returns>
    public bool Set(string id, TimeSpan after, string text, string title = "")
    {
        if (Command(text, title) is not { } command)
        {
            return false;
        }
        Clear(id);
        _waiting[id] = (new(_ => Show(command), null, after, Timeout.InfiniteTimeSpan), Environment.TickCount64 + (long)after.TotalMilliseconds);
        return true;
    }

    /// <summary>It is still to come.</summary>
    public bool IsWaiting(string id) => _waiting.TryGetValue(id, out (Timer Timer, long Due) entry) && Environment.TickCount64 < entry.Due;

    public void Clear(string id)
    {
        if (id == All)
        {
            foreach ((Timer timer, _) in _waiting.Values)
            {
                timer.Dispose();
            }
            _waiting.Clear();
        }
        else if (_waiting.Remove(id, out (Timer Timer, long Due) entry))
        {
            entry.Timer.Dispose();
        }
    }

    /// <summary>The text comes from a server: it is an argument of its own, never part of a command line.</summary>
    private static ProcessStartInfo? Command(string text, string title) =>
        OperatingSystem.IsLinux() ? new("notify-send", title.Length > 0 ? ["--", title, text] : ["--", text])
        : OperatingSystem.IsMacOS()
        ? new("osascript", ["-e", "on run argv", "-e", "display notification (item 2 of argv) with title (item 3 of argv)", "-e", "end run",
            EndOfOptions, text, title])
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
