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
    public int m_errLogCharacterId;

    /// <summary>The character has arrived.</summary>
    public bool m_errLogMapIn { get; private set; }
    private string m_errLogMapInDate = "";

    public int m_errLogFromZoneId;
    public int m_errLogToZoneId;
    public int m_errLogAreaWarpId;
    public int m_errLogGsId;
    public int m_errLogRecvAreaWarpResultCode;
    public bool m_errLogRecvLogoutChangeZone;

    public int m_errLogNetType = -1;
    public int m_errLogGsConnect;
    public int m_errLogQuickLoginResult;
    public int m_errLogLogoutRequestOnReason;
    public GAMEMODE m_errLogLogoutRequestOnReasonAtMode;

    // The connection when it failed.
    public int m_errLogNetLastState;
    private string m_errLogNetLastDate = "";
    public IRMQState.ERROR_REASON m_errLogNetLastErrorReason;
    public string m_errLogNetLastErrorReasonMemo = "";
    public string m_errLogNetLastErrorDate = "";
    public string m_errLogNetConnectReqData = "";
    public bool m_errLogNetEnabled;
    public long m_errLogNetTotalSendBytes;
    public long m_errLogNetTotalRecvBytes;
    public string m_errLogNetRecv60secBytes = "";
    public string m_errLogNetRecv60secTime = "";
    public int m_errLogNetLastGameMode_sub;
    public GAMEMODE m_errLogNetLastGameMode;
    public string m_errLogLastNetSendDate = "";
    public string m_errLogLastNetRecvDate = "";

    public int m_errLogZoneInitializeLoadErrorCount;
    public int m_errLogZoneInitializeErrorMap;
    public int m_errLogZoneInitializeErrorModel;
    public int m_errLogZoneInitializeErrorZD;

    public bool m_errLogOnMapRequest;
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

    public void updateErrLogNetLastDate() => m_errLogNetLastDate = Now;

    /// <summary>A way begins.</summary>
    public void startClientErrorLog()
    {
        (m_errLogReqStart, m_errLogReqStartDate, m_errLogReqGameMode) = (true, Now, m_nowGameMode);
        (m_errLogMapIn, m_errLogMapInDate) = (false, "");
        (m_errLogNetType, m_errLogGsConnect, m_errLogQuickLoginResult) = (m_connectionType, 0, 0);
        (m_errLogLogoutRequestOnReason, m_errLogLogoutRequestOnReasonAtMode) = (0, GAMEMODE.NONE);
        (m_errLogNetLastDate, m_errLogNetLastState) = ("", 0);
        (m_errLogNetLastGameMode_sub, m_errLogNetLastGameMode) = (0, GAMEMODE.NONE);
        m_errLogZoneInitializeLoadErrorCount = 0;
        m_errLogZoneInitializeErrorMap = 0;
        m_errLogZoneInitializeErrorModel = 0;
        m_errLogZoneInitializeErrorZD = 0;
        (m_errLogOnMapRequest, m_errLogOnMapRequestCnt) = (false, m_onMapReqCount);
        (m_errLogLastNetSendDate, m_errLogLastNetRecvDate) = ("", "");
        ClearReason();
        m_errLogExceptionList.Clear();
    }

    /// <summary>A way ends. Its log is kept when the character did not arrive or the connection failed.</summary>
    public void recordPrevClientErrorLog(bool force)
    {
        MakeRoom(m_errLogStack, MostLogs);
        if (force || m_errLogReqStart && !m_errLogMapIn || m_errLogNetLastErrorReason != IRMQState.ERROR_REASON.NONE)
        {
            m_errLogStack.Add(getClientErrorLog());
        }
        m_errLogReqStart = false;
        m_errLogNetConnectReqData = "";
        ClearReason();
        m_errLogExceptionList.Clear();
    }

    public void clearClientErrorLogAtZoneLoginFromCharaSel()
    {
        (m_errLogReqStart, m_errLogReqGameMode) = (false, GAMEMODE.NONE);
        ClearReason();
        m_errLogExceptionList.Clear();
    }

    public void clearClientErrorLogAtMapInSucceed()
    {
        (m_errLogReqStart, m_errLogMapIn, m_errLogMapInDate) = (false, true, Now);
        ClearReason();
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

    private void ClearReason() =>
        (m_errLogNetLastErrorReason, m_errLogNetLastErrorReasonMemo, m_errLogNetLastErrorDate) = (IRMQState.ERROR_REASON.NONE, "", "");
}
