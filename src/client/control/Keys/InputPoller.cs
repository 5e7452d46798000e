using System.Collections;

namespace yxMobile;

/// <summary>The one place that reads keyboard, game pad, touch screen and mouse. It turns them into logical keys, once a frame. Main thread.</summary>
/// <remarks>
/// Events wait in a queue until someone takes them out. Everything but the queue is shared by the whole process and outlives a
/// restart of the game.
/// </remarks>
public sealed partial class InputPoller : IEnumerable<KeyEventData>
{
    private static readonly InputPoller m_inst = new();
    private static bool m_disableOnce;

    /// <summary>In which frame each key was last taken as pressed.</summary>
    private static readonly Dictionary<DisplayKeyCode, long> s_pressedIn = [];

    private readonly List<KeyEventData> m_eventList = [];

    private InputPoller()
    {
    }

    public static bool useTouch { get; set; } = true;

    /// <summary>Of no effect on phones.</summary>
    public static bool useMouse { get; set; } = true;

    public static bool useKeyboard { get; set; } = true;
    public static bool enableCheckGamePad { get; set; } = true;

    public static bool IsMouseConnected => RawInput.HasMouse;

    /// <summary>What happened and was not taken yet, in order.</summary>
    public static KeyEventData[] EventQueue => [.. m_inst.m_eventList];

    /// <summary>Every frame, before the game looks at keys or touches.</summary>
    public static void UpdateEvent()
    {
        m_virtualPadTouchID = InvalidTouchID;
        if (useKeyboard && Device.Platform != Platform.Android)
        {
            UpdateKeyboardState();
        }
        if (enableCheckGamePad)
        {
            UpdateGamePadState();
        }
        UpdatePoints();
        m_disableOnce = false;
    }

    /// <summary>
    /// Readers ask it before they take an event out. A key that went down and up within one frame is let go in the next one: nobody
    /// would see it else.
    /// </summary>
    public static bool IsDue(KeyEventData data)
    {
        if (data.type == DisplayEventType.Pressed)
        {
            s_pressedIn[data.keyCode] = FrameTime.Count;
        }
        return data.type != DisplayEventType.Released || s_pressedIn.GetValueOrDefault(data.keyCode) != FrameTime.Count;
    }

    /// <summary>This very event, not one like it.</summary>
    public static void RemoveKeyEvent(KeyEventData data)
    {
        int at = m_inst.m_eventList.FindIndex(e => ReferenceEquals(e, data));
        if (at >= 0)
        {
            m_inst.m_eventList.RemoveAt(at);
        }
    }

    [Spare]
    public static void ClearKeyEvent() => m_inst.m_eventList.Clear();

    public static void PostKeyEvent(DisplayEventType event_type, DisplayKeyCode key_code) => m_inst.m_eventList.Add(new(event_type, key_code));

    /// <summary>Forgets touches and sticks. Waiting events stay.</summary>
    public static void Reset()
    {
        m_pointCount = 0;
        m_pointInfo[0] = m_pointInfo[1] = PointInfo.Cleared;
        m_analogCount = 0;
        m_analogInfo.Reset();
    }

    /// <summary>The next <see cref="UpdateEvent"/> sees no new presses and no touches.</summary>
    public static void DisableTouchOnce() => m_disableOnce = true;

    public IEnumerator<KeyEventData> GetEnumerator() => m_eventList.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
