using System.Diagnostics;

namespace Bench;

/// <summary>A file of figures about one subject. Every subclass is found and run by itself.</summary>
public abstract class Measurement
{
    public abstract void Run();

    /// <summary>The median of several rounds. First it runs for a while: the compiler makes fast code only of what runs often.</summary>
    /// <returns>Milliseconds for one call of the work.</returns>
    protected static double Time(Action work, int rounds = 15)
    {
        for (long start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start).TotalSeconds < 0.5;)
        {
            work();
        }
        double[] times = new double[rounds];
        for (int i = 0; i < rounds; i++)
        {
            long start = Stopwatch.GetTimestamp();
            work();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        Array.Sort(times);
        return times[rounds / 2];
    }

    /// <param name="known">The figure to stay near, or null where there is none.</param>
    protected static void Tell(string what, double figure, string unit, string? known = null) =>
        Console.WriteLine($"  {what,-64} {figure,10:0.###} {unit,-10} {(known is null ? "" : $"({known})")}");
}
