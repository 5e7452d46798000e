using mainMode;
using Scenes.Frontend;
using yxMobile;

namespace Scenes.World;

/// <summary>The real client in each zone of the local world.</summary>
public sealed class ZonesDemo : Demo
{
    private OwnWorld? _world;

    private static GameDataSet Game => Services.Get<GameDataSet>(INSTANCEID.GAMEDATASET);

    public override void Build()
    {
        _world = new();
        Until("terms of use", static () => Scene.Load(StartDownload.SceneName), static () => UiRoot.Current?.Node.GetBelow<Kiyaku>(true) is not null);
        Until("sign in", static () =>
        {
            Kiyaku terms = UiRoot.Current!.Node.GetBelow<Kiyaku>(true)!;
            terms.m_toggleAgree.Value = true;
            terms.TapYesButton();
        }, static () => Scene.Find("Guest") is not null);
        Until("characters", static () => Press("Guest"), static () => Services.Find<ModeCharaSel2>(INSTANCEID.GAMEMODE_CHARASEL2)?.m_mode == ModeCharaSel2.CHRSEL_MODE.SELECT);
        Step("make one", static () => Press("Start"));
        Step("woman", static () => Press("Woman"));
        Until("arrived", static () => Press("Next"), static () => Game.getGameMode() == GameDataSet.GAMEMODE.MAIN);
        Step("meadow", static () => { }, 3);
    }

    public override void Leave() => _world!.Leave();

    private static void Press(string name) => Scene.Find(name)!.Get<Button>()!.OnClick.Run();
}
