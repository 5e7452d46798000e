/*
 * Runs the player's character once per frame and keeps its position in the game state. proceed
 * lets proceedInternal apply gravity, pick MoveInField or StandStill by the control mode, place
 * the camera and animate the model; the jump comes last. Counters of frames and seconds can hold
 * the character still, and some run down only on the path that reaches them. Ground checks use
 * engine coordinates, so positions pass through Mirrored on the way there and back. cleanup resets
 * this state for a new start.
 */
namespace gameMainParts;

/// <summary>Moves the player's own character, and chooses the camera that follows it. Main thread.</summary>
/// <remarks>Its results go into the game state (position and orientation, in game coordinates) and from there onto the model.</remarks>
public sealed partial class MyCharacterController : IModeGameMainObserver, ITouchCheckMessage
{
    private const float GM_MOVE_SPEED_DEFAULT_RATE = 1, GM_MOVE_SPEED_MAX_RATE = 10;

    /// <summary>A longer frame moves the character no farther than one of this many seconds.</summary>
    private const float LongestFrame = 0.1f;

    public readonly PlayerControlData m_controlData = new();
    private bool m_enableCharaMove = true;

    private bool m_isWalk;
    private float m_gmMoveSpeedRateS = GM_MOVE_SPEED_DEFAULT_RATE;
    private bool m_disableCharaMoveForCutscene;

    /// <summary>Seconds that the character still stands after a cut-scene has let it go.</summary>
    private float m_disableCharaMoveForCutsceneOffTime;

    private MultiKeyInput? m_keyInput;

    public static bool IsTextInputOpen => GameMain.HasInstance && GameMain.getInstance().imeGetInfo() == 1;

    public PlayerControlData controlData => m_controlData;

    public bool enableCharacterMove
    {
        get => m_enableCharaMove;
        set => m_enableCharaMove = value;
    }

    /// <summary>
    /// The off time runs down only in MoveInField, once the flag is cleared. With 0.5 left and
    /// frames of 0.25 seconds, the first frame still stands and the second can move, because the
    /// countdown comes before the move.
    /// </summary>
    public bool isDisableCharaMoveForCutscene => m_disableCharaMoveForCutscene || m_disableCharaMoveForCutsceneOffTime > 0;

    public bool isMyCharaMovable => Game.m_myStatus.isMovable();

    public bool isMyCharaActable => Game.m_myStatus.isActable();

    public bool isMyCharaCasting => Game.m_nowCasting;

    /// <summary>The right stick zooms instead of turning.</summary>
    public bool isZoomKeyHold => m_keyInput is { } keys && keys.checkKey(DisplayKeyCode.PAD_L1) && !keys.checkKey(DisplayKeyCode.PAD_R1);

    public bool isEnableCameraAngle => !isZoomKeyHold;

    /// <summary>Game coordinates.</summary>
    private static Vector3 MyPos
    {
        get => Game.m_myPos.m_value;
        set => Game.m_myPos.m_value = value;
    }

    private CameraControlData FollowCamera => m_controlData.FollowCamera;

    public void cleanup()
    {
        ListenToPresses(Scene.Find(nameof(ToolkitFallThough))?.Get<ToolkitFallThough>());
        InputPoller.Reset();
        m_controlData.initialize();
        m_controlData.addTouchCheckMessage(this);
        SetUpCamera();
        rotated();
        PlayerCamera.cameraReset();
        m_enableCharaMove = true;
        m_disableCharaMoveForCutscene = false;
        m_disableCharaMoveForCutsceneOffTime = 0;
        m_touchMoveInvalidTime = 0;
        m_jumpButtonPress = false;
    }

    public void proceed(float flameTime)
    {
        proceedInternal(flameTime);
        // Also runs in frames that proceedInternal left early for want of a created model.
        doJump();
    }

    public void exit() => ListenToPresses(null);

    /// <summary>Shows the knob of the floating pad.</summary>
    public void draw(Graphics? g, int drawType, int dcFlags)
    {
        if ((dcFlags & IModeGameMainObserverDCF.DCF_GM_MOVIE) != 0 || TouchEffectController.Current is not { } effect)
        {
            return;
        }
        if (m_controlData.isVirtualPadTouching && !PlayerControlData.IsFixedPadMode)
        {
            // The knob lies off virtualPadPos by the deflection times the radius, so a deflection
            // of length 1 puts it one radius away.
            effect.SetTracingEffect(m_controlData.virtualPadPos + m_controlData.virtualPad * PlayerControlData.virtualPadRadius);
        }
        else
        {
            effect.EraseTracingEffect();
        }
    }

    /// <param name="offTime">Seconds that the character still stands once it is let go.</param>
    public void SetDisableCharaMoveForCutscene(bool disable, float offTime)
    {
        Log.Debug($"SetDisableCharaMoveForCutscene: {disable} offTime: {offTime} frameCount: {FrameTime.Count}");
        m_disableCharaMoveForCutscene = disable;
        m_disableCharaMoveForCutsceneOffTime = offTime;
    }

    public void resetControl(bool bResetTarget) => m_controlData.ResetControl(bResetTarget);

    public void cancelMove(int frame) => m_controlData.CancelMove(frame);

    public bool isWalk() => m_isWalk;

    public void stopWalk() => m_isWalk = false;

    /// <summary>
    /// Sets the position in the control data, not the one in the game state that MyPos writes.
    /// </summary>
    public void setPlayerPos(Vector3D pos) => m_controlData.position = pos.m_value;

    /// <summary>
    /// Only the upper end is limited: while isTokken is true, 25 is stored as 10 and 0.5 stays 0.5;
    /// otherwise 1 is stored.
    /// </summary>
    public void setGMMoveSpeedRate(float rate) =>
        m_gmMoveSpeedRateS = Game.isTokken() ? Math.Min(rate, GM_MOVE_SPEED_MAX_RATE) : GM_MOVE_SPEED_DEFAULT_RATE;

    /// <summary>
    /// Checks isTokken again, so a rate stored earlier reads as 1 once that turns false.
    /// </summary>
    public float getGMMoveSpeedRate() => Game.isTokken() ? m_gmMoveSpeedRateS : GM_MOVE_SPEED_DEFAULT_RATE;

    private void proceedInternal(float frameTime)
    {
        if (Game.m_myCharacter is not { } model || !model.isCreated())
        {
            return;
        }
        ApplyGravity(model);
        if (Services.Get<ZQ3DMapManager_Adapter>(INSTANCEID.STAGEMAP_MANAGER).GetMapWallObject() is { } walls && walls.Live())
        {
            walls.Position = walls.Position with { Y = MyPos.Y };
        }
        m_targeLockInputResult = Vector2.Zero;
        m_controlData.m_battleModeDisableVirtualPadTouch = Game.isBattleMode() && !PlayerControlData.IsEasyPadMode;
        TagAsPlayer(model);
        SetWalking(false);
        RestoreSubTargetCamera();
        m_isTargetLocked = false;

        // Holds seconds, not a speed: a frame of 0.25 is cut to 0.1 here. The cut-scene countdown
        // and PlaceCamera get the uncut time.
        float oneFlameSpeed = Math.Min(frameTime, LongestFrame);
        if (Game.m_controlMode == GameDataSet.CTRLMODE_NORMAL || Game.m_gameMenu.m_menuNavi.m_mode == MenuNavi.Mode.AutoRunButton)
        {
            MoveInField(frameTime, oneFlameSpeed);
        }
        else
        {
            StandStill(oneFlameSpeed);
        }
        // Goes down after the move, so a count of 1 still holds during this frame's move.
        m_clickedUICount = Math.Max(m_clickedUICount - 1, 0);

        PlaceCamera(frameTime);
        Animate(model);
        m_touchMoveInvalidTime = Math.Max(m_touchMoveInvalidTime - FrameTime.Delta, 0);
    }

    private void MoveInField(float frameTime, float oneFlameSpeed)
    {
        // StandStill refills this count in each frame of the sub-target window, so the wait starts
        // when the window closes. Until it is used up, the return also skips the auto-run keys,
        // OnTouch and the cut-scene countdown.
        if (m_subTargetWait > 0)
        {
            m_subTargetWait--;
            m_controlData.ResetTarget();
            return;
        }
        if (m_touched > 0 || (m_isGroundS && IsWidgetPressed()))
        {
            // A press on a widget loads TouchFrames and the next frames count it down. If that
            // were 3, the character would be held for 4 frames: the press, then 3 to 2, 2 to 1 and
            // 1 to 0.
            m_touched = m_touched > 0 ? m_touched - 1 : InputController.TouchFrames;
            m_controlData.LookAtBattleTarget();
            return;
        }
        ReadAutoRunKeys();
        m_controlData.OnTouch?.Invoke();
        clearTouchEvent();
        if (!m_disableCharaMoveForCutscene)
        {
            m_disableCharaMoveForCutsceneOffTime = Math.Max(m_disableCharaMoveForCutsceneOffTime - frameTime, 0);
        }
        if (m_enableCharaMove)
        {
            // With moveflag false the method is still called; clearing m_enableCharaMove skips it
            // altogether.
            myCharacterMove(oneFlameSpeed, moveflag: isMyCharaMovable && !isDisableCharaMoveForCutscene);
        }
    }

    /// <summary>A window has the input, or the character is dead.</summary>
    private void StandStill(float oneFlameSpeed)
    {
        Vector3 above = MyPos.Mirrored().Raised(CheckHeight);
        switch (Game.m_controlMode)
        {
            case GameDataSet.CTRLMODE_PLDEAD:
                // Without a hit the height stays as it was.
                if (GroundProbe.Below(above, out Hit ground, mask: CastMasks.Ground | CastMasks.Solid))
                {
                    Game.m_myPos.setY(ground.Point.Y);
                }
                characterMove_revolveR(oneFlameSpeed, Game.m_myCameraCfgBack, isNotChangeTarget: false);
                break;
            case GameDataSet.CTRLMODE_SUBTARGET_WINDOW:
                m_subTargetWait = SubTargetWaitFrames;
                m_controlData.m_oneFrameDisableVirtualPadTouch = true;
                characterMove_revolve(oneFlameSpeed, m_subTargetCameraCfg ??= OpenSubTargetCamera(), isNotChangeTarget: true);
                break;
            default:
                Vector3 place = above;
                CheckGroundMesh(above, ref place, CheckHeight, oneFlameSpeed);
                // Back to game coordinates. Z is taken from the old position, so the ground check
                // can alter only X and Y.
                MyPos = place.Mirrored() with { Z = MyPos.Z };
                break;
        }
    }
}
