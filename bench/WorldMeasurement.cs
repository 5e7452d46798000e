using System.Diagnostics;
using yxMobile;

namespace Bench;

/// <summary>Measures the real client in the world.</summary>
internal abstract class WorldMeasurement : Measurement
{
    private const double Seconds = 1 / 60.0;

    /// <summary>From now on the game is driven from here, so that its part of the frame can be told from the engine's.</summary>
    protected static void TakeOverFrames()
    {
        wrap.JavaSystem.Source = new ClockFrom(wrap.JavaSystem.Source.GetUtcNow());
        Scene.Find(GameLoop.ObjectName)!.Get<GameLoop>()!.Enabled = false;
    }

    protected static void GameFrame()
    {
        var launcher = Launcher.getInstance();
        launcher.postProcessEvent();
        launcher.processEvent();
        launcher.run();
        launcher.draw();
        zq3d.Mem.Recycle();
    }

    protected static void EngineFrame()
    {
        Host.Frame(Seconds);
        Gpu.Gl!.Finish();
    }

    protected static double Milliseconds(Action work)
    {
        long start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    protected static double Median(double[] times) => times.Order().ElementAt(times.Length / 2);

    /// <returns>Milliseconds of the longest frame, of the game's longest part in one, and of the collector's.</returns>
    protected static (double Whole, double Game, double Pause) WaitForModels(DrawObjectManager objects, int count)
    {
        double longest = 0, longestGame = 0, longestPause = 0;
        for (long start = Stopwatch.GetTimestamp(); objects.getCharaListNum() < count || objects.m_needLoadModelNum > 0;)
        {
            TimeSpan paused = GC.GetTotalPauseDuration();
            double game = Milliseconds(GameFrame);
            longestGame = Math.Max(longestGame, game);
            longest = Math.Max(longest, game + Milliseconds(EngineFrame));
            longestPause = Math.Max(longestPause, (GC.GetTotalPauseDuration() - paused).TotalMilliseconds);
            if (Stopwatch.GetElapsedTime(start).TotalSeconds > 120)
            {
                throw new TimeoutException($"{objects.getCharaListNum()} of {count} characters came, {objects.m_needLoadModelNum} without their models.");
            }
        }
        return (longest, longestGame, longestPause);
    }

    /// <summary>Runs in real time, which the limits on loading need, and goes on from where the driver's clock stands.</summary>
    private sealed class ClockFrom(DateTimeOffset start) : TimeProvider
    {
        private readonly TimeSpan _ahead = start - DateTimeOffset.UtcNow;

        public override DateTimeOffset GetUtcNow() => DateTimeOffset.UtcNow + _ahead;
    }
}
