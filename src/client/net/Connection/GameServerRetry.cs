namespace RMQ;

/// <summary>Asks for a game server again when too many players connect at the same time.</summary>
internal sealed class GameServerRetry
{
    private const int RETRY_GSCONNECT_MAX = 3;
    private const int RETRY_GSCONNECT_WAIT_BASE_SEC = 10;
    private const int RETRY_GSCONNECT_WAIT_RANDOM_SEC = 10;

    private long m_retryGsConnectStartTime;

    /// <summary>A wait runs.</summary>
    public bool m_retryGsConnectFlag { get; private set; }

    public int m_retryGsConnectCnt { get; private set; }

    public int m_retryGsConnectWaitSec { get; private set; }

    public bool IsUsedUp => m_retryGsConnectCnt >= RETRY_GSCONNECT_MAX;

    private bool IsWaitOver => JavaSystem.currentTimeMillisStatic() >= m_retryGsConnectStartTime + m_retryGsConnectWaitSec * 1000;

    public void Clear() => (m_retryGsConnectFlag, m_retryGsConnectCnt) = (false, 0);

    /// <summary>Another game server is wanted.</summary>
    public void Cancel() => m_retryGsConnectFlag = false;

    /// <summary>Not all who were refused come back at the same time.</summary>
    public void Start()
    {
        m_retryGsConnectStartTime = JavaSystem.currentTimeMillisStatic();
        m_retryGsConnectWaitSec = RETRY_GSCONNECT_WAIT_BASE_SEC + new Random(m_retryGsConnectStartTime).nextInt(RETRY_GSCONNECT_WAIT_RANDOM_SEC);
        m_retryGsConnectCnt++;
        m_retryGsConnectFlag = true;
    }

    /// <returns>True once, when the wait is over.</returns>
    public bool End()
    {
        bool ends = m_retryGsConnectFlag && IsWaitOver;
        m_retryGsConnectFlag &= !ends;
        return ends;
    }
}
