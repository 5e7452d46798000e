using static Wire.FrontServerCodes;

namespace RMQ;

/// <summary>What the game asks for. The next step carries it out.</summary>
public sealed partial class RMQWebSocketThread
{
    /// <summary>Why the last connection was refused, one of the REASON numbers. It outlives the connection.</summary>
    public static int m_reason;

    private string m_url = "";

    /// <summary>The portal session, 32 hex digits. Never log it.</summary>
    private string m_qlmrAuthSid = "";
    private string m_gameUid = "";
    private string m_siteUid = "";
    private string m_baseUid = "";
    private int m_platformType;
    private string m_platformString = "";
    private string m_platformUid = "";
    private string m_userAgent = "";
    private string m_tty = "";
    private string m_locale = "";
    private string m_appId = "";
    private string m_appVer = "";
    private string m_osVer = "";
    private string m_uuid = "";
    private int m_worldId;
    private int m_channelId;
    private int m_gsId;
    private string m_connectReqData = "";

    /// <returns>When the last connect request was made.</returns>
    public string getConnectReqData() => m_connectReqData;

    /// <returns>False when a clean-up has to come first.</returns>
    public bool connectReq(string url, string qlmrAuthSid, string gameUid, string siteUid, string baseUid, int platformType,
        string platformString, string platformUid, string userAgent, string tty, string locale, string appId, string appVer, string osVer,
        string uuid, int worldId, int channelId, int gsId)
    {
        if (m_threadState != THREADST_READY)
        {
            LogWarn("WebScoketスレッド側がREADYでない限りは、接続試行できません");
            return false;
        }
        if (m_threadControl == THREADCTRL_CLEANUPREQ)
        {
            CleanUp(); // it was asked for in this very frame
        }
        m_logStack.Clear();
        (m_url, m_qlmrAuthSid, m_gameUid, m_siteUid, m_baseUid) = (url, qlmrAuthSid, gameUid, siteUid, baseUid);
        (m_platformType, m_platformString, m_platformUid, m_userAgent, m_tty) = (platformType, platformString, platformUid, userAgent, tty);
        (m_locale, m_appId, m_appVer, m_osVer, m_uuid) = (locale, appId, appVer, osVer, uuid);
        (m_worldId, m_channelId, m_gsId) = (worldId, channelId, gsId);
        m_threadControl = THREADCTRL_CONNECTREQ;
        clearErrorReason();
        m_connectReqData = Utilzq3d.makeNowDateTimeString();
        return true;
    }

    /// <summary>Goes on with an interrupted session.</summary>
    public bool resumeReq()
    {
        if (m_threadState != THREADST_ERR_INTERRUPTEDIO)
        {
            LogWarn("WebSocketスレッド側がTHREADST_ERR_INTERRUPTEDIOでない限りは、接続試行できません");
            return false;
        }
        m_threadState = THREADST_READY;
        m_threadControl = THREADCTRL_RESUMEREQ;
        return true;
    }

    public void cleanup()
    {
        m_threadControl = THREADCTRL_CLEANUPREQ;
        socketClose();
        m_reason = REASON_INVALID;
    }

    /// <summary>Makes ready for another game server; the session stays.</summary>
    public void cleanup2nd()
    {
        m_threadControl = THREADCTRL_CLEANUP2NDREQ;
        m_reason = REASON_INVALID;
        m_upState = UPST_UNKNOWN;
    }

    /// <summary>After <see cref="cleanup2nd"/> has been carried out.</summary>
    public void secondConnectReq(int nextGSID)
    {
        if (m_threadState == THREADST_SESSION_UP && m_upState == UPST_SECOND_REQUEST)
        {
            m_gsId = nextGSID;
            m_upState = UPST_CONNECT_GS;
        }
    }

    public bool socketClose()
    {
        m_websocket?.Dispose();
        m_websocket = null;
        return true;
    }
}
