using static RMQ.UpState;

namespace RMQ;

/// <summary>Carries the requests out: cleaning up, and opening the line. A failed try may be made once more.</summary>
public abstract partial class SocketEngine
{
    /// <summary>When failures weigh so much together, the connection is given up. Anything that arrives sets them back to 0.</summary>
    private const int m_errCountLimit = 4;

    /// <summary>Of a line that could not be opened or was closed, of a long silence, and of a frame that could not be written.</summary>
    private const int FailureWeight = 3, SilenceWeight = 2, SendWeight = 1;

    /// <summary>When the wait before another try began; 0 when none runs.</summary>
    private long m_waitStartTime;
    private int m_errWaitTime;

    protected int m_errCount { get; private set; }

    /// <summary>Opens the line and calls <see cref="LineIsOpen"/>, at once or in a later step.</summary>
    /// <param name="resumes">For the session that there is.</param>
    /// <returns>False when it cannot be opened.</returns>
    protected abstract bool OpenLine(bool resumes);

    /// <summary>Looks after a line that opens over several steps.</summary>
    protected virtual void WaitForLine()
    {
    }

    /// <summary>Asks for a session, or goes on with the one that there is.</summary>
    protected void LineIsOpen(bool resumes)
    {
        StartTimers();
        EndTries();
        if (resumes)
        {
            m_threadState = THREADST_SESSION_UP;
            ClearErrorReason();
            sendHeartBeat(force: true); // it tells the server which session goes on
        }
        else
        {
            m_resumeAfter1stRecv = false;
            m_threadState = THREADST_CREATE_SESSION_RES_WAIT;
            sendFsSessionCreateReq();
            if (m_threadState == THREADST_ERR_INTERRUPTEDIO)
            {
                m_threadState = THREADST_CREATE_SESSION_RES_WAIT; // there is no session yet that could go on: the wait for it runs out
            }
        }
    }

    protected void EndTries()
    {
        m_threadControl = THREADCTRL_READY;
        m_errCount = 0;
        m_waitStartTime = 0;
    }

    /// <summary>Counts a failure.</summary>
    /// <returns>True when another try follows after a wait.</returns>
    protected bool MayTryAgain()
    {
        m_errCount += FailureWeight;
        bool again = m_errCount <= m_errCountLimit && Util.isNetworkEnable();
        if (again)
        {
            m_errWaitTime = m_errCount * 1000 + 5000;
            m_waitStartTime = Now;
        }
        return again;
    }

    /// <summary>Nothing more is tried.</summary>
    protected void GiveUp(IRMQState.ERROR_REASON reason, string memo)
    {
        m_waitStartTime = 0;
        m_threadControl = THREADCTRL_READY;
        Fail(THREADST_ERR_CONNECTFAIL, reason, memo);
    }

    private void threadControlProceed()
    {
        switch (m_threadControl)
        {
            case THREADCTRL_CLEANUPREQ:
                CleanUp();
                break;
            case THREADCTRL_CLEANUP2NDREQ:
                CleanUpForNextServer();
                break;
            case THREADCTRL_CONNECTREQ:
                TryToOpen(resumes: false);
                break;
            case THREADCTRL_RESUMEREQ:
                TryToOpen(resumes: true);
                break;
            case THREADCTRL_CONNECTREQ_WAIT or THREADCTRL_RESUMEREQ_WAIT:
                WaitForLine();
                break;
        }
    }

    private void CleanUp()
    {
        _report?.ClearLines();
        socketClose();
        EmptyRings();
        m_sessionId = m_sessionPass = uint.MaxValue;
        m_resumeAfter1stRecv = false;
        m_cycleHeartBeatNotify = 0;
        EndTries();
        m_threadState = THREADST_READY;
        m_errorReason = IRMQState.ERROR_REASON.NONE;
        m_writeOkMode = true;
        _lastSend = _lastRecv = 0;
        _retry.Clear();
        m_sessionType = IRMQState.SessionType.None;
        m_suspend = false;
        StartTimers();
    }

    private void CleanUpForNextServer()
    {
        if (m_threadState != THREADST_SESSION_UP)
        {
            errorDisconnect(IRMQState.ERROR_REASON.THREADCTRL_CLEANUP2NDREQ, "");
            return;
        }
        EmptyRings();
        _retry.Cancel();
        m_writeOkMode = true;
        m_suspend = false;
        m_threadControl = THREADCTRL_READY;
        m_upState = UPST_SECOND_REQUEST;
        m_cycleHeartBeatNotify = 0;
    }

    private void EmptyRings()
    {
        m_DPOPRecvBuff.cleanup();
        m_recvWaitSize = 0;
        m_DPOPSendBuff.cleanup();
        m_DPOPSendResBuff.cleanup();
        m_convertedRecvBuff.cleanup();
    }

    private void TryToOpen(bool resumes)
    {
        if (!IsWaitOver(resumes))
        {
            return;
        }
        if (Asked.m_gameUid.Length == 0)
        {
            if (resumes)
            {
                _report?.LogError("gameUidが空です");
            }
            return;
        }
        if (Util.isNetworkEnable() && OpenLine(resumes))
        {
            return;
        }
        _report?.LogError($"[{m_threadControl}]WEBSOCKET接続に失敗しました。 openTarget={Asked.m_url} proc=0 errCount={m_errCount}");
        if (!MayTryAgain())
        {
            m_threadState = THREADST_ERR_SOCKETCON;
            m_threadControl = THREADCTRL_READY;
        }
    }

    private void StartTimers() => m_lastRecvTime = m_connectWaitGsStartTime = Now;

    private bool IsWaitOver(bool resumes)
    {
        if (m_waitStartTime == 0)
        {
            return true;
        }
        long waited = Now - m_waitStartTime;
        bool network = Util.isNetworkEnable();
        if (waited < m_errWaitTime || (!network && waited >= m_disableNetworkWaitTime))
        {
            return false;
        }
        if (!network)
        {
            _report?.LogError((resumes ? "THREADCTRL_RESUMEREQ: overtime disableNetwork retry=" : "THREADCTRL_CONNECTREQ: overtime disableNetwork retry=")
                + m_errCount);
        }
        m_waitStartTime = 0;
        return true;
    }
}
