namespace yxMobile;

/// <summary>The device's language and battery, and the small bar that shows them. Main thread.</summary>
public sealed class PhoneInfo
{
    public const int LANGUAGE_ENGLISH = Language.LANGUAGE_ENGLISH;
    public const int LANGUAGE_JAPANESE = Language.LANGUAGE_JAPANESE;
    public const int LANGUAGE_TAIWAN = Language.LANGUAGE_TAIWAN;
    public const int LANGUAGE_CHINESE = Language.LANGUAGE_CHINESE;
    public const int LANGUAGE_KOREAN = Language.LANGUAGE_KOREAN;

    /// <summary>Milliseconds between two looks at the battery.</summary>
    private const int UPDATE_TIME = 5000;

    /// <summary>By language number.</summary>
    public static readonly string[] STRING_LANGUAGE = ["en", "ja", "zh-tw", "zh-tw", "kr"];

    /// <summary>The device tells its state.</summary>
    public bool m_jniUseFlag = true;

    private readonly int m_phoneLanguage;
    private readonly string m_phoneLocaleLanguage;
    private bool m_flagCharge;
    private int m_batteryLevel;
    private int updateCount;
    private PhoneInfoUI? m_infoUI;

    public PhoneInfo()
    {
        m_phoneLocaleLanguage = BootOption.GetSystemLanguage();
        m_phoneLanguage = BootOption.GetSystemLocaleCode();
        Log.Info($"## PhoneInfo m_phoneLocaleLanguage:{m_phoneLocaleLanguage} [{m_phoneLanguage}]");
        if (JavaNativeInterface.getAndroidId() is { Length: > 0 } id)
        {
            AppInfo.LoginInfo.loginUid = id;
        }
    }

    public string getLanguage() => STRING_LANGUAGE[m_phoneLanguage];

    public string getLocaleLanguage() => m_phoneLocaleLanguage;

    public string getLocaleCountry() => "";

    /// <returns>The code itself when the game knows it, else "en"; "ja" for none.</returns>
    public static string adjustLanguage(string code) => code.Length == 0 ? "ja" : STRING_LANGUAGE.Contains(code) ? code : "en";

    public void start() => Refresh();

    /// <summary>Every frame.</summary>
    public void proceed()
    {
        updateCount += (int)(FrameTime.Delta * 1000);
        if (updateCount >= UPDATE_TIME)
        {
            Refresh();
        }
    }

    public static BatteryState getBatteryStatus() => Device.BatteryState;

    /// <returns>0 to 100; 0 when the device does not tell.</returns>
    public static int getBatteryLevel() => getBatteryStatus() == BatteryState.Unknown ? 0 : (int)(Device.BatteryLevel * 100);

    /// <summary>Brings the bar up to date and shows it for this frame.</summary>
    /// <param name="forceDrawTime">Shows the clock also on a screen that is higher than wide.</param>
    public void directDraw(bool forceDrawTime)
    {
        if (FindBar() is not { } bar)
        {
            return;
        }
        bar.SetBattery(m_flagCharge, m_batteryLevel);
        bar.SetSignal(PhoneInfoUI.SignalType.None, -1);
        bar.Show(Services.Find<GameDataSet>(INSTANCEID.GAMEDATASET)?.m_mirelAdsManager is not { IsShowAd: true });
        bar.ShowTime(forceDrawTime || LayoutObject.m_DeviceScreenHeight < LayoutObject.m_DeviceScreenWidth);
    }

    public void ShowInfoUI(bool show) => FindBar()?.Show(show);

    private PhoneInfoUI? FindBar() => m_infoUI.Live() ? m_infoUI : m_infoUI = Scene.Find(PhoneInfoUI.ObjectName)?.Get<PhoneInfoUI>();

    private void Refresh()
    {
        updateCount = 0;
        if (m_jniUseFlag)
        {
            m_flagCharge = getBatteryStatus() == BatteryState.Charging;
            m_batteryLevel = getBatteryLevel();
        }
    }
}
