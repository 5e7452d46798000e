namespace yxMobile;

/// <summary>Who the player is towards the portal and the game servers.</summary>
public sealed partial class GameDataSet
{
    /// <summary>Good for one sign-in. A deep link brings it. Never log it.</summary>
    public static string tokenId = "";

    /// <summary>Hears each new game uid.</summary>
    public static Action<string>? SetGameUidNotify;

    public PortalAccount m_portalAccount { get; private set; } = new();

    /// <summary>The server wants it back when the player leaves the game. Never log it.</summary>
    public string logoutKey { get; private set; } = "";

    /// <summary>The language of the game: "ja", "en" or "zh-tw".</summary>
    public string m_stLocale { get; private set; } = BootOption.m_appliLanguage;

    /// <summary>The token: 1 for players with rights of their own.</summary>
    private int m_tokken;

    /// <summary>What the portal thinks of the player: 1 a member, 0 nothing yet, below 0 refused.</summary>
    public int m_authStatus { get; private set; }

    public string m_migrationKey { get; } = "";
    public string m_migrationAccountId { get; } = "";
    public string m_migrationMatchId { get; } = "";
    public string m_migrationGameUid { get; } = "";

    /// <summary>The player has accepted the current terms.</summary>
    private bool m_userPolicyAgree;
    private bool m_enableDirectQuickLogin;

    private static string s_nullGWDocomoId = "0" + (Util.DEBUG_EMU_UID + Util.DEBUG_TEST_SERVER_UID);
    private static string s_connectId = "";
    private string m_gameUid = "", m_lastGameUid = "";

    /// <summary>Stands for the player where no account does.</summary>
    public static string m_nullGWDocomoId
    {
        get => s_nullGWDocomoId;
        set => s_nullGWDocomoId = value ?? "";
    }

    /// <summary>Of the account at the portal.</summary>
    public static string connectId
    {
        get => s_connectId;
        set
        {
            if (s_connectId != value)
            {
                Log.Debug("GameDataSet.connectId has changed");
                s_connectId = value;
            }
        }
    }

    public void setPortalAccount(PortalAccount account) => m_portalAccount = account;

    public void setLogoutKey(string key) => logoutKey = key;

    public void setAuthStatus(int status) => m_authStatus = status;

    public string getGameUid() => m_gameUid;

    /// <param name="syncLastGameUid">It is also the one that the next start begins with.</param>
    public void setGameUid(string? gameUid, bool syncLastGameUid)
    {
        gameUid ??= "";
        if (syncLastGameUid || m_lastGameUid.Length == 0)
        {
            m_lastGameUid = gameUid;
        }
        m_gameUid = gameUid;
        SetGameUidNotify?.Invoke(gameUid);
    }

    public string getLastGameUid() => m_lastGameUid;

    public void updateLastGameUid(string? gameUid) => m_lastGameUid = gameUid ?? "";

    public bool isTokken() => m_tokken == 1;

    public void setTokken(int tokken) => m_tokken = tokken;

    public bool isEnableDirectQuickLogin() => m_enableDirectQuickLogin;

    public void setEnableDirectQuickLogin(bool enable) => m_enableDirectQuickLogin = enable;

    public bool isUserPolicyAgree() => m_userPolicyAgree;

    public void setUserPolicyAgree(bool agree) => m_userPolicyAgree = agree;

    private static void ForgetAccount() => (connectId, tokenId) = ("", "");
}
