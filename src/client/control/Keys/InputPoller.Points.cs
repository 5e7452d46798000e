namespace yxMobile;

/// <summary>Fingers and the mouse. Whoever follows a drag reads the two points; the queue only tells that they went down, moved and went up.</summary>
public sealed partial class InputPoller
{
    public const int InvalidTouchID = int.MinValue;

    private const int MostPoints = 2;
    private const float WheelPinch = 100; // pixels for the whole axis
    private const int PinchGap = 100;
    private const int DragGap = 10;

    private static readonly DisplayKeyCode[] ms_touchTable = [DisplayKeyCode.KEY_TOUCH_1, DisplayKeyCode.KEY_TOUCH_2];
    private static readonly (KeyCode Button, DisplayKeyCode Key)[] _mouseMap = [(KeyCode.Mouse0, DisplayKeyCode.KEY_TOUCH_1),
        (KeyCode.Mouse1, DisplayKeyCode.KEY_TOUCH_1)];

    /// <summary>Mouse buttons that went down and are not up yet, in the order of the table above.</summary>
    private static readonly bool[] _mouseOnMap = new bool[_mouseMap.Length];

    private static readonly PointInfo[] m_pointInfo = new PointInfo[MostPoints];
    private static int m_pointCount;
    private static int m_mouseTouchID = InvalidTouchID;
    private static int m_virtualPadTouchID = InvalidTouchID;

    /// <summary>How many of <see cref="Points"/> count in this frame.</summary>
    public static int CountPoint => m_pointCount;

    /// <summary>Two fingers are on the screen. What the mouse does to look like two does not count.</summary>
    public static bool HasTwoFingers => m_pointCount >= 2 && !m_pointInfo[0].isWheel && m_pointInfo[0].keyCode != KeyCode.Mouse1;

    public static PointInfo[] Points => m_pointInfo;

    /// <summary>The finger that holds the virtual pad, until the next poll.</summary>
    public static int VirtualPadTouchID
    {
        get => m_virtualPadTouchID;
        set => m_virtualPadTouchID = value;
    }

    public static PointInfo GetPoint(int idx) => m_pointInfo[idx];

    public static bool isSimpleTouchDown() => m_pointCount != 0 && m_pointInfo[0].phase == TouchPhase.Began;

    public static bool isSimpleTouchUp() => m_pointCount != 0 && m_pointInfo[0].phase == TouchPhase.Ended;

    private static void UpdatePoints()
    {
        m_pointCount = useTouch && !m_disableOnce ? Math.Min(RawInput.Touches.Length, MostPoints) : 0;
        if (m_pointCount > 0)
        {
            for (int i = 0; i < MostPoints; i++)
            {
                if (i < m_pointCount)
                {
                    UpdateTouch(i, RawInput.Touches[i]);
                }
                else
                {
                    m_pointInfo[i] = PointInfo.Cleared with { keyCode = m_pointInfo[i].keyCode };
                }
            }
        }
        else if (!Util.isNativeDevicePlayer() && useMouse)
        {
            if (!m_disableOnce)
            {
                UpdateMouse();
            }
            UpdatePinch();
        }
    }

    private static void UpdateTouch(int i, in Touch touch)
    {
        ref PointInfo point = ref m_pointInfo[i];
        point.prevPosition = point.position;
        if (touch.Phase == TouchPhase.Began)
        {
            PostKeyEvent(DisplayEventType.Pressed, ms_touchTable[i]);
            point.Begin(touch.Position);
        }
        else if (!point.isBegan)
        {
            point.Begin(touch.Position); // its start was not seen
            point.position = touch.Position;
        }
        if (touch.Phase is TouchPhase.Ended or TouchPhase.Cancelled)
        {
            PostKeyEvent(DisplayEventType.Released, ms_touchTable[i]);
            point.isBegan = false;
        }
        if (touch.Phase == TouchPhase.Moved)
        {
            PostKeyEvent(DisplayEventType.Move, ms_touchTable[i]);
        }
        point.deltaPositionNative = touch.Phase is TouchPhase.Moved or TouchPhase.Ended ? touch.Position - point.position : Vector2.Zero;
        point.MoveTo(touch.Position, touch.Phase);
        point.id = touch.Id;
        point.isWheel = false;
    }

    /// <summary>The first button that goes down gets the point and keeps it until it goes up.</summary>
    private static void UpdateMouse()
    {
        ref PointInfo point = ref m_pointInfo[0];
        Vector2 mouse = RawInput.Mouse;
        point.prevPosition = point.position;
        for (int i = 0; i < _mouseMap.Length; i++)
        {
            (KeyCode button, DisplayKeyCode key) = _mouseMap[i];
            bool held = GetKey(button);
            if (GetKeyDown(button))
            {
                _mouseOnMap[i] = true;
                if (point.keyCode == KeyCode.None)
                {
                    point.keyCode = button;
                    PostKeyEvent(DisplayEventType.Pressed, key);
                    point.Begin(mouse);
                    MoveMouse(ref point, mouse, TouchPhase.Began);
                }
            }
            else if (GetKeyUp(button) || _mouseOnMap[i] && !held)
            {
                Adopt(ref point, button, mouse);
                if (point.keyCode == button)
                {
                    PostKeyEvent(DisplayEventType.Released, key);
                    point.isBegan = false;
                    point.keyCode = KeyCode.None;
                    MoveMouse(ref point, mouse, button == KeyCode.Mouse0 ? TouchPhase.Ended : TouchPhase.Cancelled);
                }
                _mouseOnMap[i] = false;
            }
            else if (held)
            {
                Adopt(ref point, button, mouse);
                if (point.keyCode == button)
                {
                    if (mouse != point.prevPosition)
                    {
                        PostKeyEvent(DisplayEventType.Move, key);
                    }
                    MoveMouse(ref point, mouse, TouchPhase.Moved);
                }
            }
        }
        m_pointInfo[1] = PointInfo.Cleared;
    }

    /// <summary>The press was not seen.</summary>
    private static void Adopt(ref PointInfo point, KeyCode button, Vector2 mouse)
    {
        if (!point.isBegan)
        {
            point.keyCode = button;
            point.position = mouse;
            point.Begin(mouse);
        }
    }

    private static void MoveMouse(ref PointInfo point, Vector2 mouse, TouchPhase phase)
    {
        point.MoveTo(mouse, phase);
        point.deltaPositionNative = point.deltaPosition;
        m_pointCount = 1;
        GiveId(ref point);
    }

    private static void GiveId(ref PointInfo point)
    {
        if (point.id == InvalidTouchID)
        {
            point.id = ++m_mouseTouchID;
        }
    }

    /// <summary>
    /// The wheel looks like two fingers that part or close, the right button like two that drag. A button that is held keeps its point
    /// while the wheel turns, so its drag goes on.
    /// </summary>
    private static void UpdatePinch()
    {
        ref PointInfo first = ref m_pointInfo[0], second = ref m_pointInfo[1];
        float wheel = GetAxis("Mouse ScrollWheel") * WheelPinch;
        first.isWheel = wheel != 0 && Services.Find<GameDataSet>(INSTANCEID.GAMEDATASET)?.IsHoverOnUI() != true;
        if (first.isWheel)
        {
            if (m_pointCount == 0)
            {
                first.phase = TouchPhase.Stationary; // that of the last click would count as another one
            }
            first.position = RawInput.Mouse;
            first.deltaPositionNative = new(-wheel, 0);
            second.position = RawInput.Mouse + new Vector2(PinchGap, 0);
            second.deltaPositionNative = new(wheel, 0);
            GiveId(ref first);
            GiveId(ref second);
            m_pointCount = 2;
        }
        else if (first.keyCode == KeyCode.Mouse1)
        {
            second.position = first.position + new Vector2(DragGap, 0);
            second.prevPosition = first.prevPosition + new Vector2(DragGap, 0);
            first.deltaPositionNative = first.position - first.prevPosition;
            second.deltaPositionNative = second.position - second.prevPosition;
            GiveId(ref first);
            GiveId(ref second);
            m_pointCount = 2;
        }
    }
}
