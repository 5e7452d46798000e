namespace yxMobile;

/// <summary>What the game state holds about keys and typing.</summary>
public sealed partial class GameDataSet
{
    /// <summary>What steers the character in this frame: 1 for each key that acts, and the fingers. Shared by all who steer.</summary>
    public static readonly byte[] m_inputMyCharacterControl = new byte[SteeringKeys.Count];
    public static PointInfo[] m_touchMyCharacterControl { get; private set; } = [];

    /// <summary>The keys steer now.</summary>
    public static bool m_enableInputMyCharacterControl { get; private set; }

    /// <summary>The character cannot move; the camera still turns.</summary>
    public static bool m_isNotMovableReset { get; private set; }

    /// <summary>The next frame drops the waiting key events.</summary>
    private bool m_flushKeyEvent;

    /// <summary>Key events do not wait for the frame.</summary>
    public bool m_interruptProcessEvent { get; private set; }

    /// <summary>The player types.</summary>
    private bool m_imeOn;

    private readonly MultiKeyInput m_keys = new();

    public static void setTouches(PointInfo[] fingers) => m_touchMyCharacterControl = fingers;

    public static void setEnableInput(bool enable) => m_enableInputMyCharacterControl = enable;

    public static void setMovable() => m_isNotMovableReset = false;

    /// <returns>Whether the waiting key events are to be dropped, once.</returns>
    public bool TakeFlushKeyEvent()
    {
        bool flush = m_flushKeyEvent;
        m_flushKeyEvent = false;
        return flush;
    }

    public void resetInputMyCharacterControl()
    {
        Array.Clear(m_inputMyCharacterControl);
        (m_enableInputMyCharacterControl, m_isNotMovableReset, m_touchMyCharacterControl) = (false, false, []);
    }

    public void resetInputMyCharacterControlForNotMovable()
    {
        Array.Clear(m_inputMyCharacterControl);
        (m_enableInputMyCharacterControl, m_isNotMovableReset) = (false, true);
    }

    public void flushKeyEvent() => m_flushKeyEvent = true;

    public bool isImeOn() => m_imeOn;

    public void setImeOnStatus(bool on) => m_imeOn = on;

    public void inputCleanup() => m_keys.cleanup();
}
