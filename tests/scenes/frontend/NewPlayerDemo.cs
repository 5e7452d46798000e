/*
 * Takes a new player from the terms to a character called Mira and on to the zone's loading, then
 * back to the character selection for the second server, the delete question and the options.
 * Buttons are run by node name through their click handlers, without pointer or focus. Where the
 * game needs time, an Until holds the next step back until a state is reached.
 */
using mainMode;
using yxMobile;

namespace Scenes.Frontend;

/// <summary>A new player's whole way from the sign-in to a character and to the zone's loading bar, against a world of its own.</summary>
public sealed class NewPlayerDemo : Demo
{
    private OwnWorld? _world;

    private static GameDataSet? Game => InstanceManager.getInstance().getInstance<GameDataSet>(INSTANCEID.GAMEDATASET);

    /// <summary>
    /// Can be polled before the mode exists: a missing instance gives null, which does not equal
    /// SELECT.
    /// </summary>
    private static bool CanChoose =>
        InstanceManager.getInstance().getInstance<ModeCharaSel2>(INSTANCEID.GAMEMODE_CHARASEL2)?.m_mode == ModeCharaSel2.CHRSEL_MODE.SELECT;

    public override void Build()
    {
        _world = new(Sample.Language);
        Until("terms of use", static () => Scene.Load(StartDownload.SceneName), static () => UiRoot.Current?.Node.GetBelow<Kiyaku>(true) is not null);
        Until("sign in", static () =>
        {
            Kiyaku terms = UiRoot.Current!.Node.GetBelow<Kiyaku>(true)!;
            terms.m_toggleAgree.Value = true;
            terms.TapYesButton();
        }, static () => Scene.Find("Guest") is not null);
        Until("no character yet", static () => Press("Guest"), static () => CanChoose);
        Step("make one", static () => Press("Start"));
        // Waits until the model is drawn, not just until the page is open; a missing view or model
        // counts as not drawn.
        Until("body", static () => Press("Own"), static () => UiRoot.Current!.Node.GetBelow<CharaViewRender>()?.getViewModel()?.isDrawn() == true);
        Step("face", static () => Press("Next"));
        Step("hair", static () => Press("Next"));
        Step("class", static () => Press("Next"));
        Step("wizard", static () => Press("Option3"), 1);
        Step("name", static () => Press("Next"));
        // Hands the name straight to the window as the result of a text input, so no typing is
        // needed.
        Step("named", static () => Game!.m_charaMakeWindow.resultInputText(result: true, CCharaMakeWindow.CREATENAME_INPUT_TEXT_ID, param: 0, "Mira"));
        Step("ready", static () => Press("Next"));
        Step("setting out", static () => Press("Next"), 1);
        // The condition is an assignment: Draws takes the result of the comparison and passes it
        // on. Drawing stays off while the mode is another one, and comes back in the same call
        // that ends the wait.
        Until("on the way", static () => FrameLoop.Draws = false, static () => FrameLoop.Draws = Game!.getGameMode() == GameDataSet.GAMEMODE.ZONEINITIALIZE);
        Until("back at the characters", static () => Game!.setGameMode(GameDataSet.GAMEMODE.GRAPHICTITLE, "demo"),
            static () => CanChoose && Scene.Find("Slot1") is not null);
        Step("they are there", static () => { }, 1);
        Step("servers", static () => Press("Server"));
        Until("on the second", static () => Press("Server1"), static () => CanChoose);
        Step("delete?", static () => Press("Delete"));
        Step("rather not", static () => Press("DeleteBack"));
        Step("options", static () => Press("Option"));
    }

    public override void Leave() => _world!.Leave();

    private static void Press(string name) => Scene.Find(name)!.Get<Button>()!.OnClick.Run();
}
