using System.Diagnostics;
using System.Globalization;

namespace Bench;

/// <summary>A file of figures about one subject. Every subclass is found and run by itself.</summary>
public abstract class Measurement
{
    public abstract void Run();

    /// <summary>
    /// The fastest of several rounds: other work on the machine only adds. First it runs for a while: the compiler makes fast code only of
    /// what runs often.
    /// </summary>
    /// <returns>Milliseconds for one call of the work.</returns>
    protected static double Time(Action work, int rounds = 30)
    {
        for (long start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start).TotalSeconds < 0.5;)
        {
            work();
        }
        double best = double.PositiveInfinity;
        for (int i = 0; i < rounds; i++)
        {
            long start = Stopwatch.GetTimestamp();
            work();
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        return best;
    }

    /// <param name="known">The figure to stay near, or null where there is none.</param>
    /// <param name="why">Told where ours is more than a fifth above it; the known figure then ends in a number.</param>
    protected static void Tell(string what, double figure, string unit, string? known = null, string? why = null)
    {
        Console.WriteLine($"  {what,-64} {figure,10:0.###} {unit,-10} {(known is null ? "" : $"({known})")}");
        if (why is not null && figure > 1.2 * double.Parse(known!.Split(' ')[^1], CultureInfo.InvariantCulture))
        {
            Console.WriteLine($"      more, because {why}");
        }
    }
}
