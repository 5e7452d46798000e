/*
 * Drives a playthrough of the real client and tells how long path searches and changes of zone
 * take, and how much memory the changes leave behind. Run opens a hidden host and hands the same
 * playthrough to both parts, the searches first. Travels warms up, then lets Travel time each
 * change between two calls of Memory. Routes sends its searches through one local function, which
 * makes a new finder for each.
 */
using System.Diagnostics;
using Scenes.Play;
using Server;
using yxMobile;
using zq3d;

namespace Bench;

/// <summary>The real client as it goes from zone to zone, and a route across one.</summary>
internal sealed class ZoneFigures : Measurement
{
    /// <summary>Whole rounds through the three zones, so that memory is compared in the same one.</summary>
    private const int Changes = 21;

    public override void Run()
    {
        Host.Open("Bench", hidden: true);
        using (var play = new Playthrough(inStep: false))
        {
            Routes(play.World.Meadow);
            Travels(play);
        }
        Host.Close();
    }

    private static void Travels(Playthrough play)
    {
        IReadOnlyList<Zone> zones = play.World.Zones;
        for (int i = 1; i <= 2 * zones.Count; i++) // fetches them, and lets the caches fill
        {
            Travel(play, zones[i % zones.Count]);
        }
        (double heap, double process) = Memory(play);
        // The warm-up ended at index 0. As 21 is a multiple of three, the last change leads to
        // zones[21 % 3], index 0 again, so both memory figures belong to the same zone. Another
        // number of zones needs another value of Changes.
        double[] seconds = [.. Enumerable.Range(1, Changes).Select(i => Travel(play, zones[i % zones.Count]))];
        (double heapAfter, double processAfter) = Memory(play);
        Tell("into a cached zone", seconds.Order().ElementAt(Changes / 2), "s", "below 2");
        Tell("    at the longest", seconds.Max(), "s");
        Tell($"the heap grows over {Changes} changes of zone, from {heap:0} MB", heapAfter - heap, "MB", "0");
        Tell($"    the whole process, from {process:0} MB", processAfter - process, "MB");
    }

    private static void Routes(Zone meadow)
    {
        Vector3D south = new(meadow.Places["gate_hollow"].Position), north = new(meadow.Places["gate_town"].Position);
        Tell("a path across the meadow, not yet remembered",
            Search(StageMap.getAstarMap(), south, north), "ms", "below 2");

        AStarMap open = new();
        open.initialize(64, 64, [.. Enumerable.Repeat((byte)1, 64 * 64)]);
        Tell("    across the largest open zone", Search(open, new(100, 0, 100), new(Zone.Side - 100, 0, Zone.Side - 100)), "ms", "below 2");

        static double Search(AStarMapInterface? map, Vector3D from, Vector3D to)
        {
            AStar finder = new();
            return Time(() =>
            {
                finder.initialize(map, GameDataSet.CellSize);
                finder.searchRoute(from, to, slant: true);
            });
        }
    }

    /// <returns>Seconds from the server's word until the player stands there.</returns>
    private static double Travel(Playthrough play, Zone zone)
    {
        long start = Stopwatch.GetTimestamp();
        play.OnServer(me => me.TravelTo(zone, zone.Start));
        play.Until(() => play.IsInWorld && play.Game.m_zoneId == zone.Id);
        // Read before the extra run, so that waiting for the other characters is not counted.
        double seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        play.Run(1); // the other characters arrive
        return seconds;
    }

    /// <returns>Megabytes.</returns>
    private static (double Heap, double Process) Memory(Playthrough play)
    {
        GC.Collect();
        // Objects with finalizers outlive the first collection. Once their finalizers have run,
        // the second one can free them.
        GC.WaitForPendingFinalizers();
        play.Run();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        return (GC.GetTotalMemory(true) / 1e6, Environment.WorkingSet / 1e6);
    }
}
