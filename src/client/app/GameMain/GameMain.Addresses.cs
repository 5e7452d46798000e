namespace yxMobile;

/// <summary>Where the game's pages and servers are.</summary>
public sealed partial class GameMain
{
    /// <summary>Milliseconds: a day.</summary>
    private const long VERSIONUP_INTERVAL_TIME = 86400000;

    private long m_versionCheckTime;

    /// <summary>After the address tables were loaded.</summary>
    public static void SetSourceUrl()
    {
        string url = ORV_url.getAccess(ORV_url.ACCESS_INDEX.BASE_HTTP);
        setGameURL(Before(url, ThirdSlash(url)));
    }

    /// <summary>Before the connection is made.</summary>
    public static void SetTcpDomain()
    {
        Game.m_connectionTCPDomain = ORV_url.getAccess(ORV_url.ACCESS_INDEX.BASE_TCP);
        Game.m_connectionTCPPort = Util.getPortFromURL(GameDataSet.m_domainUrl);
        Game.m_connectionWebSocketDomain = ORV_url.getAccess(ORV_url.ACCESS_INDEX.BASE_WEBSOCKET);
        Game.m_connectionType = GameDataSet.CONNECTION_WEBSOCKET;
        Game.m_connectionWebSocketPort = BootOption.m_defaultStartWebSocketPort;
    }

    /// <summary>The servers on this machine run at another address now. Connections that are made from here on lead there.</summary>
    public static void FollowLocalServer(string address)
    {
        ORV_url.LocalServer = address;
        if (Services.Find<GameDataSet>(INSTANCEID.GAMEDATASET) is not null)
        {
            SetSourceUrl();
            SetTcpDomain();
        }
    }

    public static void setGameURL(string url) => GameDataSet.m_domainUrl = url;

    [Spare]
    public void setVersionUpTime() => m_versionCheckTime = JavaSystem.wallTimeMillis();

    public void clearVersionUpTime() => m_versionCheckTime = 0;

    /// <summary>The last look for a new version was more than a day ago.</summary>
    public bool isNeedVersionUp() => m_versionCheckTime + VERSIONUP_INTERVAL_TIME < JavaSystem.wallTimeMillis();

    private static int ThirdSlash(string url)
    {
        int at = -1;
        for (int i = 0; i < 3; i++)
        {
            at = url.IndexOf('/', at + 1);
            if (at < 0)
            {
                return -1;
            }
        }
        return at;
    }

    private static string Before(string url, int at) => at < 0 ? url : url[..at];
}
