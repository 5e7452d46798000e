/*
 * Runs the start-up as an iterator with one pause. Before the yield it drops the old game, asks
 * the phone for language and country, sets up rotation and camera, and lets start parameters
 * change those values. After it, the settled values go to BootOption, a new GameMain is fetched,
 * the addresses are chosen by build and the screen mode is applied. The locals carry language and
 * host state across the pause.
 */
using System.Collections;
using System.Diagnostics;

namespace yxMobile;

public sealed partial class Launcher
{
    /// <summary>Readies the language, the addresses and a new game.</summary>
    /// <param name="launchType">Unused.</param>
    public IEnumerator started(int launchType)
    {
        long start = Stopwatch.GetTimestamp();
        int logLevel = LOGLEVEL;
        // Must come before GameMain.getInstance() below, or the instance of the last run would be
        // taken up again.
        ClearGameMain();

        PhoneInfo phone = m_phoneInfo ??= new();
        bool hasHost = phone.m_jniUseFlag && JavaNativeInterface.isEnable();
        string language = phone.getLanguage();
        (string locale, string country) = (phone.getLocaleLanguage(), phone.getLocaleCountry());
        if (hasHost)
        {
            BootOption.setConnectAppId(CooperationConnect.getConnectAppIdJNI());
            BootOption.setEventPageUrl(CooperationConnect.getEventPageUrlJNI());
        }
        ResolutionSetting.RotateScreenSetting();
        SetupCamera();
        // Start parameters may replace locale, language and country through the refs; the
        // CONNECT_REAL build does not read them.
        if (AppInfo.buildSetting != AppInfo.BUILD_TYPE.BUILD_CONNECT_REAL)
        {
            ApplyParameters(ReadParameters(), hasHost, ref locale, ref language, ref country);
        }
        yield return null;

        Utilzq3d.setLogLevel(logLevel);
        BootOption.setLocale(locale, country);
        // A language pack wins over the phone: both arguments are then the pack's language.
        // Without one, the first is the adjusted phone language and the second the raw one.
        bool hasPack = !LocalizeAssetResources.IsEmptyLanguage();
        string pack = LocalizeAssetResources.GetLanguage();
        BootOption.setAppliLanguage(hasPack ? pack : PhoneInfo.adjustLanguage(language), hasPack ? pack : language);
        InputPoller.ms_gamePadButtonMode = 0;

        m_GameMain = GameMain.getInstance();
        ORV_url.ACCESS_TYPE access = AppInfo.buildSetting switch
        {
            AppInfo.BUILD_TYPE.BUILD_KILN_DEV => ORV_url.ACCESS_TYPE.KILN_DEV,
            AppInfo.BUILD_TYPE.BUILD_CONNECT_REAL => ORV_url.ACCESS_TYPE.CONNECT_REAL,
            _ => ORV_url.ACCESS_TYPE.CONNECT_DEV,
        };
        ORV_url.loadAccessUrl(access, false);
        ORV_url.setCurrentAccessType(access);
        GameMain.SetSourceUrl();
        if (GameMain.IsFirst())
        {
            m_GameMain.initialize();
            GameMain.ClearFirst();
        }
        ApplyScreenMode(hasHost);
        Log.Debug($"Launcher.started end: {Stopwatch.GetElapsedTime(start).TotalMilliseconds:0} ms");
    }

    private static void ApplyScreenMode(bool hasHost)
    {
        int mode = Options.getScreenSetting();
        ResolutionSetting.SetScreenMode(mode);
        if (hasHost)
        {
            JavaNativeInterface.setScreenMode(mode);
        }
    }
}
