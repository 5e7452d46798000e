/*
 * Covers two more ways to a picture, then the end of the day. First a MadeUpFloor serves as the AR
 * device, and its PlaneCount is raised by hand once a place is being looked for. Then the pad's
 * own window is opened, flown around in and used to save one picture into the PictureFolder. Leave
 * takes back the AR service, the input state and the control scheme, which outlive the scene.
 */
using Scenes.Play;
using ScreenShot;
using yxMobile;

namespace Scenes.Photos;

/// <summary>The other ways to take a picture: on a floor at home, and by pad. The day then ends with its records.</summary>
public sealed class PhotoModesDemo : PlayDemo
{
    private readonly PictureFolder _pictures = new();
    /// <summary>
    /// Read when the demo is created, before a step switches the effects on, so the step that ends
    /// the pad mode can restore it.
    /// </summary>
    private readonly bool _hadEffects = SceneRenderer.Effects;
    private MadeUpFloor _floor = null!;

    private static ScreenShotControl View => Playthrough.Find<ScreenShotControl>()!;

    /// <summary>
    /// May be null, unlike View, because the checks use it to tell whether the pad's window is open
    /// or gone.
    /// </summary>
    private static Node? PadView => Playthrough.Find<ScreenShotControlSW>()?.Node;

    public override void Leave()
    {
        ArSession.Service = null;
        RawInput.Reset();
        // Polling comes after the reset, so the poller works from the cleared input and not from
        // the last stick or button.
        InputPoller.UpdateEvent();
        EventCamera.Scheme = Scheme.Mouse;
        base.Leave();
        _pictures.Leave();
    }

    protected override void Steps()
    {
        Act("shows the floor at home", () =>
        {
            // The service is set before the mode opens. Its PlaneCount is still 0, so HitsPlane
            // refuses each place until a later step raises it.
            ArSession.Service = _floor = new MadeUpFloor();
            Play.Game.openScreenShotMode();
            Play.Run(0.5);
            Press("NextPage");
            Press("NextPage");
            Press("Ar");
        });
        Act("looks for a place", () => Press("ArPlace"));
        Act("stands there", () =>
        {
            // With one plane, HitsPlane can succeed. The count must change before the click, or
            // the click would find no floor to stand on.
            _floor.PlaneCount = 1;
            Play.Run(0.1);
            Play.Click(Playthrough.At(700, 300));
            Play.Run(2);
        });
        Act("grows", () =>
        {
            Press("ArPlace");
            Press("ArSize");
            View.ARSetScale(0.4f);
            Play.Run(0.3);
        });
        Act("comes back", () =>
        {
            View.OnClickClose();
            Play.Run(0.3);
        });
        Act("takes the pad", () =>
        {
            Play.Sticks(0.1, Vector2.Zero, Vector2.UnitX);
            Play.Game.m_ScreenShotControl.openWindow(ScreenShotControlSW.MODE_UI_HIDE, 2, showLogo: true);
            Play.Run(0.5);
        });
        Check("the pad's mode is open", static () => PadView is not null);
        Act("flies around", () => Play.Sticks(0.7, Vector2.Zero, new(1, 0.2f)));
        Act("softens the background", () =>
        {
            SceneRenderer.Effects = true; // without a graphics card they are off
            Play.Press(GamePadButton.South);
        });
        Act("takes it", () =>
        {
            Play.Press(GamePadButton.Select);
            // No earlier step presses a shutter, so the first file in the folder is the one this
            // button made.
            Play.Until(() => _pictures.Files.Length == 1);
        });
        Act("ends it", () =>
        {
            SceneRenderer.Effects = _hadEffects;
            Play.Game.m_ScreenShotControl.closeWindow();
            Play.Run(0.5);
        });
        Check("the field is back", static () => PadView is null && Camera.Main?.Name == "CameraMain");
        Act("ends the day", () =>
        {
            Play.Game.setGameMode(GameDataSet.GAMEMODE.GO_PLAYDIARY, nameof(PhotoModesDemo));
            Play.Until(static () => Scene.Find("TitleButton") is { ActiveInScene: true });
            Play.Run(1.2);
        });
        Act("goes to the title", () =>
        {
            Press("TitleButton");
            // Any mode other than GO_PLAYDIARY ends the wait; the step does not insist on a
            // particular one.
            Play.Until(() => Play.Game.getGameMode() != GameDataSet.GAMEMODE.GO_PLAYDIARY);
        });
    }

    private void Press(string button)
    {
        // The pause after each click lets the page react, so that two presses of NextPage in a row
        // turn two pages.
        Play.Click(Scene.Find(button) ?? throw new InvalidOperationException($"There is no {button}."));
        Play.Run(0.4);
    }
}
