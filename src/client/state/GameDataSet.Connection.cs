namespace yxMobile;

/// <summary>Where and how the game connects.</summary>
public sealed partial class GameDataSet
{
    public const int CONNECTION_TCP = 1;
    public const int CONNECTION_HTTP = 2;
    public const int CONNECTION_WEBSOCKET = 3;

    /// <summary>Scheme and host of the pages.</summary>
    public static string m_domainUrl = "";

    /// <summary>The address of the pages without its last part.</summary>
    public static string m_currentUrl = "";
    public static string m_originalURL = "";

    /// <summary>Where the makers want to connect instead; empty for what the server list says.</summary>
    public static string m_ServerUri = "", m_ServerPort = "", m_ServerWsPort = "", m_ServerWdId = "", m_ServerChId = "", m_ServerGsId = "";

    /// <summary>Stands for the player where no account does.</summary>
    public static string m_nullGWDocomoId = "0" + (Util.DEBUG_EMU_UID + Util.DEBUG_TEST_SERVER_UID);

    /// <summary>One of the CONNECTION constants.</summary>
    public int m_connectionType;
    public string m_connectionTCPDomain = "";
    public int m_connectionTCPPort;
    public string m_connectionWebSocketDomain = "";
    public int m_connectionWebSocketPort;

    /// <summary>The type to change to in the next frame, -1 for none.</summary>
    public int m_conChangeFlg = -1;

    /// <summary>0: the title asked for a connection. 1: the login was sent. 2: nothing is due. 3: the automatic connection asked. 4: the login was sent again.</summary>
    public int m_NetworkManager_lastGameMode_sub;

    /// <summary>Of the last login request, in milliseconds of the client's clock.</summary>
    public long m_loginReuqestStartTime;

    /// <summary>The server moves the player to another zone.</summary>
    public bool m_zoneHalt;
    public long m_zone_SpecialErrModeTime;

    public int m_iRmqErrorCount;
    public int m_onMapReqCount;
    public int m_myCharacterNum;

    private string m_lastGameUid = "";

    public string getLastGameUid() => m_lastGameUid;

    public void updateLastGameUid(string? gameUid) => m_lastGameUid = gameUid ?? "";
}
