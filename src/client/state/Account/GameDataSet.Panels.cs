namespace yxMobile;

/// <summary>Small things that lie over the game: clock and battery, and what the buttons of a pad do.</summary>
public sealed partial class GameDataSet
{
    private const int HidesPhoneInfo = IModeGameMainObserverDCF.DCF_GM_MOVIE | IModeGameMainObserverDCF.DCF_CUTSCENE
        | IModeGameMainObserverDCF.DCF_CUTSCENE_FADE;

    private PhoneInfo? m_phoneInfo = GameLoop.getPhoneInfo();
    private JoyConInformation? m_joyconInfo;
    private ServerStateGetter? m_serverStateGetter;

    /// <summary>Null where no panel is.</summary>
    public JoyConInformation? joyconInfo =>
        m_joyconInfo.Live() ? m_joyconInfo : m_joyconInfo = Scene.Find("UI Root/SafeArea/JoyConInformation")?.Get<JoyConInformation>();

    public void setPhoneInfo(PhoneInfo info) => (m_phoneInfo, m_stLocale) = (info, BootOption.m_appliLanguage);

    /// <param name="dcFlags">What the world hides in this frame.</param>
    public void phoneInfoDirectDraw(int dcFlags)
    {
        if ((dcFlags & HidesPhoneInfo) == 0 && !m_screenShot.isOpenLayer())
        {
            m_phoneInfo?.directDraw(m_nowGameMode != GAMEMODE.MAIN || !m_MainUI.isChatModeIconEnable());
        }
    }

    /// <summary>Takes a new list of servers.</summary>
    /// <returns>Above 0 when it was one; the old list stays otherwise.</returns>
    public int parseServerStateGetter(string json)
    {
        ServerStateGetter getter = new();
        int result = getter.parseDataWithEscpaed(json);
        if (result > 0)
        {
            m_serverStateGetter = getter;
        }
        return result;
    }

    public ServerStateGetter? getServerStateGetter() => m_serverStateGetter;
}
