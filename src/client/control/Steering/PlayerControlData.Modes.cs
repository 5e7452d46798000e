/*
 * Steers one frame in the modes where the character does not simply walk where the pad points. A
 * mode first reads touches and the virtual pad, gathers keys, sticks and swipes in a
 * SteeringInput, and applies it last. First person and the turning character end in TurnAndWalk,
 * which turns the heading; the two orbit modes end in Orbit, which turns only the camera. The
 * target lock applies no movement itself but hands a direction back to its caller. The order of
 * the readers matters, because the swipe readers overwrite or negate values that are already
 * gathered.
 */
namespace yxMobile;

/// <summary>The other ways of control: first person, the turning character, the locked target, and the camera alone.</summary>
public sealed partial class PlayerControlData
{
    /// <summary>
    /// Compared with camRot before YawOf multiplies it by 120, so a turn of up to 0.012 degrees is
    /// ignored.
    /// </summary>
    private const float LeastTurn = 0.0001f;

    /// <summary>A swipe turns the character, and the camera follows its heading.</summary>
    /// <param name="isCharaRotateFlag">The character may turn.</param>
    public void updateModeFpv(
        float delta_time, Vector3 player_pos, bool moveflag, float speed_rate,
        bool zoomKeyHold, bool enableCameraAngle, bool isNotChangeTarget, bool isCharaRotateFlag)
    {
        const float StickTurnRate = 1.5f, StickPitchRate = 60;
        bool pushing = preTouchCheck(delta_time, out SteeringInput input);
        updateVirtualPad();
        if (SticksSteer(enableCameraAngle) && !zoomKeyHold)
        {
            ReadAsKeys(LeftStick, ref input);
            input.on_up |= SteeringKeys.MoveForward;
            input.on_down |= SteeringKeys.MoveBackward;
            input.on_side_l |= SteeringKeys.MoveLeft;
            input.on_side_r |= SteeringKeys.MoveRight;
        }
        // This can end the auto-run or set a new heading, so it comes before the swipe and the
        // walk, which depend on both.
        UpdateTapMove(player_pos);
        ReadSwipe(delta_time, pushing, ref input, moveflag, isNotChangeTarget);
        if (isVirtualPadTouching)
        {
            ReadAsKeys(m_virtualPad, ref input);
        }
        // The right stick is added after ReadSwipe, which replaces camRot and sliding on a swipe
        // and negates sliding when no finger pushes; added sooner, its share would be lost or
        // reversed.
        input.camRot -= RightStick.X * delta_time * StickTurnRate;
        if (Math.Abs(RightStick.Y) > PadDeadZone)
        {
            input.sliding -= RightStick.Y * delta_time * StickPitchRate;
        }
        // Only the turn is dropped; pitch, zoom and walking still go through.
        if (!isCharaRotateFlag)
        {
            input.camRot = 0;
        }
        TurnAndWalk(input, delta_time, player_pos, moveflag, speed_rate);
    }

    /// <summary>With the fixed pad: the character turns, and the camera stays behind it.</summary>
    public void updateModeBehind2(float delta_time, Vector3 player_pos, bool moveflag, float speed_rate, bool isNotChangeTarget)
    {
        bool pushing = ReadHands(delta_time, out SteeringInput input);
        if (m_bEnabled)
        {
            ReadPadAsKeys(ref input);
        }
        ReadSwipe(delta_time, pushing, ref input, moveflag, isNotChangeTarget);
        TurnAndWalk(input, delta_time, player_pos, moveflag, speed_rate);
    }

    /// <summary>Reads the input while the character's controller leads the character to its target.</summary>
    /// <param name="delta_pos">X to the right, Y toward the target; only the signs count.</param>
    public void updateModeTargetLock(float delta_time, out Vector2 delta_pos, bool moveFlag, bool isNotChangeTarget)
    {
        const float TapDistance = 40;
        delta_pos = Vector2.Zero;
        if (Game.IsScreenShotMode)
        {
            return;
        }
        bool pushing = ReadHands(delta_time, out _);
        if (pushing && FindFreeTouch(out PointInfo touch))
        {
            // Sums the path, not the distance from the start: a finger that goes 30 out and 30
            // back has 60 and is no tap. The sum starts again once no single finger pushes.
            m_checkDist += ConvertSwipe(touch.deltaPositionNative).Length();
            if (m_checkDist < TapDistance && touch.phase == TouchPhase.Ended)
            {
                Tap(touch.position, moveFlag, isNotChangeTarget);
            }
        }
        else
        {
            m_checkDist = 0;
        }

        Vector2 stick = LeftStick;
        delta_pos.X = SteeringKeys.Axis(SteeringKeys.MoveLeft, SteeringKeys.MoveRight)
            + SteeringKeys.Axis(stick.X < -StickDeadZone, stick.X > StickDeadZone);
        // During an auto-run, backward from the key or the stick is left out, so neither can work
        // against the run.
        delta_pos.Y = SteeringKeys.Axis(SteeringKeys.MoveBackward && !autoRun, SteeringKeys.MoveForward)
            + SteeringKeys.Axis(stick.Y < -StickDeadZone && !autoRun, stick.Y > StickDeadZone);
        if (pushing && Touches.Length == 1)
        {
            ReadLockDrag(Touches[0], ref delta_pos);
        }
        // Checked last, so that it overrides keys, stick and drag alike.
        if (IsCancelMove)
        {
            delta_pos = Vector2.Zero;
        }
    }

    /// <summary>While a target for a skill is chosen: the camera orbits, and forward or backward end an auto-run.</summary>
    public void updateModeRotateCamera(float delta_time, bool moveflag, bool isNotChangeTarget)
    {
        bool pushing = ReadHands(delta_time, out SteeringInput input);
        ReadOrbitSwipe(delta_time, pushing, ref input, moveflag, isNotChangeTarget);
        Orbit(input);
        // The result is dropped, since no step follows in this mode; the call is made for the
        // auto-run, which forward or backward resets here.
        preUpdatePlayer(input.on_up_down, reset_autorun: true, input.on_side_l, input.on_side_r);
    }

    /// <summary>While the character is dead: the camera orbits, also by the right stick.</summary>
    public void updateModeRotateCameraR(float delta_time, bool moveflag, bool zoomKeyHold, bool enableCameraAngle, bool isNotChangeTarget)
    {
        // Unlike ReadHands, this leaves out updateCameraRotByVirtualPad, so the pad adds no turn
        // of its own.
        bool pushing = preTouchCheck(delta_time, out SteeringInput input);
        updateVirtualPad();
        ReadOrbitSwipe(delta_time, pushing, ref input, moveflag, isNotChangeTarget);
        // Must follow ReadOrbitSwipe, which may assign camRot and sliding anew and reverses camRot
        // while backward is held.
        ReadRightStick(delta_time, zoomKeyHold, enableCameraAngle, ref input);
        Orbit(input);
    }

    /// <summary>
    /// Only sets flags and clears none, so several sources can be merged. A stick at (0.5, 0.5)
    /// sets both up and right; exactly 0.25 sets nothing.
    /// </summary>
    private static void ReadAsKeys(Vector2 stick, ref SteeringInput input)
    {
        input.on_up |= stick.Y > KeyDeflection;
        input.on_down |= stick.Y < -KeyDeflection;
        input.on_side_l |= stick.X < -KeyDeflection;
        input.on_side_r |= stick.X > KeyDeflection;
    }

    private void TurnAndWalk(in SteeringInput input, float seconds, Vector3 player_pos, bool moveflag, float speed_rate)
    {
        if (Math.Abs(input.camRot) > LeastTurn)
        {
            // Turns the heading without limitRotationY, so the limit per frame and the
            // carried-over turn do not apply here.
            TurnHeading(YawOf(input.camRot));
            m_playerRunAnime = true;
        }
        if (MayZoom)
        {
            onZoom(input.zoomming);
        }
        ApplyPitch(input.sliding);

        bool move = preUpdatePlayer(input.on_up_down, reset_autorun: false, input.on_side_l, input.on_side_r);
        // Leaves only now, so that a character that may not move can still turn, zoom and tilt.
        if (!moveflag)
        {
            return;
        }
        float step = move ? WalkStep(seconds * speed_rate) : 0;
        if (move && input.on_down)
        {
            // The negative step walks backward while the heading stays as it is; the side flags
            // are passed crossed to go with it.
            postUpdatePlayer(on_up_down: true, seconds, player_pos, move_flag: true, -step, on_side_l: input.on_side_r, on_side_r: input.on_side_l);
        }
        else
        {
            postUpdatePlayer(input.on_up_down, seconds, player_pos, move_flag: true, step, input.on_side_l, input.on_side_r);
        }
    }

    /// <summary>A finger that is held away from where it came down steers along one axis.</summary>
    private void ReadLockDrag(in PointInfo touch, ref Vector2 delta_pos)
    {
        const float DeadZone = 80;
        CMainUI screen = Game.m_MainUI;
        // Returning here keeps the direction from keys and stick. With the fixed pad, a drag may
        // begin anywhere.
        if (!IsFixedPadMode && (screen.IsCameraDrag || screen.IsZoomDrag || !IsTouchVirtualPadArea(touch.startPosition)))
        {
            return;
        }
        Vector2 drag = touch.position - touch.startPosition;
        float least = DeadZone * LayoutObject.ScreenDpiRate;
        // The horizontal axis wins: at a DPI rate of 1, a drag of (90, 200) gives (90, 0), and
        // (50, -100) gives (0, -100). A shorter drag gives zero, which also wipes out what keys
        // and stick had set.
        delta_pos = Math.Abs(drag.X) >= least ? new(drag.X, 0) : Math.Abs(drag.Y) >= least ? new(0, drag.Y) : Vector2.Zero;
    }

    private void ReadOrbitSwipe(float seconds, bool pushing, ref SteeringInput input, bool moveflag, bool isNotChangeTarget)
    {
        const float RestingPadSquared = 0.001f, WalkingTurnRate = 0.4f;
        if (pushing)
        {
            // touchCheck stands first so that it runs in each pushing frame, as sliding below
            // needs its velocity even when the pad is deflected and the swipe may not turn the
            // camera.
            if (touchCheck(out Vector2 velocity, moveflag, isNotChangeTarget) && m_virtualPad.LengthSquared() < RestingPadSquared)
            {
                input.camRot = SwipeTurn(seconds, velocity.X, rate: autoRun ? 0.0008f : 0.0017f);
            }
            else if (enableVirtualPad && (input.on_up_down || autoRun))
            {
                input.camRot *= WalkingTurnRate;
            }
            input.sliding = SlideOf(velocity.Y);
        }
        else
        {
            input.sliding = -input.sliding;
        }
        if (input.on_down)
        {
            input.camRot = -input.camRot;
        }
    }

    /// <summary>
    /// Zooms without asking MayZoom, so a pinch counts even while a finger is on the pad; onZoom
    /// still ignores changes below 1.
    /// </summary>
    private void Orbit(in SteeringInput input)
    {
        if (input.camRot != 0)
        {
            FollowCamera.AddRotateYCamera(YawOf(input.camRot), direct: true);
        }
        onZoom(input.zoomming);
        ApplyPitch(input.sliding);
    }
}
