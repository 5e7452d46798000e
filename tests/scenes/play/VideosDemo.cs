/*
 * Follows the board in the town from its picture to a film over the whole screen, first by a
 * click, then from a talk, and last with a server that gives no reply. Each way of closing the
 * film is measured by IsAsBefore, which compares the screen with the camera mask recorded in the
 * first act. The closing acts go near the board and change its sound through the options, reading
 * the result from the board's own player.
 */
using System.Net;
using System.Net.Sockets;
using Server;
using yxMobile;

namespace Scenes.Play;

/// <summary>The board in the town: its picture, the control over it, and its film over the whole screen.</summary>
public sealed class VideosDemo : PlayDemo
{
    private const int Board = 1;

    /// <summary>
    /// Port 0 lets the system pick a free port, so the real one is known only after Start. Nothing
    /// here accepts a connection or writes to it, so a client can connect but gets no answer.
    /// </summary>
    private static readonly TcpListener s_silent = new(IPAddress.Loopback, 0);
    private uint _mask;
    private float _volume;

    private static SignagePlayerController Screen => SignagePlayerController.GetPlayerController(Board)!;

    private static VideoPlayer Sound => Screen.Node.Get<VideoPlayer>()!;

    /// <summary>
    /// Looked up anew at each use and null while no film is open, so waits can use it for opening
    /// and closing alike.
    /// </summary>
    private static FullscreenVideoPlayerController? Film => Playthrough.Find<FullscreenVideoPlayerController>();

    /// <summary>
    /// More than the film being gone: the camera must draw the same layers as before, and neither
    /// the control mode nor an exclusive layer may hold the input. It means something only after
    /// the first act has set _mask.
    /// </summary>
    private bool IsAsBefore => Film is null && Camera.Main!.Mask == _mask && Play.Game is { m_controlMode: GameDataSet.CTRLMODE_NORMAL, m_exclusiveLayer: null };

    protected override void Steps()
    {
        Act("before the board", () =>
        {
            Play.OnServer(static me =>
            {
                Zone town = me.Zone.World.Zones.First(static zone => zone.Key == "town");
                me.TravelTo(town, town.Start);
            });
            Play.Until(() => !Play.IsInWorld, seconds: 20);
            Play.UntilInWorld();
            // The texture is null until the board has a picture, so the acts that follow start
            // with something to see.
            Play.Until(static () => Screen.Node.Get<Renderer>()!.Own[0]!.MainTexture is not null, seconds: 20);
            Play.Run(2);
            // Must be read before a film is opened, or IsAsBefore would compare with the wrong
            // mask.
            _mask = Camera.Main!.Mask;
        });
        Act("a click on it", () =>
        {
            // The board's place is projected to the screen, so the pointer finds it wherever the
            // camera stands.
            Vector3 place = Camera.Main!.WorldToScreen(Screen.Node.Position);
            RawInput.InjectMouse(place.X, place.Y);
            Play.Until(static () => Scene.Find("Fullscreen") is not null, seconds: 10);
            Play.Run(0.6);
        });
        Act("over the whole screen", () =>
        {
            Play.Click(Widgets.Hand.On(Scene.Find("Fullscreen")!));
            Play.Until(static () => Film is not null, seconds: 10);
            // The film's window exists before its video plays, so the two are awaited apart, with
            // the longer limit for the loading.
            Play.Until(static () => Film is { m_video.Playing: true }, seconds: 30);
            Play.Run(2);
        });
        Act("the controls", () =>
        {
            Play.Press(KeyCode.Return);
            Play.Run(0.5);
        });
        Act("seek and pause", () =>
        {
            Play.Hold(0.2, KeyCode.Right);
            Play.Press(KeyCode.Return);
            Play.Run(0.5);
        });
        Check("it rests", static () => Film is { m_video.Playing: false });
        Act("closed", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.Until(() => IsAsBefore, seconds: 10);
            Play.Run(0.5);
        });
        Check("all is as before", () => IsAsBefore);
        Act("a talk shows it", () =>
        {
            Play.OnServer(static me => Talks.Start(me, "trial-film"));
            Play.Until(static () => Film is not null, seconds: 10);
            Play.Until(static () => Film is { m_video.Playing: true }, seconds: 30);
            Play.Run(2);
        });
        Check("the talk waits", () => Film is not null && Playthrough.Find<Dialog_NPCTalk>() is null);
        Act("and goes on after it", () =>
        {
            Play.Press(KeyCode.Return);
            Play.Run(0.5);
            Play.Press(KeyCode.Escape);
            // Both are needed: the film must be gone and the talk's dialog back, as the check
            // above saw it hidden during the film.
            Play.Until(static () => Film is null && Playthrough.Find<Dialog_NPCTalk>() is not null, seconds: 10);
            Play.Run(0.5);
        });
        Act("its end", () =>
        {
            Play.Press(KeyCode.Return);
            Play.Run(1);
        });
        Check("the player is free", () => IsAsBefore);
        Act("a film whose server never answers", () =>
        {
            // Start comes before the address is built, since LocalEndpoint holds the chosen port
            // only from then on.
            s_silent.Start();
            Play.Game.openFullscreenVideo($"http://{s_silent.LocalEndpoint}/film.avi", mute: false, Board, "", 0, "", "", volume: 1, null, nameof(VideosDemo));
            Play.Until(static () => Film is not null, seconds: 10);
            Play.Run(1);
        });
        Act("and another in its place", () =>
        {
            // Opened while the first film is still waiting for its server, without closing that
            // one.
            Play.Game.openFullscreenVideo($"http://{s_silent.LocalEndpoint}/other.avi", mute: false, Board, "", 0, "", "", volume: 1, null, nameof(VideosDemo));
            Play.Run(1);
        });
        Check("it waits", static () => Film is { m_waiting.ActiveInScene: true });
        Act("Escape", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.Until(() => IsAsBefore, seconds: 5);
            // The listener is stopped only after the film has closed; stopping it earlier could
            // end the wait with an error and leave Escape untested.
            s_silent.Stop();
        });
        Check("the player is free again", () => IsAsBefore);
        Act("nearer", () =>
        {
            Vector3 board = DrawObjectManager.Mirrored(Screen.Node.Position);
            // Lerp at 0.3 leaves three tenths of the way: from 1000 units off, the player lands
            // 300 from the board.
            Play.JumpTo(Vector3.Lerp(board, Play.Position, 0.3f));
        });
        Check("it is heard", () => !Sound.Mute && Sound.Volume > 0);
        Act("the player turns it off", () => Set(GameOptionDataSet.SaveData.ID_SIGNAGE_VIDEO_AUDIO_ENABLE, 0));
        Check("it is silent", static () => Sound.Mute);
        Act("and on again, but not loud", () =>
        {
            // Read while the sound is off, so the last check relies on muting leaving Volume as it
            // was. From 0.8, for example, the new volume must be below 0.4.
            _volume = Sound.Volume;
            Set(GameOptionDataSet.SaveData.ID_SIGNAGE_VIDEO_AUDIO_ENABLE, 1);
            Set(GameOptionDataSet.SaveData.ID_SIGNAGE_VIDEO_AUDIO_VOLUME, 5);
        });
        Check("it is low", () => !Sound.Mute && Sound.Volume < _volume / 2);
    }

    /// <summary>
    /// Changes the option through the options window, then gives the board's player 0.3 seconds to
    /// follow before a check reads it.
    /// </summary>
    private void Set(int option, int value)
    {
        Play.Game.m_OpWindow2.updateOptionValue(option, value);
        Play.Run(0.3);
    }
}
