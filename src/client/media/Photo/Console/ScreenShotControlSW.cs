/*
 * Runs the pad photo mode: keyEventProceed stores the input, and Frame turns it into moves of the
 * rig, emotes and button actions. OpenController must come first, since without a live camera or
 * stored input Frame does none of this. While PAD_L1 is held, left, right and KEY_SELECT serve the
 * emotes; otherwise they serve roll and focus. Leaving pad mode closes the window through
 * Game.m_ScreenShotControl.
 */
using System.Collections;

namespace ScreenShot;

/// <summary>The photo mode for pads: sticks fly the camera around the own character, buttons do the rest.</summary>
/// <remarks>The game's cameras rest from <see cref="OpenController"/> until <see cref="Cleanup"/>.</remarks>
public sealed partial class ScreenShotControlSW : Behaviour
{
    public const int MODE_UI_HIDE = 0, MODE_UI_SHOW = 1, MODE_UI_HIDE_NOMYCHARA = 2, MODE_UI_SHOW_NOMYCHARA = 3;

    private MultiKeyInput? m_keyInput;

    /// <summary>Where the game's own camera is.</summary>
    public Vector3 CameraPos => m_mainCamera.Live() ? m_mainCamera.Position : Vector3.Zero;

    /// <summary>What this camera circles.</summary>
    public Vector3 CameraFocusPos => m_transCameraRoot.Live() ? m_transCameraRoot.Position : Vector3.Zero;

    public void OpenController(bool showLogo, float motionSpeed)
    {
        m_logo.Active = showLogo;
        m_defaultMotionSpeed = motionSpeed;
        // The old rig goes first: MakeRig overwrites the references to it, and it could not be
        // removed afterwards.
        Cleanup();
        MakeRig();
    }

    /// <summary>Gives the game its cameras back, and begins with the emotes anew.</summary>
    public void Cleanup()
    {
        RemoveRig();
        ListEmotes();
    }

    public bool keyEventProceed(MultiKeyInput mkeyInp)
    {
        m_keyInput = mkeyInp;
        return true;
    }

    public void OnClose() => Game.m_ScreenShotControl.closeWindow();

    protected override void Frame()
    {
        if (!InputPoller.IsPadMode)
        {
            OnClose();
            return;
        }
        if (!m_newCamera.Live() || m_keyInput is not { } keys)
        {
            return;
        }
        // Taken before anything moves, as StayBeforeWalls returns the pivot to this place when a
        // wall is in the way.
        Vector3 before = m_transCameraMove!.Position;
        if (keys.checkKey(DisplayKeyCode.PAD_L1))
        {
            Zoom();
            ChooseEmote(keys);
        }
        else
        {
            ReadButtons(keys);
            MovePivot();
            Roll(keys);
        }
        m_tilt %= 360;
        TurnLogo();
        Turn();
        // The camera sits on this node's Z axis, so the roll turns the picture without moving the
        // camera; the cross rolls along.
        m_transCameraMove.LocalEuler = m_transCenterUI.LocalEuler = new(0, 0, m_tilt);
        if (keys.oneCheckKey(DisplayKeyCode.PAD_R2))
        {
            EmotePause();
        }
        StayBeforeWalls(before);
    }

    private void ReadButtons(MultiKeyInput keys)
    {
        if (keys.oneCheckKey(DisplayKeyCode.KEY_SELECT))
        {
            m_dof!.Enabled = !m_dof.Enabled;
            Sounds.PlaySEJoyCon(CSEManager.JoyConSE.Select);
        }
        if (keys.oneCheckKey(DisplayKeyCode.PAD_WEST))
        {
            m_UITop.Active = !m_UITop.Active;
            FadeTween.Begin(m_uiDescription, FadeSeconds, m_UITop.Active ? 1 : 0);
            Sounds.PlaySEJoyCon(CSEManager.JoyConSE.Open);
        }
        if (keys.oneCheckKey(DisplayKeyCode.PAD_NORTH))
        {
            // Two places belong to a corner, so there are 8 / 2 = 4 corners, and after 3 comes 0.
            m_logoPosIndex = (m_logoPosIndex + 1) % (m_logoPosArray.Length / 2);
            UpdateLogoPosition();
            Sounds.PlaySEJoyCon(CSEManager.JoyConSE.Cursor);
        }
        if (keys.oneCheckKey(DisplayKeyCode.PAD_EX2))
        {
            GameLoop.startCoroutine(TakePicture);
        }
        if (keys.oneCheckKey(DisplayKeyCode.KEY_UP))
        {
            m_transCameraMove!.LocalPosition = Vector3.Zero;
        }
    }

    /// <summary>The picture shows what the screen shows: the player has hidden the help, or not.</summary>
    private IEnumerator TakePicture()
    {
        ScreenCapture.Prepare();
        // A message about the picture before would otherwise get into this one, as the capture
        // waits for the end of the frame.
        m_log.Node.Active = false;
        yield return Wait.EndOfFrame;
        bool isSaved = ScreenCapture.Capture();
        // GameLoop runs this coroutine, and the mode may have been closed while it waited; then
        // there is no label to write on.
        if (this.Live())
        {
            PhotoButtons.ShowAndFade(m_log, isSaved ? Texts.PHOTO_SAVED : Texts.PHOTO_NOT_SAVED);
        }
    }
}
