namespace mainMode;

/// <summary>Asks for the consent before the sign-in.</summary>
public sealed class ModeUserPolicy : IMainMode
{
    public const string JOYCON_GROUP_ID = "ModeUserPolicy";

    // Messages of the pad's guide.
    private const int Choose = 3415, Scroll = 3420, Decide = 3417;

    private static readonly JoyConInformationDataSet m_joyconInfoAgreement = new(JOYCON_GROUP_ID,
        [new(NICON_TYPE.BTN_LEFTRIGHT, Choose), new(NICON_TYPE.BTN_STICK_R, Scroll), new(NICON_TYPE.BTN_SELECT, Decide)]);

    private Node? m_window;

    public void cleanUp()
    {
    }

    public void start() => ScreenKeys.ShowGuide(m_joyconInfoAgreement);

    public void proceed()
    {
        if (Game.isUserPolicyAgree())
        {
            Game.setGameMode(GameDataSet.GAMEMODE.CONNECT_ACCOUNT, "ModeUserPolicy.proceed");
        }
        else if (!m_window.Live())
        {
            m_window = ZQUITools.OpenPrefab(null, ZQResources.Load<Template>(Kiyaku.Template), once: true, relayDepth: false);
            UserPolicyInfo? policy = RecordStore.loadUserPolicyInfo();
            string message = (Game.m_stLocale == "ja" ? policy?.m_messageJa : policy?.m_messageEn) ?? "";
            m_window?.Get<Kiyaku>()?.SetMessage(policy?.m_version ?? 1, Util.getGameMessageFromLabel("CONSENT_TERMS"), message);
            (ResolutionSetting.m_freezeRotate, ResolutionSetting.m_freezeRotateFirst) = (false, false);
        }
    }

    public void exit()
    {
        ScreenKeys.EndGuide(JOYCON_GROUP_ID);
        Scene.Destroy(m_window);
        m_window = null;
    }

    public void resumeEventProceed()
    {
    }

    public void keyEventProceed()
    {
    }

    public void draw()
    {
    }

    public void exitDraw(GameDataSet.GAMEMODE nextGameMode)
    {
    }

    public void rotateSetting()
    {
    }
}
