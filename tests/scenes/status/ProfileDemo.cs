/*
 * Walks through the status window in its forms: the player's own with pages, help and an edited
 * comment, then another player's, an offline one and an unknown one. Steps keeps the window open
 * from one act to the next, and UntilModelShows holds it back until the figure has loaded. Click
 * here searches only the status window and does not wait, so a step must leave time for a button
 * to appear. The saved comment is checked on the server.
 */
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
            // The first key closes the help, since E should turn the page of the window below.
            Press(KeyCode.Escape);
            Press(KeyCode.E);
        });
        Act("equipment", () => Press(KeyCode.E));
        Act("a piece of it", () =>
        {
            // Called directly instead of clicking the slot; Right then moves on from this piece.
            Window.OnClickEquip(0);
            Play.Run(0.5);
        });
        Act("the next one", () => Click("Right"));
        Act("garments", () =>
        {
            Press(KeyCode.Escape);
            Click("Next");
        });
        Act("potentials", () =>
        {
            // Put in on the client before the page is reached. The second name repeats 19
            // characters eight times, 159 with the spaces between, to try a text too long for one
            // line, and it has no description.
            Play.Game.m_myStatus.m_potentialSkillDataList =
                [new() { m_skillName = "Dawn edge", m_skillExposition = "Near a lantern, attack rises by 8% for ten seconds.", m_iconId = 3 },
                new() { m_skillName = string.Join(' ', Enumerable.Repeat("A name that runs on", 8)), m_iconId = 4 }];
            Click("Next");
            Click("Next");
        });
        Act("a comment is written", () =>
        {
            Click("Edit");
            RawInput.InjectText("Hello, road!");
            Play.Run(0.2);
            // Return breaks the line while the field has the focus; the check expects \n at this
            // place.
            Press(KeyCode.Return);
            RawInput.InjectText("Looking for a party.");
            Play.Run(0.2);
        });
        // The comment is unsaved, so closing brings a question, which Return answers in the next
        // step.
        Act("closing asks", () => Click(Window.View!.Window.CloseButton!.Node.Name));
        Act("it is saved", () =>
        {
            Press(KeyCode.Return);
            // The window goes only after the saving, so its end is awaited before the server is
            // asked.
            Play.Until(() => !Window.isOpenLayer(), seconds: 10);
            Play.Run(0.3);
            Play.BackToField();
        });
        Check("the server has it", () => Play.OnServer(static me => me.State<Profile>().Comment) == "Hello, road!\nLooking for a party.");
        Act("another player, with name codes", () =>
        {
            // Set before the window opens, as the check looks for the code in it.
            Options.Set(GameOptionDataSet.SaveData.ID_DISP_NAME_ID, 1);
            ClickOnTraveller();
            UntilModelShows();
        });
        // Four hex digits at least, so an id of 300 would show as (012C).
        Check("the name code shows", () => Scene.Find("NameCode")?.Get<Label>()!.Text == $"({Play.Game.m_StatusShow.GetCharacterID():X4})");
        Check("and the portrait", static () => Playthrough.Find<AvatarControl>()!.Node.Child("Image")!.ActiveInScene);
        Act("what the other can do", () => Press(KeyCode.E));
        // These values come from another player's data, and a zero would mean that one was not
        // filled in.
        Check("no value is missing", () => Play.Game.m_StatusShow is { } other
            && Array.TrueForAll([other.GetHit(), other.GetHeal(), other.GetAvoid(), other.GetPCrit(), other.GetMCrit()], static value => value > 0));
        Act("what the other wears", () => Press(KeyCode.E));
        Act("back in the field", () =>
        {
            Press(KeyCode.Escape);
            Play.Run(1);
        });
        // The window uses a camera of its own for the figure and has to give it back.
        Check("the camera is the player's", () => !Window.isOpenLayer() && Play.Game.getEventCameraId() == GameDataSet.EVENTCAMERA_ID_NONE);
        Act("offline", () =>
        {
            Play.Game.openPlayerStatusWindowOffline("account-7", "Beryl");
            Play.Run(0.4);
        });
        Act("unknown", () =>
        {
            Play.BackToField();
            // An id that nobody has: a dialog must come up and the status window must not stay.
            Play.Game.openPlayerStatusWindow(int.MaxValue, forcedOffline: false);
            Play.Until(Play.Game.m_InfoDlgMan.isOpenDialog, seconds: 10);
            Play.Run(0.4);
        });
        Check("the window has closed", () => !Window.isOpenLayer());
    }

    /// <summary>A click chooses the player, and one on the chosen player asks.</summary>
    private void ClickOnTraveller()
    {
        Traveller other = Play.OnServer(static me => me.Zone.All.OfType<Traveller>().MinBy(me.Distance)!);
        // Stands a little aside, so a traveller at (100, 0, 200) puts the player at (70, 0, 150).
        // The model must exist before it can be clicked.
        Play.JumpTo(other.Position - new Vector3(30, 0, 50));
        Play.Until(() => Play.Objects.getObject(other.Group, other.Id)?.m_sprite?.isModelCreatedAll() == true);
        // Stops after the first click if the window is already open, as when the traveller was
        // chosen before.
        for (int click = 0; click < 2 && !Window.isOpenLayer(); click++)
        {
            Play.Click(Play.Objects.getObject(other.Group, other.Id)!);
            Play.Run(0.4);
        }
    }

    private void UntilModelShows()
    {
        // The avatar is looked up only once the model is ready, because && stops earlier; it must
        // exist by then.
        Play.Until(static () => Playthrough.Find<CharaViewRenderPanel>()?.getViewModel()?.isModelAndTextureCreated() == true
            && !Playthrough.Find<AvatarControl>()!.Node.Child("Loading")!.ActiveInScene, seconds: 20);
        Play.Run(0.6);
    }

    /// <summary>
    /// Goes through the buttons below the window, so equal names elsewhere do not matter. First
    /// throws if there is none of this name.
    /// </summary>
    private void Click(string name)
    {
        List<Button> buttons = [];
        Window.View!.Node.CollectBelow(buttons);
        Play.Click(buttons.First(button => button.Node.Name == name).Node);
        Play.Run(0.4);
    }
}
