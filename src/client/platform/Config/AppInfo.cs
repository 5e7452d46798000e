using System.Globalization;
using Wire;

namespace yxMobile;

/// <summary>Who this application is and which servers it belongs to. Filled at the start from two packaged files. Main thread.</summary>
public static class AppInfo
{
    private const string ConfigFile = "Config/config.csv";
    private const string VersionFile = "AppVer/ver_info";

    /// <summary>Which set of servers this build talks to.</summary>
    public enum BUILD_TYPE
    {
        BUILD_CONNECT_DEV = 0,
        BUILD_CONNECT_REAL = 1,

        /// <summary>Development on one machine: nothing is asked of the host app or the portal.</summary>
        BUILD_KILN_DEV = 2,
    }

    public enum MARKET
    {
        NO_MARKET = -1, GOOGLE_PLAY = 0, AU_SMART = 1, D_MENU = 2, APPLE_STORE = 3, T_STORE = 4, N_STORE = 5, TWM = 6, NINTENDO = 7
    }

    /// <summary>Web requests carry it as "app_id".</summary>
    public static int m_appId = 100000;

    /// <summary>Three characters, a separator and four characters.</summary>
    public static string m_appVersion = "";

    public static BUILD_TYPE m_buildSetting = BUILD_TYPE.BUILD_CONNECT_DEV;
    public static MARKET m_market = MARKET.NO_MARKET;
    public static int m_siteId;

    /// <summary>An ad that its network serves for tests.</summary>
    public static string m_sampleAdUnitId = "";

    /// <summary>What the portal wants to see beside a request for a token. Never log it.</summary>
    public static string m_tokenExtra = "";

    /// <summary>The servers' share in the keys of a connection. Never log it.</summary>
    public static KeyTexts m_messageKeyTexts = KeyTexts.Development;

    public static int appId
    {
        get => m_appId;
        set => m_appId = value;
    }

    public static string appVersion
    {
        get => m_appVersion;
        set => m_appVersion = value;
    }

    public static BUILD_TYPE buildSetting
    {
        get => m_buildSetting;
        set => m_buildSetting = value;
    }

    public static MARKET market
    {
        get => m_market;
        set => m_market = value;
    }

    public static int siteId
    {
        get => m_siteId;
        set => m_siteId = value;
    }

    public static string appVersionMajor => m_appVersion.Length >= 3 ? m_appVersion[..3] : "";

    public static string appVersionMinor => m_appVersion.Length >= 8 ? m_appVersion[4..8] : "";

    /// <summary>The version as addresses carry it.</summary>
    public static string appVersionEscape => appVersionMajor + "%2e" + appVersionMinor;

    /// <summary>Reads both files. What was read before a failure stays.</summary>
    public static bool bootAppConfig()
    {
        try
        {
            localAppConfig();
            localAppVersion();
            Utilzq3d.setLogLevel(ISetting.LOGLEVEL);
            return true;
        }
        catch (Exception e)
        {
            Log.Exception(ConfigFile, e);
            return false;
        }
    }

    /// <summary>Throws at a row without a value and at a number that is none.</summary>
    public static void localAppConfig()
    {
        var csv = new CsvLoad();
        if (!csv.load(ConfigFile))
        {
            return;
        }
        List<(string Key, string Value)> pairs = [];
        while (csv.readCsv() is { } row)
        {
            if (row.m_datas is ["*", ..] fields)
            {
                pairs.Add((fields[1], fields[2]));
            }
        }
        foreach ((string key, string value) in pairs)
        {
            Apply(key, value);
        }
    }

    public static void localAppVersion()
    {
        var csv = new CsvLoad();
        if (csv.load(VersionFile) && csv.readCsv()?.m_datas is [var version, ..])
        {
            m_appVersion = version;
        }
    }

    private static void Apply(string key, string value)
    {
        switch (key)
        {
            case "BUILD_SETTING":
                m_buildSetting = value switch
                {
                    "CONNECT_DEV" => BUILD_TYPE.BUILD_CONNECT_DEV,
                    "CONNECT_REAL" => BUILD_TYPE.BUILD_CONNECT_REAL,
                    "CONNECT_NOP" => BUILD_TYPE.BUILD_KILN_DEV,
                    _ => m_buildSetting,
                };
                break;
            case "KILN_LANGUAGE":
                Util.GLOBAL_FONT_SYSTEM = value switch
                {
                    "JAPANESE" or "ENGLISH" => false,
                    "TAIWAN" or "KOREAN" => true,
                    _ => Util.GLOBAL_FONT_SYSTEM,
                };
                break;
            case "LOGLEVEL":
                ISetting.LOGLEVEL = value switch
                {
                    "LOG_ERROR" => Utilzq3d.LOG_ERROR,
                    "LOG_ALL" => Utilzq3d.LOG_ALL,
                    _ => ISetting.LOGLEVEL,
                };
                break;
            case "DEBUG_MENU":
                Util.DEBUG_MENU = value == "ON";
                break;
            case "NATIVE_PRINT_LOG" when value is "ON" or "OFF":
                Utilzq3d.setUseNativePrintLog(value == "ON");
                break;
            case "CONNECT_APP_ID_ANDROID":
                m_appId = int.Parse(value, CultureInfo.InvariantCulture);
                break;
            case "CONNECT_SITE_ID_ANDROID":
                m_siteId = int.Parse(value, CultureInfo.InvariantCulture);
                break;
            case "SAMPLE_AD_UNIT_ID":
                m_sampleAdUnitId = value;
                break;
            case "CONNECT_TOKEN_EXTRA":
                m_tokenExtra = value;
                break;
            case "MESSAGE_KEY_SALT":
                m_messageKeyTexts = m_messageKeyTexts with { Salt = value };
                break;
            case "MESSAGE_KEY_CIPHER":
                m_messageKeyTexts = m_messageKeyTexts with { Key = value };
                break;
            case "MESSAGE_KEY_START":
                m_messageKeyTexts = m_messageKeyTexts with { Iv = value };
                break;
            case "MESSAGE_KEY_SIGNATURE":
                m_messageKeyTexts = m_messageKeyTexts with { Mac = value };
                break;
            case "DEBUG_CONSOLE_WITH_START":
                ISetting.ENABLE_DISPLAY_LOGLUMO_WITH_START = value == "ON";
                if (ISetting.ENABLE_DISPLAY_LOGLUMO_WITH_START)
                {
                    Utilzq3d.showDebugConsole(true);
                }
                Utilzq3d.enableDebugConsole = ISetting.ENABLE_DISPLAY_LOGLUMO_WITH_START;
                break;
        }
    }

    /// <summary>Of the running process. Never log them.</summary>
    public static class LoginInfo
    {
        public static string loginId { get; set; } = "";
        public static string loginPassword { get; set; } = "";
        public static string loginUid { get; set; } = "";
    }
}
