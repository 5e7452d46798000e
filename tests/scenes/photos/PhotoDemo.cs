/*
 * Walks through the photo mode once with mouse and keys, from opening it to one saved picture, one
 * refused picture and the way out. The steps build on each other: each expects the windows, stamps
 * and files that the earlier ones left. Click and Take find nodes by name and throw when one is
 * missing, so a renamed node stops the scene at that step. The pictures land in a PictureFolder,
 * whose file count tells when saving is done.
 */
using Scenes.Play;
using ScreenShot;
using util;

namespace Scenes.Photos;

/// <summary>A new player takes a first picture: a view, a pose, a frame and stamps, and then the file itself.</summary>
public sealed class PhotoDemo : PlayDemo
{
    /// <summary>
    /// Creating it already makes it the host that receives saved pictures, so it must exist before
    /// the shutter is pressed. It starts empty, which the wait for exactly one file relies on.
    /// </summary>
    private readonly PictureFolder _pictures = new();

    protected override string Language => Sample.Language;

    private static ScreenShotControl? View => Playthrough.Find<ScreenShotControl>();

    public override void Leave()
    {
        base.Leave();
        // Puts the earlier host back and deletes the folder, so it comes after the base class has
        // left.
        _pictures.Leave();
    }

    protected override void Steps()
    {
        Act("opens the photo mode", () =>
        {
            Play.Game.openScreenShotMode();
            Play.Run(0.5);
        });
        Check("it is open", () => View is not null && Play.Game.m_screenShot.isOpenLayer());
        Act("looks from another side", () =>
        {
            Play.Drag(Playthrough.At(640, 150), Playthrough.At(900, 190), button: KeyCode.Mouse1);
            Play.Wheel(3);
            Play.Run(0.3);
        });
        Act("opens the gestures", () => Click("Emote"));
        Act("strikes a pose", () =>
        {
            Take("ss_3");
            Play.Run(0.5);
        });
        Act("turns the page", () => Click("NextPage"));
        Act("opens the frames", () => Click("Frame"));
        Act("takes the first", () =>
        {
            Take("frame_0");
            Play.Until(static () => Scene.Find("FrameTop") is { ActiveInScene: true });
            Play.Run(0.2);
        });
        Act("opens the stamps", () => Click("Stamp"));
        Act("takes one", () =>
        {
            Take("stamp_1");
            Play.Until(static () => Scene.Find("Apply") is { ActiveInScene: true } && Scene.Find("DragArea") is { ActiveInScene: true });
        });
        Act("takes it back", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.Run(0.3);
        });
        // The pattern holds both when Apply is gone and when it is merely inactive. With View
        // still there, it shows that Escape dropped the stamp and did not close the whole mode.
        Check("the picture is still being made", static () => View is not null && Scene.Find("Apply") is not { ActiveInScene: true });
        Act("takes it after all", () =>
        {
            Click("Stamp");
            Play.Run(0.2);
            Take("stamp_1");
            Play.Until(static () => Scene.Find("Apply") is { ActiveInScene: true } && Scene.Find("DragArea") is { ActiveInScene: true });
        });
        Act("moves it", () =>
        {
            Play.Drag(Playthrough.At(640, 360), Playthrough.At(400, 250)); // a new one lies in the middle
            Play.Run(0.2);
        });
        // The drag lowers both coordinates, by 240 and by 110. The limits of -150 and -50 ask for
        // a clear move that way, not for an exact place.
        Check("it has moved", static () => Scene.Find("Stamp2")!.LocalPosition is { X: < -150, Y: < -50 });
        Act("keeps it there", () => Click("Apply"));
        Act("presses the shutter", () => Click("Shutter"));
        Act("says yes", () =>
        {
            Click(Scene.Find("Question")!.FindBelow("Btn0")!);
            Play.Until(() => _pictures.Files.Length == 1);
            Play.Run(1.5);
        });
        Check("the world goes on", static () => FrameTime.Scale == 1);
        Act("has no room for another", () =>
        {
            // From here savePicture throws an IOException, and the next check expects the game to
            // turn that into the message PHOTO_NOT_SAVED.
            _pictures.IsFull = true;
            Click("Shutter");
            Click(Scene.Find("Question")!.FindBelow("Btn0")!);
            Play.Run(1.5);
        });
        Check("and is told", static () => Scene.Find("Log") is { ActiveInScene: true } log && log.Get<Label>()!.Text == Texts.PHOTO_NOT_SAVED);
        Act("waits for another frame", () =>
        {
            Play.World.Faults.Silent = true;
            // Unlike with frame_0, no wait for the frame follows, so the mode is closed next
            // without the frame having to show.
            Click("Frame");
            Take("frame_1");
        });
        Act("leaves without it", () => Click(View!.Node.FindBelow("TopRight")!.FindBelow("Close")!));
        Check("the field is back", () => View is null && Camera.Main?.Name == "CameraMain");
    }

    private void Click(string button) => Click(Scene.Find(button) ?? throw new InvalidOperationException($"There is no {button}."));

    /// <summary>
    /// The click goes to the row's Ground child, and the exception covers a missing row as well as
    /// a row without that child.
    /// </summary>
    private void Take(string row) => Click(Scene.Find(row)?.Child("Ground") ?? throw new InvalidOperationException($"There is no {row}."));
}
