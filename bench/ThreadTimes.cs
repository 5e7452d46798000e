using System.Diagnostics;
using System.Globalization;

namespace Bench;

/// <summary>
/// How long this thread has worked, and waited for a processor that others had, in milliseconds. What is left of the time on the clock it stood
/// still: for the collector, or for the renderer's threads. Only Linux tells; elsewhere all time counts as work.
/// </summary>
internal readonly record struct ThreadTimes(double Clock, double Worked, double Queued, double Collected)
{
    public double StoodStill => Clock - Worked - Queued;

    public static ThreadTimes Now()
    {
        double clock = Stopwatch.GetTimestamp() * 1000.0 / Stopwatch.Frequency, collected = GC.GetTotalPauseDuration().TotalMilliseconds;
        if (!OperatingSystem.IsLinux())
        {
            return new(clock, clock, 0, collected);
        }
        string[] nanoseconds = File.ReadAllText("/proc/thread-self/schedstat").Split(' ');
        return new(clock, Read(nanoseconds[0]), Read(nanoseconds[1]), collected);

        static double Read(string number) => long.Parse(number, CultureInfo.InvariantCulture) / 1e6;
    }

    public static ThreadTimes operator -(ThreadTimes a, ThreadTimes b) =>
        new(a.Clock - b.Clock, a.Worked - b.Worked, a.Queued - b.Queued, a.Collected - b.Collected);
}
