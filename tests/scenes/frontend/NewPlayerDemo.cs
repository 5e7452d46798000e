using World;
using yxMobile;

namespace Scenes.Frontend;

/// <summary>A new player's whole way to a character and to the zone's loading bar, with the screens that they see.</summary>
public sealed class NewPlayerDemo : Demo
{
    private LocalWorld? _world;

    private static GameDataSet Game => InstanceManager.getInstance().getInstance<GameDataSet>(INSTANCEID.GAMEDATASET)!;

    public override void Build()
    {
        App.DataFolder = Directory.CreateTempSubdirectory("new-player").FullName;
        Device.FixedReachability = Reachability.LocalNetwork;
        _world = LocalWorld.Start().GetAwaiter().GetResult();
        ORV_url.LocalServer = _world.Address;
        GameScenes.Register();
        Step("boot", static () => Scene.Load(StartDownload.SceneName), 3);
        Step("agree", static () =>
        {
            Kiyaku terms = UiRoot.Current!.Node.GetBelow<Kiyaku>(true)!;
            terms.m_toggleAgree.Value = true;
            terms.TapYesButton();
        }, 1.5);
        Step("guest", static () => Press("Guest"), 4);
        Step("no character yet", static () => { }, 2);
        Step("make one", static () => Press("Start"), 0.6);
        Step("body", static () => Press("Own"), 1.5);
        Step("face", static () => Press("Next"), 0.6);
        Step("hair", static () => Press("Next"), 0.6);
        Step("class", static () => Press("Next"), 1);
        Step("wizard", static () => Press("Option3"), 1);
        Step("name", static () => Press("Next"), 0.6);
        Step("named", static () => Press("RandomName"), 0.6);
        Step("ready", static () => Press("Next"), 0.6);
        Step("glad", static () => Press("Next"), 1.2);
        Step("on the way", static () => { }, 2);
        Check("the zone is on its way", static () => Game.getGameMode() is GameDataSet.GAMEMODE.ZONELOGIN or GameDataSet.GAMEMODE.ZONEINITIALIZE or GameDataSet.GAMEMODE.MAIN);
        Step("back at the characters", static () => Game.setGameMode(GameDataSet.GAMEMODE.GRAPHICTITLE, "demo"), 5);
        Check("the character is there", static () => Scene.Find("Slot1") is not null);
    }

    private static void Press(string name) => Scene.Find(name)!.Get<Button>()!.OnClick.Run();
}
