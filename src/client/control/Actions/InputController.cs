namespace gameMainParts;

/// <summary>Turns the keys of a frame into actions in the field, and carries out what the action button stands for. Main thread.</summary>
/// <remarks>The main game mode gives it the keys before any other part, through the operation of the current control mode.</remarks>
public sealed partial class InputController : IModeGameMainObserver, ITouchCheckMessage
{
    private const int TouchFrames = 2;

    private readonly MultiKeyInput m_multiKeyInput = new();

    /// <summary>Frames for which the touch still belongs to one of its buttons.</summary>
    private int m_touched;

    private static GameDataSet m_iGDS => Services.Get<GameDataSet>(INSTANCEID.GAMEDATASET);

    private static GameOptionDataSet m_gods => Services.Get<GameOptionDataSet>(INSTANCEID.GAMEOPTIONDATASET);

    private static DrawObjectManager m_dom => Services.Get<DrawObjectManager>(INSTANCEID.DRAWOBJECT_MANAGER);

    private static SendMessage m_sendMessage => Services.Get<SendMessage>(INSTANCEID.SENDMESSAGE);

    private static CameraController m_cameraMove => Services.Get<CameraController>(INSTANCEID.GAMEMODE_GAMEMAIN_CAMERAMOVE);

    private static CNpcManager m_npcman => Services.Get<CNpcManager>(INSTANCEID.NPC_MANAGER);

    private static AttackKeepAndEffect m_akae => Services.Get<AttackKeepAndEffect>(INSTANCEID.GAMEMODE_GAMEMAIN_ATTACKKEEPANDEFFECT);

    private static TargetSelect m_ts => Services.Get<TargetSelect>(INSTANCEID.GAMEMODE_GAMEMAIN_TARGETSELECT);

    private static MyCharacterController m_myCharaControl => Services.Get<MyCharacterController>(INSTANCEID.GAMEMODE_GAMEMAIN_MYCHARACTERMOVE);

    private static GameMenu Menu => m_iGDS.m_gameMenu;

    public void cleanup()
    {
        clearLastActionParam();
        m_touched = 0;
        DestroyEscapeButton();
        SetActiveEscapeButton(false);
        m_myCharaControl.m_controlData.addTouchCheckMessage(this);
    }

    /// <summary>Ends a battle whose target is out of reach, and an assault that has lost its purpose.</summary>
    public void proceed(float flameTime)
    {
        m_touched = Math.Max(m_touched - 1, 0);
        if (!m_iGDS.m_battleMode)
        {
            if (m_iGDS.getAutoRunMode() == GameDataSet.AUTORUNMODE_ASSAULT
                || (m_iGDS.getAutoRunMode() == GameDataSet.AUTORUNMODE_APPROACH && m_dom.getSelect() is null))
            {
                m_iGDS.stopAssultMode(m_iGDS.getAutoRunMode(), stopBattle: false);
            }
        }
        else if (m_ts.isBattleReleaseDistance() && checkAutoAttackTarget(m_dom.getSelect()!, message: true))
        {
            m_akae.battleMusicProceed();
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

    public bool touchCheck() => m_touched > 0 && m_myCharaControl.m_controlData.virtualPadTouchID == InputPoller.VirtualPadTouchID;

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
        if (m_iGDS.m_viewMode == GameDataSet.VIEWMODE_FPV)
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
        GameDataSet game = m_iGDS;
        CameraControlData camera = m_myCharaControl.m_controlData.FollowCamera;
        if (game.m_viewMode == GameDataSet.VIEWMODE_BEHIND)
        {
            game.m_myCameraCfgBack.m_ang[0] = camera.GetRotateXCamera();
        }
        game.m_viewMode = GameDataSet.VIEWMODE_FPV;
        camera.SetRotateXCamera(game.m_myCameraCfgFpv.m_ang[0], direct: true);
        m_cameraMove.cameraFPV(game.m_myCameraCfgFpv);
    }

    public void LeaveFirstPersonView()
    {
        GameDataSet game = m_iGDS;
        CameraControlData camera = m_myCharaControl.m_controlData.FollowCamera;
        game.m_myCameraCfgFpv.m_ang[0] = camera.GetRotateXCamera();
        game.m_viewMode = GameDataSet.VIEWMODE_BEHIND;
        camera.SetRotateXCamera(game.m_myCameraCfgBack.m_ang[0], direct: true);
        m_cameraMove.cameraOnBack3(null, 0, game.m_myCameraCfgBack);
    }

    private static void Play(CSEManager.JoyConSE sound) => Services.Get<CSEManager>(INSTANCEID.SE_MANAGER).PlaySEJoyCon(sound);

    private static void LogAction(UserActionLog.ActionType type, string text, int param1 = 0, int param2 = 0) =>
        m_iGDS.m_userActionLog.addUserActionLog(type, param1, param2, 0, text);
}
