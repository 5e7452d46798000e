namespace yxMobile;

/// <summary>What the game state holds about keys and typing.</summary>
public sealed partial class GameDataSet
{
    /// <summary>What steers the character in this frame: 1 for each key that acts, and the fingers. Shared by all who steer.</summary>
    public static readonly byte[] m_inputMyCharacterControl = new byte[SteeringKeys.Count];
    public static PointInfo[] m_touchMyCharacterControl = [];

    /// <summary>The keys steer now, and did in the last frame.</summary>
    public static bool m_enableInputMyCharacterControl, m_prevInputMyCharacterControl;

    /// <summary>The character cannot move; the camera still turns.</summary>
    public static bool m_isNotMovableReset;

    /// <summary>The next frame drops the waiting key events.</summary>
    public bool m_flushKeyEvent;

    /// <summary>Key events do not wait for the frame.</summary>
    public bool m_interruptProcessEvent { get; private set; }

    /// <summary>The player types.</summary>
    private bool m_imeOn;

    private readonly MultiKeyInput m_keys = new();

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
