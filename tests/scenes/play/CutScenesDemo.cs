/*
 * Runs cut-scenes through their good and bad endings: a damaged file, a full reading, a skip, a
 * missing film and a lost connection. Talks are started on the server, and Begin, Read and Back
 * wait for the client's player to follow. After each ending IsAsBefore compares the world with its
 * normal state, including the camera mask that the first step noted.
 */
using cutscene;
using gameMainParts;
using Server;
using yxMobile;

namespace Scenes.Play;

/// <summary>A talk shows a cut-scene: read to its end, then skipped, then missing. Each time the player has the world back as it was.</summary>
public sealed class CutScenesDemo : PlayDemo
{
    private uint _mask;

    private static CutsceneManager Player => Cutscenes;

    private static MyCharacterController Walking => Walker;

    /// <summary>
    /// Asks for more than a stopped player: the camera, sky, controls and walking must be free
    /// again, and no sequence object may be left under either name.
    /// </summary>
    private bool IsAsBefore => !Player.IsPlaying() && Player.GetDCF() == 0 && Camera.Main!.Mask == _mask && MainCameraUtil.getSkyCameraObject() is { ActiveInScene: true }
        && Play.Game is { m_controlMode: GameDataSet.CTRLMODE_NORMAL, m_exclusiveLayer: null } && !Walking.isDisableCharaMoveForCutscene
        && Scene.Find("Sequence(Clone)") is null && Scene.Find("Sequence") is null;

    protected override void Steps()
    {
        Act("a damaged one", () =>
        {
            _mask = Camera.Main!.Mask;
            // Set only for the first talk and cleared after Back, because the later steps play the
            // same talk and need the file whole.
            Play.World.Faults.DamagedFile = "CS100001";
            Play.OnServer(static me => Talks.Start(me, "trial-scene"));
            Play.Until(static () => Player.IsPlaying(), seconds: 10);
            Back();
            Play.World.Faults.DamagedFile = null;
        });
        Check("it is passed over", () => IsAsBefore);
        Act("the talk leads to it", () =>
        {
            Begin();
            Play.Run(1.6);
        });
        Act("the wick is new", () => Play.Run(1.2));
        // No key is pressed for these three seconds; the check after it proves that the message
        // does not move on by itself.
        Act("it waits for the reader", () => Play.Run(3));
        Check("the message still shows", static () => Player.IsSpeakEvent() && Playthrough.Find<Dialog_NPCTalk>() is not null);
        Act("the lamp wakes", () =>
        {
            Read();
            Play.Run(3);
        });
        Act("it yawns", () =>
        {
            Read();
            // Between two messages the scene plays on, so the next one has to be awaited before
            // Read can answer it.
            Play.Until(static () => Player.IsSpeakEvent(), seconds: 20);
            Play.Run(1.5);
        });
        Act("farewell", () =>
        {
            Read();
            Play.Run(1.5);
        });
        Act("the world again", () => Back());
        Check("all is as before", () => IsAsBefore);
        Act("once more, with the button that skips", () =>
        {
            Begin();
            Play.Until(static () => Player.IsEnableSkipButton(), seconds: 20);
            Play.Run(0.1);
        });
        Act("skipped", () =>
        {
            Play.Click(Widgets.Hand.On(Scene.Find("Skip")!));
            Back();
        });
        Check("all is as before, too", () => IsAsBefore);
        Act("one that no server has", () =>
        {
            Play.OnServer(static me => Talks.Start(me, "trial-lost-film"));
            Play.Until(static () => Player.IsPlaying(), seconds: 10);
            Back();
        });
        Check("nothing is missing afterwards", () => IsAsBefore);
        Act("the connection is lost in the middle", () =>
        {
            Begin();
            Play.World.Faults.DropSockets();
            // Both are needed: the player has left the world, and a dialog is up for the Return of
            // the next step to answer.
            Play.Until(() => !Play.IsInWorld && Playthrough.Find<Dialog_Base>() is not null);
            Play.Run(1);
        });
        Act("it is there again", () =>
        {
            Play.Press(KeyCode.Return);
            Play.EnterAgain();
            Play.Run(1);
        });
        Check("no scene is left", () => IsAsBefore);
    }

    private void Begin()
    {
        Play.OnServer(static me => Talks.Start(me, "trial-scene"));
        // Being enabled is not enough; a camera called Wide must exist too, which shows that the
        // scene's own content is there.
        Play.Until(static () => Player.IsEnable() && Camera.All.Any(static c => c.Name == "Wide"), seconds: 30);
    }

    private void Read()
    {
        // The key is pressed inside the condition, so it is repeated at each look until the
        // message has ended, however many presses that takes.
        Play.Until(() =>
        {
            Play.Press(KeyCode.Return);
            return !Player.IsSpeakEvent();
        }, seconds: 10);
    }

    private void Back()
    {
        Play.Until(static () => !Player.IsPlaying(), seconds: 20);
        // The extra second lets the world settle before IsAsBefore looks at it.
        Play.Run(1);
    }
}
