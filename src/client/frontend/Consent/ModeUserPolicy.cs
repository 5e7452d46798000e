namespace mainMode;

/// <summary>Asks for the consent before the sign-in.</summary>
public sealed class ModeUserPolicy : IMainMode
{
    private GameDataSet? m_iGDS;
    private Node? m_window;

    public void cleanUp() => m_iGDS = Services.Get<GameDataSet>(INSTANCEID.GAMEDATASET);

    public void start()
    {
    }

    public void proceed()
    {
        if (m_iGDS is not { } game)
        {
            return;
        }
        if (game.m_userPolicyAgree)
        {
            game.setGameMode(GameDataSet.GAMEMODE.CONNECT_ACCOUNT, "ModeUserPolicy.proceed");
        }
        else if (!m_window.Live())
        {
            m_window = ZQUITools.OpenPrefab(null, ZQResources.Load<Template>(Kiyaku.Template), once: true, relayDepth: false);
            UserPolicyInfo? policy = RecordStore.loadUserPolicyInfo();
            string message = (game.m_stLocale == "ja" ? policy?.m_messageJa : policy?.m_messageEn) ?? "";
            m_window?.Get<Kiyaku>()?.SetMessage(policy?.m_version ?? 1, Util.getGameMessageFromLabel("CONSENT_TERMS"), message);
            (ResolutionSetting.m_freezeRotate, ResolutionSetting.m_freezeRotateFirst) = (false, false);
        }
    }

    public void exit()
    {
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
