using System.Globalization;

namespace yxMobile;

public sealed partial class AutoConnect
{
    /// <summary>Milliseconds that the server may take to let the player in.</summary>
    private const int LongestLogin = 80000;

    /// <summary>Once a frame, while the owner needs the connection.</summary>
    public void proceed()
    {
        TryFarewell();
        if (_wish != Wish.None)
        {
            bool starts = _wish == Wish.Start;
            _wish = Wish.None;
            if (starts)
            {
                Start();
            }
            else
            {
                End();
            }
        }
        else if (ConnectPhase == CONNECT_PHASE.CONNECT_WAIT && Connection.getState() == IRMQState.IRMQ_STATE_UP
            && Connection.getSessionType() == IRMQState.SessionType.Resession)
        {
            TakeOver(); // the session was still there: no login is sent
            loginResultOK();
        }
        Step();
    }

    private void Start()
    {
        if (ConnectState is not (CONNECT_STATE.NONE or CONNECT_STATE.LOGOUT_COMPLETED or CONNECT_STATE.CONNECT_ERROR or CONNECT_STATE.SEND_LOG_ERROR or CONNECT_STATE.QLMR_AUTH_ERROR))
        {
            return;
        }
        int state = Connection.getState();
        if (!Util.isNetworkEnable() || state == IRMQState.IRMQ_STATE_CONNECTING)
        {
            Connection.setErrorResumeMode(false);
            Connection.cleanup();
            Connection.addObserver(this);
            Go(CONNECT_PHASE.CONNECT_ERROR, CONNECT_STATE.CONNECT_ERROR);
        }
        else if (state == IRMQState.IRMQ_STATE_UP)
        {
            TakeOver();
            Go(CONNECT_PHASE.CONNECTED, CONNECT_STATE.CONNECTED);
        }
        else
        {
            Go(CONNECT_PHASE.CONNECT_TYPE_CHANGE, CONNECT_STATE.NONE);
            (m_waitStartTime, m_retryCount) = (0, 0);
        }
    }

    private void TakeOver()
    {
        Connection.addObserver(this);
        Connection.setWriteOkMode(true);
        Connection.setErrorResumeMode(false);
    }

    private void End()
    {
        switch (ConnectState)
        {
            case CONNECT_STATE.CONNECTED:
                SayFarewell(-3, "AutoConnectEnd");
                break;
            case CONNECT_STATE.LOGOUTING or CONNECT_STATE.LOGOUT_COMPLETED:
                Connection.removeObserver(this);
                break;
            default:
                Connection.removeObserver(this);
                Connection.setErrorResumeMode(true);
                Connection.cleanup();
                Go(CONNECT_PHASE.NONE, CONNECT_STATE.NONE);
                break;
        }
    }

    private void Step()
    {
        switch (ConnectPhase)
        {
            case CONNECT_PHASE.CONNECT_TYPE_CHANGE_INFO:
                Game.setNetConnectionType(false);
                Options.setHttpChangeTime(JavaSystem.wallTimeMillis());
                Options.save(false);
                changeConnectPhase(CONNECT_PHASE.CONNECT_TYPE_CHANGE);
                break;
            case CONNECT_PHASE.CONNECT_TYPE_CHANGE:
                Game.ChangeConnection(GameDataSet.CONNECTION_WEBSOCKET);
                m_retryCount = m_lastErrorState = 0;
                changeConnectPhase(CONNECT_PHASE.INIT);
                break;
            case CONNECT_PHASE.INIT:
                Begin();
                break;
            case CONNECT_PHASE.CONNECT_WAIT:
                WaitForLine();
                break;
            case CONNECT_PHASE.LOGIN_WAIT when JavaSystem.currentTimeMillisStatic() - Game.m_loginReuqestStartTime >= LongestLogin:
                Connection.cleanup();
                Go(CONNECT_PHASE.CONNECTED_ERROR, CONNECT_STATE.CONNECTED_ERROR);
                break;
            case CONNECT_PHASE.CONNECTED when Connection.getState() != IRMQState.IRMQ_STATE_UP:
                Go(CONNECT_PHASE.CONNECTED_ERROR, CONNECT_STATE.CONNECTED_ERROR);
                break;
            default:
                StepPortal();
                break;
        }
    }

    /// <summary>The main loop sends the login as soon as the line is up, and tells so with this number.</summary>
    private void WaitForLine()
    {
        switch (Game.m_NetworkManager_lastGameMode_sub)
        {
            case GameDataSet.LASTGAMEMODESUB_START_AUTO_CONNECT:
                break;
            case GameDataSet.LASTGAMEMODESUB_CONNECTREQ_AUTO_CONNECT:
                Go(CONNECT_PHASE.LOGIN_WAIT, CONNECT_STATE.LOGINING);
                break;
            default:
                Go(CONNECT_PHASE.CONNECT_ERROR, CONNECT_STATE.CONNECT_ERROR);
                break;
        }
    }

    private void Begin()
    {
        if (GameDataSet.isConnectSessionTimeout())
        {
            Go(CONNECT_PHASE.CONNECT_AUTH_START, CONNECT_STATE.QLMR_AUTHING);
            return;
        }
        if (Game.isQlmrLoginSessionTimeout())
        {
            AskPortal();
            ConnectState = CONNECT_STATE.QLMR_AUTHING;
            return;
        }
        int state = Connection.getState();
        if (state is IRMQState.IRMQ_STATE_UP or IRMQState.IRMQ_STATE_CONNECTING)
        {
            return;
        }
        m_lastErrorState = 0;
        Connection.addObserver(this);
        Connection.setErrorResumeMode(false);
        if (state != IRMQState.IRMQ_STATE_READY)
        {
            return;
        }
        ChooseServer();
        if (!RequestConnection())
        {
            Connection.cleanup();
            Go(CONNECT_PHASE.CONNECT_ERROR, CONNECT_STATE.CONNECT_ERROR);
            return;
        }
        Connection.setWriteOkMode(true);
        Connection.setErrorResumeMode(false);
        Game.m_NetworkManager_lastGameMode_sub = GameDataSet.LASTGAMEMODESUB_START_AUTO_CONNECT;
        Game.setErrLogNetType();
        Go(CONNECT_PHASE.CONNECT_WAIT, CONNECT_STATE.CONNECTING);
    }

    private void ChooseServer()
    {
        GameDataSet.m_GameServerURI = GameDataSet.m_LastGameServerURI.Length > 0 ? GameDataSet.m_LastGameServerURI : GameDataSet.m_GameServerURI;
        Game.m_connectionTCPPort = Game.m_lastConnectionTCPPort != -1 ? Game.m_lastConnectionTCPPort : Game.m_connectionTCPPort;
        ApplyOverrides(Game);
        if (m_useAliveGsId && Game.getServerStateGetter() is { } list)
        {
            int n = Enumerable.Range(0, list.getServerTotal()).FirstOrDefault(i => list.getServerInfo(i)!.m_channelId == Game.m_channelId, -1);
            Game.m_gsId = list.getServerInfo(n) is { m_connectGsId: > 0 and var id } ? id : Game.m_gsId;
        }
        m_useAliveGsId = false;
    }

    /// <summary>What testers have set goes before what the portal says.</summary>
    private static void ApplyOverrides(GameDataSet game)
    {
        Override(ref game.m_connectionWebSocketPort, GameDataSet.m_ServerWsPort);
        Override(ref game.m_connectionTCPPort, GameDataSet.m_ServerPort);
        Override(ref game.m_worldId, GameDataSet.m_ServerWdId);
        Override(ref game.m_channelId, GameDataSet.m_ServerChId);

        static void Override(ref int value, string text) => value = int.TryParse(text, CultureInfo.InvariantCulture, out int set) ? set : value;
    }

    /// <summary>The address that was asked last.</summary>
    public string ConnectUrl { get; private set; } = "";

    private bool RequestConnection()
    {
        bool isWebSocket = Game.m_connectionType == GameDataSet.CONNECTION_WEBSOCKET;
        string port = Game.m_connectionWebSocketPort is 0 or 80 or 443 ? "" : $":{Game.m_connectionWebSocketPort}";
        ConnectUrl = isWebSocket ? Game.m_connectionWebSocketDomain + port + GameDataSet.getWebSocketGameServerUri() + "a"
            : GameDataSet.m_domainUrl + GameDataSet.getGameServerUri() + "a";
        PortalAccount account = Game.m_portalAccount;
        ConnectParameters asked = new()
        {
            m_url = ConnectUrl,
            m_hostName = Game.m_connectionTCPDomain,
            m_port = Game.m_connectionTCPPort,
            m_nullgwdocomo = GameDataSet.m_nullGWDocomoId,
            m_qlmrAuthSid = Game.getQuillMarchSessionId() ?? "",
            m_gameUid = Game.getGameUid(),
            m_siteUid = account.SiteUid,
            m_baseUid = account.BaseUid,
            m_platformType = account.PlatformType,
            m_platformString = account.Platform,
            m_platformUid = account.PlatformUid,
            m_userAgent = account.UserAgent,
            m_tty = account.DeviceName,
            m_locale = BootOption.m_locale,
            m_appId = AppInfo.appId.ToString(CultureInfo.InvariantCulture),
            m_appVer = AppInfo.appVersion,
            m_osVer = GameDataSet.getOsVerEncoded(),
            m_uuid = GameDataSet.getUuidEncoded(),
            m_worldId = Game.m_worldId,
            m_channelId = Game.m_channelId,
            m_gsId = Game.m_gsId,
        };
        return Game.m_connectionType switch
        {
            GameDataSet.CONNECTION_TCP => Connection.connectReqTcp(asked),
            GameDataSet.CONNECTION_WEBSOCKET => Connection.connectReqWebSocket(asked),
            GameDataSet.CONNECTION_HTTP => Connection.connectReqHttp(asked),
            _ => false,
        };
    }
}
