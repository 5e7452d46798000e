using static RMQ.UpState;

namespace RMQ;

/// <summary>
/// The engine of a connection without a lasting line: one POST at a time to the front server. What the server has for the client comes back in
/// the answers, so the client asks for it from time to time. Main thread.
/// </summary>
public sealed partial class RMQHttpThread
{
    public const int THST_INITIALIZED = 0x10000;

    /// <summary>Asks for a session.</summary>
    public const int THST_CONNECTREQ = 0x10002;

    /// <summary>The UPST states tell how far the game server is.</summary>
    public const int THST_UP = 0x10004;

    // Errors stay until a clean-up.
    public const int THST_CONNECTFAIL = 0x10005;
    public const int THST_SESSION_MAX = 0x10008;
    public const int THST_SESSIONSEC_MAX = 0x10009;
    public const int THST_MAINTENANCE = 0x1000A;
    public const int THST_SESSION_FAILED = 0x1000B;
    public const int THST_NO_SERVER = 0x1000C;

    public static readonly ConnectionHistory History = new(gameServerWait: 30000);

    /// <summary>The session has no id.</summary>
    private const uint INVALID_SESSION_ID = 0xFFFFFF;

    /// <summary>Failures that a session survives. Each kind counts for one or more.</summary>
    private const int MostErrors = 7;
    private const int m_errCountLimit = 10;

    private ConnectParameters _asked = ConnectParameters.None;
    private StepPace _pace;
    private int m_state = THST_INITIALIZED;
    private int m_upState;
    private IRMQState.ERROR_REASON m_errorReason;
    private int m_errCount2;
    private bool m_suspend;
    private bool m_thread2ndCleanupReq;

    private static long Now => JavaSystem.currentTimeMillisStatic();

    public int getState() => m_state;

    public int getUpState() => m_upState;

    public IRMQState.ERROR_REASON getErrorReason() => m_errorReason;

    public int getErrCount() => m_errCount2;

    /// <summary>Sizes in bytes.</summary>
    public void initialize(int recvBuff, int sendBuff)
    {
        m_currentWriteRingBuff.init(sendBuff);
        m_sendBuff.init(sendBuff);
        m_oneRecvBuff.init(recvBuff);
        m_toClientRecvBuff.init(recvBuff);
    }

    /// <summary>Once a frame.</summary>
    public void run()
    {
        if (!_pace.IsDue())
        {
            return;
        }
        if (m_thread2ndCleanupReq)
        {
            inner_2ndcleanup();
        }
        if (!m_suspend)
        {
            proceed();
        }
    }

    public void connectReq(ConnectParameters parameters)
    {
        m_post_connecting = false;
        _asked = parameters;
        m_upState = UPST_UNKNOWN;
        m_state = THST_CONNECTREQ;
        m_errorReason = IRMQState.ERROR_REASON.NONE;
    }

    /// <summary>Makes ready for another game server; the session stays.</summary>
    public void cleanup2nd()
    {
        if (m_state == THST_UP)
        {
            m_thread2ndCleanupReq = true;
            m_upState = UPST_UNKNOWN; // a server that is asked again later must not pass for the one that is ready
        }
    }

    /// <summary>After <see cref="cleanup2nd"/> has been carried out.</summary>
    public void secondConnectReqHttp(int nextGSID)
    {
        if (m_state == THST_UP && m_upState == UPST_SECOND_REQUEST)
        {
            _asked = _asked with { m_gsId = nextGSID };
            m_upState = UPST_CONNECT_GS;
        }
    }

    public void close() => m_sessionId = INVALID_SESSION_ID;

    public void inner_cleanup()
    {
        m_state = THST_INITIALIZED;
        m_upState = UPST_UNKNOWN;
        m_errorReason = IRMQState.ERROR_REASON.NONE;
        DropAll();
        _asked = ConnectParameters.None;
        m_sid = [];
        m_sessionId = m_sessionPass = INVALID_SESSION_ID;
        _lastExchange = 0;
        _retry.Clear();
        m_suspend = false;
        m_errCheckRate = SlowestChecked;
    }

    public bool suspendNetwork() => m_suspend = true;

    public bool resumeNetwork()
    {
        m_suspend = false;
        return true;
    }

    public bool isSuspendNetwork() => m_suspend;

    private void inner_2ndcleanup()
    {
        DropAll();
        _retry.Cancel();
        m_upState = UPST_SECOND_REQUEST;
    }

    /// <summary>All that is queued, and the POST that is on its way.</summary>
    private void DropAll()
    {
        m_thread2ndCleanupReq = false;
        m_currentWriteRingBuff.cleanup();
        m_sendBuff.cleanup();
        m_oneRecvBuff.cleanup();
        m_toClientRecvBuff.cleanup();
        m_oneWriteVectorBuff.Clear();
        m_oneWriteResBuff.Clear();
        m_errCount2 = m_errCheck = 0;
        Util.httpRequestErrorClose();
        m_post_connecting = false;
        m_gameHttpCase = HTTP_GAMECASE_ACCESS;
        m_cycleHeartBeatNotify = 0;
    }

    private void proceed()
    {
        try
        {
            htmlUpProceed();
            recvProceed();
        }
        catch (Exception e)
        {
            ErrHunter.getInstance().add("RMQThreadThrow!");
            Log.Warning($"A step of the connection has failed: {e.Message}");
            m_errCount2++;
        }
        checkErrorCount();
    }

    private void checkErrorCount()
    {
        if (m_state is THST_UP or THST_CONNECTREQ && m_errCount2 > MostErrors)
        {
            m_state = THST_CONNECTFAIL;
            m_errorReason = m_errCount2 > m_errCountLimit ? IRMQState.ERROR_REASON.CHECK_ERROR_COUNT2 : IRMQState.ERROR_REASON.CHECK_ERROR_COUNT1;
        }
    }

    /// <summary>What the game has not read yet is dropped.</summary>
    private void FailSession(IRMQState.ERROR_REASON reason)
    {
        m_errCheck = 0;
        m_toClientRecvBuff.cleanup();
        m_state = THST_CONNECTFAIL;
        m_errorReason = reason;
    }
}
