namespace yxMobile;

/// <summary>The usual control: the character walks where the player points, as seen from the camera.</summary>
public sealed partial class PlayerControlData
{
    /// <summary>From this deflection on, the pad or a stick counts as a direction key.</summary>
    private const float KeyDeflection = 0.25f;

    /// <summary>Dead zones for steering.</summary>
    private const float PadDeadZone = 0.2f, StickDeadZone = 0.05f;

    /// <summary>The forward key is still down from the double click that started the auto-run.</summary>
    private bool m_forwardKeySpent;

    /// <param name="player_pos">Game coordinates.</param>
    /// <param name="moveflag">The character may move.</param>
    /// <param name="speed_rate">1, except for game masters.</param>
    /// <param name="zoomKeyHold">The right stick zooms.</param>
    /// <param name="enableCameraAngle">The sticks steer and turn.</param>
    public void updateModeNewPadControl(
        float delta_time, Vector3 player_pos, bool moveflag, float speed_rate, bool zoomKeyHold, bool enableCameraAngle, bool isNotChangeTarget)
    {
        const float PortraitSlideZoom = 8;
        bool pushing = ReadHands(delta_time, out SteeringInput input);
        UpdateTapMove(player_pos);
        ReadFieldSwipe(delta_time, pushing, ref input, moveflag, isNotChangeTarget);
        bool steered = ReadMoveVector(enableCameraAngle);
        ReadRightStick(delta_time, zoomKeyHold, enableCameraAngle, ref input);
        bool move = preUpdatePlayer(steered, reset_autorun: false, input.on_side_l, input.on_side_r);
        ReadCameraDrag(ref input);

        ShowCameraIcon(turning: input.camRot != 0 || m_overflowCamRotY != 0 || input.sliding != 0);
        float yawStep = TurnCamera(input.camRot, tilts: input.sliding != 0, moving: steered || autoRun || (moveflag && move));
        if (MayZoom && !IsEasyPadMode)
        {
            onZoom(input.zoomming - (IsPortrait ? input.sliding * PortraitSlideZoom : 0));
        }
        ApplyPitch(input.sliding);

        if (moveflag)
        {
            float rate = speed_rate * (Game.isBattleMode() ? MyCharacterController.BattleSpeedRate : 1);
            float step = move ? Head(steered, yawStep, delta_time * rate) : 0;
            postUpdatePlayer(steered, delta_time, player_pos, move_flag: true, step, input.on_side_l, input.on_side_r);
        }
        FaceOpponent();
    }

    /// <summary>The same with the fixed pad.</summary>
    public void updateModePadControl(
        float delta_time, Vector3 player_pos, bool moveflag, float speed_rate, bool zoomKeyHold, bool enableCameraAngle, bool isNotChangeTarget)
    {
        bool pushing = ReadHands(delta_time, out SteeringInput input);
        input.camRot = 0;
        ReadFieldSwipe(delta_time, pushing, ref input, moveflag, isNotChangeTarget);
        bool steered = ReadMoveVector(enableCameraAngle);
        ReadRightStick(delta_time, zoomKeyHold, enableCameraAngle, ref input);
        bool move = preUpdatePlayer(steered, reset_autorun: false, input.on_side_l, input.on_side_r);

        float yawStep = TurnCamera(input.camRot, tilts: input.sliding != 0, moving: steered || autoRun || (moveflag && move));
        if (MayZoom)
        {
            onZoom(input.zoomming);
        }
        ApplyPitch(input.sliding);

        float step = move && moveflag ? Head(steered, yawStep, delta_time * speed_rate) : 0;
        postUpdatePlayer(steered, delta_time, player_pos, moveflag, step, input.on_side_l, input.on_side_r);
    }

    /// <returns>True while a single finger pushes.</returns>
    private bool ReadHands(float seconds, out SteeringInput input)
    {
        bool pushing = preTouchCheck(seconds, out input);
        updateVirtualPad();
        updateCameraRotByVirtualPad(KeyDeflection, seconds, ref input);
        return pushing;
    }

    private void ReadPadAsKeys(ref SteeringInput input)
    {
        input.on_up |= m_virtualPad.Y > KeyDeflection;
        input.on_down |= m_virtualPad.Y < -KeyDeflection;
    }

    private void ReadFieldSwipe(float seconds, bool pushing, ref SteeringInput input, bool moveflag, bool isNotChangeTarget)
    {
        if (m_bEnabled && enableVirtualPad)
        {
            ReadPadAsKeys(ref input);
        }
        if (!ReadSwipe(seconds, pushing, ref input, moveflag, isNotChangeTarget))
        {
            input.camRot += SteeringKeys.Axis(SteeringKeys.TurnRight, SteeringKeys.TurnLeft) * seconds;
        }
    }

    /// <returns>False when no single finger pushes.</returns>
    private bool ReadSwipe(float seconds, bool pushing, ref SteeringInput input, bool moveflag, bool isNotChangeTarget)
    {
        if (!pushing || !m_bEnabled)
        {
            input.sliding = -input.sliding;
            return false;
        }
        bool swiped = IsFixedPadMode && !IsFpvMode
            ? touchCheck(out Vector2 velocity, moveflag, isNotChangeTarget)
            : touchCheckForEasyPadMode(out velocity, moveflag, isNotChangeTarget);
        if (swiped)
        {
            input.camRot = calcRotationY(seconds, velocity.X, is_run: autoRun || input.on_up_down);
            input.sliding = SlideOf(velocity.Y);
        }
        return true;
    }

    /// <summary>Keys and the left stick write into the pad vector, whose decay rounds off the change from one key to the next.</summary>
    /// <returns>True when the player steers.</returns>
    private bool ReadMoveVector(bool enableCameraAngle)
    {
        m_forwardKeySpent = autoRun && SteeringKeys.MoveForward && (m_forwardKeySpent || SteeringKeys.ForwardDoubleClicked);
        Vector2 keys = new(
            SteeringKeys.Axis(SteeringKeys.MoveLeft, SteeringKeys.MoveRight),
            SteeringKeys.Axis(SteeringKeys.MoveBackward, SteeringKeys.MoveForward && !m_forwardKeySpent));
        bool steered = isVirtualPadTouching && m_virtualPad.Length() >= PadDeadZone;
        steered |= Deflect(keys);
        if (SticksSteer(enableCameraAngle))
        {
            steered |= Deflect(LeftStick);
            if (steered && autoRun)
            {
                autoRun = false;
                ResetAutoRun();
            }
        }
        if (steered && m_nTargetType != 0)
        {
            ResetTarget(); // else nothing but a tap could end an approach that a wall blocks
        }
        return steered;
    }

    private bool Deflect(Vector2 by)
    {
        bool x = Math.Abs(by.X) > StickDeadZone, y = Math.Abs(by.Y) > StickDeadZone;
        m_virtualPad = new(x ? by.X : m_virtualPad.X, y ? by.Y : m_virtualPad.Y);
        return x || y;
    }

    /// <returns>The degrees that it turned.</returns>
    private float TurnCamera(float camRot, bool tilts, bool moving)
    {
        float wanted = YawOf(camRot) + m_overflowCamRotY;
        m_overflowCamRotY = 0;
        float step = limitRotationY(wanted);
        if (step != 0 || tilts)
        {
            FollowCamera.AddRotateYCamera(step, direct: !moving);
        }
        return step;
    }

    /// <summary>Turns the character where the pad points, and along with the camera.</summary>
    /// <returns>The length of its step.</returns>
    private float Head(bool steered, float yawStep, float seconds)
    {
        if (steered)
        {
            m_rotation = VectorSteps.YawRotation(new Vector3(-m_virtualPad.X, 0, m_virtualPad.Y).Yaw() + FollowCamera.GetRotateYCamera());
        }
        if (steered || (autoRun && !IsEasyPadMode && !IsTapMoving))
        {
            TurnHeading(yawStep);
        }
        return WalkStep(seconds);
    }

    private void FaceOpponent()
    {
        const float CloseCombat = 160;
        if (BattleTarget() is { } target)
        {
            bool standsOrWalks = Game.m_myCharacter?.getAction() is 0 or 1 or 7 or 8 or 9 or 44;
            LookAtBattleTarget(force: !standsOrWalks || GameDataSet.IsRange(Game.m_myPos, target.m_nowPos, CloseCombat));
        }
    }
}
