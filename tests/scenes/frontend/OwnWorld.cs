using Server;
using yxMobile;

namespace Scenes.Frontend;

/// <summary>A new player's machine and a world for it alone. Nothing of them is left for the next scene.</summary>
internal sealed class OwnWorld
{
    private readonly string _folderBefore = App.DataFolder;
    private readonly LocalWorld _world;

    public OwnWorld(string language = "en")
    {
        SharedState.Reset();
        Device.Language = language == "zh-tw" ? "zh-TW" : language;
        App.DataFolder = Directory.CreateTempSubdirectory("own-world").FullName;
        Device.FixedReachability = Reachability.LocalNetwork;
        _world = LocalWorld.Start().GetAwaiter().GetResult();
        ORV_url.LocalServer = _world.Address;
        GameScenes.Register();
    }

    public void Leave()
    {
        Scene.Clear(keep: true);
        Task.Run(async () => await _world.DisposeAsync()).Wait();
        SharedState.Reset();
        string folder = App.DataFolder;
        App.DataFolder = _folderBefore;
        Directory.Delete(folder, recursive: true);
    }
}
