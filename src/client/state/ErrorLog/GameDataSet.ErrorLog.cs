namespace yxMobile;

/// <summary>
/// The error log: how the way from the character selection to the map went, and what went wrong on it. The next request to enter a map
/// takes it to the server.
/// </summary>
public sealed partial class GameDataSet
{
    private const int MostLogs = 4;
    private const int MostExceptions = 6;
    private const int MostReasons = 31;

    /// <summary>Logs of earlier ways, oldest first.</summary>
    public readonly List<string> m_errLogStack = [];
    public readonly List<string> m_errLogExceptionList = [];
    public readonly List<string> m_errLogDisconnectReasonList = [];

    /// <summary>On the way.</summary>
    private bool m_errLogReqStart;
    private GAMEMODE m_errLogReqGameMode;
    public string m_errLogGameStartDate { get; private set; } = "";
    private string m_errLogReqStartDate = "";
    private int m_errLogCharacterId;

    /// <summary>The character has arrived.</summary>
    public bool m_errLogMapIn { get; private set; }
    private string m_errLogMapInDate = "";

    // The journey, as the server answered it.
    private int m_errLogFromZoneId, m_errLogToZoneId, m_errLogAreaWarpId, m_errLogGsId;
    public int m_errLogRecvAreaWarpResultCode { get; private set; }
    private bool m_errLogRecvLogoutChangeZone;

    private int m_errLogNetType = -1;
    private bool m_errLogGsConnect;
    public int m_errLogQuickLoginResult { get; private set; }
    public int m_errLogLogoutRequestOnReason { get; private set; }
    public GAMEMODE m_errLogLogoutRequestOnReasonAtMode { get; private set; }

    /// <summary>The connection when it last failed.</summary>
    public ConnectionFailure m_errLogNet { get; private set; } = new();
    private string m_errLogNetLastDate = "";

    private int m_errLogZoneInitializeLoadErrorCount, m_errLogZoneInitializeErrorModel, m_errLogZoneInitializeErrorZD;
    public int m_errLogZoneInitializeErrorMap { get; private set; }

    private bool m_errLogOnMapRequest;
    private int m_errLogOnMapRequestCnt;

    private string m_errLogAppPauseOnDate = "";
    private string m_errLogAppPauseOffDate = "";
    private string m_errLogAppFocusOnDate = "";
    private string m_errLogAppFocusOffDate = "";

    private static string Now => Utilzq3d.makeNowDateTimeString();

    /// <param name="from">Where it was caught.</param>
    public void addErrLogException(string from, Exception e)
    {
        MakeRoom(m_errLogExceptionList, MostExceptions);
        m_errLogExceptionList.Add($"[{from}][{Now}]{e}");
    }

    public void addErrLogDisconnectReason(string reason)
    {
        MakeRoom(m_errLogDisconnectReasonList, MostReasons);
        m_errLogDisconnectReasonList.Add($"[{m_errLogDisconnectReasonList.Count}][{reason}][{Now}]");
    }

    public void updateErrLogAppFocusDate(bool focus)
    {
        if (focus)
        {
            m_errLogAppFocusOnDate = Now;
        }
        else
        {
            m_errLogAppFocusOffDate = Now;
        }
    }

    public void updateErrLogAppPauseDate(bool pause)
    {
        if (pause)
        {
            m_errLogAppPauseOnDate = Now;
        }
        else
        {
            m_errLogAppPauseOffDate = Now;
        }
    }

    public void setErrLogNet(ConnectionFailure failure) => (m_errLogNetLastDate, m_errLogNet) = (Now, failure);

    /// <summary>The way that the player has chosen: a character and the zone where it stands.</summary>
    public void setErrLogCharacter(int characterId, int zoneId) => (m_errLogCharacterId, m_errLogFromZoneId, m_errLogToZoneId) = (characterId, 0, zoneId);

    /// <summary>The server has answered the request for a warp.</summary>
    public void setErrLogAreaWarp(int toZoneId, int result) =>
        (m_errLogFromZoneId, m_errLogToZoneId, m_errLogRecvAreaWarpResultCode) = (m_zoneId, toZoneId, result);

    public void setErrLogZoneChange(int areaWarpId, int gsId) => (m_errLogAreaWarpId, m_errLogGsId) = (areaWarpId, gsId);

    public void setErrLogLogoutChangeZone() => m_errLogRecvLogoutChangeZone = true;

    /// <summary>The connection that is in use now.</summary>
    public void setErrLogNetType() => m_errLogNetType = m_connectionType;

    /// <summary>The zone's game server is reached.</summary>
    public void setErrLogGsConnect() => m_errLogGsConnect = true;

    public void setErrLogQuickLoginRefused() => m_errLogQuickLoginResult = 1;

    /// <summary>The server has ended the session.</summary>
    public void setErrLogLogout(int reason)
    {
        (m_errLogLogoutRequestOnReasonAtMode, m_errLogLogoutRequestOnReason) = (m_nowGameMode, reason);
        if (m_nowGameMode == GAMEMODE.ZONELOGIN && m_errLogQuickLoginResult == 0)
        {
            m_errLogQuickLoginResult = -1;
        }
    }

    /// <param name="count">Files of the zone that did not come.</param>
    public void setErrLogZoneInitializeLoadErrors(int count) => m_errLogZoneInitializeLoadErrorCount = count;

    /// <summary>Notes which part of the zone could not be built, and why: 1 it is missing, 2 it is damaged.</summary>
    public void setErrLogZoneInitializeError(int map = 0, int model = 0, int zoneData = 0) =>
        (m_errLogZoneInitializeErrorMap, m_errLogZoneInitializeErrorModel, m_errLogZoneInitializeErrorZD) = (map, model, zoneData);

    public void setErrLogOnMapRequest() => m_errLogOnMapRequest = true;

    /// <summary>A way begins.</summary>
    public void startClientErrorLog()
    {
        (m_errLogReqStart, m_errLogReqStartDate, m_errLogReqGameMode) = (true, Now, m_nowGameMode);
        (m_errLogMapIn, m_errLogMapInDate) = (false, "");
        (m_errLogNetType, m_errLogGsConnect, m_errLogQuickLoginResult) = (m_connectionType, false, 0);
        (m_errLogLogoutRequestOnReason, m_errLogLogoutRequestOnReasonAtMode) = (0, GAMEMODE.NONE);
        (m_errLogNetLastDate, m_errLogNet) = ("", new());
        m_errLogZoneInitializeLoadErrorCount = 0;
        setErrLogZoneInitializeError();
        (m_errLogOnMapRequest, m_errLogOnMapRequestCnt) = (false, m_onMapReqCount);
        m_errLogExceptionList.Clear();
    }

    /// <summary>A way ends. Its log is kept when the character did not arrive or the connection failed.</summary>
    public void recordPrevClientErrorLog(bool force)
    {
        MakeRoom(m_errLogStack, MostLogs);
        if (force || m_errLogReqStart && !m_errLogMapIn || m_errLogNet.Reason != IRMQState.ERROR_REASON.NONE)
        {
            m_errLogStack.Add(getClientErrorLog());
        }
        m_errLogReqStart = false;
        m_errLogNet = m_errLogNet.Forgotten() with { RequestDate = "" };
        m_errLogExceptionList.Clear();
    }

    public void clearClientErrorLogAtZoneLoginFromCharaSel()
    {
        (m_errLogReqStart, m_errLogReqGameMode) = (false, GAMEMODE.NONE);
        m_errLogNet = m_errLogNet.Forgotten();
        m_errLogExceptionList.Clear();
    }

    public void clearClientErrorLogAtMapInSucceed()
    {
        (m_errLogReqStart, m_errLogMapIn, m_errLogMapInDate) = (false, true, Now);
        m_errLogNet = m_errLogNet.Forgotten();
        m_errLogStack.Clear();
    }

    /// <returns>The earlier logs, newest first.</returns>
    public string getLastClientErrorLog() => NewestFirst(m_errLogStack, MostLogs, static (i, log) => $"[{i}]{log}", ",");

    public string makeErrLogExceptionString() => InBraces(m_errLogExceptionList, 3);

    public string makeErrLogDisconnectReasonString() => InBraces(m_errLogDisconnectReasonList, 10);

    private static string InBraces(List<string> entries, int most) =>
        entries.Count == 0 ? "" : "{" + NewestFirst(entries, most, static (i, entry) => $"<{i}:{entry}>", "") + "}";

    private static string NewestFirst(List<string> entries, int most, Func<int, string, string> write, string between) =>
        string.Join(between, Enumerable.Range(0, entries.Count).Reverse().Take(most).Select(i => write(i, entries[i])));

    private static void MakeRoom(List<string> entries, int most) => entries.RemoveRange(0, Math.Max(0, entries.Count - most + 1));
}
