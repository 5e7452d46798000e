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

    private static bool m_defaultTcpMode = true;
    private static int m_defaultStartTCPPort = 32001;
    public static int m_defaultStartWebSocketPort;

    /// <summary>Which edition of the account portal this is.</summary>
    private static int m_appPlatformType = PLATFORM_TYPE_CONNECT;

    /// <summary>Part of the keys of stored records. Empty, so that records keep their keys.</summary>
    public static string appStartId => "";

    public static void setEventPageUrl(string value) => m_eventPageUrl = value;

    public static string getEventPageUrl() => m_eventPageUrl;

    public static string getDataPageUrl() => m_dataPageUrl;

    public static bool getNoControlToDisconnectMode() => m_noControlToDisconnect;

    public static void setDefaultTcpMode(bool value) => m_defaultTcpMode = value;

    public static bool getDefaultTcpMode() => m_defaultTcpMode;

    public static int getDefaultStartTCPPort() => m_defaultStartTCPPort;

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
}
