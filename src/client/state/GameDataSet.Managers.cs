namespace yxMobile;

/// <summary>What the game state holds for others to find.</summary>
public sealed partial class GameDataSet
{
    /// <summary>The account's id at the portal.</summary>
    public static string m_baseUid = "";

    public MirelAdsManager? m_mirelAdsManager;
    public BrowserControllerSW? m_browserControllerSW;
    public HttpRequestToConnectAPI? m_httpRequestToConnectApi;
    public UserActionLog? m_userActionLog;

    /// <summary>The language of the game: "ja", "en" or "zh-tw".</summary>
    public string m_stLocale = BootOption.m_appliLanguage;
}
