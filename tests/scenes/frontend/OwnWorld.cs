using Server;
using yxMobile;

namespace Scenes.Frontend;

/// <summary>A new player's machine and a world for it alone. Nothing of them is left for the next scene.</summary>
internal sealed class OwnWorld
{
    private readonly string _folderBefore = App.DataFolder;

    public OwnWorld(string language = "en")
    {
        SharedState.Reset();
        Device.Language = language == "zh-tw" ? "zh-TW" : language;
        App.DataFolder = Directory.CreateTempSubdirectory("own-world").FullName;
        Device.FixedReachability = Reachability.LocalNetwork;
        World = LocalWorld.Start().GetAwaiter().GetResult();
        ORV_url.LocalServer = World.Address;
        GameScenes.Register();
    }

    public LocalWorld World { get; }

    public void Leave()
    {
        Scene.Clear(keep: true);
        Task.Run(async () => await World.DisposeAsync()).Wait();
        SharedState.Reset();
        StoredSettings.Flush(); // or a worker writes into the folder while it is deleted
        string folder = App.DataFolder;
        App.DataFolder = _folderBefore;
        Directory.Delete(folder, recursive: true);
    }
}
