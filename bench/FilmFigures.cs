using System.Diagnostics;
using Scenes.Play;

namespace Bench;

/// <summary>What the whole process, the local world included, leaves to the collector while the player stands before the film board of the town.</summary>
internal sealed class FilmFigures : WorldMeasurement
{
    private const int Seconds = 20, FramesASecond = 60;

    public override void Run()
    {
        Host.Open("Bench", hidden: true);
        using (var play = new Playthrough(inStep: false))
        {
            play.TravelTo("town"); // where it begins stands the board
            TakeOverFrames();
            Play(Seconds); // what stands there is loaded, and the film has begun again once
            long before = GC.GetTotalAllocatedBytes(precise: true);
            List<double> frames = Play(Seconds);
            Tell("garbage beside the film board, of all threads", (GC.GetTotalAllocatedBytes(precise: true) - before) / 1e6 / Seconds, "MB a second", "0");
            Tell("    a usual frame allocates", Median([.. frames]), "bytes", "0");
        }
        Host.Close();
    }

    /// <summary>In real time, as a player has it.</summary>
    /// <returns>The bytes that each frame allocated on the main thread.</returns>
    private static List<double> Play(double seconds)
    {
        List<double> frames = new(Seconds * FramesASecond);
        for (long start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start).TotalSeconds < seconds;)
        {
            long frame = Stopwatch.GetTimestamp(), before = GC.GetAllocatedBytesForCurrentThread();
            GameFrame();
            EngineFrame();
            frames.Add(GC.GetAllocatedBytesForCurrentThread() - before);
            Thread.Sleep(TimeSpan.FromSeconds(Math.Max(0, 1.0 / FramesASecond - Stopwatch.GetElapsedTime(frame).TotalSeconds)));
        }
        return frames;
    }
}
