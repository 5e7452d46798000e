/*
 * Walks a new player from boot through the terms, sign-in, language and settings to the news mode.
 * Build makes an OwnWorld first, because all the steps play against it, and Leave tears it down.
 * The views are looked up anew whenever they are needed.
 */
using yxMobile;

namespace Scenes.Frontend;

/// <summary>The whole way of a new player from the start of the program to the news, against a world of its own.</summary>
public sealed class FirstStartDemo : Demo
{
    private OwnWorld? _world;

    public override void Build()
    {
        _world = new(Sample.Language);
        Step("boot", static () => Scene.Load(StartDownload.SceneName), 0.1);
        Until("terms of use", static () => { }, static () => Terms is not null);
        Step("they are open", static () => { }, 1);
        Step("no browser opens the full terms", static () =>
        {
            // The hook answers false for whatever it is given, so TapTerms ends in a notice, which
            // the next step has to close.
            App.Browser = static _ => false;
            Terms!.TapTerms();
        });
        Step("the notice is closed", static () =>
        {
            // The hook is static and would go on answering in later steps, so it is taken away
            // here.
            App.Browser = null;
            UiRoot.Current!.Node.GetBelow<Dialog_Base>()!.Close();
        });
        Step("agree", static () => Terms!.m_toggleAgree.Value = true);
        Until("sign in", static () => Terms!.TapYesButton(), static () => Scene.Find("Guest") is not null);
        Step("it is open", static () => { }, 1);
        Step("by keys", static () => RawInput.InjectPress(KeyCode.Down));
        Step("language", static () => Scene.Find("Language")!.Get<Button>()!.OnClick.Run());
        Step("language closed", static () => Scene.Find("CloseButton")!.Get<Button>()!.OnClick.Run());
        Step("settings", static () => Scene.Find("Option")!.Get<Button>()!.OnClick.Run());
        Step("the next page by a key", static () => RawInput.InjectPress(KeyCode.E));
        // With the settings closed this compares null with 1, which is false, so the check fails
        // instead of throwing.
        Check("it is shown", static () => Settings?.Tabs.Chosen == 1);
        Step("the way back", static () => RawInput.InjectPress(KeyCode.Escape));
        Check("they are closed", static () => Settings is null);
        Until("the news follow", static () => Scene.Find("Guest")!.Get<Button>()!.OnClick.Run(),
            static () => Game.getGameMode() == GameDataSet.GAMEMODE.NEWS);
    }

    public override void Leave() => _world!.Leave();

    private static OptionsView? Settings => UiRoot.Current?.Node.GetBelow<OptionsView>();

    private static Kiyaku? Terms => UiRoot.Current?.Node.GetBelow<Kiyaku>(true);
}
