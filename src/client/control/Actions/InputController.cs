namespace gameMainParts;

/// <summary>Turns the keys of a frame into actions in the field, and carries out what the action button stands for. Main thread.</summary>
/// <remarks>The main game mode gives it the keys before any other part, through the operation of the current control mode.</remarks>
public sealed partial class InputController : IModeGameMainObserver, ITouchCheckMessage
{
    internal const int TouchFrames = 2;

    private readonly MultiKeyInput m_multiKeyInput = new();

    /// <summary>Frames for which the touch still belongs to one of its buttons.</summary>
    private int m_touched;

    private static GameMenu Menu => Game.m_gameMenu;

    public void cleanup()
    {
        clearLastActionParam();
        m_touched = 0;
        DestroyEscapeButton();
        SetActiveEscapeButton(false);
        Walker.m_controlData.addTouchCheckMessage(this);
    }

    /// <summary>Ends a battle whose target is out of reach, and an assault that has lost its purpose.</summary>
    public void proceed(float flameTime)
    {
        m_touched = Math.Max(m_touched - 1, 0);
        if (!Game.isBattleMode())
        {
            if (Game.getAutoRunMode() == GameDataSet.AUTORUNMODE_ASSAULT
                || (Game.getAutoRunMode() == GameDataSet.AUTORUNMODE_APPROACH && Objects.getSelect() is null))
            {
                Game.stopAssultMode(Game.getAutoRunMode(), stopBattle: false);
            }
        }
        else if (Targets.isBattleReleaseDistance() && checkAutoAttackTarget(Objects.getSelect()!, message: true))
        {
            Attacks.battleMusicProceed();
        }
        else
        {
            clearAction(stopBattle: true, clearTarget: false);
        }
    }

    public void exit() => DestroyEscapeButton();

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl)
    {
    }

    public bool touchCheck() => m_touched > 0 && Walker.m_controlData.virtualPadTouchID == InputPoller.VirtualPadTouchID;

    /// <summary>A click on the world takes the keys away from the main screen.</summary>
    public void OnToolkitFallThoughPress(bool press, int touchID)
    {
        if (!press && Menu.isTabFocus)
        {
            Play(CSEManager.JoyConSE.Cancel);
            Menu.m_tabFocusControl?.ClearSelectTab();
        }
    }

    /// <summary>Between the view from behind and the first-person view. Each keeps its own pitch.</summary>
    public void ToggleViewMode()
    {
        if (Game.m_viewMode == GameDataSet.VIEWMODE_FPV)
        {
            LeaveFirstPersonView();
        }
        else
        {
            EnterFirstPersonView();
        }
    }

    public void EnterFirstPersonView()
    {
        CameraControlData camera = Walker.m_controlData.FollowCamera;
        if (Game.m_viewMode == GameDataSet.VIEWMODE_BEHIND)
        {
            Game.m_myCameraCfgBack.m_ang[0] = camera.GetRotateXCamera();
        }
        Game.setViewMode(GameDataSet.VIEWMODE_FPV);
        camera.SetRotateXCamera(Game.m_myCameraCfgFpv.m_ang[0], direct: true);
        PlayerCamera.cameraFPV(Game.m_myCameraCfgFpv);
    }

    public void LeaveFirstPersonView()
    {
        CameraControlData camera = Walker.m_controlData.FollowCamera;
        Game.m_myCameraCfgFpv.m_ang[0] = camera.GetRotateXCamera();
        Game.setViewMode(GameDataSet.VIEWMODE_BEHIND);
        camera.SetRotateXCamera(Game.m_myCameraCfgBack.m_ang[0], direct: true);
        camera.SetRotateYCamera(Game.getRotate(), direct: true); // only the character has turned meanwhile
        Game.m_myCameraCfgBack.m_ang[1] = camera.GetRotateYCamera();
        PlayerCamera.cameraOnBack3(null, 0, Game.m_myCameraCfgBack);
    }

    private static void Play(CSEManager.JoyConSE sound) => Sounds.PlaySEJoyCon(sound);

    private static void LogAction(UserActionLog.ActionType type, string text, int param1 = 0, int param2 = 0) =>
        Game.m_userActionLog.addUserActionLog(type, param1, param2, 0, text);
}
