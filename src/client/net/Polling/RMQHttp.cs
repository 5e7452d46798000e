/*
 * Presents an HTTP engine, RMQHttpThread, as an ordinary game connection. m_state is what callers
 * see; it follows the engine only when proceed or getState is called, so both belong to the
 * regular polling. initialize creates the engine, cleanup makes the state READY, and only then
 * does connectReqHttp accept a connection. proceed brings CONNECTING to UP, while getState turns
 * timeouts and engine failures into the matching states. Writes pass through m_writeOkMode before
 * they reach the engine; reads go straight to it.
 */
using System.Text;
using static RMQ.UpState;

namespace RMQ;

/// <summary>The connection over single web requests: turns the states of the engine below into those of <see cref="IRMQ"/>.</summary>
public sealed class RMQHttp : GameConnection, IRMQ
{
    public static readonly TrafficStatistics Statistics = new();

    /// <summary>Milliseconds that a request may stand still.</summary>
    private const int m_connecting_timeout = 90000;

    private readonly ResourceWatch _resource = new();
    /// <summary>
    /// Null until initialize. Members that use it with ?. work before that; those that go through
    /// Engine throw.
    /// </summary>
    private RMQHttpThread? IRmqT;
    /// <summary>
    /// While false, the write methods return false and hand nothing to the engine.
    /// </summary>
    private bool m_writeOkMode = true;

    private RMQHttpThread Engine => IRmqT ?? throw new InvalidOperationException("The connection was not initialized.");

    public void run() => IRmqT?.run();

    public bool initialize(int recvBuff, int sendBuff, int tmpResponseSize)
    {
        m_writeOkMode = true;
        IRmqT = new();
        IRmqT.initialize(recvBuff, sendBuff);
        m_state = IRMQ_STATE_INITIALIZED;
        return true;
    }

    public bool isInitialized() => IRmqT is not null;

    public bool cleanup()
    {
        if (IRmqT is null)
        {
            return false;
        }
        // The engine is kept and reused. This call is also the step from INITIALIZED to READY that
        // connectReqHttp waits for.
        IRmqT.inner_cleanup();
        m_writeOkMode = true;
        m_secondConnectCase = 0;
        m_state = IRMQ_STATE_READY;
        return true;
    }

    public void proceed()
    {
        if (m_state == IRMQ_STATE_CONNECTING)
        {
            // An engine that is up is not enough: its up state must be connected as well, or this
            // stays CONNECTING. Other failures are left to getState.
            m_state = Engine.getState() switch
            {
                RMQHttpThread.THST_UP when Engine.getUpState() == UPST_CONNECTED => IRMQ_STATE_UP,
                RMQHttpThread.THST_CONNECTFAIL => IRMQ_STATE_CONNECTFAIL,
                _ => m_state,
            };
        }
    }

    public bool close()
    {
        // m_state stays as it is here; a later getState or cleanup changes it.
        IRmqT?.close();
        return true;
    }

    public override bool connectReqHttp(ConnectParameters parameters)
    {
        if (m_state != IRMQ_STATE_READY)
        {
            return false;
        }
        Engine.connectReq(parameters);
        m_state = IRMQ_STATE_CONNECTING;
        return true;
    }

    public override bool secondConnectReqHttp(int nextGSID)
    {
        bool up = Engine.getState() == RMQHttpThread.THST_UP;
        // Meant to be called repeatedly until it returns true, which takes at least three calls:
        // the first cleans up, the next ones wait until the engine is no longer up or asks for the
        // second request, and the last sends it and resets the case to 0.
        switch (m_secondConnectCase)
        {
            case 0:
                Engine.cleanup2nd();
                m_secondConnectCase = 1;
                return false;
            case 1:
                m_secondConnectCase = !up || Engine.getUpState() == UPST_SECOND_REQUEST ? 2 : 1;
                return false;
            default:
                m_writeOkMode = true;
                m_state = IRMQ_STATE_CONNECTING;
                Engine.secondConnectReqHttp(nextGSID);
                m_secondConnectCase = 0;
                return true;
        }
    }

    public int getState()
    {
        // Taken before m_state is overwritten, because the same engine failure means a lost line
        // when up and a failed attempt when connecting.
        bool up = m_state == IRMQ_STATE_UP, connecting = m_state == IRMQ_STATE_CONNECTING;
        // Only a live or starting connection can time out. The order of the test also keeps Engine
        // from throwing when getState is called before initialize.
        if ((up || connecting) && !Engine.checkPostConnectTimeout(m_connecting_timeout))
        {
            return m_state = up ? IRMQ_STATE_CONNECTDOWN30 : IRMQ_STATE_CONNECTFAIL;
        }
        // The result is stored, so asking changes the state. A connect failure in any other state
        // falls through to the last case: a reported CONNECTDOWN does not turn into CONNECTFAIL at
        // the next call. THST_UP falls through too, since only proceed sets UP.
        return m_state = IRmqT?.getState() switch
        {
            RMQHttpThread.THST_CONNECTFAIL when up => IRMQ_STATE_CONNECTDOWN,
            RMQHttpThread.THST_CONNECTFAIL when connecting => IRMQ_STATE_CONNECTFAIL,
            RMQHttpThread.THST_SESSION_MAX => IRMQ_STATE_CONGESTION,
            RMQHttpThread.THST_SESSIONSEC_MAX => IRMQ_STATE_SESSION_PER_SEC_MAX,
            RMQHttpThread.THST_MAINTENANCE => IRMQ_STATE_MEAINTENANCE,
            RMQHttpThread.THST_SESSION_FAILED => IRMQ_STATE_SESSION_FAILED,
            RMQHttpThread.THST_NO_SERVER => IRMQ_STATE_NO_SERVER,
            _ => m_state,
        };
    }

    public NET_TYPE getNetType() => NET_TYPE.HTTP;

    public bool isInterruptedIO() => false;

    /// <summary>Each POST stands for itself: there is nothing to resume.</summary>
    public void setErrorResumeMode(bool resume)
    {
    }

    public ERROR_REASON getErrorReason() => Engine.getErrorReason();

    public string getLastSendDate() => Engine.getLastSendRecvTime();

    public string getLastRecvDate() => Engine.getLastSendRecvTime();

    public int getErrCount() => Engine.getErrCount();

    public override void setErrCheckRate(int ms) => Engine.m_errCheckRate = ms;

    public DateTime getMainteStartTime() => Engine.getMainteStartTime();

    public DateTime getMainteEndTime() => Engine.getMainteEndTime();

    public int sendRecvCount() => Engine.getInfo()[RMQHttpThread.SENDCOUNT];

    public bool sendWaitTest() => Engine.sendWaitTest();

    public void sendWaitClear() => Engine.sendWaitClear();

    [Spare]
    public bool suspendNetwork() => Engine.suspendNetwork();

    [Spare]
    public bool resumeNetwork() => Engine.resumeNetwork();

    /// <summary>No line can have gone meanwhile.</summary>
    public void onApplicationPause(bool pause)
    {
    }

    public void resumeStart()
    {
    }

    public void pingAsync()
    {
    }

    public void setForceHeartBeat(bool force) => Engine.setForceHeartBeat(force);

    public void updateRecvHeartBeatResponseTime()
    {
    }

    public float getProgress() => IRmqT?.getProgress() ?? 0;

    public int getStopProgressTime() => Engine.getStopProgressTime();

    public override bool isNowResourceDownloading() => _resource.m_nowDownloading;

    public override void setNowResourceDownloading(bool downloading) => _resource.m_nowDownloading = downloading;

    public override void updateResourceRecvTime() => _resource.updateResourceRecvTime();

    /// <summary>
    /// When the engine has not moved within the 90 seconds, int.MaxValue stands for its idle time,
    /// the longest there can be.
    /// </summary>
    public override int getStopResourceDownloadTime() =>
        _resource.getStopResourceDownloadTime(Engine.IsMoving(m_connecting_timeout) ? getStopProgressTime() : int.MaxValue);

    public bool isWriteOk() => m_writeOkMode;

    public void setWriteOkMode(bool writeOk) => m_writeOkMode = writeOk;

    /// <summary>
    /// The state is tested first, so this is simply false before initialize, and Engine is not
    /// touched.
    /// </summary>
    public bool writeBeginCheck() => m_state == IRMQ_STATE_UP && m_writeOkMode && !Engine.isSuspendNetwork();

    public bool writeBegin()
    {
        bool begins = writeBeginCheck();
        if (begins)
        {
            Engine.APIWriteBegin();
        }
        return begins;
    }

    public bool writeInt64(long v) => m_writeOkMode && Engine.APIWriteInt64(v);

    public bool writeInt32(int v) => m_writeOkMode && Engine.APIWriteInt32(v);

    /// <summary>
    /// High byte first, and only the low 16 bits count: 0x12345 is written as 0x23, 0x45.
    /// </summary>
    public bool writeInt16(int v) => writeData([unchecked((byte)(v >> 8)), unchecked((byte)v)], 2);

    /// <summary>
    /// Keeps the low 8 bits, so -1 is written as 255.
    /// </summary>
    public bool writeInt8(int v) => writeByte(unchecked((byte)v));

    public bool writeByte(byte v) => m_writeOkMode && Engine.APIWriteByte(v);

    public bool writeData(byte[] data, int size) => m_writeOkMode && Engine.APIWriteData(data, size);

    public bool writeString32(string text)
    {
        // The count in front is of UTF-8 bytes, not characters: "é" is written with a count of 2.
        // If the count is refused, the text is not written either.
        byte[] bytes = Encoding.UTF8.GetBytes(text);
        return writeInt32(bytes.Length) && writeData(bytes, bytes.Length);
    }

    /// <returns>True also for an empty message, which is not sent.</returns>
    public bool writeEnd()
    {
        // A message that the engine holds to be incomplete is not ended, and the caller learns it
        // from the false.
        if (!m_writeOkMode || Engine.IsIncomplete)
        {
            return false;
        }
        Engine.APIWriteEnd();
        return true;
    }

    /// <summary>
    /// Reading does not look at m_writeOkMode or m_state, so answers can still be read while
    /// writing is barred.
    /// </summary>
    public bool readBegin() => Engine.APIReadBegin();

    public int readInt32() => Engine.APIReadInt32();

    public int readData(byte[] data, int size) => Engine.APIReadData(data, size);

    public bool readEnd() => Engine.APIReadEnd();
}
