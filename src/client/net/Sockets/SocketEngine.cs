namespace RMQ;

/// <summary>
/// Drives a lasting connection: opens the line, makes or resumes the session, keeps it alive and moves game data both ways. What the line is,
/// the derived classes know. It has no thread of its own: the main thread steps it.
/// </summary>
/// <param name="history">Of all connections of this kind.</param>
/// <param name="traffic">Of all connections of this kind.</param>
/// <param name="report">Null when this kind keeps no log.</param>
public abstract partial class SocketEngine(ConnectionHistory history, TrafficStatistics traffic, ErrorReport? report)
{
    private readonly ConnectionHistory _history = history;
    private readonly TrafficStatistics _traffic = traffic;
    private readonly ErrorReport? _report = report;

    private readonly RingBuff m_DPOPRecvBuff = new();
    private readonly RingBuff m_DPOPSendBuff = new();

    /// <summary>Goes out before the messages of the other ring.</summary>
    private readonly RingBuff m_DPOPSendResBuff = new();

    /// <summary>Game frames out of the server's records.</summary>
    private readonly RingBuff m_convertedRecvBuff = new();

    private volatile int m_threadState;
    private int m_upState;
    private StepPace _pace;
    private bool m_suspend;

    /// <summary>Clock of the last message, or since when silence counts.</summary>
    private long m_lastRecvTime;

    /// <summary>The program has just come back: a bad answer may only mean that the server let go meanwhile.</summary>
    private bool m_resumeAfter1stRecv;

    // Clock of the last bytes; 0 when there were none
    private long _lastSend;
    private long _lastRecv;

    /// <summary>Game messages may be written.</summary>
    public bool m_writeOkMode { get; set; } = true;

    /// <summary>An error interrupts the session, which can go on, rather than ends it.</summary>
    public bool m_errorResumeMode { get; set; } = true;

    public ErrorReport? Report => _report;

    /// <summary>Milliseconds of silence before the session is interrupted.</summary>
    protected abstract int LongestSilence { get; }

    /// <summary>Milliseconds that a request may wait for the network before it is held back.</summary>
    protected abstract int m_disableNetworkWaitTime { get; }

    /// <summary>The server can take the player back into a session that is still there, and tells where the character stands in it.</summary>
    protected virtual bool KnowsOldSessions => false;

    /// <summary>A message is still on its way: others wait.</summary>
    protected virtual bool IsSending => false;

    protected static long Now => JavaSystem.currentTimeMillisStatic();

    public int getState() => m_threadState;

    public int getUpState() => m_upState;

    /// <returns>Why the last connection was refused, one of the REASON numbers.</returns>
    public int getReason() => _history.m_reason;

    /// <param name="recvBuff">Bytes.</param>
    /// <param name="sendBuff">Bytes.</param>
    public void initialize(int recvBuff, int sendBuff)
    {
        if (m_DPOPRecvBuff.size() > 0)
        {
            return;
        }
        m_DPOPRecvBuff.init(recvBuff);
        m_convertedRecvBuff.init(recvBuff);
        m_DPOPSendBuff.init(sendBuff);
        m_DPOPSendResBuff.init(sendBuff);
    }

    /// <summary>First in every frame.</summary>
    public void run()
    {
        // Who has asked for something may build on it in the next frame.
        if (!_pace.IsDue() && m_threadControl == THREADCTRL_READY || m_suspend)
        {
            return;
        }
        try
        {
            threadControlProceed();
            threadStateProceed();
        }
        catch (Exception e)
        {
            _report?.LogWarn("IRMQWebSocketThread 割り込みを認識しました。" + e.Message);
            Log.Exception("A step of the connection", e);
        }
    }

    /// <summary>Later in every frame.</summary>
    public void proceed()
    {
        if (m_threadState != THREADST_SESSION_UP)
        {
            return;
        }
        if (m_suspend)
        {
            m_lastRecvTime = Now;
            return;
        }
        retryGsConnectProc();
        sendProceed();
        WatchSilence();
    }

    /// <summary>The steps and their callers share a thread: none can be running.</summary>
    [Spare]
    public bool suspendNetwork() => Suspend(true, "RMQWebSocketThread.suspendNetwork start.");

    [Spare]
    public bool resumeNetwork() => Suspend(false, "RMQWebSocketThread.resumeNetwork start.");

    public bool isSuspendNetwork() => m_suspend;

    public void onApplicationPause(bool pause)
    {
        _report?.LogNotice($"RMQWebSocketThread.onApplicationPause({pause})");
        if (!pause)
        {
            ComeBack();
        }
    }

    public void resumeStart()
    {
        _report?.LogNotice("RMQWebSocketThread.resumeStart");
        ComeBack();
    }

    /// <returns>The share of a large frame that has arrived; 0 when there is none.</returns>
    public float getProgress()
    {
        float share = m_recvWaitSize < 1 ? 0 : (float)m_DPOPRecvBuff.stackSize() / m_recvWaitSize;
        return share < 0.0001f ? 0 : share;
    }

    /// <returns>Milliseconds since something arrived.</returns>
    public int getStopProgressTime() => (int)(Now - m_lastRecvTime);

    public string getLastSendDate() => DateText(_lastSend);

    public string getLastRecvDate() => DateText(_lastRecv);

    /// <returns>The later of the two.</returns>
    public string getLastSendRecvTime() => DateText(Math.Max(_lastSend, _lastRecv));

    private static string DateText(long time) => time == 0 ? "" : Utilzq3d.makeDateTimeString(time);

    private void threadStateProceed()
    {
        if (m_threadState == THREADST_SESSION_UP)
        {
            upProceed();
        }
        recvProceed();
    }

    private bool Suspend(bool suspend, string line)
    {
        if (m_suspend != suspend)
        {
            m_suspend = suspend;
            _report?.LogNotice(line);
        }
        return true;
    }

    /// <summary>Neither the silence meanwhile counts, nor that the client has sent nothing.</summary>
    private void ComeBack()
    {
        m_lastRecvTime = m_cycleHeartBeatNotify = Now;
        m_resumeAfter1stRecv = true;
    }

    private void WatchSilence()
    {
        long silence = Now - m_lastRecvTime;
        if (silence <= LongestSilence || m_threadState != THREADST_SESSION_UP)
        {
            return;
        }
        if (m_errCount < m_errCountLimit)
        {
            _report?.LogWarn($"一定時間通信が無くなったため、再開を試す。errCount={m_errCount}/{m_errCountLimit}");
            m_errCount += SilenceWeight;
            m_threadState = THREADST_ERR_INTERRUPTEDIO;
            m_resumeAfter1stRecv = false;
        }
        else
        {
            _report?.LogWarn("一定時間通信が無くなったため、メインスレッド側から強制切断");
            socketClose();
            Fail(THREADST_ERR_CONNECTFAIL, IRMQState.ERROR_REASON.TIMEOUT_READ_TIME, $"seekTime={silence}");
        }
    }
}
