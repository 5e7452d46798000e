namespace yxMobile;

/// <summary>Turns, tilts and zooms the follow camera.</summary>
public sealed partial class PlayerControlData
{
    private const float DegreesPerTurn = 120;
    private const float PitchLimit = 70, PortraitPitchLimit = 40;

    /// <summary>The camera turns at most this many degrees in one frame.</summary>
    private const float YawStepLimit = 14;

    private float m_clampCamRotXMin, m_clampCamRotXMax;

    /// <summary>Degrees of a fast turn that later frames still have to do.</summary>
    private float m_overflowCamRotY;

    /// <summary>The camera icon and the zoom icon are lit.</summary>
    private bool m_tempCameraIconDrag, m_tempZoomIconDrag;

    /// <summary>A finger beside the one that steers does not pinch; the wheel always zooms.</summary>
    private bool MayZoom => !isVirtualPadTouching || Touches is [{ isWheel: true }, ..];

    private static Node? PlayerObject => Scene.FindTag(SceneTags.Player);

    /// <returns>The turn that a horizontal swipe asks for.</returns>
    public static float calcRotationY(float delta_time, float delta_x, bool is_run) =>
        SwipeTurn(delta_time, delta_x, rate: IsPortrait && !is_run ? 0.0048f : 0.0024f);

    public float getClampCamRotXMin() => m_clampCamRotXMin;

    public float getClampCamRotXMax() => m_clampCamRotXMax;

    public void setClampCamRotX(float min, float max) => (m_clampCamRotXMin, m_clampCamRotXMax) = (min, max);

    public void defaultClampCamRotX() => setClampCamRotX(-PitchLimit, IsPortrait && !IsFixedPadMode ? PortraitPitchLimit : PitchLimit);

    public void addRotationXCamera(float delta) =>
        FollowCamera.SetRotateXCamera(Math.Clamp(FollowCamera.GetRotateXCamera() + delta, m_clampCamRotXMin, m_clampCamRotXMax), direct: false);

    /// <param name="zoomming">How much nearer the camera comes.</param>
    public void onZoom(float zoomming)
    {
        if (Math.Abs(zoomming) >= 1)
        {
            SetZoom(FollowCamera.m_distance - zoomming);
        }
    }

    /// <param name="zoomming">The new distance.</param>
    public void onZoomImmediate(float zoomming)
    {
        if (Math.Abs(zoomming) >= 1)
        {
            SetZoom(zoomming);
        }
    }

    /// <returns>The part of the turn that fits into this frame; the rest is carried over.</returns>
    public float limitRotationY(float rot)
    {
        float step = Math.Clamp(rot, -YawStepLimit, YawStepLimit);
        m_overflowCamRotY += rot - step;
        return step;
    }

    /// <summary>Puts the camera behind the character at once.</summary>
    public void ResetCameraSwitch()
    {
        LookAtBattleTarget();
        if (PlayerObject is { } player)
        {
            FollowCamera.SetRotateYCamera(360 - player.LocalEuler.Y, direct: true);
        }
        Game.m_myCameraCfgBack.m_complement = false;
        Game.m_myCameraCfgBack.m_firstComplementTimer = 0;
    }

    /// <summary>Only the easy pad turns the character to its opponent by itself.</summary>
    public void LookAtBattleTarget(bool force = false)
    {
        if (BattleTarget() is { } target)
        {
            PlayerObjLookAt(target.m_nowPos.m_value.Mirrored(), force);
        }
    }

    /// <param name="v">Engine coordinates.</param>
    /// <param name="force">The heading follows too, not only the model.</param>
    public void PlayerObjLookAt(Vector3 v, bool force)
    {
        if (PlayerObject is not { } player)
        {
            return;
        }
        float yaw = (v - player.Position).Yaw();
        player.Rotation = VectorSteps.YawRotation(yaw);
        if (force)
        {
            m_rotation = VectorSteps.YawRotation(-yaw);
        }
    }

    private static DrawObjectManagerObject? BattleTarget() => Game.isBattleMode() && IsEasyPadMode
        ? Objects.getObject(Game.m_nowTargetGroup, Game.m_nowTargetId)
        : null;

    private static float SwipeTurn(float seconds, float swipe, float rate)
    {
        const float MostTurnsPerSecond = 5;
        return Math.Clamp(-swipe * rate, -MostTurnsPerSecond * seconds, MostTurnsPerSecond * seconds);
    }

    private static float YawOf(float camRot) => camRot * (Options.isCameraSetting() ? DegreesPerTurn : -DegreesPerTurn);

    /// <summary>Windows and guides that read the sticks have them to themselves.</summary>
    private static bool SticksSteer(bool enableCameraAngle) =>
        enableCameraAngle && !Game.m_InfoDlgMan.IsDialogList && Game.m_controlMode != GameDataSet.CTRLMODE_MENU_NAVI
        && Game.m_gameMenu.IsTutorialActionEnable();

    private void SetZoom(float distance) =>
        FollowCamera.SetDistance(Math.Clamp(distance, FollowCamera.minDistance, FollowCamera.maxDistance), direct: true);

    private float SlideOf(float velocityY) => enableSliding ? MathF.Truncate(velocityY * -SlidingSpeedRate) : 0;

    private void ApplyPitch(float sliding)
    {
        if (sliding != 0)
        {
            addRotationXCamera(Options.isCameraPitchSetting() ? sliding : -sliding);
        }
    }

    private void ReadRightStick(float seconds, bool zoomKeyHold, bool enableCameraAngle, ref SteeringInput input)
    {
        const float ZoomRate = 10;
        if (zoomKeyHold)
        {
            onZoom(RightStick.Y * ZoomRate);
        }
        else if (SticksSteer(enableCameraAngle))
        {
            input.camRot -= RightStick.X * seconds;
            input.sliding -= RightStick.Y * seconds * DegreesPerTurn;
        }
    }

    /// <summary>The easy pad turns the camera with a button of the main screen.</summary>
    private void ReadCameraDrag(ref SteeringInput input)
    {
        const float PixelsPerTurn = -360, SlideRate = 0.3f;
        if (!IsEasyPadMode || isDragZoomButton || Game.m_MainUI.m_cameraDrag is not { Node.ActiveInScene: true } drag)
        {
            return;
        }
        if (drag.IsDrag)
        {
            input.camRot = drag.dragDelta.X / PixelsPerTurn;
            input.sliding = enableSliding ? SlideOf(drag.dragDelta.Y * SlideRate) : input.sliding;
            drag.dragDelta = Vector2.Zero;
            m_tempCameraIconDrag = true;
            TouchEffectController.Current?.FadeCameraIcon(0, TouchEffectController.ButtonIconAlpha);
        }
        else
        {
            ShowCameraIcon(turning: false);
        }
    }

    private void ShowCameraIcon(bool turning)
    {
        if (TouchEffectController.Current is not { } effect)
        {
            return;
        }
        if (!turning)
        {
            if (m_tempCameraIconDrag)
            {
                effect.FadeCameraIcon(TouchEffectController.IconFadeSeconds, 0);
            }
            if (m_tempZoomIconDrag)
            {
                effect.FadeZoomIcon(0, 0);
            }
            m_tempCameraIconDrag = m_tempZoomIconDrag = false;
        }
        else if (!IsPortrait)
        {
            effect.FadeCameraIcon(0, 0);
        }
        else if (FindFreeTouch(out PointInfo touch) && touch.phase is TouchPhase.Began or TouchPhase.Moved or TouchPhase.Stationary)
        {
            m_tempCameraIconDrag = true;
            effect.FadeCameraIcon(0, TouchEffectController.FingerIconAlpha);
            if (touch.position != Vector2.Zero)
            {
                effect.SetCameraIconPosition(touch.position);
            }
        }
    }
}
