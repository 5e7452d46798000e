namespace yxMobile;

/// <summary>Tells taps, swipes and two-finger gestures apart.</summary>
public sealed partial class PlayerControlData
{
    public const float SLIDING_SPEED_RATE_H = 0.75f, SLIDING_SPEED_RATE_V = 0.75f;

    /// <summary>A push that has moved this far is a swipe and no longer a tap.</summary>
    private const float SwipeDistance = 20;

    /// <summary>A stick at its rim counts as a swipe of this many units a frame.</summary>
    private const float StickSwipe = 20;

    private const float VerticalSwipeRate = 0.24f, PinchRate = 15;

    /// <summary>A two-finger gesture has begun, and not all fingers are lifted yet.</summary>
    private static bool m_isMultiTouchOperation;

    private readonly List<ITouchCheckMessage> m_touchCheckMessageList = [];

    private bool m_bPushed;

    /// <summary>How far the current push has moved, and for how many seconds it has lasted.</summary>
    private float m_checkDist, m_pushedTime;

    private bool m_touchCancel;

    public static float SlidingSpeedRate => IsPortrait ? SLIDING_SPEED_RATE_V : SLIDING_SPEED_RATE_H;

    public bool UseSwipeAdjustForDPI { get; set; }

    public float SwipeConvertSpeed { get; set; } = 1;

    public bool isTouchCancel => m_touchCancel;

    private static PointInfo[] Touches => GameDataSet.m_touchMyCharacterControl;

    /// <summary>Claimants are asked in the order in which they were added.</summary>
    public void addTouchCheckMessage(ITouchCheckMessage? receiver)
    {
        if (receiver is not null && !m_touchCheckMessageList.Contains(receiver))
        {
            m_touchCheckMessageList.Add(receiver);
        }
    }

    /// <returns>True when a part of the interface has the touch.</returns>
    public bool touchCheckMessage() => m_touchCheckMessageList.Exists(static claimant => claimant.touchCheck());

    /// <summary>The fingers that are down now are ignored until a new one comes down.</summary>
    public void CancelTouch()
    {
        m_touchCancel = true;
        m_virtualPadTouchID = InputPoller.InvalidTouchID;
        m_virtualPad = Vector2.Zero;
    }

    /// <summary>The first touch of this frame that does not hold the virtual pad.</summary>
    public bool FindFreeTouch(out PointInfo touch)
    {
        foreach (PointInfo point in Touches)
        {
            if (point.id != m_virtualPadTouchID)
            {
                touch = point;
                return true;
            }
        }
        touch = default;
        return false;
    }

    /// <summary>The first step of every frame: follows the fingers and evaluates two-finger gestures.</summary>
    /// <returns>True while a single finger pushes, and in the frame after it was lifted.</returns>
    public bool preTouchCheck(float delta_time, out SteeringInput input)
    {
        m_playerRunAnime = false;
        input = default;
        if (IsTouchTaken())
        {
            return false;
        }
        input.on_up = m_bEnabled && SteeringKeys.MoveForward;
        input.on_down = m_bEnabled && SteeringKeys.MoveBackward && !autoRun;

        FollowFingers();
        bool pushing = false;
        if (!m_bEnabled || Touches.Length < (IsFixedPadMode && HasPadFinger ? 2 : 1))
        {
            pushing = m_bPushed;
            m_bPushed = m_longPushed = false;
        }
        else if (Touches[0].isWheel)
        {
            ReadTwoFingers(delta_time, ref input); // what a held button does goes on afterwards
        }
        else if (Touches.Length < 2 || HasPadFinger)
        {
            if (m_isMultiTouchOperation)
            {
                return false;
            }
            Push(delta_time);
            pushing = true;
        }
        else
        {
            m_isMultiTouchOperation = true;
            m_bPushed = false;
            ReadTwoFingers(delta_time, ref input);
        }

        InputPoller.VirtualPadTouchID = isVirtualPadTouching ? m_virtualPadTouchID : InputPoller.InvalidTouchID;
        m_oneFrameDisableVirtualPadTouch = false;
        m_cancelMoveFrame = Math.Max(m_cancelMoveFrame - 1, 0);
        return pushing;
    }

    /// <summary>Evaluates the push. The right stick can stand in for the finger, and the floating pad starts only after a while.</summary>
    /// <returns>True for a swipe.</returns>
    public bool touchCheck(out Vector2 velocity, bool moveFlag, bool isNotChangeTarget)
    {
        bool mapOpen = Stage.isMinimapOpened();
        bool padMayStart = m_pushedTime > LongPushTime || (!IsFixedPadMode && m_pushedTime >= (mapOpen ? LongPushTime2 : 0));
        return ReadPush(RightStick * StickSwipe, padMayStart, out velocity, moveFlag, isNotChangeTarget);
    }

    /// <summary>Evaluates the push in the field and in the first-person view: the floating pad starts at once.</summary>
    /// <returns>True for a swipe.</returns>
    public bool touchCheckForEasyPadMode(out Vector2 velocity, bool moveFlag, bool isNotChangeTarget) =>
        ReadPush(Vector2.Zero, padMayStart: m_pushedTime > 0, out velocity, moveFlag, isNotChangeTarget);

    private static bool IsVertical(Vector2 move) => Math.Abs(move.X) < Math.Abs(move.Y);

    private static Vector2 VelocityOf(Vector2 move) =>
        new(Math.Clamp(move.X, -Screen.Width, Screen.Width), Math.Abs(move.X) <= Math.Abs(move.Y) ? move.Y * VerticalSwipeRate : 0);

    private bool IsTouchTaken() => touchCheckMessage() || MyCharacterController.IsTextInputOpen;

    private void FollowFingers()
    {
        m_isMultiTouchOperation &= Touches.Length > 0;
        bool padHeld = false;
        foreach (PointInfo point in Touches)
        {
            m_touchCancel &= point.phase != TouchPhase.Began;
            padHeld |= point.id == m_virtualPadTouchID;
        }
        if (!padHeld)
        {
            m_virtualPadTouchID = InputPoller.InvalidTouchID;
        }
    }

    private void Push(float seconds)
    {
        m_pushedTime += seconds;
        if (!m_bPushed)
        {
            m_bPushed = true;
            m_checkDist = m_pushedTime = 0;
        }
    }

    private void ReadTwoFingers(float seconds, ref SteeringInput input)
    {
        Vector2 p0 = ConvertSwipe(Touches[0].position), d0 = ConvertSwipe(Touches[0].deltaPositionNative);
        Vector2 p1 = ConvertSwipe(Touches[1].position), d1 = ConvertSwipe(Touches[1].deltaPositionNative);
        bool sameWay = Vector2.Dot(d0, d1) > 0;
        float pinch = (Vector2.Distance(p0, p1) - Vector2.Distance(p0 - d0, p1 - d1)) * seconds * PinchRate;
        if (IsEasyPadMode)
        {
            ReadEasyGesture(d0, d1, sameWay ? null : pinch, seconds, ref input);
        }
        else if (Touches[0] is { keyCode: KeyCode.Mouse1, isWheel: false })
        {
            // The right mouse button arrives as two fingers, but its user expects the camera to follow as it follows a swipe.
            Vector2 velocity = VelocityOf(d0);
            input.camRot = calcRotationY(seconds, velocity.X, is_run: false);
            input.sliding = -SlideOf(d0.Y * VerticalSwipeRate);
        }
        else if (!sameWay)
        {
            input.zoomming = pinch;
        }
        else if (IsVertical(d0) && IsVertical(d1))
        {
            input.sliding = MathF.Truncate(d0.Y * SlidingSpeedRate);
        }
    }

    /// <param name="pinch">Null when the fingers go the same way.</param>
    private void ReadEasyGesture(Vector2 d0, Vector2 d1, float? pinch, float seconds, ref SteeringInput input)
    {
        const float LeastPinchMove = 2, SlideRate = 8, TurnRate = -0.1f;
        if (Game.m_MainUI.IsZoomDrag)
        {
            return;
        }
        if (pinch is { } zoom && d0.Length() > LeastPinchMove && d1.Length() > LeastPinchMove)
        {
            onZoom(input.zoomming = zoom);
            return;
        }
        Vector2 move = d0.Length() > d1.Length() ? d0 : d1;
        float slide = move.Y * SlidingSpeedRate * seconds * SlideRate;
        input.sliding = Math.Abs(slide) < 1 ? Math.Sign(slide) : MathF.Truncate(slide);
        input.camRot += move.X * seconds * TurnRate;
    }

    private bool ReadPush(Vector2 stick, bool padMayStart, out Vector2 velocity, bool moveFlag, bool isNotChangeTarget)
    {
        velocity = Vector2.Zero;
        bool byStick = stick.Length() > 0.00001f, byFinger = FindFreeTouch(out PointInfo touch);
        if (IsTouchTaken() || (!byStick && (m_touchCancel || !byFinger)))
        {
            return false;
        }
        Vector2 move = ConvertSwipe(byStick ? stick : touch.deltaPositionNative);
        m_checkDist += move.Length();
        if (m_checkDist < SwipeDistance)
        {
            if (byFinger && touch.phase == TouchPhase.Ended)
            {
                Tap(touch.position, moveFlag, isNotChangeTarget);
                if (!Casts.Ray(MainCameraUtil.ScreenToPointRayFromMainCamera(touch.position.X, touch.position.Y), out _, mask: CastMasks.Selectable))
                {
                    m_nTargetType = 0;
                }
            }
            return false;
        }
        if (Touches.Length == 1 && IsTouchVirtualPadArea(Touches[0].startPosition))
        {
            if (byFinger && padMayStart)
            {
                TryStartFloatingPad(touch);
            }
            return false;
        }
        velocity = VelocityOf(move);
        return true;
    }

    private void Tap(Vector2 place, bool moveFlag, bool isNotChangeTarget)
    {
        Walker.setOnTouchPos(place, moveFlag, isNotChangeTarget);
        OnTouch = Walker.onTouch;
    }

    /// <summary>Applies the player's swipe speed, and cuts to whole units.</summary>
    private Vector2 ConvertSwipe(Vector2 pixels)
    {
        const float LeastSpeed = 0.5f;
        Vector2 move = !UseSwipeAdjustForDPI ? pixels * SwipeConvertSpeed
            : pixels / LayoutObject.ScreenDpiRate * (SwipeConvertSpeed >= LeastSpeed ? SwipeConvertSpeed : 1);
        return Vector2.Truncate(move);
    }
}
