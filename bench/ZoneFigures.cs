using System.Diagnostics;
using Scenes.Frontend;
using Server;
using yxMobile;
using zq3d;

namespace Bench;

/// <summary>The real client as it goes from zone to zone, and a route across one.</summary>
internal sealed class ZoneFigures : Measurement
{
    private const int Changes = 20;

    private static GameDataSet Game => Services.Get<GameDataSet>(INSTANCEID.GAMEDATASET);

    private static bool IsInWorld => Game.getGameMode() == GameDataSet.GAMEMODE.MAIN && Game.m_progBar.isComplete();

    public override void Run()
    {
        Host.Open("Bench", hidden: true);
        var own = new OwnWorld();
        Character me = own.Enter(Frame);
        Until(static () => IsInWorld);
        Routes(me.Zone);

        IReadOnlyList<Zone> zones = own.World.Zones;
        for (int i = 1; i <= 2 * zones.Count; i++) // fetches them, and lets the caches fill
        {
            Travel(me, zones[i % zones.Count]);
        }
        (double heap, double process) = Memory();
        double[] seconds = [.. Enumerable.Range(1, Changes + 1).Select(i => Travel(me, zones[i % zones.Count]))]; // ends where it began
        (double heapAfter, double processAfter) = Memory();
        Tell("into a cached zone", seconds.Order().ElementAt(Changes / 2), "s", "below 2");
        Tell("    at the longest", seconds.Max(), "s");
        Tell($"the heap grows over {seconds.Length} changes of zone, from {heap:0} MB", heapAfter - heap, "MB", "0");
        Tell($"    the whole process, from {process:0} MB", processAfter - process, "MB");
        own.Leave();
        Host.Close();
    }

    private static void Frame() => Host.Frame(1 / 60.0);

    private static void Until(Func<bool> holds)
    {
        for (long start = Stopwatch.GetTimestamp(); !holds(); Frame())
        {
            if (Stopwatch.GetElapsedTime(start).TotalSeconds > 60)
            {
                throw new TimeoutException($"The client stays in {Game.getGameMode()}.");
            }
        }
    }

    private static void Routes(Zone meadow)
    {
        Vector3D south = new(meadow.Places["gate_hollow"].Position), north = new(meadow.Places["gate_town"].Position);
        Tell("a path across the meadow, not yet remembered", Search(Services.Get<IORV3DStageMap>(INSTANCEID.STAGEMAP_MANAGER).getAstarMap(), south, north), "ms", "below 2");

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
    private static double Travel(Character me, Zone zone)
    {
        long start = Stopwatch.GetTimestamp();
        lock (zone.World.Gate)
        {
            me.TravelTo(zone, zone.Start);
        }
        Until(() => IsInWorld && Game.m_zoneId == zone.Id);
        double seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        Until(() => Stopwatch.GetElapsedTime(start).TotalSeconds > seconds + 1); // the characters arrive
        return seconds;
    }

    /// <returns>Megabytes.</returns>
    private static (double Heap, double Process) Memory()
    {
        GC.Collect();
        GC.WaitForPendingFinalizers();
        Frame();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        return (GC.GetTotalMemory(true) / 1e6, Environment.WorkingSet / 1e6);
    }
}
