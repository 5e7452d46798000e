namespace gameMainParts;

/// <summary>Places the main camera from a preset. The own character's controller calls it once a frame. Game coordinates; main thread.</summary>
public sealed partial class CameraController : IModeGameMainObserver
{
    private readonly OccluderFade m_occluders = new();
    private readonly Matrix m_lookAt = new();

    public void cleanup() => m_occluders.Forget();

    public void proceed(float flameTime) => Game.m_weather?.proceed();

    public void exit() => m_occluders.Forget();

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl)
    {
    }

    public void draw(Graphics g, int drawType, int dcFlags)
    {
    }

    /// <summary>Puts the camera of the current view mode behind the character at once.</summary>
    public void cameraReset()
    {
        if (Game.m_viewMode == GameDataSet.VIEWMODE_FPV)
        {
            cameraFPV(Game.m_myCameraCfgFpv);
        }
        else if (PresetOf(Game) is { } cfg)
        {
            bool behind = Game.m_viewMode == GameDataSet.VIEWMODE_BEHIND;
            cfg.m_ang[1] = behind && MyCharacterController.TurnsWithPad ? 0 : Game.getRotate();
            cameraOnBack3(null, 0, cfg);
            if (behind && !(Game.getMoveBackMode() != 0 && PlayerControlData.IsFixedPadMode))
            {
                Game.setMyMinimapRotate(Game.getCameraRotate());
            }
        }
        MainCameraUtil.resetOVRCamera();
    }

    /// <summary>After entering a zone. It places twice, because each placement starts from the one before.</summary>
    public void firstCameraReset()
    {
        for (int pass = 0; pass < 2; pass++)
        {
            Game.m_myCameraCfgBack.m_complement = false;
            PresetOf(Game)?.m_complement = false;
            cameraReset();
        }
    }

    /// <summary>Through the character's eyes.</summary>
    public void cameraFPV(CameraConfig cameraCfg)
    {
        const float LookDistance = 10;
        SceneLook.InSight = default;
        m_occluders.RestoreOthers(); // nothing stands before the own eyes
        Game.m_myFocus.copyFrom(Game.m_myWorld);
        Game.m_myFocus.setTranslation(0, 0, 0);
        Vector3 eye = Game.m_myPos.m_value.Raised(cameraCfg.m_baseOfsY);
        Vector3 forward = Game.m_myFocus.m_at.m_value with { Y = -MathF.Sin(float.DegreesToRadians(cameraCfg.m_ang[0] + cameraCfg.m_baseAngX)) };
        Game.m_myCamera.cancelAutoHideMe();
        Show(eye, eye + forward * LookDistance, cameraCfg, extraRotation: Vector2.Zero);
    }

    /// <returns>Null for the event view, which is never reset.</returns>
    private static CameraConfig? PresetOf(GameDataSet game) => game.m_viewMode switch
    {
        GameDataSet.VIEWMODE_LOCK => game.m_myCameraCfgLock,
        GameDataSet.VIEWMODE_BEHIND => game.m_myCameraCfgBack,
        GameDataSet.VIEWMODE_FPV => game.m_myCameraCfgFpv,
        GameDataSet.VIEWMODE_FREE => game.m_myCameraCfgFree,
        _ => null,
    };

    /// <summary>Makes the placement the result of this frame, for the game state and for the engine.</summary>
    private void Show(Vector3 eye, Vector3 look, CameraConfig cfg, Vector2 extraRotation)
    {
        CameraParam camera = Game.m_myCamera;
        camera.m_cameraPos.m_value = eye;
        camera.m_cameraFocusPos.m_value = look;
        m_lookAt.lookAt(camera.m_cameraPos, camera.m_cameraFocusPos, Vector3D.up);
        camera.m_localView.setRotationXYZ(extraRotation.X, extraRotation.Y, 0);
        camera.m_localView.multiply(m_lookAt);
        camera.m_currentView.copyFrom(camera.m_localView);

        camera.m_isDrawMe = cfg.m_isDrawMe;
        camera.m_isDrawOtherPc = cfg.m_isDrawOtherPc;
        camera.m_isDrawNpc = cfg.m_isDrawNpc;
        camera.m_isDrawForceTarget = cfg.m_isDrawForceTarget;
        camera.m_isTargetNameOnly = cfg.m_isTargetNameOnly;

        WorldView.setView(camera.m_currentView);
        Game.m_cameraWorld.copyFrom(camera.m_currentView);
        Game.m_cameraWorld.m_matrix.setTranslation(0, 0, 0);
        MainCameraUtil.lookAtMainCamera(eye.Mirrored(), look.Mirrored());
    }
}
