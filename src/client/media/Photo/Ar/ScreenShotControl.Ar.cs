/*
 * Runs the camera part of the photo mode, from the button that enters it to the clean-up on
 * leaving. InitializeAR wires the view once and starts a coroutine that waits for the device's
 * availability before the button gets its handler. A click goes through OnClickAR, which acts on
 * the session's state, and StartUpAR, which settles the camera permission, to Granted, which
 * prepares the controller and shows the view. LeaveAR undoes this. EnableAR is the one switch
 * between the two views, and m_enableAR keeps its last value for the other methods.
 */
using System.Collections;

namespace ScreenShot;

/// <summary>The half of the photo mode that lies over the picture of the device's own camera.</summary>
public sealed partial class ScreenShotControl
{
    /// <summary>
    /// ARSetScale maps the slider linearly onto this range: 0 gives 0.005, 0.5 gives 0.0275 and 1
    /// gives 0.05.
    /// </summary>
    public const float MIN_CHARA_SCALE = ARController.MIN_SCALE, MAX_CHARA_SCALE = ARController.MAX_SCALE;

    private const int IsInstalling = 3280, NeedsCamera = 3281, AnyError = 17;
    private const int DialogWidth = 320, DialogHeight = 90;

    /// <summary>
    /// Null until Granted makes it and again after ReleaseAR, so handlers that may run in between
    /// have to allow for null.
    /// </summary>
    private ARController? m_ar;
    private bool m_enableAR;

    private static IArService? Service => ArSession.Service;

    /// <summary>The device's camera takes the world's place, or gives it back.</summary>
    public void EnableAR(bool enable)
    {
        m_enableAR = enable;
        m_arWidgetView.Node.Active = enable;
        // The ordinary page and the common controls show exactly when the camera view does not.
        m_widgets[m_page].Node.Active = m_common.Active = !enable;
        ChangeActiveCameraButton(!enable);
        ZQUITools.SetObjActive(m_ar, enable);
        Service?.Show(enable);
        m_cameraControl?.DisplayCamera(!enable);
    }

    /// <summary>
    /// Call it after EnableAR: it hands the current m_enableAR on to the frames and stamps. Stamps
    /// already placed are deleted in both directions.
    /// </summary>
    public void ARWindowReset()
    {
        m_frameControl.EnableAR(m_enableAR);
        m_stampControl.EnableAR(m_enableAR);
        m_stampControl.AllDelete();
        ResetBlinkAR();
    }

    public void ResetBlinkAR()
    {
        SetSprite(m_arWidgetView.BlinkButton, "ss_blink");
        ChangeBlink(BlinkState.None);
    }

    public void CloseSlider()
    {
        m_arWidgetView.Slider.Node.Active = false;
        SwitchButton(m_arWidgetView.ChangeSizeButton, false);
    }

    public void OnClickAREmote()
    {
        m_arEmote.Open();
        m_stampControl.CloseList();
        m_frameControl.CloseList();
        CloseSlider();
    }

    /// <summary>
    /// The slider, the emotes and the two lists share the screen, so opening one closes the others.
    /// The slider's own visibility serves as the toggle state, so the button's look has to be
    /// switched with it.
    /// </summary>
    public void OnClickChangeSize()
    {
        m_stampControl.CloseList();
        m_frameControl.CloseList();
        m_arEmote.Close();
        bool show = !m_arWidgetView.Slider.Node.Active;
        m_arWidgetView.Slider.Node.Active = show;
        SwitchButton(m_arWidgetView.ChangeSizeButton, show);
    }

    /// <param name="value">0 to 1.</param>
    public void ARSetScale(float value) => m_ar?.SetScale(value * (MAX_CHARA_SCALE - MIN_CHARA_SCALE) + MIN_CHARA_SCALE);

    private void InitializeAR()
    {
        // Runs alongside the wiring below, as the availability may be known only frames later.
        Run(InitializeARButton());
        ARWidgetView view = m_arWidgetView;
        view.Init();
        view.OnClickClose(LeaveAR);
        view.OnClickShutter(OnClickShutter);
        view.OnclickBlink(OnClickBlink);
        view.CharacterPlaceButton.OnClick.Add(OnClickPlaceCharacter);
        view.PauseEmoteButton.OnClick.Add(() =>
        {
            m_ar?.PauseEmoteCharacter();
            SwitchButton(view.PauseEmoteButton, m_ar?.IsPauseEmote == true);
        });
        view.LogoPositionButton.OnClick.Add(SettingLogoPosition);
        view.ChangeSizeButton.OnClick.Add(OnClickChangeSize);
        view.Slider.OnChange.Add(this, () => ARSetScale(view.Slider.Value));
        m_arEmote.OnClickOpen.Add(OnClickAREmote);
        m_arEmote.OnClickClose.Add(m_arEmote.Close);
        Fill(m_arEmote, m_motions, emote => m_ar?.EmoteCharacter(emote.Param));
        CloseSlider();
        EnableAR(false);
    }

    private IEnumerator InitializeARButton()
    {
        yield return UntilAvailabilityIsKnown();
        // The view may have been closed during the wait, and the button with it.
        if (!m_arButton.Live())
        {
            yield break;
        }
        m_arButton.OnClick.Clear();
        if (ArSession.State == ArState.Unsupported)
        {
            m_arButton.SetShown(false);
        }
        else
        {
            // Also added when an installation is needed; OnClickAR looks at the state afresh on
            // each click.
            m_arButton.OnClick.Add(this, () => Run(OnClickAR()));
        }
    }

    private static IEnumerator UntilAvailabilityIsKnown()
    {
        // The check is requested only while the state is None; after that the loop just waits, a
        // frame at a time, for a final answer. A service must exist as long as the state is None.
        while (ArSession.State is ArState.None or ArState.CheckingAvailability)
        {
            if (ArSession.State == ArState.None)
            {
                Service!.CheckAvailability();
            }
            yield return null;
        }
    }

    private IEnumerator OnClickAR()
    {
        yield return UntilAvailabilityIsKnown();
        if (!m_arButton.Live())
        {
            yield break;
        }
        switch (ArSession.State)
        {
            // Only the left button starts the installation; any other way out of the dialog
            // changes nothing, and a later click reads the state again.
            case ArState.NeedsInstall:
                m_arDownloadDialog.windowSize(DialogWidth, DialogHeight);
                m_arDownloadDialog.open(static answer =>
                {
                    if (answer == DialogWindow.Status.ClickButtonLeft)
                    {
                        Service?.Install();
                    }
                }, Texts.PHOTO_AR_QUESTION, Texts.PHOTO_AR_YES, Texts.PHOTO_AR_NO, isLoading: false);
                break;
            case ArState.Installing:
                DrawSystemMessage(IsInstalling, MessageSeconds);
                break;
            case ArState.Ready or ArState.SessionTracking:
                StartUpAR();
                break;
            default:
                DrawSystemMessage(AnyError, MessageSeconds);
                break;
        }
    }

    private void StartUpAR()
    {
        if (Service!.MayUseCamera)
        {
            Run(Granted());
        }
        else
        {
            // The answer comes through a callback, so each outcome is started as a coroutine of
            // its own.
            Service.AskForCamera(() => Run(Granted()), () => Run(Denied()));
        }
    }

    private IEnumerator Granted()
    {
        if (!m_ar.Live())
        {
            m_ar = new Node(nameof(ARController)).Add<ARController>();
            // Switches the new controller off for the frame that passes before Init.
            EnableAR(false);
            yield return null;
        }
        m_ar.Init();
        // Matches the MIN_SCALE that Init has just set, so slider and copy agree.
        m_arWidgetView.Slider.Value = 0;
        EnableAR(true);
        ARWindowReset();
        Label message = m_arWidgetView.Message;
        message.Node.Active = false;
        // The controller calls these each frame, but only while placing is switched on; the
        // message therefore follows whether a plane has been found.
        m_ar.OnCannotPlaced = () => message.Node.Active = true;
        m_ar.OnCanPlaced = () => message.Node.Active = false;
    }

    private IEnumerator Denied()
    {
        EnableAR(false);
        yield return null;
        DrawSystemMessage(NeedsCamera, MessageSeconds);
    }

    private void OnClickPlaceCharacter()
    {
        if (m_ar is not { } ar)
        {
            return;
        }
        ar.IsPlaceCharacter = !ar.IsPlaceCharacter;
        SwitchButton(m_arWidgetView.CharacterPlaceButton, ar.IsPlaceCharacter);
        // Shown at once when placing starts, then corrected by the controller's next frame. When
        // placing ends the callbacks stop, so it has to be hidden here.
        m_arWidgetView.Message.Node.Active = ar.IsPlaceCharacter;
    }

    private void LeaveAR()
    {
        m_arWidgetView.GetSwitchingButtonList().ForEach(static button => SwitchButton(button, false));
        CloseList();
        CloseSlider();
        // The order counts: ARWindowReset reads the flag set here, and EnableAR still needs the
        // controller, so ReleaseAR comes last.
        EnableAR(false);
        ARWindowReset();
        ResetBlink();
        ReleaseAR();
    }

    private void ReleaseAR()
    {
        m_ar?.Release();
        // Cleared so that the next Granted makes a new controller.
        m_ar = null;
    }

    /// <summary>A list opens: what lies beside it closes.</summary>
    private void CloseBeside(Action closeOther)
    {
        closeOther();
        // The emotes and the slider belong to the camera view, so outside it only the given list
        // is closed.
        if (m_enableAR)
        {
            m_arEmote.Close();
            CloseSlider();
        }
    }
}
