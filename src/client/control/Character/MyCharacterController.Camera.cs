/*
 * Keeps two holders of pitch, yaw and distance in step: FollowCamera, which takes the player's
 * input, and the CameraConfig presets, from which PlayerCamera places the view. The Pass methods
 * copy from the follow camera to a preset, SetOrbit copies the other way. SetUpCamera fills both
 * from the saved settings, and PlaceCamera picks the preset by view mode. While a skill's target
 * is chosen, a separate preset made by OpenSubTargetCamera is used, until RestoreSubTargetCamera
 * brings the normal one back.
 */
namespace gameMainParts;

/// <summary>Chooses the camera preset of the frame, and keeps the player's camera settings.</summary>
public sealed partial class MyCharacterController
{
    private const int ROTATE_FORCE_FAST_COMPLEMENT_COUNT = 4;
    private const int SubTargetWaitFrames = 10;
    private const float LowestPitch = -70, HighestPitch = 70, HighestTutorialPitch = 26;

    /// <summary>Frames after the choice of a skill's target in which touches are still dropped.</summary>
    private int m_subTargetWait;

    /// <summary>The preset of the camera while a skill's target is chosen, else null.</summary>
    private CameraConfig? m_subTargetCameraCfg;

    /// <summary>Pitch, yaw and distance of the follow camera before that choice, and whether the battle camera was on.</summary>
    private Vector3 m_stackCameraParam;
    /// <summary>
    /// Compared with UsesBattleCamera at the end of the choice, since a battle can begin or end in
    /// between.
    /// </summary>
    private bool m_subTargetCameraStartCameraBtl;

    /// <summary>
    /// Worked out anew at each read, so the answer can change from one frame to the next.
    /// </summary>
    private static bool UsesBattleCamera =>
        Game.isBattleMode() && Game.m_battleTargetLockMode && Game.getMoveMode() != GameDataSet.MOVEMODE_NORMAL && !PlayerControlData.IsEasyPadMode;

    /// <summary>At entry, and after the screen has turned: each orientation has its own distance and pitch. The direction stays.</summary>
    public void rotated()
    {
        SetPitchLimits();
        FollowCamera.setCameraPosition();
        PassZoomAndPitchTo(Game.m_myCameraCfgBack);
        if (Game.m_viewMode == GameDataSet.VIEWMODE_FPV)
        {
            FollowCamera.SetRotateXCamera(Game.m_myCameraCfgFpv.m_ang[0], direct: true); // those are of the view from behind
        }
    }

    /// <summary>The camera goes behind the character, at its first distance and pitch.</summary>
    public void resetCameraFull()
    {
        // In the tutorial LimitCamera has already set the distance and clamped the pitch, so the
        // reset is left to other zones.
        if (!LimitCamera())
        {
            ResetZoomAndPitch();
        }
        PassZoomAndPitchTo(Game.m_myCameraCfgBack);
        m_controlData.ResetCameraSwitch();
    }

    /// <summary>
    /// Stores the battle distance aimed at, not the current one, so saving during the glide into
    /// battle keeps the final distance.
    /// </summary>
    public void saveCameraConfig() =>
        RecordStore.saveCameraConfig(Game.m_myCharacterId, FollowCamera, Game.m_myCameraCfgBtl.m_defaultDistanceAim,
            Game.m_myCameraCfgBtl.m_slideAtOfsY);

    /// <summary>Call after the character was turned from outside, or the next frame turns it back. Degrees.</summary>
    public void copyToInnerParam(float chara_rot_y, float camera_rot_y)
    {
        m_controlData.rotationEuler = new(0, chara_rot_y, 0);
        FollowCamera.SetRotateYCamera(camera_rot_y, direct: false);
    }

    /// <summary>The same; the camera keeps its direction.</summary>
    public void copyToInnerParam(float chara_rot_y)
    {
        CameraParam camera = Game.m_myCamera;
        Vector3 view = camera.m_cameraFocusPos.m_value - camera.m_cameraPos.m_value;
        // From behind, the preset's yaw counts; in other views the yaw is read from the line
        // between camera and focus point.
        copyToInnerParam(chara_rot_y, Game.m_viewMode == GameDataSet.VIEWMODE_BEHIND ? Game.m_myCameraCfgBack.m_ang[1] : view.Yaw());
    }

    /// <summary>The same, with the direction of the model.</summary>
    public void copyToInnerParam()
    {
        if (Scene.FindTag(SceneTags.Player) is { } player)
        {
            // The scene object's yaw has the opposite sign. Without a player object nothing is
            // copied.
            copyToInnerParam(-player.Euler.Y);
        }
    }

    private static Vector3 OrbitOf(CameraConfig cfg) => new(cfg.m_ang[0], cfg.m_ang[1], cfg.m_defaultDistance);

    private void SetUpCamera()
    {
        CameraConfig back = Game.m_myCameraCfgBack, battle = Game.m_myCameraCfgBtl;
        FollowCamera.SetRotateYCamera(back.m_ang[1], direct: false);
        FollowCamera.SetDistance(back.m_defaultDistance, direct: false);
        // Returns before the saved settings are loaded, so they do not replace the distance given
        // in the tutorial.
        if (LimitCamera())
        {
            return;
        }
        // If no battle distance is filled in, the -1 becomes 0 below, which StartBattleCamera
        // reads as not yet known.
        float distance = -1, slide = 0;
        if (RecordStore.loadCameraConfig(Game.m_myCharacterId, FollowCamera, ref distance, ref slide))
        {
            FollowCamera.setCameraPosition();
            battle.m_defaultDistanceAim = Math.Max(distance, 0);
            battle.m_slideAtOfsY = ClampSlide(slide);
        }
        else if (FollowCamera.GetRotateXCamera() > HighestPitch)
        {
            // Reached when no settings were loaded and the pitch is above 70.
            ResetZoomAndPitch();
        }
    }

    /// <returns>True in the tutorial, where the distances are given too.</returns>
    private bool LimitCamera()
    {
        SetPitchLimits();
        // Needs the limits set just before, as ClampPitch reads them from m_controlData.
        ClampPitch();
        if (!Game.isTutorialZone())
        {
            return false;
        }
        FollowCamera.SetDistance(Game.m_myCameraCfgBack.m_defaultDistanceCfg, direct: false);
        // Zero makes StartBattleCamera derive the battle distance from the follow camera.
        Game.m_myCameraCfgBtl.m_defaultDistanceAim = 0;
        return true;
    }

    private void SetPitchLimits()
    {
        if (Game.isTutorialZone())
        {
            m_controlData.setClampCamRotX(LowestPitch, HighestTutorialPitch);
        }
        else
        {
            m_controlData.defaultClampCamRotX();
        }
    }

    private void ClampPitch() => FollowCamera.adjustRotateXCamera(m_controlData.getClampCamRotXMin(), m_controlData.getClampCamRotXMax());

    private void ResetZoomAndPitch()
    {
        FollowCamera.resetRotXandDistance();
        Game.m_myCameraCfgBtl.m_slideAtOfsY = 0;
    }

    private void PassZoomAndPitchTo(CameraConfig cfg)
    {
        cfg.m_defaultDistance = FollowCamera.m_distance;
        cfg.m_ang[0] = FollowCamera.GetRotateXCamera();
    }

    /// <summary>
    /// Without withYaw the preset keeps its own direction and takes over just distance and pitch.
    /// </summary>
    private void PassOrbitTo(CameraConfig cfg, bool withYaw)
    {
        PassZoomAndPitchTo(cfg);
        if (withYaw)
        {
            cfg.m_ang[1] = FollowCamera.GetRotateYCamera();
        }
        if (FollowCamera.isDirect())
        {
            // The direct mark is used up here, so one direct change sets the counter once instead
            // of refilling it at each call.
            FollowCamera.resetDirect();
            cfg.m_forceFastComplement = ROTATE_FORCE_FAST_COMPLEMENT_COUNT;
        }
    }

    /// <param name="orbit">Pitch, yaw, distance.</param>
    private void SetOrbit(Vector3 orbit)
    {
        FollowCamera.SetRotateXCamera(orbit.X, direct: false);
        FollowCamera.SetRotateYCamera(orbit.Y, direct: false);
        FollowCamera.SetDistance(orbit.Z, direct: false);
    }

    private CameraConfig OpenSubTargetCamera()
    {
        m_subTargetCameraStartCameraBtl = UsesBattleCamera;
        CameraConfig copy = new(m_subTargetCameraStartCameraBtl ? Game.m_myCameraCfgBtl : Game.m_myCameraCfgBack);
        // Must be read before SetOrbit overwrites the follow camera, or the view to return to is
        // lost.
        m_stackCameraParam = new(FollowCamera.GetRotateXCamera(), FollowCamera.GetRotateYCamera(), FollowCamera.m_distance);
        SetOrbit(OrbitOf(copy));
        // The orbit comes from a preset, whose pitch may lie outside the current limits.
        ClampPitch();
        return copy;
    }

    private void RestoreSubTargetCamera()
    {
        // Does nothing while the choice is still open. Clearing the field afterwards makes the
        // restoring happen once per choice.
        if (m_subTargetCameraCfg is not { } saved || Game.m_controlMode == GameDataSet.CTRLMODE_SUBTARGET_WINDOW)
        {
            return;
        }
        m_subTargetCameraCfg = null;
        CameraConfig back = Game.m_myCameraCfgBack;
        // The battle camera came on or went off during the choice, so the stored view belongs to
        // the wrong camera. The preset now in force supplies the orbit, with its easing switched
        // off.
        if (UsesBattleCamera != m_subTargetCameraStartCameraBtl)
        {
            CameraConfig current = UsesBattleCamera ? Game.m_myCameraCfgBtl : back;
            SetOrbit(OrbitOf(current));
            current.m_complement = false;
        }
        else if (UsesBattleCamera)
        {
            // The battle preset keeps its own values; just the follow camera gets back what it had
            // before the choice.
            SetOrbit(m_stackCameraParam);
        }
        else
        {
            // With move-back mode 0 the view from the choice stays; otherwise the earlier one
            // returns. It goes to both the preset and the follow camera, so that they agree.
            Vector3 orbit = Game.getMoveBackMode() != 0 ? m_stackCameraParam : OrbitOf(saved);
            (back.m_ang[0], back.m_ang[1], back.m_defaultDistance) = (orbit.X, orbit.Y, orbit.Z);
            SetOrbit(orbit);
        }
    }

    private void PlaceCamera(float frameTime)
    {
        DrawObjectManagerObject? target = Objects.getSelect();
        switch (Game.m_viewMode)
        {
            case GameDataSet.VIEWMODE_LOCK:
                PlayerCamera.cameraOnBack3(target, frameTime, Game.m_myCameraCfgLock);
                break;
            case GameDataSet.VIEWMODE_BEHIND:
                PlaceCameraBehind(target, frameTime);
                break;
            case GameDataSet.VIEWMODE_FPV:
                PlayerCamera.cameraFPV(Game.m_myCameraCfgFpv);
                break;
            case GameDataSet.VIEWMODE_FREE:
                PlayerCamera.cameraOnBack3(target, frameTime, Game.m_myCameraCfgFree);
                break;
            case GameDataSet.VIEWMODE_EVENT:
                // Comes first because the camera is then placed from the same preset.
                EventShots.eventCameraAnime(Game, Game.m_myCameraCfgEvent, target);
                PlayerCamera.cameraOnBack3(target, frameTime, Game.m_myCameraCfgEvent);
                break;
        }
    }

    /// <summary>
    /// The order of the cases decides: the preset for choosing a skill's target goes before the
    /// battle camera, whose input and easing therefore rest during the choice.
    /// </summary>
    private void PlaceCameraBehind(DrawObjectManagerObject? target, float frameTime)
    {
        const float HighJumpRate = 1.5f, BattleEasing = 0.6f;
        CameraConfig back = Game.m_myCameraCfgBack;
        if (PlayerControlData.IsEasyPadMode)
        {
            // In a jump with a rate above 1.5 the easing is off for this one call and then put
            // back. In other frames, whatever cameraOnBack3 does to the flag remains.
            bool easing = back.m_complement, highJump = !m_isGroundS && Game.getMyJumpRate() > HighJumpRate;
            back.m_complement &= !highJump;
            PlayerCamera.cameraOnBack3(target, frameTime, back);
            back.m_complement = highJump ? easing : back.m_complement;
        }
        else if (m_subTargetCameraCfg is { } subTarget)
        {
            PlayerCamera.cameraOnBack3(target, frameTime, subTarget);
        }
        else if (UsesBattleCamera)
        {
            battleCameraAnime(Game.m_myCameraCfgBtl, target);
            // The shortened time slows the camera: a frame of 0.02 seconds counts as 0.012.
            PlayerCamera.cameraOnBack3(target, frameTime * BattleEasing, Game.m_myCameraCfgBtl);
            // Keeps the unused view from behind up to date, so that it has a fitting yaw when the
            // battle camera ends.
            back.m_ang[1] = TurnsWithPad ? 0 : (int)Game.getRotate();
        }
        else if (m_isTargetLocked && Game.getMoveBackMode() == 0 && PlayerControlData.IsFixedPadMode)
        {
            (back.m_ang[1], back.m_syncCharaRotate) = (0, true);
            // For this call the yaw is 0 and tied to the character's rotation. Afterwards the
            // preset gets the character's heading in whole degrees, untied, for the cases that use
            // it as a plain yaw.
            PlayerCamera.cameraOnBack3(target, frameTime, back);
            (back.m_ang[1], back.m_syncCharaRotate) = ((int)Game.getRotate(), false);
        }
        else
        {
            PlayerCamera.cameraOnBack3(target, frameTime, back);
        }
    }
}
