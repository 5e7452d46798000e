/*
 * Moves a connection request forward one step per call of threadControlProceed, with
 * m_threadControl naming the step. A connect or resume goes through OpenSocket, which starts a
 * socket, and then WaitForSeed, which takes the first binary message before the session is created
 * or continued. A step that cannot finish yet leaves m_threadControl alone, so the next call
 * repeats it. When no socket could be made, MayTryAgain counts the failure and starts a wait,
 * which IsWaitOver checks before OpenSocket tries again.
 */
using Wire;

namespace RMQ;

/// <summary>Carries the requests out: cleaning up, opening the socket, and waiting for the seed. A failed try may be made once more.</summary>
public sealed partial class RMQWebSocketThread
{
    private const int m_errCountLimit = 4;
    /// <summary>
    /// Against the limit of 4 this allows one more try: the first failure makes the count 3, the
    /// second makes it 6.
    /// </summary>
    private const int FailureWeight = 3;

    /// <summary>Milliseconds that a request may wait for the network before it is held back.</summary>
    private const int m_disableNetworkWaitTime = 180000;

    /// <summary>
    /// The sum of the weights, not the number of failures: one failure reads as 3 here and in the
    /// logs.
    /// </summary>
    private int m_errCount;

    /// <summary>When the wait before another try began; 0 when none runs.</summary>
    private long m_waitStartTime;
    private int m_errWaitTime;

    /// <summary>The next step of a resume is the first of a try.</summary>
    private bool m_errWait1st = true;

    private void threadControlProceed()
    {
        // THREADCTRL_READY has no case, so a finished request leaves further calls without effect.
        switch (m_threadControl)
        {
            case THREADCTRL_CLEANUPREQ:
                CleanUp();
                break;
            case THREADCTRL_CLEANUP2NDREQ:
                CleanUpForNextServer();
                break;
            case THREADCTRL_CONNECTREQ:
                m_resetCycleHeartBeatNotify = true;
                OpenSocket("THREADCTRL_CONNECTREQ", THREADCTRL_CONNECTREQ_WAIT);
                break;
            case THREADCTRL_RESUMEREQ:
                m_resetCycleHeartBeatNotify = true;
                // The old socket and its data are removed once per try. During the wait the flag
                // stays false, so repeated steps do not close and empty again.
                if (m_errWait1st)
                {
                    m_errWait1st = false;
                    socketClose();
                    EmptyRings();
                }
                OpenSocket("THREADCTRL_RESUMEREQ", THREADCTRL_RESUMEREQ_WAIT);
                break;
            case THREADCTRL_CONNECTREQ_WAIT or THREADCTRL_RESUMEREQ_WAIT:
                WaitForSeed();
                break;
        }
    }

    /// <summary>
    /// Resets everything to the state before a first connection. EndTries sets THREADCTRL_READY, so
    /// the request is carried out only once.
    /// </summary>
    private void CleanUp()
    {
        m_logStack.Clear();
        socketClose();
        EmptyRings();
        m_sendNetRequesting = false;
        m_sessionId = m_sessionPass = uint.MaxValue;
        m_resumeAfter1stRecv = false;
        m_cycleHeartBeatNotify = 0;
        EndTries();
        m_threadState = THREADST_READY;
        m_errorReason = IRMQState.ERROR_REASON.NONE;
        m_writeOkMode = true;
        _lastSend = _lastRecv = 0;
        m_retryGsConnectFlag = false;
        m_retryGsConnectCnt = 0;
        m_sessionType = IRMQState.SessionType.None;
        m_suspend = false;
        StartTimers();
    }

    /// <summary>
    /// Unlike CleanUp this leaves the socket, the session id and the thread state as they are,
    /// because the session goes on. It therefore demands a session that is up, and disconnects with
    /// an error otherwise.
    /// </summary>
    private void CleanUpForNextServer()
    {
        if (m_threadState != THREADST_SESSION_UP)
        {
            errorDisconnect(IRMQState.ERROR_REASON.THREADCTRL_CLEANUP2NDREQ, "");
            return;
        }
        EmptyRings();
        m_writeOkMode = true;
        m_suspend = false;
        m_sendNetRequesting = false;
        m_threadControl = THREADCTRL_READY;
        m_upState = UPST_SECOND_REQUEST;
        m_cycleHeartBeatNotify = 0;
        m_recvHeartBeatResponseTime = 0;
    }

    /// <summary>
    /// Drops all buffered data, both what was received but not read and what was not yet sent.
    /// </summary>
    private void EmptyRings()
    {
        m_DPOPRecvBuff.cleanup();
        m_recvWaitSize = 0;
        m_DPOPSendBuff.cleanup();
        m_DPOPSendResBuff.cleanup();
        m_convertedRecvBuff.cleanup();
    }

    private void OpenSocket(string request, int next)
    {
        // An empty m_gameUid is no failure: the request stays in place and is looked at again at
        // the next step. IsWaitOver comes first, so a finished wait is used up even then.
        if (!IsWaitOver(request) || m_gameUid.Length == 0)
        {
            return;
        }
        if (websocketConnection(m_url))
        {
            if (next == THREADCTRL_CONNECTREQ_WAIT)
            {
                // A connect starts counting afresh once a socket is made, while a resume keeps its
                // count until the seed has come. EndTries also sets THREADCTRL_READY, so the next
                // step must be assigned after it.
                EndTries();
            }
            m_threadControl = next;
            return;
        }
        LogError($"[{m_threadControl}]WEBSOCKET接続に失敗しました。 openTarget={m_url} proc=0 errCount={m_errCount}");
        if (!MayTryAgain(next == THREADCTRL_CONNECTREQ_WAIT))
        {
            m_threadState = THREADST_ERR_SOCKETCON;
            m_threadControl = THREADCTRL_READY;
        }
    }

    private bool websocketConnection(string url)
    {
        if (!Util.isNetworkEnable())
        {
            return false;
        }
        try
        {
            // The constructor returns before the line is open, so true only means that an attempt
            // has begun. A refused connection shows up later as ReadyState.Closed in WaitForSeed.
            // The callback can run on another thread, and clears the flag for lost messages too.
            m_websocket = new GameSocket(url, MostMessage, () => m_sendNetRequesting = false);
            return true;
        }
        catch (UriFormatException e)
        {
            LogError($"通信ソケット作成失敗：{url} {e.Message}");
            return false;
        }
    }

    /// <summary>The first message of a connection makes its keys.</summary>
    private void WaitForSeed()
    {
        if (m_websocket is not { } socket)
        {
            return;
        }
        // Read before EndTries, which overwrites m_threadControl; afterwards the two kinds of
        // request could not be told apart.
        bool resumes = m_threadControl == THREADCTRL_RESUMEREQ_WAIT;
        if (socket.State == GameSocket.ReadyState.Closed)
        {
            LogError($"[{m_threadControl}]WEBSOCKET接続が閉じられました。 errCount={m_errCount}");
            if (!MayTryAgain(!resumes))
            {
                m_threadControl = THREADCTRL_READY;
                Fail(THREADST_ERR_CONNECTFAIL, IRMQState.ERROR_REASON.CONNECT_REQ, "WebSocketState.Closed");
            }
            return;
        }
        // Nothing is taken before the socket is open. Without a binary message the step simply
        // repeats.
        if (socket.State != GameSocket.ReadyState.Open || !TakeSeed(socket))
        {
            return;
        }
        StartTimers();
        EndTries();
        // A resumed session counts as up at once, whereas a new one must first be requested and
        // waits for its answer in THREADST_CREATE_SESSION_RES_WAIT.
        if (resumes)
        {
            m_threadState = THREADST_SESSION_UP;
            clearErrorReason();
            sendHeartBeat(force: true); // it tells the server which session goes on
        }
        else
        {
            m_resumeAfter1stRecv = false;
            m_threadState = THREADST_CREATE_SESSION_RES_WAIT;
            sendFsSessionCreateReq();
        }
    }

    private bool TakeSeed(GameSocket socket)
    {
        // Messages that are not binary are discarded on the way. At most one binary message is
        // taken, so those behind it stay queued in the socket.
        while (socket.TryTake(out SocketMessage taken))
        {
            using SocketMessage message = taken;
            if (!message.IsBinary)
            {
                continue;
            }
            if (message.Length == MessageKeys.SeedSize)
            {
                MakeDefaultAes(message.Bytes);
            }
            else
            {
                LogError(m_threadControl == THREADCTRL_CONNECTREQ_WAIT ? "[THREADCTRL_CONNECTREQ_WAIT]1st error" : "[THREADCTRL_RESUMEREQ_WAIT]1st error");
            }
            return true;
        }
        return false;
    }

    /// <summary>
    /// Both clocks start from the present, so time spent before this point is not counted as
    /// silence.
    /// </summary>
    private void StartTimers()
    {
        m_lastRecvTime = m_connectWaitGsStartTime = Now;
        m_resetLastRecvTime = false;
    }

    private void EndTries()
    {
        m_threadControl = THREADCTRL_READY;
        m_errCount = 0;
        m_waitStartTime = 0;
        m_errWait1st = true;
        m_errorMsg = null;
    }

    /// <summary>Counts a failure.</summary>
    /// <returns>True when another try follows after a wait.</returns>
    private bool MayTryAgain(bool tellPlayer)
    {
        m_errCount += FailureWeight;
        // Without a network there is no further try, even after the first failure.
        bool again = m_errCount <= m_errCountLimit && Util.isNetworkEnable();
        m_errorMsg = again && tellPlayer ? Util.getGameMessage(Util.MES_INDEX_CONNECT_ERROR_RETRY) : null;
        if (again)
        {
            // Milliseconds: after the first failure 3 * 1000 + 5000 = 8000.
            m_errWaitTime = m_errCount * 1000 + 5000;
            m_waitStartTime = Now;
            m_errWait1st = true;
        }
        return again;
    }

    /// <summary>
    /// Asking has an effect: the call that finds the wait over also clears it, so later calls
    /// return true at once until MayTryAgain starts another.
    /// </summary>
    private bool IsWaitOver(string request)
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
            LogError($"{request}: overtime disableNetwork retry={m_errCount}");
        }
        m_waitStartTime = 0;
        m_errWait1st = true;
        return true;
    }
}
