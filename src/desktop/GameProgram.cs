using yxMobile;

namespace Desktop;

/// <summary>The client from its start to its end. Everything here belongs to the first thread.</summary>
public static class GameProgram
{
    public const string Name = "Fernhollow Online";

    /// <param name="ready">Runs once the window is open, before the game starts.</param>
    /// <returns>The exit code.</returns>
    public static int Run(string[] args, Action? ready = null)
    {
        if (StartOptions.Read(args, out int code) is not { } options)
        {
            return code;
        }
        App.Name = Name;
        App.Version = typeof(GameProgram).Assembly.GetName().Version!.ToString(3);
        App.LaunchLink = options.Link ?? "";
        CrashFile.Watch();
        Log.Written += static (level, line) =>
        {
            if (level >= LogLevel.Warning || Console.IsErrorRedirected) // who plays from a terminal needs no more
            {
                Tell($"{level}: {ForTerminal(line)}");
            }
        };
        if (options.Phone)
        {
            Device.Platform = Platform.Android;
        }
        try
        {
            App.ContentFolder = options.Content ?? App.ContentFolder;
            if (!Directory.Exists(BuiltIn.Folder))
            {
                throw new HostException($"The game's content is missing: there is no folder {BuiltIn.Folder}.");
            }
            FirstAssets.Read();
            Host.Open(App.Name, options.Width, options.Height, hidden: options.Picture is not null && !Host.HasDisplay, remembers: options.KeepsWindow);
            Host.SetIcon(Path.Combine(BuiltIn.Folder, "icon.png"));
            ready?.Invoke();
            using Inspector? inspector = options.Inspect is { } socket ? new(socket) : null;
            GameScenes.Register();
            Scene.Load(StartDownload.SceneName);
            Host.Run(options.Seconds, options.Picture);
            Host.Close();
            return 0;
        }
        catch (HostException e)
        {
            Tell(e.Message);
            Host.Close(); // writes what the player has stored
            return 1;
        }
    }

    private static void Tell(string line)
    {
        try
        {
            Console.Error.WriteLine(line);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // There is no terminal, or it was closed: the game still has to end in order
        }
    }

    /// <summary>Lines may hold texts of servers, and a terminal obeys control characters.</summary>
    private static string ForTerminal(string line) =>
        line.Any(IsCommand) ? new([.. line.Select(static letter => IsCommand(letter) ? '?' : letter)]) : line;

    private static bool IsCommand(char letter) => char.IsControl(letter) && letter is not ('\n' or '\t');
}
