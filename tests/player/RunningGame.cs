/*
 * Starts the game on the virtual screen and talks to it over a Unix socket. Each Look sends one
 * newline and reads one line of JSON, so questions and answers stay in step only while one caller
 * asks at a time. Meanwhile the game's error output is gathered in a queue, which CheckLog
 * searches and Describe quotes. Dispose asks the game to end and waits for the socket to close, so
 * that the next game can start from the same folder.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using System.Text.Json;

namespace Player;

/// <summary>The program that players start.</summary>
internal sealed partial class RunningGame : IDisposable
{
    private const int Terminate = 15;
    private static readonly TimeSpan s_longestStart = TimeSpan.FromMinutes(5); // it may have to be built
    private static readonly TimeSpan s_longestFrame = TimeSpan.FromSeconds(20);

    /// <summary>
    /// Lines are added on a thread of the runtime while the player's thread reads them.
    /// </summary>
    private readonly ConcurrentQueue<string> _log = new();
    private readonly Process _process;
    private readonly NetworkStream _inspector;
    private readonly StreamReader _answers;

    /// <param name="folder">Holds what the game has stored on earlier days.</param>
    public RunningGame(VirtualScreen screen, string folder)
    {
        string socketFile = Path.Combine(folder, "screen");
        // Both evenings pass the same folder as XDG_DATA_HOME, which is how the second game finds
        // what the first one stored.
        _process = Process.Start(new ProcessStartInfo(FindStart(), ["--inspect", socketFile])
        {
            RedirectStandardError = true,
            Environment =
            {
                ["DISPLAY"] = screen.Display,
                ["SDL_VIDEO_DRIVER"] = "x11",
                ["SDL_AUDIO_DRIVER"] = "dummy",
                ["XDG_DATA_HOME"] = folder,
            },
        })!;
        // The handler is set before reading begins, so no line is lost. The end of the output
        // comes as null and is kept as an empty line.
        _process.ErrorDataReceived += (_, line) => _log.Enqueue(line.Data ?? "");
        // Reading starts before the connection is made: otherwise a long build could fill the pipe
        // and block.
        _process.BeginErrorReadLine();
        // A game that gives no answer for 20 seconds makes the read fail with an IOException,
        // which the caller reports like a StuckException.
        _inspector = new NetworkStream(Connect(socketFile), ownsSocket: true) { ReadTimeout = (int)s_longestFrame.TotalMilliseconds };
        _answers = new(_inspector);
    }

    /// <summary>Asks the game what it shows. It answers at the start of its next frame.</summary>
    public Report Look()
    {
        _inspector.WriteByte((byte)'\n');
        // Null means that the other side has closed the socket.
        string line = _answers.ReadLine() ?? throw new StuckException("the game has ended");
        return JsonSerializer.Deserialize<Report>(line, JsonSerializerOptions.Web)!;
    }

    /// <summary>Fails on errors, on warnings and on missing content.</summary>
    public void CheckLog()
    {
        // The whole log is searched each time, not only what is new since the last step.
        if (_log.FirstOrDefault(static line => line.StartsWith("Error: ", StringComparison.Ordinal)
            || line.StartsWith("Warning: ", StringComparison.Ordinal)) is { } fault)
        {
            throw new StuckException($"the log says {fault}");
        }
        if (Look().Missing is { Length: > 0 } missing)
        {
            throw new StuckException($"missing content: {string.Join(", ", missing)}");
        }
    }

    /// <summary>For whoever has to find out what went wrong.</summary>
    public string Describe()
    {
        string seen;
        try
        {
            Report report = Look();
            seen = $"""
                Mode {report.Mode}, window {report.Window}, takes steps: {report.TakesSteps}, {report.Me}
                Controls: {string.Join(" | ", report.Controls.Select(static control => $"{control.Name} \"{control.Text}\""))}
                Texts: {string.Join(" | ", report.Texts)}
                """;
        }
        catch (Exception gone) when (gone is IOException or StuckException)
        {
            // When the game no longer answers, the reason takes the place of the screen, and the
            // log is still given.
            seen = gone.Message;
        }
        return $"{seen}\nThe end of the log:\n{string.Join('\n', _log.TakeLast(30))}";
    }

    public void Dispose()
    {
        // SIGTERM lets the game shut down by itself, where Process.Kill would cut it off.
        _ = Kill(_process.Id, Terminate);
        try
        {
            _answers.ReadToEnd(); // the script ends before the game, which closes the socket last of all
        }
        catch (IOException)
        {
            // The game has not closed the socket in an orderly way within the read timeout, so the
            // script and all it started are killed.
            _process.Kill(entireProcessTree: true);
        }
        _answers.Dispose();
        _inspector.Dispose();
        _process.Dispose();
    }

    /// <summary>The script beside the solution.</summary>
    private static string FindStart()
    {
        // Climbs from the folder of the built program towards the root until a folder holds the
        // solution.
        for (DirectoryInfo? folder = new(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
        {
            if (File.Exists(Path.Combine(folder.FullName, "Game.slnx")))
            {
                return Path.Combine(folder.FullName, "play");
            }
        }
        throw new StuckException("this is no working copy of the game");
    }

    private Socket Connect(string file)
    {
        var socket = new Socket(AddressFamily.Unix, SocketType.Stream, ProtocolType.Unspecified);
        for (long start = Stopwatch.GetTimestamp(); ; Thread.Sleep(50))
        {
            try
            {
                socket.Connect(new UnixDomainSocketEndPoint(file));
                // Until the game listens, a missing socket file and one left by an earlier game
                // both raise a SocketException. It is tried again every 50 milliseconds, until the
                // process has ended or five minutes are over; then the exception goes to the
                // caller.
                return socket;
            }
            catch (SocketException) when (!_process.HasExited && Stopwatch.GetElapsedTime(start) < s_longestStart)
            {
                // The game still starts.
            }
        }
    }

    [LibraryImport("libc", EntryPoint = "kill")]
    private static partial int Kill(int process, int signal);
}
