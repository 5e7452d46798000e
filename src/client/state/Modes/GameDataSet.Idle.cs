namespace yxMobile;

/// <summary>How long the player has done nothing. Times are milliseconds of the client's clock.</summary>
public sealed partial class GameDataSet
{
    public const int KEYTIMEOUT_NORMAL_ERROR = 30 * 60 * 1000;

    public long m_lastKeyTouch { get; private set; } = JavaSystem.currentTimeMillisStatic();

    /// <summary>The next to ask starts the time anew.</summary>
    private bool m_resetLastKeyTouch;

    /// <summary>After so long the player is sent out.</summary>
    public int m_currentKeyTimeout { get; private set; } = KEYTIMEOUT_NORMAL_ERROR;

    public void updateLastKeyTouch() => m_lastKeyTouch = JavaSystem.currentTimeMillisStatic();

    public void setLastKeyTouch(long time) => m_lastKeyTouch = time;

    public long getLastKeyTouch()
    {
        if (m_resetLastKeyTouch)
        {
            m_resetLastKeyTouch = false;
            updateLastKeyTouch();
        }
        return m_lastKeyTouch;
    }

    /// <summary>Each mode has its own.</summary>
    public void setKeyTimeOutLength(int timeoutLength)
    {
        updateLastKeyTouch();
        m_currentKeyTimeout = timeoutLength;
    }
}
