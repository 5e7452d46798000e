using System.Diagnostics;
using SDL;

namespace Bench;

/// <summary>The window, the start of the program, and sound.</summary>
internal sealed class HostFigures : Measurement
{
    public override void Run()
    {
        Start();
        Settings();
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DRIVER, "dummy"u8);
        Host.Open("Bench", hidden: true);
        Tell("an empty frame", Time(static () => Host.Frame(1 / 60.0)), "ms");
        SoundClip clip = SoundClip.Make("noise", 1, 44_100, [.. Enumerable.Range(0, 44_100).Select(static i => (short)(i * 7919 % 2000))]);
        for (int i = 0; i < 1000; i++)
        {
            var source = new SoundSource { Clip = clip, Loop = true, Spatial = 1, Volume = 0.1f, Pitch = 1.1f };
            new Node("source").Add(source);
        }
        Tell("a frame with 1000 idle sound sources", Time(static () => Host.Frame(1 / 60.0)), "ms");
        double quiet = Load();
        for (int i = 0; i < 1000; i += 10)
        {
            Scene.Roots[i].Get<SoundSource>()!.Play();
        }
        Tell("a frame with 100 of them playing", Time(static () => Host.Frame(1 / 60.0)), "ms");
        Tell("mixing 32 voices", (Load() - quiet) * 100, "% of a core");
        Scene.Clear();
        Host.Close();
        SDL3.SDL_ResetHint(SDL3.SDL_HINT_AUDIO_DRIVER);
    }

    /// <summary>Starts the real program three times; the first start only warms the disk.</summary>
    private static void Start()
    {
        string folder = Path.Combine(AppContext.BaseDirectory, "..", "..", "Desktop",
            Path.GetFileName(Path.TrimEndingDirectorySeparator(AppContext.BaseDirectory)));
        string program = Path.Combine(folder, OperatingSystem.IsWindows() ? "Desktop.exe" : "Desktop");
        if (!File.Exists(program))
        {
            Console.WriteLine("  The desktop program is not built.");
            return;
        }
        string picture = Path.GetTempFileName();
        string[] line = [];
        for (int i = 0; i < 3; i++)
        {
            using Process child = Process.Start(new ProcessStartInfo(program, ["--seconds", "1", "--picture", picture]) { RedirectStandardError = true })!;
            string log = child.StandardError.ReadToEnd();
            line = log.Split('\n').FirstOrDefault(static l => l.Contains("First frame", StringComparison.Ordinal))?.Split(' ') ?? [];
        }
        File.Delete(picture);
        if (line.Length > 7)
        {
            Tell("start to first frame", double.Parse(line[4], System.Globalization.CultureInfo.InvariantCulture), "ms", "280 to 500",
                "this frame is the boot scene of the whole client, with its sprites and fonts");
            Tell("memory then", double.Parse(line[^2], System.Globalization.CultureInfo.InvariantCulture), "MB", "124",
                "all sprites of the game are there, and the boot scene");
        }
    }

    private static void Settings()
    {
        string before = App.DataFolder;
        DirectoryInfo folder = Directory.CreateTempSubdirectory("bench");
        App.DataFolder = folder.FullName;
        for (int i = 0; i < 5000; i++)
        {
            StoredSettings.SetInt($"option_{i}", i);
        }
        int value = 0;
        Tell("a frame that saves 5000 settings", Time(() =>
        {
            StoredSettings.SetInt("option_1", ++value);
            StoredSettings.Save();
            FrameLoop.Run(0.01);
        }), "ms");
        StoredSettings.Flush();
        App.DataFolder = before;
        folder.Delete(recursive: true);
    }

    /// <summary>Cores in use while frames run at their usual pace.</summary>
    private static double Load()
    {
        TimeSpan before = Environment.CpuUsage.TotalTime;
        long start = Stopwatch.GetTimestamp();
        while (Stopwatch.GetElapsedTime(start).TotalSeconds < 2)
        {
            Host.Frame(1 / 60.0);
            Thread.Sleep(16);
        }
        return (Environment.CpuUsage.TotalTime - before).TotalSeconds / Stopwatch.GetElapsedTime(start).TotalSeconds;
    }
}
