/*
 * Owns the engine, starts connects, server changes and resumes, and mirrors the engine's progress
 * in m_state. initialize has to come first, because Engine throws without it. After that proceed
 * must be called again and again: each call maps the engine's state, steps the engine and fetches
 * received bytes, in that order, so what a step changes shows in m_state one call later. Failure
 * states stay until cleanup or a resume replaces them.
 */
using static RMQ.UpState;
using static Wire.FrontServerCodes;

namespace RMQ;

/// <summary>A lasting connection: turns the states of the engine below into those of <see cref="IRMQ"/>.</summary>
public abstract partial class SocketConnection : GameConnection
{
    /// <summary>Milliseconds between two ticks of <see cref="sendRecvCount"/>.</summary>
    private const int TickTime = 2001;

    private SocketEngine? m_thread;
    private long m_lastCountUpTime = JavaSystem.currentTimeMillisStatic();
    private int m_sendRecvCount;

    public SocketEngine Engine => m_thread ?? throw new InvalidOperationException("The connection was not initialized.");

    public void run()
    {
        if (m_writing)
        {
            Refuse("[run]A message was never ended. It is dropped, or no other could be written.");
            m_writing = false;
        }
        m_thread?.run();
    }

    public bool initialize(int recvBuff, int sendBuff, int tmpResponseSize)
    {
        m_writing = false;
        // Must be set before cleanup below, which returns false without an engine.
        m_thread = MakeEngine();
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
        // A long gap counts once: after 6003 ms the counter rises by 1, not by 3.
        if (now - m_lastCountUpTime >= TickTime)
        {
            m_sendRecvCount++;
            m_lastCountUpTime = now;
        }
    }

    public bool close() => m_thread?.socketClose() ?? true;

    protected abstract SocketEngine MakeEngine();

    protected bool Connect(ConnectParameters parameters)
    {
        // The engine is asked only in the ready state, so after a failure cleanup has to run
        // before another connect.
        if (m_state != IRMQ_STATE_READY || !Engine.connectReq(parameters))
        {
            return false;
        }
        m_state = IRMQ_STATE_CONNECTING;
        return true;
    }

    /// <summary>
    /// Has to be called until it returns true; false also means "not yet". The first call asks for
    /// the cleanup, later ones wait until CleanUpForNextServer has set UPST_SECOND_REQUEST, and the
    /// call after the one that sees it sends the request. That makes three calls at the least.
    /// </summary>
    protected bool ChangeGameServer(int nextGSID)
    {
        if (Engine.IsComingBack)
        {
            return false; // it would end the session, or be forgotten
        }
        switch (m_secondConnectCase)
        {
            case 0:
                Engine.cleanup2nd();
                m_secondConnectCase = 1;
                return false;
            case 1:
                m_secondConnectCase = Engine.getUpState() == UPST_SECOND_REQUEST ? 2 : 1;
                return false;
            default:
                // Empties both rings, so nothing from the old server is read as the new one's, and
                // sets the step back to 0 for the next change.
                Restart(IRMQ_STATE_CONNECTING);
                Engine.secondConnectReq(nextGSID);
                return true;
        }
    }

    protected bool Resume()
    {
        // Unlike a restart this keeps both rings, so bytes that were received but not yet read
        // survive the break.
        bool accepted = Engine.resumeReq();
        m_state = accepted ? IRMQ_STATE_CONNECTING : IRMQ_STATE_CONNECTFAIL;
        return accepted;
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
        // Only a connecting or open connection follows the engine; other states are kept, except
        // that unknown becomes ready once the engine is.
        if (!connecting && m_state is not IRMQ_STATE_UP)
        {
            m_state = m_state == IRMQ_STATE_UNKNOWN && engine == SocketEngine.THREADST_READY ? IRMQ_STATE_READY : m_state;
            return;
        }
        // A session alone is not enough: until the up state is UPST_CONNECTED the first arm does
        // not match and m_state stays connecting. A failed connect is looked up by its reason only
        // while connecting; once up, it is a plain failure.
        m_state = engine switch
        {
            SocketEngine.THREADST_SESSION_UP when connecting && Engine.getUpState() == UPST_CONNECTED => IRMQ_STATE_UP,
            SocketEngine.THREADST_ERR_CONNECTFAIL => connecting ? Refusal() : IRMQ_STATE_CONNECTFAIL,
            SocketEngine.THREADST_ERR_INTERRUPTEDIO => IRMQ_STATE_INTERRUPTEDIO,
            SocketEngine.THREADST_ERR_SOCKETCON => IRMQ_STATE_SOCKETCON,
            SocketEngine.THREADST_ERR_GSWAIT => IRMQ_STATE_GSWAIT,
            SocketEngine.THREADST_ERR_NO_SERVER => IRMQ_STATE_NO_SERVER,
            SocketEngine.THREADST_ERR_SESSION_PERSEC_MAX => IRMQ_STATE_SESSION_PER_SEC_MAX,
            SocketEngine.THREADST_ERR_SESSION_FAILED => IRMQ_STATE_SESSION_FAILED,
            _ => m_state,
        };
    }

    private int Refusal() => Engine.getReason() switch
    {
        REASON_SESSION_MAX => IRMQ_STATE_CONGESTION,
        REASON_MAINTENANCE => IRMQ_STATE_MEAINTENANCE,
        REASON_SESSION_FAILED => IRMQ_STATE_SESSION_FAILED,
        _ => IRMQ_STATE_CONNECTFAIL,
    };
}
