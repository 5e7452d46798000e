/*
 * Goes from the terms of use through a guest's sign-in to making a character, then returns to the
 * list with two characters and an event, all against a world of its own. One body file is lost on
 * purpose, to show how the preview copes and recovers. Until starts something and waits for its
 * condition, while Step lets some time pass. The steps build on each other: AddCharacters needs
 * the signed-in account, and the slots clicked later need its characters.
 */
using mainMode;
using Scenes.Widgets;
using Server;
using yxMobile;
using static mainMode.ModeCharaSel2;

namespace Scenes.Frontend;

/// <summary>Turning a character and typing its name, and what the list shows on rarer days: an event, a lost model, the challenge map.</summary>
public sealed class CharactersByHandDemo : Demo
{
    private const string WomansBody = "MI500010";

    /// <summary>Without pictures the screen is smaller, so places follow its size.</summary>
    private static Vector2 OnCharacter => Play.Playthrough.At(900, 360);

    private OwnWorld? _world;
    private float _turnBefore;

    private static ModeCharaSel2? Selection => Services.Find<ModeCharaSel2>(INSTANCEID.GAMEMODE_CHARASEL2);

    /// <summary>
    /// Also false while there is no selection screen at all, so it can be asked during loading.
    /// </summary>
    private static bool CanChoose => Selection?.m_mode == CHRSEL_MODE.SELECT;

    private static CharaViewCameraRender Preview => Find<CharaViewCameraRender>()!;

    /// <summary>
    /// Either direction counts: from 10 to 35 is a turn, from 10 to 28 is not.
    /// </summary>
    private bool HasTurned => Math.Abs(Preview.m_rotModel.Y - _turnBefore) > 20;

    public override void Build()
    {
        _world = new();
        // Set before the first scene loads, so the file is missing from the start.
        _world.World.Faults.LostFile = WomansBody;
        Until("terms of use", static () => Scene.Load(StartDownload.SceneName), static () => Find<Kiyaku>() is { IsOn: true });
        Until("sign in", static () =>
        {
            Find<Kiyaku>()!.m_toggleAgree.Value = true;
            Find<Kiyaku>()!.TapYesButton();
        }, static () => Scene.Find("Guest") is not null);
        Until("no character yet", static () => Press("Guest"), static () => CanChoose);
        Step("make one", static () => Click("Start"));
        Until("of one's own", static () => Click("Own"), static () => Find<CharaViewRender>()?.getViewModel()?.isDrawn() == true);
        Turning();
        Step("a body that cannot be fetched", static () => Click("Option1"), 2);
        Step("name", static () => Click("TabName"));
        Step("the field opens", static () => Click("NameField"));
        Step("typed", static () => Hand.Type("Mi ra"));
        Step("accepted", static () => RawInput.InjectPress(KeyCode.Return));
        // The space in "Mi ra" must be dropped on the way into the name.
        Check("it has its name", static () => Game.m_charaMakeWindow.inputName == "Mira");
        Until("two characters and an event", AddCharacters, static () => CanChoose && Find<EventBanner>()?.isCompletedLoad == true);
        Step("they are there", static () => { }, 2);
        Check("the event has its picture", static () => Find<Gacha2CacheImage>()!.IsLoadedResource());
        // The condition acts as well: each time it is asked it closes the account window, and only
        // then looks whether the list and its picture are back.
        Until("back from the account", static () => Selection!.TapAccount(), static () =>
        {
            Game.m_accountDataOperationWindow.closeLayer();
            return CanChoose && Find<Gacha2CacheImage>()?.IsLoadedResource() == true;
        });
        Step("all is there again", static () => { }, 1);
        Turning();
        Step("the one without a body", static () => Click("Slot1"), 2);
        Step("the first again", static () => Click("Slot0"), 1);
        // After the character whose body is missing, the first one's model must be fully opaque
        // again.
        Check("it shows again", static () => Preview.getViewModel()!.findLinkModel()!.getColorAlpha() == 1);
        Step("back from a challenge map", static () =>
        {
            // The mode is set by hand and the slot chosen again, as if the player had just come
            // from such a map. Start then asks where to go, and Escape must end the mode.
            Game.setChallengeMapMode(true);
            Selection!.TapCharacterSlotBar(0, onTap: false);
        }, 1);
        Step("asked where to go", static () => Click("Start"));
        Until("into the usual world", static () => RawInput.InjectPress(KeyCode.Escape), static () => !Game.isChallengeMapMode());
    }

    public override void Leave() => _world!.Leave();

    private static T? Find<T>() where T : class => UiRoot.Current?.Node.GetBelow<T>();

    /// <summary>
    /// Runs the button's action directly, whereas Click goes through the pointer at the node's
    /// place on the screen.
    /// </summary>
    private static void Press(string name) => Scene.Find(name)!.Get<Button>()!.OnClick.Run();

    private static void Click(string name) => Hand.Click(Hand.On(Scene.Find(name)!));

    private void Turning()
    {
        Step("dragged", () =>
        {
            _turnBefore = Preview.m_rotModel.Y;
            Hand.Drag(OnCharacter, Play.Playthrough.At(800, 360));
        }, 0.2);
        Check("it has turned", () => HasTurned);
        GamePad pad = null!;
        // Stops the swing left over from the drag; otherwise it could pass for a turn by the
        // stick.
        Step("at rest", static () => Find<CharaViewControlBase>()!.m_swipeRotateSpeed = 0, 0.1);
        Step("the right stick", () =>
        {
            // Measured anew, so that the turn by dragging does not count for the stick.
            _turnBefore = Preview.m_rotModel.Y;
            pad = RawInput.InjectPad(GamePadKind.Xbox);
            RawInput.InjectPadSticks(pad, default, Vector2.UnitX);
        });
        Check("it has turned again", () => HasTurned);
        // The injected stick stays tilted until it is set back, and would go on turning the
        // character in later steps.
        Step("let go", () => RawInput.InjectPadSticks(pad, default, default), 0.1);
    }

    private void AddCharacters()
    {
        LocalWorld world = _world!.World;
        // The world runs on threads of its own, so its roster is changed only under its gate.
        lock (world.Gate)
        {
            Roster roster = world.RosterOf(world.Accounts.Find(GameDataSet.connectSessionId)!);
            foreach (int sex in (int[])[0, 1])
            {
                // Bren gets id 77 and Mira 78. Mira, added second, is the one in Slot1 whose body
                // cannot be fetched.
                Character one = new(77 + sex, sex == 0 ? "Bren" : "Mira", 0) { Zone = world.Meadow, Look = Look.Plain with { Sex = sex } };
                one.Belongings.Outfit(set: 1000);
                roster.Add(one);
            }
        }
        world.TellsNews = true;
        // Comes last: going back to the title makes the game fetch the list afresh, now with both
        // characters and the news.
        Game.setGameMode(GameDataSet.GAMEMODE.GRAPHICTITLE, nameof(CharactersByHandDemo));
    }
}
