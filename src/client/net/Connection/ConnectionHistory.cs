namespace RMQ;

/// <summary>What one kind of connection remembers while the program runs, whatever becomes of its connections.</summary>
public sealed class ConnectionHistory
{
    // What each wait begins with and grows by, in milliseconds
    private const int TIMEOUT_FS_LOGIN_TIME = 30000;
    private const int TIMEOUT_GSWAIT_TIME2 = 30000;
    private readonly int TIMEOUT_GSWAIT_TIME;

    /// <param name="gameServerWait">Milliseconds of silence while the first game server is awaited.</param>
    public ConnectionHistory(int gameServerWait)
    {
        TIMEOUT_GSWAIT_TIME = gameServerWait;
        Clear();
    }

    /// <summary>Why the last connection was refused, one of the REASON numbers.</summary>
    public int m_reason { get; set; }

    /// <summary>A login has succeeded: only then can an old session be known.</summary>
    public bool m_1stLogined { get; set; }

    // After the first failure of the run the waits are longer.
    public long m_timeoutFsLoginTime { get; private set; }
    public long m_timeoutGsWaitTime { get; private set; }
    public long m_timeoutGsWaitTime2 { get; private set; }

    public void LengthenLoginWait() => m_timeoutFsLoginTime = Longer(m_timeoutFsLoginTime, TIMEOUT_FS_LOGIN_TIME);

    public void LengthenGameServerWait() => m_timeoutGsWaitTime = Longer(m_timeoutGsWaitTime, TIMEOUT_GSWAIT_TIME);

    public void LengthenSecondWait() => m_timeoutGsWaitTime2 = Longer(m_timeoutGsWaitTime2, TIMEOUT_GSWAIT_TIME2);

    /// <summary>As when the program starts.</summary>
    public void Clear()
    {
        m_reason = 0;
        m_1stLogined = false;
        m_timeoutFsLoginTime = TIMEOUT_FS_LOGIN_TIME;
        m_timeoutGsWaitTime = TIMEOUT_GSWAIT_TIME;
        m_timeoutGsWaitTime2 = TIMEOUT_GSWAIT_TIME2;
    }

    private static long Longer(long wait, int step) => Math.Min(wait + step, 2 * step);
}
