/*
 * Starts a local world and the client in this process, times the way from the boot scene to the
 * terms of use, and then measures the launcher's four steps while nothing happens. The data
 * folder, the reachability and the server address are set before the first scene loads, since the
 * client is to start with them. The end takes everything down and gives the application its former
 * data folder back.
 */
using System.Diagnostics;
using Server;
using yxMobile;

namespace Bench;

/// <summary>The client's road to its first screen, and what its own frame costs while nothing happens.</summary>
internal sealed class ClientFigures : Measurement
{
    public override void Run()
    {
        string before = App.DataFolder;
        DirectoryInfo folder = Directory.CreateTempSubdirectory("bench");
        App.DataFolder = folder.FullName;
        Device.FixedReachability = Reachability.LocalNetwork;
        // The world starts on a pool thread while this one blocks, because the next line needs its
        // address.
        LocalWorld world = Task.Run(static () => LocalWorld.Start()).GetAwaiter().GetResult();
        ORV_url.LocalServer = world.Address;
        Host.Open("Bench", hidden: true);
        GameScenes.Register();

        long start = Stopwatch.GetTimestamp();
        Scene.Load(StartDownload.SceneName);
        // The loop gives up after 30 seconds, so a figure near 30,000 ms means that the screen did
        // not appear.
        while (UiRoot.Current?.Node.GetBelow<Kiyaku>() is null && Stopwatch.GetElapsedTime(start).TotalSeconds < 30)
        {
            Host.Frame(1 / 60.0);
        }
        Tell("from the boot scene to the terms of use", Stopwatch.GetElapsedTime(start).TotalMilliseconds, "ms");

        var launcher = Launcher.getInstance();
        void Frame()
        {
            launcher.postProcessEvent();
            launcher.processEvent();
            launcher.run();
            launcher.draw();
        }
        Tell("the game's own frame with all managers idle", Time(Frame), "ms", "below 0.5");
        long bytes = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 1000; i++)
        {
            Frame();
        }
        Tell("which allocates", (GC.GetAllocatedBytesForCurrentThread() - bytes) / 1000.0, "bytes", "0");

        Scene.Clear();
        Host.Close();
        Task.Run(async () => await world.DisposeAsync()).Wait();
        App.DataFolder = before;
        // The temporary folder goes last, when the scene, the window and the world that might use
        // it are closed.
        folder.Delete(recursive: true);
    }
}
