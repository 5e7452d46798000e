/*
 * Works out the battle preset for each frame and leaves placing the camera to the caller.
 * battleCameraAnime first derives aims from the target's size and the circling direction, then
 * applies zoom and drag input, and finally eases the current values toward the aims. All steps
 * share the CameraConfig, where each m_...Aim field is the goal of the field it is named after.
 * The order matters: AimAtHeight overwrites the height aims, and FollowSlide adds the player's
 * slide to them afterwards.
 */
namespace gameMainParts;

/// <summary>The camera over the character's shoulder in a battle. Its height follows the size of the target and the player's input.</summary>
public sealed partial class MyCharacterController
{
    /// <summary>
    /// FollowSlide raises the look point by a positive slide, up to 120, and the camera by a
    /// negative one, up to 1000.
    /// </summary>
    private const float BATTLE_CAMERA_SLIDE_OFS_Y_MIN = -1000, BATTLE_CAMERA_SLIDE_OFS_Y_MAX = 120;

    /// <summary>The zoom limits; a target taller than <see cref="TallTarget"/> adds its excess to the far one.</summary>
    private const float BattleNear = 130, BattleFar = 350, TallTarget = 200;

    /// <summary>
    /// Degrees; SetShoulder gives both the sign of the side, so the other shoulder has -35 and -10.
    /// </summary>
    private const float ShoulderYaw = 35, ShoulderLookAngle = 10;

    private static float ClampSlide(float slide) => Math.Clamp(slide, BATTLE_CAMERA_SLIDE_OFS_Y_MIN, BATTLE_CAMERA_SLIDE_OFS_Y_MAX);

    private void battleCameraAnime(CameraConfig cameraCfg, DrawObjectManagerObject? target)
    {
        float far = BattleFar;
        if (target is not null)
        {
            // m_needInit stays set until a target is there, because StartBattleCamera, which
            // clears it, is reached only with one.
            bool first = cameraCfg.m_needInit && !PlayerControlData.IsEasyPadMode;
            if (first)
            {
                ChooseFirstAims(cameraCfg, target);
            }
            SwitchShoulder(cameraCfg);
            far = AimAtHeight(cameraCfg, nameHeight: (int)(target.m_nameHeight * target.getModelScale() / 100f));
            if (first)
            {
                // Has to follow AimAtHeight: it copies the aims into the current values, and they
                // must be complete by then.
                StartBattleCamera(cameraCfg, far);
            }
        }
        ZoomIn(cameraCfg);
        // Taken before the input is read, so that FollowSlide can tell how far a finger moved the
        // slide in this frame.
        float slideBefore = cameraCfg.m_slideAtOfsY;
        if (!ReadBattleCameraInput(cameraCfg, far))
        {
            FollowSlide(cameraCfg, slideBefore);
        }
        // With the zoom key held the stick zooms instead, in ReadBattleCameraInput. A slide made
        // here comes after FollowSlide, so it shows from the next frame on and is eased, unlike a
        // finger's drag.
        if (!isZoomKeyHold)
        {
            SlideAndTurn(cameraCfg, slide: 7 * InputPoller.getAnalogRY(), turn: Math.Clamp(4 * InputPoller.getAnalogRX(), -50, 50));
        }
        battleCameraAim(cameraCfg);
    }

    /// <summary>
    /// Runs last in the frame, when target, input and slide have settled the aims. The distance is
    /// not among them: ZoomIn moves that.
    /// </summary>
    private static void battleCameraAim(CameraConfig cfg)
    {
        Turn(ref cfg.m_ang[0], cfg.m_angAim[0]);
        Turn(ref cfg.m_ang[1], cfg.m_angAim[1]);
        Turn(ref cfg.m_atAng[1], cfg.m_atAngAim[1]);
        Turn(ref cfg.m_atVec[0], cfg.m_atVecAim[0]);
        Turn(ref cfg.m_atVec[1], cfg.m_atVecAim[1]);
        Shift(ref cfg.m_atOfsY, cfg.m_atOfsAimY);
        Shift(ref cfg.m_posOfsY, cfg.m_posOfsAimY);
        Shift(ref cfg.m_baseOfsY, cfg.m_baseOfsAimY);
        for (int axis = 0; axis < cfg.m_moveOfs.Length; axis++)
        {
            Shift(ref cfg.m_moveOfs[axis], cfg.m_moveOfsAim[axis]);
        }

        static void Turn(ref float now, float aim) => now = Utilzq3d.calcAimByRate(now, aim, 1, 0.125f);

        static void Shift(ref float now, float aim) => now = Utilzq3d.calcAimByRate(now, aim, 0.0625f, 0.0625f);
    }

    private static void ChooseFirstAims(CameraConfig cfg, DrawObjectManagerObject target)
    {
        CameraConfig back = Game.m_myCameraCfgBack;
        cfg.m_complement = back.m_complement;
        cfg.m_firstComplementTimer = back.m_firstComplementTimer = 0;
        // A yaw other than zero is kept, so the camera returns to the shoulder it had.
        if (cfg.m_angAim[1] == 0)
        {
            SetShoulder(cfg, side: 1);
            cfg.m_moveOfsAim[2] = 0;
        }
        cfg.m_baseOfsAimY = 35;
        // A target of radius 30 gives 80; from radius 50 on it stays at 100.
        cfg.m_atVecAim[1] = Math.Min(RadiusOf(target) + 50, 100);
        // Holds until AimAtHeight meets a target taller than 85, for which it derives a pitch from
        // the zoom.
        cfg.m_angAim[0] = 0;
    }

    private static void SetShoulder(CameraConfig cfg, int side)
    {
        cfg.m_angAim[1] = side * ShoulderYaw;
        cfg.m_atAngAim[1] = side * ShoulderLookAngle;
        cfg.m_moveOfsAim[0] = side > 0 ? 0 : 10;
    }

    /// <summary>Circling the target takes the camera to the other shoulder.</summary>
    private void SwitchShoulder(CameraConfig cfg)
    {
        int sideways = Math.Sign(m_targeLockInputResult.X);
        if (sideways != 0)
        {
            // The sign of the yaw aim tells the current shoulder. Moving right (1) with a yaw of
            // 35 changes it to -35; moving right again leaves it there.
            if (sideways == Math.Sign(cfg.m_angAim[1]))
            {
                SetShoulder(cfg, -sideways);
            }
            TraceFreeFinger();
        }
        else if (m_targeLockInputResult.Y == 0)
        {
            TouchEffectController.Current?.EraseTracingEffect();
        }
    }

    /// <returns>The far limit of the zoom.</returns>
    private static float AimAtHeight(CameraConfig cfg, int nameHeight)
    {
        const int SmallTarget = 85;
        // A name height of 285 puts the far limit at 350 + 85 = 435.
        float far = BattleFar + Math.Max(nameHeight - TallTarget, 0);
        if (nameHeight <= SmallTarget)
        {
            cfg.m_posOfsAimY = cfg.m_atOfsAimY = 0;
            cfg.m_moveOfsAim[1] = -10;
            return far;
        }
        // 0 at the near limit, 1 at the far one. For a height of 285 and a distance of 435 the
        // look point aims at 200 * 0.25 + 40 = 90 and the pitch at -5; at distance 130 they are 40
        // and 0.
        float zoom = (cfg.m_defaultDistance - BattleNear) / (far - BattleNear);
        cfg.m_posOfsAimY = -50;
        cfg.m_atOfsAimY = MathF.Truncate((nameHeight - SmallTarget) * 0.25f * zoom) + 40;
        cfg.m_moveOfsAim[1] = -15;
        cfg.m_angAim[0] = MathF.Truncate(zoom * -5);
        return far;
    }

    private void StartBattleCamera(CameraConfig cfg, float far)
    {
        cfg.m_needInit = false;
        // Current values start at their aims, so the shoulder view is there at once; only the
        // distance is left to glide.
        cfg.m_angAim.CopyTo(cfg.m_ang, 0);
        cfg.m_moveOfsAim.CopyTo(cfg.m_moveOfs, 0);
        cfg.m_atAng[1] = cfg.m_atAngAim[1];
        cfg.m_atVec[1] = cfg.m_atVecAim[1];
        cfg.m_atOfsY = cfg.m_atOfsAimY;
        cfg.m_posOfsY = cfg.m_posOfsAimY;
        cfg.m_baseOfsY = cfg.m_baseOfsAimY;

        // An aim of 0 means that no battle distance is known yet. It is then taken from the follow
        // camera's rate: 0.5 with a far limit of 350 gives 240.
        float aim = cfg.m_defaultDistanceAim != 0 ? cfg.m_defaultDistanceAim : float.Lerp(BattleNear, far, FollowCamera.CalcDistanceRate());
        cfg.m_defaultDistanceAim = Math.Clamp(aim, BattleNear, far);
        // Starts from the distance of the view behind the character, from which ZoomIn moves on by
        // 4 units in its first frame.
        cfg.m_defaultDistance = Math.Clamp(Game.m_myCameraCfgBack.m_defaultDistance, BattleNear, far);
        cfg.m_slideAtOfsY = ClampSlide(cfg.m_slideAtOfsY);
        cfg.m_battleInAnime = true;
        cfg.m_battleInAnimeSpeed = 4;
    }

    /// <summary>Moves to the battle distance, and slows down over the last ten units.</summary>
    private static void ZoomIn(CameraConfig cfg)
    {
        cfg.m_battleInAnime &= cfg.m_defaultDistance != cfg.m_defaultDistanceAim;
        if (!cfg.m_battleInAnime)
        {
            return;
        }
        // What remains after this step. From 300 toward 220 at speed 4 the gap is -80 and 76
        // remain, so the new distance is 220 + 76 = 296; the sign of the gap makes it work both
        // ways.
        float gap = cfg.m_defaultDistanceAim - cfg.m_defaultDistance, left = Math.Abs(gap) - cfg.m_battleInAnimeSpeed;
        cfg.m_defaultDistance = cfg.m_defaultDistanceAim - (left < 0.001f ? 0 : MathF.CopySign(left, gap));
        // Full speed while 10 or more units remain; with 6 left, a speed of 4 drops to 2.4.
        cfg.m_battleInAnimeSpeed *= Math.Clamp(left * 0.1f, 0, 1);
    }

    /// <returns>True in a frame with a pinch.</returns>
    private bool ReadBattleCameraInput(CameraConfig cfg, float far)
    {
        const float PinchRate = -7, StickZoomRate = -200;
        // Stays default when the control mode is not normal, as FindFreeTouch is then not called;
        // the two-finger turn below reads an X of 0 from it.
        PointInfo finger = default;
        bool drags = Game.m_controlMode == GameDataSet.CTRLMODE_NORMAL && m_controlData.FindFreeTouch(out finger);
        if (GameDataSet.m_touchMyCharacterControl is [var first, var second, ..])
        {
            Vector2 d0 = first.deltaPositionNative, d1 = second.deltaPositionNative;
            bool dragsByMouse = first is { keyCode: KeyCode.Mouse1, isWheel: false }; // it arrives as two fingers, also while it rests
            // Opposite moves make a pinch, and so does one finger at rest, since the product is
            // then 0. Moves in a common direction go on as a drag.
            if (!dragsByMouse && Vector2.Dot(d0, d1) <= 0)
            {
                Vector2 span = first.position - second.position;
                // span - d0 + d1 is the gap between the fingers before they moved. Spreading them
                // by 10 gives -70 per second, which brings the camera closer.
                ZoomBattleCamera(cfg, (span.Length() - (span - d0 + d1).Length()) * PinchRate, far);
                return true;
            }
            if (PlayerControlData.IsFixedPadMode)
            {
                // Both fingers must agree: two vertical moves slide, two horizontal ones turn, and
                // a mixed pair does nothing.
                bool vertical0 = Math.Abs(d0.X) < Math.Abs(d0.Y), vertical1 = Math.Abs(d1.X) < Math.Abs(d1.Y);
                DragBattleCamera(cfg, new(!vertical0 && !vertical1 ? finger.deltaPositionNative.X : 0, vertical0 && vertical1 ? d0.Y : 0));
            }
        }
        if (isZoomKeyHold && InputPoller.getAnalogRY() != 0)
        {
            ZoomBattleCamera(cfg, InputPoller.getAnalogRY() * StickZoomRate, far);
        }
        else if (drags && MayDragBattleCamera(finger))
        {
            if (!PlayerControlData.IsEasyPadMode || PlayerControlData.isDragCameraButton)
            {
                DragBattleCamera(cfg, finger.deltaPositionNative);
            }
            ShowBattleCameraIcon(finger);
        }
        return false;
    }

    /// <summary>
    /// Fixed-pad mode is left out because it drags with two fingers. For the virtual pad the start
    /// of the touch counts, so a finger that slides off the pad still steers the character.
    /// </summary>
    private bool MayDragBattleCamera(in PointInfo finger) =>
        !PlayerControlData.IsFixedPadMode && !m_controlData.isTouchCancel && !m_controlData.IsCancelMove && !m_controlData.touchCheckMessage()
        && (PlayerControlData.IsEasyPadMode
            ? Game.m_MainUI.m_cameraDrag.Live()
            : finger.keyCode == KeyCode.Mouse1 || !PlayerControlData.IsTouchVirtualPadArea(finger.startPosition));

    private static void ZoomBattleCamera(CameraConfig cfg, float speed, float far)
    {
        // The player's zoom ends the glide. Distance and aim are set together, so nothing pulls
        // the camera back, and saveCameraConfig stores the new value.
        cfg.m_battleInAnime = false;
        cfg.m_defaultDistance = cfg.m_defaultDistanceAim = Math.Clamp(cfg.m_defaultDistance + speed * FrameTime.Delta, BattleNear, far);
    }

    /// <summary>
    /// The turn is limited per call: a move of 4 turns 2 degrees, a move of 20 turns 5.
    /// </summary>
    private static void DragBattleCamera(CameraConfig cfg, Vector2 move) =>
        SlideAndTurn(cfg, slide: PlayerControlData.SlidingSpeedRate * move.Y, turn: Math.Clamp(0.5f * move.X, -5, 5));

    /// <param name="turn">Degrees to the right, as the field camera turns for the same input.</param>
    private static void SlideAndTurn(CameraConfig cfg, float slide, float turn)
    {
        cfg.m_slideAtOfsY = ClampSlide(cfg.m_slideAtOfsY + (Options.isCameraPitchSetting() ? slide : -slide));
        // Changes the aim alone, and battleCameraAim eases the yaw after it. Once the aim crosses
        // zero, SwitchShoulder takes the camera to be on the other side.
        cfg.m_angAim[1] -= Options.isCameraSetting() ? turn : -turn;
    }

    private static void ShowBattleCameraIcon(in PointInfo finger)
    {
        if (TouchEffectController.Current is not { } effect)
        {
            return;
        }
        if (!ResolutionSetting.RotateScreenNormal() && !PlayerControlData.IsEasyPadMode)
        {
            effect.FadeCameraIcon(0, 0);
        }
        else if (PlayerControlData.isDragCameraButton)
        {
            effect.FadeCameraIcon(0, TouchEffectController.ButtonIconAlpha);
            effect.SetCameraIconPositionToolkit(Game.m_MainUI.m_cameraDrag!.Node.Position);
        }
        else if (finger is { phase: TouchPhase.Began or TouchPhase.Moved or TouchPhase.Stationary, position: { X: > 0, Y: > 0 } })
        {
            // The icon follows a finger that is down; an ended touch, or one without a positive
            // position, fades it out below.
            effect.FadeCameraIcon(0, TouchEffectController.FingerIconAlpha);
            effect.SetCameraIconPosition(finger.position);
        }
        else
        {
            effect.FadeCameraIcon(TouchEffectController.IconFadeSeconds, 0);
        }
    }

    /// <summary>Sliding up raises the look point and lowers the view; sliding down raises the camera. Both follow the finger without easing.</summary>
    private static void FollowSlide(CameraConfig cfg, float before)
    {
        const float MostLowering = 30;
        float slide = cfg.m_slideAtOfsY, change = slide - before;
        if (slide > 0)
        {
            if (before < 0)
            {
                // The slide has just crossed zero: what is left of the raised camera is dropped at
                // once, down to the plain aim.
                cfg.m_posOfsY = Math.Min(cfg.m_posOfsY, cfg.m_posOfsAimY);
            }
            cfg.m_atOfsAimY += slide;
            // Adding the change keeps pace with the finger, and the aim is the upper bound. With a
            // base of 40 and a slide going from 20 to 30, the look point goes from 60 to 70 in the
            // same frame.
            cfg.m_atOfsY = Math.Min(cfg.m_atOfsY + change, cfg.m_atOfsAimY);
            cfg.m_moveOfsAim[1] -= Math.Min(slide, MostLowering);
            cfg.m_moveOfs[1] = Math.Max(cfg.m_moveOfs[1] - Math.Clamp(change, -MostLowering, MostLowering), cfg.m_moveOfsAim[1]);
        }
        else if (slide < 0)
        {
            if (before > 0)
            {
                cfg.m_atOfsY = Math.Min(cfg.m_atOfsY, cfg.m_atOfsAimY);
                cfg.m_moveOfs[1] = Math.Max(cfg.m_moveOfs[1], cfg.m_moveOfsAim[1]);
            }
            // The slide is negative here, so this raises the camera: -100 turns an aim of -50 into
            // 50.
            cfg.m_posOfsAimY -= slide;
            cfg.m_posOfsY = Math.Min(cfg.m_posOfsY - change, cfg.m_posOfsAimY);
        }
    }
}
