/*
 * Teaches moving, camera and zoom through overlays and dialogs, each lesson being an iterator that
 * yields once per frame until its end condition holds. The register methods only wrap an iterator
 * in Guidance and queue it, so nothing shows before its turn. Overlay lessons and slides are
 * queued under a tag, and dropped when that tag is in the queue already. A running lesson keeps
 * its overlay in m_gameObj and admits keys through m_enableDialogKeyEvent. The camera distance and
 * the shortcut menu flag are reset in finally blocks, so disposing an iterator early resets them
 * too.
 */
using System.Collections;
using Guide = yxMobile.EasyMoveNaviControl.Type;

namespace drawLib;

/// <summary>Guidance that teaches how to move the character and the camera.</summary>
public sealed partial class MenuNavi
{
    /// <summary>World units that count as having walked.</summary>
    private const float WalkedEnough = 80;

    /// <summary>Seconds: before each slide, and before keys close the guide to the quests.</summary>
    private const float SlidePause = 1, QuestKeyGuard = 2;

    /// <summary>
    /// Slides walks these by index, so the order here is the order on screen. The pad lists have
    /// five entries, the touch and mouse lists four: changing from pad to touch before the fifth
    /// slide ends the show.
    /// </summary>
    private static readonly Guide[]
        ms_typeList_NSwitch = [Guide.Move4, Guide.Camera4, Guide.Zoom_SW, Guide.Quest, Guide.MenuGroup_SW],
        ms_typeList_PS4 = [Guide.Move_PS4, Guide.Camera_PS4, Guide.Zoom_PS4, Guide.Quest, Guide.MenuGroup_PS4],
        ms_typeList_Xbox = [Guide.Move_Xbox, Guide.Camera_Xbox, Guide.Zoom_Xbox, Guide.Quest, Guide.MenuGroup_Xbox],
        ms_typeList_Smartphone_Easy = [Guide.Move3, Guide.Camera3, Guide.Zoom, Guide.Quest],
        ms_typeList_Smartphone_Rudizu = [Guide.RudizuMove, Guide.RudizuCamera, Guide.Zoom, Guide.Quest],
        ms_typeList_WebGL_Mouse = [Guide.Move_Mouse, Guide.Camera_Mouse, Guide.Zoom_Mouse, Guide.Quest];

    /// <summary>The lessons for the device that the player has in hand, in their order.</summary>
    public static IReadOnlyList<Guide> Lessons => GuideOverlays.Device switch
    {
        GuideDevice.NSwitch => ms_typeList_NSwitch,
        GuideDevice.PS4 => ms_typeList_PS4,
        GuideDevice.Xbox => ms_typeList_Xbox,
        GuideDevice.Mouse => ms_typeList_WebGL_Mouse,
        _ => Options.isOperationWideType() != 0
            ? ms_typeList_Smartphone_Easy
            : ms_typeList_Smartphone_Rudizu,
    };

    [Spare]
    public void registerCameraOperation() => addAction(Guidance(Mode.CameraOperation, delay: 1, CameraDistance()));

    public void registerRudIzuOperation(RudIzuNaviControl.DispMode dispMode, string? msg) =>
        AddOverlayGuide(Mode.RudIzuOperation, ControllerGuide(dispMode, msg ?? ""));

    /// <summary>
    /// It is queued under the tag of RudIzuOperation while its mode stays SwitchMoveOperation, so
    /// containsAction and delAction do not find it by its own mode.
    /// </summary>
    [Spare]
    public void registerSwitchMoveOperation(SwitchMoveNaviControl.Type type, string? msg) =>
        AddOverlayGuide(Mode.SwitchMoveOperation, SwitchMoveGuide(type, msg ?? ""));

    public void registerEasyMoveOperation(Guide type, string? msg) => AddOverlayGuide(Mode.EasyMoveOperation, EasyMoveGuide(type, msg ?? ""));

    /// <summary>
    /// The slides have a tag of their own, so they can wait in the queue next to an overlay lesson.
    /// </summary>
    public void registerBeginnerOperationSlide() =>
        AddOnce(TagOf(Mode.EasyMoveOperationSlide), Guidance(Mode.EasyMoveOperationSlide, delay: 0, WhileInField(Slides())));

    private static void SwitchTutorialOff() => Menu.SetTutorialEnable(Menu.m_tutorialType, bEnable: false, bAction: true);

    /// <summary>The guide stays as long as its tutorial, and gives way to a fight or an offer of equipment.</summary>
    /// <param name="walkedFrom">Null when walking does not end it.</param>
    private static bool TutorialGoesOn(Vector3? walkedFrom)
    {
        // Walking ends it only when a start was given, the character's action is 0 and the
        // distance exceeds 80: at exactly 80 it goes on, and at 90 too during another action.
        // Without a character it ends at once.
        return Menu.m_flagTutorialEnable && Game.m_myCharacter is { } me && !Game.m_autoEquipDialog.isOpen() && !Game.isBattleMode()
            && !(walkedFrom is { } start && me.getAction() == 0 && Vector3.Distance(start, Game.m_myPos.m_value) > WalkedEnough);
    }

    /// <summary>Ends the steps as soon as a window opens.</summary>
    private static IEnumerable WhileInField(IEnumerable steps)
    {
        // Leaving this loop by yield break disposes the inner iterator, which runs the finally
        // block of Slides.
        foreach (object? frame in steps)
        {
            CMainUI.setTargetClearMode(false);
            Objects.setSelect(0, 0, userSelect: true);
            yield return frame;
            if (Game.m_controlMode != GameDataSet.CTRLMODE_NORMAL)
            {
                yield break;
            }
        }
    }

    /// <summary>The three overlays share a tag: only one of them waits at a time.</summary>
    private void AddOverlayGuide(Mode mode, IEnumerable steps) => AddOnce(TagOf(Mode.RudIzuOperation), Guidance(mode, delay: 0, steps));

    private IEnumerable CameraDistance()
    {
        const float Nearest = 130, Swing = 100, LeastSeconds = 1;
        CameraConfig camera = Game.m_myCameraCfgBack;
        openDialog(Texts.GUIDE_CAMERA_DISTANCE, change_mode: true);
        try
        {
            foreach (object? frame in Reading(guard: 0))
            {
                yield return frame;
            }
            // A press counts only after one second, so the one that closed the dialog cannot end
            // the swing as well.
            for (float time = 0; time <= LeastSeconds || !IsTapOrSelect; time += FrameTime.Delta)
            {
                // Swings between 130 and 230: 130 at 0 s, 230 at about 1.57 s, 130 again at about
                // 3.14 s.
                camera.m_defaultDistance = Nearest + Math.Abs(MathF.Sin(time) * Swing);
                yield return null;
            }
            PlaySE(CSEManager.JoyConSE.Cursor);
        }
        finally
        {
            camera.m_defaultDistance = camera.m_defaultDistanceCfg;
        }
    }

    private IEnumerable ControllerGuide(RudIzuNaviControl.DispMode dispMode, string message)
    {
        if (OpenOverlay<RudIzuNaviControl>(RudIzuNaviControl.Path) is not { } guide)
        {
            yield break;
        }
        guide.Show(dispMode, message);
        Walker.m_controlData.defaultClampCamRotX();
        // The All page is closed by a tap or the select key; the other pages stay until the
        // tutorial flag goes off.
        m_enableDialogKeyEvent = dispMode == RudIzuNaviControl.DispMode.All;
        do
        {
            yield return null;
        }
        while (dispMode == RudIzuNaviControl.DispMode.All ? !IsTapOrSelect : Menu.m_flagTutorialEnable);
    }

    private IEnumerable SwitchMoveGuide(SwitchMoveNaviControl.Type type, string message)
    {
        Menu.SetMenuWindowDisp(bDisp: false, bDispMenu: false, bDispChat: false);
        // Only the Move lesson remembers a start; null keeps walking from ending the other types.
        Vector3? start = type == SwitchMoveNaviControl.Type.Move ? Game.m_myPos.m_value : null;
        SwitchMoveNaviControl? guide = OpenOverlay<SwitchMoveNaviControl>(SwitchMoveNaviControl.PathOf(GuideOverlays.Device));
        guide?.init(type, message, helpmode: false, fromEasyMoveNavi: false);
        while (guide.Live() && TutorialGoesOn(start))
        {
            yield return null;
        }
        SwitchTutorialOff();
    }

    private IEnumerable EasyMoveGuide(Guide type, string message)
    {
        Menu.SetMenuWindowDisp(bDisp: false, bDispMenu: false, bDispChat: false);
        Vector3? start = type == Guide.Move3 ? Game.m_myPos.m_value : null;
        EasyMoveNaviControl? guide = OpenOverlay<EasyMoveNaviControl>(EasyMoveNaviControl.Path);
        guide?.init(type, message, helpmode: false);
        // TutorialGoesOn needs m_flagTutorialEnable, so the tutorial is switched on before the
        // loop tests it.
        Menu.SetTutorialEnable(GameMenu.TUTORIAL_TYPE_QUEST, bEnable: true, bAction: true);
        m_enableDialogKeyEvent = true;
        try
        {
            for (float time = 0; guide.Live() && TutorialGoesOn(start); time += FrameTime.Delta)
            {
                yield return null;
                // Only the quest lesson can be closed by hand here. A tap works at once, a key
                // only after two seconds: select at 1.5 s is ignored, at 2.5 s it closes.
                if (type == Guide.Quest && (IsTap || time > QuestKeyGuard && (IsTapOrSelect || _backPressed)))
                {
                    PlaySE(CSEManager.JoyConSE.Select);
                    break;
                }
            }
        }
        finally
        {
            SwitchTutorialOff();
        }
    }

    private IEnumerable Slides()
    {
        Menu.SetMenuWindowDisp(bDisp: false, bDispMenu: false, bDispChat: false);
        try
        {
            for (int index = 0; index < Lessons.Count; index++) // asked anew each time: the player may pick up a pad meanwhile
            {
                foreach (object? frame in Seconds(SlidePause))
                {
                    yield return frame;
                }
                // The device may have changed during the pause and the list become shorter, so the
                // index is checked again before use.
                if (index >= Lessons.Count || OpenOverlay<EasyMoveNaviControl>(EasyMoveNaviControl.Path) is not { } slide)
                {
                    yield break;
                }
                slide.init(Lessons[index], "", helpmode: true);
                // Once a quest or menu slide has set it, it stays on for the slides that follow,
                // until the finally block clears it.
                Menu.m_menuNaviOperationSlide_DispShortcutMenu |= slide.isMenuGroupType || slide.m_type == Guide.Quest;
                m_enableDialogKeyEvent = true;
                do
                {
                    yield return null;
                }
                while (slide.Live() && !DismissSlide(slide));
                m_enableDialogKeyEvent = false;
            }
        }
        finally
        {
            Menu.m_menuNaviOperationSlide_DispShortcutMenu = false;
        }
    }

    /// <returns>False while the player has not asked for the next one.</returns>
    private bool DismissSlide(EasyMoveNaviControl slide)
    {
        bool byKey = _selectPressed || _backPressed;
        // SteeringKeys.SelectPressed counts only on the quest slide. Select and back sound as
        // Select there and as Cancel on other slides; a tap alone sounds as Cancel on either kind.
        bool confirmed = slide.m_type == Guide.Quest && (byKey || SteeringKeys.SelectPressed);
        if (!confirmed && !byKey && (!IsTap || slide.TapsPointedAt))
        {
            return false;
        }
        PlaySE(confirmed ? CSEManager.JoyConSE.Select : CSEManager.JoyConSE.Cancel);
        // && binds first: a movement slide skips the reset unless pad mode is on and CountPoint is
        // 1; other slides get it regardless.
        if (!slide.isMoveType || InputPoller.IsPadMode && InputPoller.CountPoint == 1)
        {
            GameMenu.resetCharacterControllerEvent();
        }
        cleanupGui();
        return true;
    }
}
