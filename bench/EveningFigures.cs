using System.Diagnostics;
using System.Globalization;
using Scenes;

namespace Bench;

/// <summary>
/// The memory of a long evening in the game, the local world included, seen from outside: what the process measures of itself changes it.
/// One hour of the game; HOURS=8 plays a whole evening, which takes an hour.
/// </summary>
internal sealed class EveningFigures : Measurement
{
    private const int Parts = 8;

    private static readonly string s_hours = Environment.GetEnvironmentVariable("HOURS") ?? "1";

    public override void Run()
    {
        if (!OperatingSystem.IsLinux())
        {
            Console.WriteLine("  only where /proc tells it");
            return;
        }
        var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, typeof(Demo).Assembly.GetName().Name!), ["--evening", s_hours, "7"])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            Environment = { ["DOTNET_TieredPGO"] = "0" }, // as the game that players start
        };
        using Process evening = Process.Start(start)!;
        evening.OutputDataReceived += static (_, line) => Console.WriteLine($"    {line.Data}"); // its faults, and what it holds every half an hour
        evening.ErrorDataReceived += static (_, _) => { };
        evening.BeginOutputReadLine();
        evening.BeginErrorReadLine();
        List<double> resident = [];
        double peak = 0;
        while (!evening.WaitForExit(500))
        {
            if (Read(evening.Id) is { } now)
            {
                resident.Add(now.Resident);
                peak = now.Peak;
            }
        }
        double[] parts = [.. resident.Chunk(Math.Max(1, (resident.Count + Parts - 1) / Parts)).Select(Median)];
        Tell($"the most that an evening of {s_hours} h takes", peak, "MB", "below 500");
        Tell("    usually in its second eighth", parts.ElementAtOrDefault(1), "MB");
        Tell("    usually in its last eighth", parts[^1], "MB", "not more");
        Tell("faults of the evening", evening.ExitCode, "", "0");
    }

    private static double Median(double[] all) => all.Order().ElementAt(all.Length / 2);

    /// <returns>Megabytes; null when the process has just ended.</returns>
    private static (double Resident, double Peak)? Read(int process)
    {
        try
        {
            string[] lines = File.ReadAllLines($"/proc/{process}/status");
            return (Of("VmRSS:"), Of("VmHWM:"));

            double Of(string name) => double.Parse(lines.First(line => line.StartsWith(name, StringComparison.Ordinal)).Split()[^2], CultureInfo.InvariantCulture) * 1024 / 1e6;
        }
        catch (Exception gone) when (gone is IOException or InvalidOperationException)
        {
            return null;
        }
    }
}
