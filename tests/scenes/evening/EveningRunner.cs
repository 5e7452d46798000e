using System.Diagnostics;
using Scenes.Play;

namespace Scenes.Evening;

/// <summary>Plays a long evening and tells every half an hour how much memory the game and its world hold.</summary>
internal static class EveningRunner
{
    private const int MinutesBetweenFigures = 30;
    private const double Megabyte = 1e6;

    /// <summary>Growth of the memory between the first and the last figure that is still flat; the first hour fills caches.</summary>
    private const double MostGrowth = 1.1;

    /// <returns>How many faults there were.</returns>
    public static int Run(double hours, int seed)
    {
        Host.Open("Scenes", 640, 360, hidden: true);
        FrameLoop.On(FrameStage.End, static () => Gpu.Gl?.Finish()); // as a window waits for its picture: else several lie half drawn in the memory
        int faults = 0;
        List<double> memory = [];
        var left = TimeSpan.FromHours(hours);
        for (long start = Stopwatch.GetTimestamp(); left.TotalMinutes >= 1; seed++) // players play whole minutes
        {
            using var play = new Playthrough();
            var evening = new LongEvening(play, seed);
            TimeSpan played = evening.Play(left, minute =>
            {
                if (minute % MinutesBetweenFigures == 0)
                {
                    memory.Add(Held());
                    Console.WriteLine($"{minute,4} min with seed {seed}, after {Stopwatch.GetElapsedTime(start).TotalMinutes:0} min: "
                        + $"{memory[^1]:0} MB held, {Environment.WorkingSet / Megabyte:0} MB in all, {evening.Windows.Count} windows, {evening.FaultCount} faults");
                }
            });
            left -= played;
            faults += evening.FaultCount;
            Console.WriteLine(string.Join(' ', evening.Windows.Order(StringComparer.Ordinal)));
        }
        if (memory.Count > 2 && memory[^1] > memory[1] * MostGrowth)
        {
            faults++;
            Console.WriteLine($"The memory grows: {string.Join(", ", memory.Select(static mb => $"{mb:0}"))} MB");
        }
        Host.Close();
        return faults;
    }

    private static double Held()
    {
        GC.Collect();
        GC.WaitForPendingFinalizers();
        return GC.GetTotalMemory(forceFullCollection: true) / Megabyte;
    }
}
