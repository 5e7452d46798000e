using System.Globalization;

namespace yxMobile;

/// <summary>Options that the start-up sets and everything else reads. A restart of the game keeps them. Main thread.</summary>
public static partial class BootOption
{
    public const int PLATFORM_TYPE_ZQ = 1;
    public const int PLATFORM_TYPE_KETO = 2;
    public const int PLATFORM_TYPE_CONNECT = 4;
    public const int PLATFORM_TYPE_TREL = 8;

    private static string m_eventPageUrl = "";
    private static string m_dataPageUrl = "";

    /// <summary>The player is logged out after a long idle time.</summary>
    private static bool m_noControlToDisconnect = true;

    public static bool m_lightBoot;
    private static bool m_defaultTcpMode = true;
    private static int m_defaultStartTCPPort = 32001;
    public static int m_defaultStartWebSocketPort;

    /// <summary>Checks the carrier's flat-rate plan at the portal login.</summary>
    public static bool m_pakehoCheck;

    /// <summary>Which edition of the account portal this is.</summary>
    private static int m_appPlatformType = PLATFORM_TYPE_CONNECT;

    private static int m_siteType;
    private static string ms_appStartId = "";

    /// <summary>Part of the keys of stored records. Reads as empty whatever was set, so that records keep their keys.</summary>
    public static string appStartId
    {
        get => "";
        set => ms_appStartId = value;
    }

    public static void setEventPageUrl(string value) => m_eventPageUrl = value;

    public static string getEventPageUrl() => m_eventPageUrl;

    public static string getDataPageUrl() => m_dataPageUrl;

    public static bool getNoControlToDisconnectMode() => m_noControlToDisconnect;

    public static void setLightBoot(bool value) => m_lightBoot = value;

    public static bool isLightBoot() => m_lightBoot;

    public static void setDefaultTcpMode(bool value) => m_defaultTcpMode = value;

    public static bool getDefaultTcpMode() => m_defaultTcpMode;

    public static int getDefaultStartTCPPort() => m_defaultStartTCPPort;

    public static void setPakehoCheck(bool value) => m_pakehoCheck = value;

    public static bool getPakehoCheck() => m_pakehoCheck;

    /// <summary>Takes over the application id that the host app tells. Throws when it is no number.</summary>
    public static void setConnectAppId(string? text)
    {
        if (!string.IsNullOrEmpty(text))
        {
            AppInfo.appId = int.Parse(text, CultureInfo.InvariantCulture);
        }
    }

    public static void setAppPlatformType(int value) => m_appPlatformType = value;

    public static int getAppPlatformType() => m_appPlatformType;

    public static bool isAppPlatformTypeZQ() => m_appPlatformType == PLATFORM_TYPE_ZQ;

    public static bool isAppPlatformTypeKETO() => m_appPlatformType == PLATFORM_TYPE_KETO;

    public static bool isAppPlatformTypeCONNECT() => m_appPlatformType == PLATFORM_TYPE_CONNECT;

    public static bool isAppPlatformTypeTREL() => m_appPlatformType == PLATFORM_TYPE_TREL;

    public static bool isGooglePlay() => AppInfo.market == AppInfo.MARKET.GOOGLE_PLAY;

    public static void setSiteTypeTest() => m_siteType = 1;

    public static void setSiteTypePreProduction() => m_siteType = 2;

    public static bool isSiteTypeProduction() => m_siteType == 0;

    public static bool isSiteTypeTest() => m_siteType == 1;

    public static bool isSiteTypePreProduction() => m_siteType == 2;
}
