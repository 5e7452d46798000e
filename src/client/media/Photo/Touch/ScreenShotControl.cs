/*
 * Runs the photo mode from opening to closing. Init finds the scene's parts, builds the frame and
 * stamp controls and binds the buttons; Frame then drives either the AR view or the free camera;
 * Release puts the character, the eyes, the time scale and the hidden nodes back. m_cameraControl
 * doubles as the sign that the mode is running: it is null before Init and after Release, and
 * Frame does nothing then.
 */
using System.Collections;

namespace ScreenShot;

/// <summary>The photo mode for hands: the player looks for a view and a pose, decorates the picture and saves it.</summary>
/// <remarks>The window layer opens the view, calls <see cref="Init"/>, and <see cref="Release"/> before it destroys it.</remarks>
public sealed partial class ScreenShotControl : Behaviour
{
    private readonly SortedDictionary<int, EmoteData> m_emoteList = [];
    /// <summary>
    /// Nodes to be shown again at the end: Release makes each one active and empties the list.
    /// </summary>
    private readonly List<Node> m_drawList = [];

    private ScreenShotCamera? m_cameraControl;
    private FrameControl m_frameControl = new();
    private StampControl m_stampControl = new();
    private CommonHelpWindowControl m_helpWindow = null!;
    private Node? m_linkCharacters, m_safeArea;
    private CharacterAnimationEye? m_eyeAnim;
    /// <summary>
    /// The speed handed to Walker when the motion is paused or resumed; 1 as long as no character
    /// has given one.
    /// </summary>
    private float m_defaultMotionSpeed = 1;
    private bool m_isPause;

    private static CScreenShot Layer => Game.m_screenShot;

    public void Init()
    {
        m_button.Init();
        Layer.NeedDisplayCharacter = true;
        m_dialog.Active = m_log.Node.Active = false;
        m_linkCharacters = Scene.Find("LinkCharacters");
        // Must come before the pages are set up, as each of them is given this area, and before
        // the logo is placed, as its anchors refer to it.
        m_safeArea = ZQUITools.FindUIRoot(true);
        foreach (SSWidget page in m_widgets)
        {
            page.Init(m_safeArea!);
        }
        m_cameraControl = new(m_tiltL, m_tiltR);
        m_defaultMotionSpeed = Game.m_myCharacter?.getMotionSpeed() ?? 1;
        m_helpWindow = Template.Find(CommonHelpWindowControl.Path)!.Open(Node).Get<CommonHelpWindowControl>()!;
        m_helpWindow.Node.Add(new DepthStep { By = HelpDepth });
        BindButtons();
        MakeEmoteTable();
        MakeEmoteList();
        MakeBubblesList();
        m_frameControl = new();
        m_frameControl.Init(m_frameView, Layer.GetFrameModel);
        // The lambda reads m_stampControl when the frame list opens, not now, so it closes the
        // list of the control created just below and not that of the instance it replaces.
        m_frameControl.AddOpenCallback(() => CloseBeside(m_stampControl.CloseList));
        m_stampControl = new();
        m_stampControl.Init(m_stampView, Layer.GetStampModel);
        m_stampControl.AddOpenCallback(() => CloseBeside(m_frameControl.CloseList));
        m_eyeAnim = Game.m_myCharacter?.getEngineObject()?.GetBelow<CharacterAnimationEye>(true);
        ChangeBlink(BlinkState.None);
        m_eyeAnim?.Enabled = false;
        ScreenCapture.RemoveTouchEffects();
        TouchEffectController.Current?.EraseTracingEffect();
        InitializeAR();
        Objects.getSelect()?.getTransform()?.Get<ShaderGlowORV>()?.lightOff();
        // This place sets every edge of the logo, so later clicks have a full set of anchors to
        // build on.
        SettingLogoPosition(LogoPosition.BottomRight);
        ChangeLogoAlpha(shouldTranslucent: true);
        UpdatePage();
    }

    /// <summary>Gives the world back as it was.</summary>
    public new void Release()
    {
        // If the mode closes while the picture is frozen, this starts time again and clears
        // _isFrozen, by which the waiting TakePicture knows that it has to stop.
        EndFreeze();
        EnableAR(false);
        ReleaseAR();
        m_cameraControl?.Cleanup();
        m_cameraControl = null;
        ChangeBlink(BlinkState.None);
        // The character's object may have gone while the mode was open, so the eyes are switched
        // on again just if they still exist.
        if (m_eyeAnim.Live())
        {
            m_eyeAnim.Enabled = true;
        }
        Game.setSitting(false);
        Game.setBow(false);
        Game.setByeBye(false);
        if (!Game.isMyDead())
        {
            Walker.RestoreMyCharaMoption();
        }
        m_drawList.ForEach(static shown => ZQUITools.SetObjActive(shown, true));
        m_drawList.Clear();
    }

    public void OnClickClose() => Layer.closeLayer();

    public void OnClickCameraReset() => m_cameraControl?.ResetPosition();

    public void OnClickEmotePause()
    {
        m_isPause = !m_isPause;
        SwitchButton(Button.ButtonID.Pause, m_isPause);
        if (m_isPause)
        {
            // Read on the way into the pause and not on the way out, so resuming passes on the
            // speed from before it. Without a character the last known speed stays.
            m_defaultMotionSpeed = Game.m_myCharacter?.getMotionSpeed() ?? m_defaultMotionSpeed;
        }
        Walker.MyCharaMotionPause(m_isPause, m_defaultMotionSpeed);
    }

    protected override void Frame()
    {
        if (m_cameraControl is null)
        {
            return; // not begun, or over
        }
        // A switch to the pad ends this mode: AR is left first, then the layer is closed. The
        // return matters, since closing can lead to Release, which clears the m_cameraControl used
        // further down.
        if (InputPoller.IsPadMode)
        {
            if (m_enableAR)
            {
                LeaveAR();
            }
            OnClickClose();
            return;
        }
        if (m_enableAR)
        {
            m_ar?.Proceed();
            m_ar?.PlaceCharacter();
            m_ar?.Draw();
        }
        else
        {
            MoveCamera(m_cameraControl);
        }
        // Set after the move, so Proceed in this frame still ran with the value of the frame
        // before.
        m_cameraControl.IsDragCenter = m_centerCross.IsDrag;
    }

    private void MoveCamera(ScreenShotCamera camera)
    {
        // Editing a stamp or reading the help holds back the camera's own movement, but the tilt
        // buttons below keep working.
        if (!m_stampControl.IsActiveEdit && !m_helpWindow.IsOpen)
        {
            camera.Proceed();
        }
        // Left wins if both are held: the camera then gets a hold for the left and no release for
        // either side. With neither held, both releases are sent every frame.
        if (m_tiltLeft.IsDrag)
        {
            camera.TiltHold2(isLeft: true);
        }
        else if (m_tiltRight.IsDrag)
        {
            camera.TiltHold2(isLeft: false);
        }
        if (!m_tiltLeft.IsDrag)
        {
            camera.TiltUp2(isLeft: true);
        }
        if (!m_tiltRight.IsDrag)
        {
            camera.TiltUp2(isLeft: false);
        }
    }

    private void BindButtons()
    {
        m_button.emote.OnClick.Add(OnClickEmote);
        m_button.bubbles.OnClick.Add(OnClickBubbles);
        m_button.logo.OnClick.Add(OnClickLogo);
        m_button.pause.OnClick.Add(OnClickEmotePause);
        m_button.shutter.OnClick.Add(OnClickShutter);
        m_button.close.OnClick.Add(OnClickClose);
        m_button.cameraReset.OnClick.Add(OnClickCameraReset);
        m_button.help.OnClick.Add(OpenHelp);
        m_button.characterDisplay.OnClick.Add(OnClickDisplayPlayerCharacter);
        m_button.blink.OnClick.Add(OnClickBlink);
    }

    private void OpenHelp()
    {
        // The button stays lit until the callback given to the window switches it off.
        SwitchButton(Button.ButtonID.Help, true);
        m_helpWindow.Open(Texts.MES_INDEX_STATALLOCATION_HELP_TITLE_00, Texts.PHOTO_HELP_TITLE, Texts.PHOTO_HELP_TEXT,
            CommonHelpWindowControl.Transition.VScale, isMask: true, () => SwitchButton(Button.ButtonID.Help, false));
    }

    /// <summary>
    /// The steps run on the game loop and not on this view, so they go on after it is closed; they
    /// have to check Live() after a wait before they touch it.
    /// </summary>
    private static void Begin(Func<IEnumerator> steps) => GameLoop.startCoroutine(steps);
}
