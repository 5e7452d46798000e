using Wire;
using static RMQ.UpState;
using static Wire.FrontServerCodes;

namespace RMQ;

/// <summary>What the client asks of the front server for itself: a session, a game server, and signs of life.</summary>
public abstract partial class SocketEngine
{
    /// <summary>Milliseconds without any sending before a heartbeat is due.</summary>
    private const int CYCLE_HEARTBEART_NOTIFY = 20000;

    /// <summary>Milliseconds between two echoes.</summary>
    private const int EchoPause = 1000;

    private readonly ByteWriter _request = new();

    /// <summary>When something was sent last; 0 makes a heartbeat due at once.</summary>
    private long m_cycleHeartBeatNotify;

    private long m_lastSendEchoTime;

    public void setForceHeartBeat(bool force) => m_cycleHeartBeatNotify = force ? 0 : m_cycleHeartBeatNotify;

    /// <summary>Writes one frame.</summary>
    /// <param name="netType">One of the C2W_TCP_CMD numbers.</param>
    /// <param name="label">Who sends; for the log.</param>
    protected abstract bool sendNet(int netType, ReadOnlySpan<byte> sendData, string label);

    /// <summary>A frame has been written.</summary>
    protected void HasSent(int bytes)
    {
        _traffic.addSendBytes(bytes);
        _lastSend = m_cycleHeartBeatNotify = Now;
    }

    private void sendFsSessionCreateReq()
    {
        try
        {
            Asked.MakeSessionCreate(make_connectGS()).Write(_request.Clear());
            sendNet(C2W_TCP_CMD_LOGIN, _request.Written, nameof(sendFsSessionCreateReq));
            m_resetResession = false;
        }
        catch (Exception e)
        {
            _report?.LogError("セッション生成失敗；" + e.Message);
            Fail(THREADST_ERR_CONNECTFAIL, IRMQState.ERROR_REASON.SESSION_CREATE_REQ, e.Message);
        }
    }

    /// <summary>Asks for a game server when it is time.</summary>
    private void upProceed()
    {
        if (m_upState != UPST_CONNECT_GS)
        {
            return;
        }
        make_connectGS().WriteCommand(_request.Clear(), m_sid);
        WaitForGameServer();
        sendNet(C2W_TCP_CMD_COMMAND, _request.Written, "upProceed:UPST_CONNECT_GS");
    }

    private void WaitForGameServer()
    {
        m_upState = UPST_CONNECT_GS_WAIT;
        m_connectWaitGsStartTime = Now;
    }

    /// <param name="force">Also when it is not due.</param>
    private void sendHeartBeat(bool force)
    {
        long now = Now;
        if (!force && m_cycleHeartBeatNotify != 0 && now - m_cycleHeartBeatNotify < CYCLE_HEARTBEART_NOTIFY)
        {
            return;
        }
        m_cycleHeartBeatNotify = now;
        if (m_sid.Length == 0)
        {
            _report?.LogWarn("sendHeartBeat: m_sid is null.");
            return;
        }
        SendPacket(DPOH_CLIENT_HEARTBEAT, default, nameof(sendHeartBeat));
    }

    private void SendPacket(uint code, ReadOnlySpan<byte> frames, string label)
    {
        new GamePacket(Asked.m_gsId, code, m_sessionId, m_sessionPass, frames).Write(_request.Clear(), m_sid);
        sendNet(C2W_TCP_CMD_COMMAND, _request.Written, label);
    }

    private void sendFsEchoReq()
    {
        m_lastEchoTime = -1;
        m_lastSendEchoTime = Now;
        try
        {
            EchoRequest.Write(_request.Clear(), unchecked((uint)Now), ConnectParameters.DeviceKind, Asked.m_gameUid, Asked.m_tty, Asked.m_appId,
                Asked.m_appVer, Asked.m_locale);
            sendNet(C2W_TCP_CMD_ECHO, _request.Written, nameof(sendFsEchoReq));
        }
        catch (Exception e)
        {
            _report?.LogError("ECHO通信失敗；" + e.Message);
            Fail(THREADST_ERR_CONNECTFAIL, IRMQState.ERROR_REASON.SEND_ECHO, e.Message);
        }
    }

    private ConnectGs make_connectGS() => Asked.MakeConnectGs("&useNop=1&encoding=UTF8" + (m_resetResession && KnowsOldSessions ? "&resetResession=1" : ""));
}
