namespace yxMobile;

/// <summary>Where and how the game connects.</summary>
public sealed partial class GameDataSet
{
    public const int CONNECTION_TCP = 1;
    public const int CONNECTION_HTTP = 2;
    public const int CONNECTION_WEBSOCKET = 3;

    /// <summary>Scheme and host of the pages.</summary>
    public static string m_domainUrl = "";

    /// <summary>A server that developers chose instead; empty for what the server list says.</summary>
    public static string m_ServerUri = "", m_ServerPort = "", m_ServerWsPort = "", m_ServerWdId = "", m_ServerChId = "", m_ServerGsId = "";

    /// <summary>One of the CONNECTION constants.</summary>
    public int m_connectionType = CONNECTION_TCP;
    public string m_connectionTCPDomain = "";
    public int m_connectionTCPPort = 32001;
    public string m_connectionWebSocketDomain = "";
    public int m_connectionWebSocketPort;

    // Of the last connection; -1 for none.
    public int m_lastConnectionTCPPort = -1;

    /// <summary>The type to change to in the next frame, -1 for none.</summary>
    private int m_conChangeFlg = -1;

    /// <summary>The title asked for a connection.</summary>
    public const int LASTGAMEMODESUB_START = 0;

    /// <summary>The login was sent.</summary>
    public const int LASTGAMEMODESUB_CONNECTREQ = 1;

    /// <summary>Nothing is due.</summary>
    public const int LASTGAMEMODESUB_ERROR_WAIT = 2;

    /// <summary>The automatic connection asked.</summary>
    public const int LASTGAMEMODESUB_START_AUTO_CONNECT = 3;

    /// <summary>Its login was sent.</summary>
    public const int LASTGAMEMODESUB_CONNECTREQ_AUTO_CONNECT = 4;

    /// <summary>How far the login is: one of the LASTGAMEMODESUB constants.</summary>
    public int m_NetworkManager_lastGameMode_sub = LASTGAMEMODESUB_ERROR_WAIT;

    /// <summary>Of the last login request, in milliseconds of the client's clock.</summary>
    public long m_loginReuqestStartTime { get; private set; }

    /// <summary>The server moves the player to another zone.</summary>
    public bool m_zoneHalt { get; private set; }
    private long m_zone_SpecialErrModeTime;

    /// <summary>How often the player has entered a map since the character was chosen.</summary>
    public int m_onMapReqCount { get; private set; }

    /// <param name="type">One of the CONNECTION constants. The next frame changes to it.</param>
    public void ChangeConnection(int type) => m_conChangeFlg = type;

    /// <returns>The type to change to, once; -1 for none.</returns>
    public int TakeConnectionChange()
    {
        int type = m_conChangeFlg;
        m_conChangeFlg = -1;
        return type;
    }

    /// <summary>The login was sent now.</summary>
    public void StartLoginWait() => m_loginReuqestStartTime = JavaSystem.currentTimeMillisStatic();

    /// <summary>The connection may now break without an error: the player changes zones.</summary>
    public void StartZoneHalt() => (m_zoneHalt, m_zone_SpecialErrModeTime) = (true, JavaSystem.currentTimeMillisStatic());

    public void EndZoneHalt() => m_zoneHalt = false;

    /// <param name="longest">Milliseconds.</param>
    public bool IsZoneHaltOver(int longest) => JavaSystem.currentTimeMillisStatic() - m_zone_SpecialErrModeTime >= longest;

    public void CountMapEntry() => m_onMapReqCount++;
}
