namespace yxMobile;

/// <summary>The session at the portal, which lives on between two starts. Its id never reaches a log.</summary>
public sealed partial class GameDataSet
{
    private const string ConnectSessionIdKeyOrg = "ConnectSessionId";

    /// <summary>Milliseconds that the portal keeps a login.</summary>
    private const int QlmrSessionTime = 295000;

    private static string s_connectSessionId = "";

    private string? m_quillMarchSessionId;
    private long m_quillMarchSessionIdTime;

    public static string connectSessionId => s_connectSessionId;

    public static string ConnectSessionIdKey => KeyOfThisApp(ConnectSessionIdKeyOrg);

    /// <param name="from">A label for the log.</param>
    /// <param name="isSave">The session must survive a crash from now on.</param>
    public static void setConnectSessionId(string? id, string from, bool isSave)
    {
        id ??= "";
        Log.Debug($"[{from}]setConnectSessionId: {(id.Length == 0 ? "empty" : "set")} [{(id == s_connectSessionId ? "same" : "different")}] isSave: {isSave}");
        s_connectSessionId = id;
        StoredSettings.SetText(ConnectSessionIdKey, Seal(ConnectSessionIdKeyOrg, id));
        if (isSave)
        {
            StoredSettings.Save();
        }
    }

    public static bool isConnectSessionTimeout() => false;

    [Spare]
    public static string addConnectSessionId(string url) => Util.addUrlParam(url, "connSessId=" + connectSessionId);

    /// <param name="tm">Milliseconds of the client's clock.</param>
    public void setQuillMarchSessionId(string? id, long tm) => (m_quillMarchSessionId, m_quillMarchSessionIdTime) = (id, tm);

    public string? getQuillMarchSessionId() => m_quillMarchSessionId;

    public bool isQlmrLoginSessionTimeout() => m_quillMarchSessionIdTime == 0 || string.IsNullOrEmpty(m_quillMarchSessionId)
        || JavaSystem.wallTimeMillis() - m_quillMarchSessionIdTime >= QlmrSessionTime;

    public void clearQlmrLoginSession() => setQuillMarchSessionId(null, 0);

    private static void RestoreConnectSession()
    {
        string id = "";
        try
        {
            string stored = StoredSettings.GetText(ConnectSessionIdKey);
            id = stored.Length == 0 ? "" : Unseal(ConnectSessionIdKeyOrg, stored) ?? "";
        }
        catch (Exception e)
        {
            Log.Exception("The stored session cannot be read", e);
        }
        setConnectSessionId(id, "GameDataSet::GameDataSet()", false);
    }

    /// <summary>Several clients on one device keep apart.</summary>
    private static string KeyOfThisApp(string key) => BootOption.appStartId.Length == 0 ? key : $"{key}_{BootOption.appStartId}";
}
