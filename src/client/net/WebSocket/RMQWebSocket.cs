namespace RMQ;

/// <summary>The connection over a WebSocket, the one the game uses: turns the states of the engine below into those of <see cref="IRMQ"/>.</summary>
public sealed partial class RMQWebSocket : IRMQState, IRMQ
{
    /// <summary>Milliseconds between two ticks of <see cref="sendRecvCount"/>.</summary>
    private const int TickTime = 2001;

    private readonly List<IRMQObserver> m_obsList = [];
    private RMQWebSocketThread? m_thread;

    /// <summary>Other threads read it too.</summary>
    private volatile int m_state = IRMQ_STATE_UNKNOWN;
    private long m_lastCountUpTime = JavaSystem.currentTimeMillisStatic();
    private int m_sendRecvCount;
    private int m_tmpResponseSize;

    /// <summary>How far the change to another game server is.</summary>
    private int m_secondConnectCase;

    private RMQWebSocketThread Engine => m_thread ?? throw new InvalidOperationException("The connection was not initialized.");

    public void run()
    {
        if (m_writing)
        {
            Refuse(nameof(run), "A message was never ended. It is dropped, or no other could be written.");
            m_writing = false;
        }
        m_thread?.run();
    }

    public bool initialize(int recvBuff, int sendBuff, int tmpResponseSize)
    {
        m_tmpResponseSize = tmpResponseSize;
        m_writing = false;
        m_thread = new RMQWebSocketThread();
        m_thread.initialize(recvBuff, sendBuff);
        m_oneSendBuff.init(sendBuff);
        m_gameProtocolBuff.init(recvBuff);
        return cleanup();
    }

    public bool isInitialized() => m_thread is not null;

    public bool cleanup()
    {
        if (m_thread is null)
        {
            return false;
        }
        m_thread.cleanup();
        Restart(IRMQ_STATE_READY);
        return true;
    }

    public void proceed()
    {
        if (m_thread is null)
        {
            return;
        }
        stateObserve();
        m_thread.proceed();
        recvProceed();
        long now = JavaSystem.currentTimeMillisStatic();
        if (now - m_lastCountUpTime >= TickTime)
        {
            m_sendRecvCount++;
            m_lastCountUpTime = now;
        }
    }

    public bool close() => m_thread?.socketClose() ?? true;

    public bool connectReqHttp(string url, string nullgwdocmo, string qlmrAuthSid, string gameUid, string siteUid, string baseUid,
        int platformType, string platformString, string platformUid, string userAgent, string tty, string locale, string appId,
        string appVer, string osVer, string uuid, int worldId, int channelId, int gsId) => false;

    public bool connectReqTcp(string hostname, string url, string nullgwdocmo, int port, string qlmrAuthSid, string gameUid, string siteUid,
        string baseUid, int platformType, string platformString, string platformUid, string userAgent, string tty, string locale,
        string appId, string appVer, string osVer, string uuid, int worldId, int channelId, int gsId) => false;

    public bool connectReqWebSocket(string url, string nullgwdocmo, string qlmrAuthSid, string gameUid, string siteUid, string baseUid,
        int platformType, string platformString, string platformUid, string userAgent, string tty, string locale, string appId,
        string appVer, string osVer, string uuid, int worldId, int channelId, int gsId)
    {
        if (m_state != IRMQ_STATE_READY ||
            !Engine.connectReq(url, qlmrAuthSid, gameUid, siteUid, baseUid, platformType, platformString, platformUid, userAgent, tty,
                locale, appId, appVer, osVer, uuid, worldId, channelId, gsId))
        {
            return false;
        }
        m_state = IRMQ_STATE_CONNECTING;
        return true;
    }

    public bool secondConnectReqHttp(int nextGSID) => false;

    public bool secondConnectReqTcp(int nextGSID) => false;

    public bool secondConnectReqWebSocket(int nextGSID)
    {
        switch (m_secondConnectCase)
        {
            case 0:
                Engine.cleanup2nd();
                m_secondConnectCase = 1;
                return false;
            case 1:
                m_secondConnectCase = Engine.getUpState() == RMQWebSocketThread.UPST_SECOND_REQUEST ? 2 : 1;
                return false;
            default:
                Restart(IRMQ_STATE_CONNECTING);
                Engine.secondConnectReq(nextGSID);
                return true;
        }
    }

    public bool resumeReqTcp() => false;

    public bool resumeReqWebSocket()
    {
        bool accepted = Engine.resumeReq();
        m_state = accepted ? IRMQ_STATE_CONNECTING : IRMQ_STATE_CONNECTFAIL;
        return accepted;
    }

    public void addObserver(IRMQObserver? obs)
    {
        if (obs is not null && !m_obsList.Contains(obs))
        {
            m_obsList.Add(obs);
        }
    }

    public void removeObserver(IRMQObserver? obs)
    {
        if (obs is not null)
        {
            m_obsList.Remove(obs);
        }
    }

    public void removeAllObservers() => m_obsList.Clear();

    public bool execErrorObserver(int state)
    {
        bool handled = false;
        foreach (IRMQObserver obs in m_obsList.ToArray()) // one may leave, or start to connect again
        {
            handled |= obs.RMQStateError(state);
        }
        return handled;
    }

    private void Restart(int state)
    {
        m_oneSendBuff.cleanup();
        m_gameProtocolBuff.cleanup();
        m_lastCountUpTime = JavaSystem.currentTimeMillisStatic();
        m_sendRecvCount = 0;
        m_secondConnectCase = 0;
        m_state = state;
    }

    private void stateObserve()
    {
        int engine = Engine.getState();
        bool connecting = m_state == IRMQ_STATE_CONNECTING;
        if (!connecting && m_state is not IRMQ_STATE_UP)
        {
            m_state = m_state == IRMQ_STATE_UNKNOWN && engine == RMQWebSocketThread.THREADST_READY ? IRMQ_STATE_READY : m_state;
            return;
        }
        m_state = engine switch
        {
            RMQWebSocketThread.THREADST_SESSION_UP when connecting && Engine.getUpState() == RMQWebSocketThread.UPST_CONNECTED => IRMQ_STATE_UP,
            RMQWebSocketThread.THREADST_ERR_CONNECTFAIL => connecting ? Refusal() : IRMQ_STATE_CONNECTFAIL,
            RMQWebSocketThread.THREADST_ERR_INTERRUPTEDIO => IRMQ_STATE_INTERRUPTEDIO,
            RMQWebSocketThread.THREADST_ERR_SOCKETCON => IRMQ_STATE_SOCKETCON,
            RMQWebSocketThread.THREADST_ERR_GSWAIT => IRMQ_STATE_GSWAIT,
            RMQWebSocketThread.THREADST_ERR_NO_SERVER => IRMQ_STATE_NO_SERVER,
            RMQWebSocketThread.THREADST_ERR_SESSION_PERSEC_MAX => IRMQ_STATE_SESSION_PER_SEC_MAX,
            RMQWebSocketThread.THREADST_ERR_SESSION_FAILED => IRMQ_STATE_SESSION_FAILED,
            _ => m_state,
        };
    }

    private static int Refusal() => RMQWebSocketThread.m_reason switch
    {
        Wire.FrontServerCodes.REASON_SESSION_MAX => IRMQ_STATE_CONGESTION,
        Wire.FrontServerCodes.REASON_MAINTENANCE => IRMQ_STATE_MEAINTENANCE,
        Wire.FrontServerCodes.REASON_SESSION_FAILED => IRMQ_STATE_SESSION_FAILED,
        _ => IRMQ_STATE_CONNECTFAIL,
    };
}
