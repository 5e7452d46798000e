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

    /// <returns>The longest frame, and the one in which the game's own part worked longest.</returns>
    protected static (ThreadTimes Frame, ThreadTimes Game) WaitForModels(DrawObjectManager objects, int count)
    {
        ThreadTimes longest = default, longestGame = default;
        for (long start = Stopwatch.GetTimestamp(); objects.getCharaListNum() < count || objects.m_needLoadModelNum > 0;)
        {
            ThreadTimes before = ThreadTimes.Now();
            GameFrame();
            ThreadTimes game = ThreadTimes.Now() - before;
            longestGame = game.Worked > longestGame.Worked ? game : longestGame;
            EngineFrame();
            ThreadTimes frame = ThreadTimes.Now() - before;
            longest = frame.Clock > longest.Clock ? frame : longest;
            if (Stopwatch.GetElapsedTime(start).TotalSeconds > 120)
            {
                throw new TimeoutException($"{objects.getCharaListNum()} of {count} characters came, {objects.m_needLoadModelNum} without their models.");
            }
        }
        return (longest, longestGame);
    }

    /// <summary>Runs in real time, which the limits on loading need, and goes on from where the driver's clock stands.</summary>
    private sealed class ClockFrom(DateTimeOffset start) : TimeProvider
    {
        private readonly TimeSpan _ahead = start - DateTimeOffset.UtcNow;

        public override DateTimeOffset GetUtcNow() => DateTimeOffset.UtcNow + _ahead;
    }
}
