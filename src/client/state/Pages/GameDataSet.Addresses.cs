namespace yxMobile;

/// <summary>Addresses of the portal's sign-in and of the game servers, with what they want to know.</summary>
public sealed partial class GameDataSet
{
    private const string SiteBid = "MirelCnct";
    private const string ClientCode = "FH26DSK1";

    /// <summary>Of the chosen game server.</summary>
    public static string m_GameServerURI = "";

    /// <summary>The client runs on no real phone: web addresses carry a made-up phone id.</summary>
    public bool m_emuratorFlag { get; } = true;

    /// <summary>Where a newer program can be had.</summary>
    public string appVerUpStoreUrl { get; private set; } = "";
    public string strRecommendAppURL { get; private set; } = "";

    /// <summary>The portal wants the button for invite codes shown beside the characters.</summary>
    public bool m_showInviteCampaignButton { get; private set; }

    /// <summary>With this the program was opened from a page.</summary>
    public static string m_FreeMyPageParam { get; private set; } = "";

    private static string? s_osVerEncoded;
    private string m_strPopupURL = "";

    public string strPopupURL
    {
        get => m_strPopupURL;
        set
        {
            m_strPopupURL = value;
            JavaNativeInterface.setPopupUrl($"{value}&connect_app_id={AppInfo.appId}");
        }
    }

    private static bool IsEditorBuild => AppInfo.buildSetting == AppInfo.BUILD_TYPE.BUILD_KILN_DEV;

    public static void setFreeMyPageParam(string param) => m_FreeMyPageParam = param;

    public void setRecommendAppUrl(string url) => strRecommendAppURL = url;

    public void setShowInviteCampaignButton(bool show) => m_showInviteCampaignButton = show;

    public void setAppVerUpStoreUrl(string url) => appVerUpStoreUrl = url;

    public static string getAuthConnectUri() => ORV_url.getAccess(ORV_url.ACCESS_INDEX.BASE_AUTH) + ORV_url.getAccess(ORV_url.ACCESS_INDEX.STARTING);

    public static string getSiteBid() => SiteBid;

    public static string getGameServerUri() => ORV_url.getAccess(ORV_url.ACCESS_INDEX.GAME) + m_GameServerURI;

    public static string getWebSocketGameServerUri() => ORV_url.getAccess(ORV_url.ACCESS_INDEX.WEBSOCKET_GAME) + m_GameServerURI;

    /// <summary>Asks the portal whether the player is a member.</summary>
    /// <param name="form">Takes what must not stand in an address.</param>
    public string makeGameSessionAuthUrl(WWWForm? form)
    {
        string url = AuthPage("MemberCheck");
        if (IsEditorBuild)
        {
            url = addNullDocomo(url);
        }
        else if (form is not null)
        {
            form.AddField("connSessId", connectSessionId);
            form.AddField("connect_id", AppInfo.LoginInfo.loginId);
            form.AddField("connect_pw", AppInfo.LoginInfo.loginPassword);
        }
        url = addUrlParamAppParam(addAppPlatformType(url));
        url = Util.addUrlParam(url, $"screen_type={Options.getScreenSetting()}");
        return Util.addUrlParam(Util.addUrlParam(Util.addUrlParam(url, "gameinfoget=1"), "slget=1"), "alsend=1");
    }

    /// <summary>Asks for the servers. The address holds the session: never log it.</summary>
    [Spare]
    public string getSsgUrl()
    {
        string url = AuthPage("ServerListGet");
        return addUrlParamAppParam(addAppPlatformType(IsEditorBuild ? addNullDocomo(url) : addConnectSessionId(url)));
    }

    /// <summary>Tells the portal that an older account goes on as this one.</summary>
    [Spare]
    public string getSetMigrationUrl(WWWForm form, string oldSessionId, string oldAccountId, string oldAccountPw)
    {
        form.AddField("connSessId", oldSessionId);
        form.AddField("connect_id", oldAccountId);
        form.AddField("connect_pw", oldAccountPw);
        form.AddField("connect_uid", AppInfo.LoginInfo.loginUid);
        form.AddField("migration_key", m_migrationKey);
        form.AddField("migration_account_id", m_migrationAccountId);
        form.AddField("migration_match_id", m_migrationMatchId);
        form.AddField("old_game_uid", m_migrationGameUid);
        string url = addUrlParamAppParam(AuthPage("SetMigrationLog"));
        return Util.isIPhone() ? Util.addUrlParam(url, "code=" + Util.getOpenGLVer()) : url; // an iPhone's log wants it at the end too
    }

    public static string addUrlParamAppParam(string url)
    {
        url = Util.addUrlParam(url, $"app_id={AppInfo.appId}");
        url = Util.addUrlParam(url, "app_ver=" + AppInfo.appVersionEscape);
        url = Util.addUrlParam(url, "lang=" + BootOption.getOrgLocale());
        url = Util.addUrlParam(url, "code=" + (Util.isIPhone() ? Util.getOpenGLVer() : ClientCode));
        url = Util.addUrlParam(url, "tty=" + Utilzq3d.urlEncode($"Android({Device.Model})"));
        url = Util.addUrlParam(url, "osv=" + getOsVerEncoded());
        return Util.addUrlParam(url, "fvud=" + getUuidEncoded());
    }

    public static string addAppPlatformType(string url) => Util.addUrlParam(url, $"platformtype={BootOption.getAppPlatformType()}");

    public string addNullDocomo(string url) => Util.addUrlParam(url, "uid=" + (m_emuratorFlag ? m_nullGWDocomoId : "NULLGWDOCOMO"));

    [Spare]
    public string addDCMGUID(string url)
    {
        if (!Util.isConnectSmartPhonePlatform() || BootOption.isAppPlatformTypeZQ())
        {
            return url;
        }
        url = Util.addUrlParam(url, "guid=ON");
        return m_emuratorFlag ? Util.addUrlParamEmuDCMGUID(url) : url;
    }

    public static string getOsVerEncoded() => s_osVerEncoded ??= Utilzq3d.urlEncode(Device.SystemText);

    private static string AuthPage(string page) => Util.addUrlParam(getAuthConnectUri(), $"bid={SiteBid}&lid={page}");
}
