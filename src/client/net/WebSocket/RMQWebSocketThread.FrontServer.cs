using Wire;
using static Wire.FrontServerCodes;

namespace RMQ;

/// <summary>What the client asks of the front server for itself: a session, a game server, and signs of life.</summary>
public sealed partial class RMQWebSocketThread
{
    /// <summary>Milliseconds without any sending before a heartbeat is due.</summary>
    private const int CYCLE_HEARTBEART_NOTIFY = 20000;

    /// <summary>Milliseconds between two echoes.</summary>
    private const int EchoPause = 1000;

    private readonly ByteWriter _request = new();

    /// <summary>When something was sent last; 0 makes a heartbeat due at once.</summary>
    private long m_cycleHeartBeatNotify;

    /// <summary>The next heartbeat is a whole cycle away.</summary>
    private bool m_resetCycleHeartBeatNotify;
    private long m_lastSendEchoTime;

    /// <summary>The server is asked to drop a session that is still there.</summary>
    private bool m_resetResession;

    /// <summary>When the game's own heartbeat was answered last.</summary>
    public long m_recvHeartBeatResponseTime { get; private set; }

    public void setForceHeartBeat(bool force) => m_cycleHeartBeatNotify = force ? 0 : m_cycleHeartBeatNotify;

    public void updateRecvHeartBeatResponseTime() => m_recvHeartBeatResponseTime = Now;

    private static int DeviceKind => Util.isIPhone() ? 6 : 7;

    private void sendFsSessionCreateReq()
    {
        try
        {
            byte[] portalSession = new byte[16];
            Util.makeMD5FromString(portalSession, m_qlmrAuthSid.Length >= 32 ? m_qlmrAuthSid : throw new FormatException("The portal session is too short."));
            new SessionCreate(make_connectGS())
            {
                DeviceKind = DeviceKind,
                PortalSession = portalSession,
                DeviceName = m_tty,
                PlatformType = m_platformType,
            }.Write(_request.Clear());
            sendNet(C2W_TCP_CMD_LOGIN, _request.Written, nameof(sendFsSessionCreateReq));
            m_resetResession = false;
        }
        catch (Exception e)
        {
            LogError("セッション生成失敗；" + e.Message);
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
        if (m_resetCycleHeartBeatNotify)
        {
            m_cycleHeartBeatNotify = now;
            m_resetCycleHeartBeatNotify = false;
        }
        if (!force && m_cycleHeartBeatNotify != 0 && now - m_cycleHeartBeatNotify < CYCLE_HEARTBEART_NOTIFY)
        {
            return;
        }
        m_cycleHeartBeatNotify = now;
        if (m_sid.Length == 0)
        {
            LogWarn("sendHeartBeat: m_sid is null.");
            return;
        }
        SendPacket(DPOH_CLIENT_HEARTBEAT, default, nameof(sendHeartBeat));
    }

    private void SendPacket(uint code, ReadOnlySpan<byte> frames, string label)
    {
        new GamePacket(m_gsId, code, m_sessionId, m_sessionPass, frames).Write(_request.Clear(), m_sid);
        sendNet(C2W_TCP_CMD_COMMAND, _request.Written, label);
    }

    private void sendFsEchoReq()
    {
        m_lastEchoTime = -1;
        m_lastSendEchoTime = Now;
        EchoRequest.Write(_request.Clear(), unchecked((uint)Now), DeviceKind, m_gameUid, m_tty, m_appId, m_appVer, m_locale);
        sendNet(C2W_TCP_CMD_ECHO, _request.Written, nameof(sendFsEchoReq));
    }

    private ConnectGs make_connectGS() => new()
    {
        World = m_worldId,
        Channel = m_channelId,
        GameServer = m_gsId,
        DeviceLetter = Util.isIPhone() ? 'm' : 'g',
        PlatformType = m_platformType,
        GameUid = m_gameUid,
        SiteUid = m_siteUid,
        BaseUid = m_baseUid,
        Platform = m_platformString,
        PlatformUid = m_platformUid,
        UserAgent = m_userAgent,
        Extra = getExtraParams(),
    };

    private string getExtraParams() =>
        $"locale={m_locale}&appId={m_appId}&appVer={m_appVer}&deviceName={m_tty}&osVer={m_osVer}&fvud={m_uuid}&useNop=1&encoding=UTF8{(m_resetResession ? "&resetResession=1" : "")}";
}
