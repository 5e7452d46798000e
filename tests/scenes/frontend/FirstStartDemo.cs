using World;
using yxMobile;

namespace Scenes.Frontend;

/// <summary>The whole way of a new player from the start of the program to the news, against a world of its own.</summary>
public sealed class FirstStartDemo : Demo
{
    private LocalWorld? _world;

    public override void Build()
    {
        App.DataFolder = Directory.CreateTempSubdirectory("first-start").FullName;
        Device.FixedReachability = Reachability.LocalNetwork;
        _world = LocalWorld.Start().GetAwaiter().GetResult();
        ORV_url.LocalServer = _world.Address;
        GameScenes.Register();
        Step("boot", static () => Scene.Load(StartDownload.SceneName), 0.1);
        Step("terms of use", static () => { }, 3);
        Step("agree", static () => Terms.m_toggleAgree.Value = true);
        Step("sign in", static () => Terms.TapYesButton(), 1.5);
        Step("by keys", static () => RawInput.InjectPress(KeyCode.Down));
        Step("language", static () => Scene.Find("Language")!.Get<Button>()!.OnClick.Run());
        Step("language closed", static () => Scene.Find("CloseButton")!.Get<Button>()!.OnClick.Run());
        Step("guest", static () => Scene.Find("Guest")!.Get<Button>()!.OnClick.Run(), 1);
        Check("the news follow", static () => InstanceManager.getInstance().getInstance<GameDataSet>(INSTANCEID.GAMEDATASET)!.getGameMode() == GameDataSet.GAMEMODE.NEWS);
    }

    private static Kiyaku Terms => UiRoot.Current!.Node.GetBelow<Kiyaku>(true)!;
}
