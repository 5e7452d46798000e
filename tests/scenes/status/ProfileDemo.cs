using drawLib;
using Scenes.Menu;
using Scenes.Play;
using Server;
using yxMobile;

namespace Scenes.Status;

/// <summary>The own status with a new comment; then another player's, and one who is offline.</summary>
public sealed class ProfileDemo : PlayDemo
{
    protected override string Language => Sample.Language;

    private CPlayerStatusWindow Window => Play.Game.m_PlayerStatusWindow;

    protected override void Steps()
    {
        Act("the own status", () =>
        {
            Play.OpenMenu();
            Play.ClickEntry(MenuIds.Character);
            Play.ClickEntry(MenuIds.Status);
            UntilModelShows();
        });
        Act("help", () => Click("Help"));
        Act("details", () =>
        {
            Press(KeyCode.Escape);
            Press(KeyCode.E);
        });
        Act("equipment", () => Press(KeyCode.E));
        Act("garments", () => Click("Next"));
        Act("potentials", () =>
        {
            Play.Game.m_myStatus.m_potentialSkillDataList =
                [new() { m_skillName = "Dawn edge", m_skillExposition = "Near a lantern, attack rises by 8% for ten seconds.", m_iconId = 3 }];
            Click("Next");
            Click("Next");
        });
        Act("a comment is written", () =>
        {
            Click("Edit");
            RawInput.InjectText("Hello, road!");
            Play.Run(0.2);
            Press(KeyCode.Return);
            RawInput.InjectText("Looking for a party.");
            Play.Run(0.2);
        });
        Act("closing asks", () => Click(Window.View!.Window.CloseButton!.Node.Name));
        Act("it is saved", () =>
        {
            Press(KeyCode.Return);
            Play.Until(() => !Window.isOpenLayer(), seconds: 10);
            Play.Run(0.3);
            Play.BackToField();
        });
        Check("the server has it", () => Play.OnServer(static me => me.State<Profile>().Comment) == "Hello, road!\nLooking for a party.");
        Act("another player", () =>
        {
            int id = Play.OnServer(static me => me.Zone.All.OfType<Traveller>().MinBy(me.Distance)!.Id);
            Play.Game.openPlayerStatusWindow(id, forcedOffline: false, fPartyWindow: false);
            UntilModelShows();
        });
        Act("what the other wears", () => Press(KeyCode.Q));
        Act("offline", () =>
        {
            Play.BackToField();
            Play.Game.openPlayerStatusWindowOffline("account-7", "Beryl");
            Play.Run(0.4);
        });
        Act("unknown", () =>
        {
            Play.BackToField();
            Play.Game.openPlayerStatusWindow(int.MaxValue, forcedOffline: false, fPartyWindow: false);
            Play.Until(Play.Game.m_InfoDlgMan.isOpenDialog, seconds: 10);
            Play.Run(0.4);
        });
        Check("the window has closed", () => !Window.isOpenLayer());
    }

    private void UntilModelShows()
    {
        Play.Until(static () => Playthrough.Find<ProfileModel>()?.Render.getViewModel()?.isModelAndTextureCreated() == true, seconds: 20);
        Play.Run(0.6);
    }

    private void Press(KeyCode key)
    {
        Play.Press(key);
        Play.Run(0.4);
    }

    private void Click(string name)
    {
        List<Button> buttons = [];
        Window.View!.Node.CollectBelow(buttons);
        Play.Click(buttons.First(button => button.Node.Name == name).Node);
        Play.Run(0.4);
    }
}
