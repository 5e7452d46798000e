/*
 * Compares a full client frame among a hundred characters with a frame of the same view built by
 * hand. MeasureClient plays against the server, waits until the models are there, measures the
 * arrival and the steady state, and notes camera and places in a View. MeasureBare then sets up
 * the meadow, the camera and the figures from that View and runs only the engine's frame. The
 * ratio of the two medians shows what the game adds. Both use the one window that Run opens.
 */
using System.Diagnostics;
using Scenes.Play;
using Scenes.World;
using Server;
using yxMobile;

namespace Bench;

/// <summary>The real client in the meadow while a hundred characters arrive and walk about, beside the same picture without the game.</summary>
internal sealed class CrowdFigures : WorldMeasurement
{
    private const int Characters = 100, Frames = 300;

    public override void Run()
    {
        Host.Open("Bench", hidden: true);
        (double whole, View view) = MeasureClient();
        // The client must have been measured before, because the bare picture is built from its
        // view. 10 ms against 8 ms gives 1.25.
        Tell("the whole frame against the bare one", whole / MeasureBare(view), "times", "at most 1.25");
        Scene.Clear();
        Host.Close();
    }

    /// <returns>Milliseconds of the whole frame, and what it showed.</returns>
    private static (double Whole, View View) MeasureClient()
    {
        DrawObjectManager.NoLimitProcessFlag = true; // a slow card would draw fewer
        using var play = new Playthrough(inStep: false);
        TakeOverFrames();
        DrawObjectManager objects = play.Objects;
        // One being of the zone is left out of the count. Only the difference is gathered later:
        // with 12 inhabitants 88 arrive, and the wait is for 100 in all.
        int inhabitants = play.OnServer(static me => me.Zone.All.Count - 1);
        WaitForModels(objects, inhabitants);
        // The wait and this rest keep the loading of the first inhabitants out of the figures for
        // the arrival.
        Rest();

        play.OnServer(me => CrowdCommand.Gather(me, Characters - inhabitants));
        (ThreadTimes longest, ThreadTimes game) = WaitForModels(objects, Characters);
        Tell($"longest frame while {Characters} characters arrive", longest.Clock, "ms", "below 50");
        Tell("    of it the main thread worked", longest.Worked, "ms");
        Tell("    waited for a processor that others had", longest.Queued, "ms");
        Tell("    waited for the renderer's threads and the collector", longest.StoodStill, "ms");
        Tell("    the collector's part", longest.Collected, "ms");
        Tell("the most that the game's own work took of a frame", game.Worked, "ms", "below 5");
        Tell("    the collector's part", game.Collected, "ms");
        double whole = MeasureGame();

        DrawObjectManager.NoLimitProcessFlag = false;
        Camera camera = Camera.Main!;
        // The places are copied into an array here, while the characters still exist. The
        // playthrough is disposed when the method returns.
        Vector3[] places = [.. Enumerable.Range(0, Characters).Select(i => objects.getCharaByIndex(i)!.getTransform()!.Position)];
        return (whole, new(camera.Node.Position, camera.Node.Rotation, camera.Fov, places));
    }

    /// <summary>So long that the game has tidied the memory, as it does for a player who stands still.</summary>
    private static void Rest()
    {
        for (long start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start).TotalSeconds < 6;)
        {
            GameFrame();
            EngineFrame();
        }
    }

    /// <returns>Milliseconds of the whole frame.</returns>
    private static double MeasureGame()
    {
        double[] game = new double[Frames], whole = new double[Frames], bytes = new double[Frames];
        // Runs 600 frames for 300 results. The warm-up frames all write to slot 0, and frame 0
        // then overwrites it, so none of them reaches the median.
        for (int i = -Frames; i < Frames; i++)
        {
            int at = Math.Max(0, i); // the first half only warms up
            long before = GC.GetAllocatedBytesForCurrentThread();
            game[at] = Milliseconds(GameFrame);
            // The two parts are timed one after the other and added, which leaves the bookkeeping
            // between them out.
            whole[at] = game[at] + Milliseconds(EngineFrame);
            bytes[at] = GC.GetAllocatedBytesForCurrentThread() - before;
        }
        Tell($"the game's own work with {Characters} characters", Median(game), "ms", "at most 2");
        Tell("    in its longest frame, images and all", game.Max(), "ms");
        Tell("a usual frame allocates", Median(bytes), "bytes", "0");
        // The share of frames with any allocation: 3 of 300 give 1 %. It tells of rare ones that
        // the median above hides.
        Tell("    frames that do, for messages and new routes", 100.0 * bytes.Count(static b => b > 0) / Frames, "%");
        Tell($"the whole frame, {DrawStats.Triangles} triangles in {DrawStats.Calls} calls", Median(whole), "ms");
        return Median(whole);
    }

    /// <summary>
    /// There is no warm-up here. The median of 300 frames keeps a few slow first ones from
    /// counting.
    /// </summary>
    private static double MeasureBare(View view)
    {
        BuiltIn.Load<Node>("meadow")!.Copy();
        (SceneLook.FogStart, SceneLook.FogEnd) = (1000, 15500);
        SceneLook.ShadowFocus = Scene.Find("player_0");
        // Position, turn and field of view come from the client's camera, so that both pictures
        // show the same section.
        new Node("camera") { Position = view.Eye, Rotation = view.Turn }.Add(new Camera { IsMain = true, Clear = ClearMode.Sky, Fov = view.Fov, Near = 5, Far = 40000 });
        foreach ((int index, Vector3 place) in view.Places.Index())
        {
            Cast.Person(index, "walk", place, index * 47);
        }
        double bare = Median([.. Enumerable.Range(0, Frames).Select(static _ => Milliseconds(EngineFrame))]);
        Tell($"the bare zone and figures, {DrawStats.Triangles} triangles in {DrawStats.Calls} calls", bare, "ms");
        return bare;
    }

    /// <summary>
    /// What the bare picture needs of the client's, held as plain values so that it outlives the
    /// playthrough.
    /// </summary>
    private sealed record View(Vector3 Eye, Quaternion Turn, float Fov, Vector3[] Places);
}
