namespace yxMobile;

public sealed partial class AutoConnect
{
    /// <summary>Spreads what the portal has answered over the game's data. A refusal changes nothing.</summary>
    /// <param name="sessionId">Never log it.</param>
    /// <param name="isEnableFsOverConnect">A full server still takes this player.</param>
    public void updateAuthStatus(QuillmarchAuth.ResultData result, string sessionId, bool isEnableFsOverConnect,
        bool useServerListInfo, bool useAppFooterData)
    {
        if (result.m_result is not (QuillmarchAuth.QLMRRESULT_OK or QuillmarchAuth.QLMRRESULT_ACCOUNTWARN) &&
            !(result.m_result == QuillmarchAuth.QLMRRESULT_FS_OVER_CONNECT && isEnableFsOverConnect))
        {
            return;
        }
        Game.setQuillMarchSessionId(sessionId, JavaSystem.wallTimeMillis());
        Game.setGameUid(result.m_gameUid, false);
        Game.setPortalAccount(new(result.m_siteUid, result.m_baseUid, result.m_platformType, result.m_platformString, result.m_platformUid,
            result.m_userAgent, result.m_tty));
        BootOption.setEventPageUrl(result.m_eventPageUrl);
        Game.setOrvAdvEventType(result.m_orvAdvEventType);
        Game.setOrvChallengeEventType(result.m_orvChallengeEventType);
        Game.updateMyMaxCharacterLevel(result.m_maxCharacterLevel);
        if (useServerListInfo && result.m_slGetData.Length > 0)
        {
            Game.parseServerStateGetter(result.m_slGetData);
            Game.setMyCharacterNum(Game.getServerStateGetter()?.getMyCharacterNum() ?? Game.getMyCharacterNum());
        }
        if (useAppFooterData && result.m_appFooterData.Length > 0 && GameMain.HasInstance)
        {
            GameMain.getInstance().setAppFooterData(result.m_appFooterData);
        }
        TakePages(Game, result);
        TakeFrontServer(Game, result);
        ApplyOverrides(Game);
    }

    private static void TakePages(GameDataSet game, QuillmarchAuth.ResultData result)
    {
        if (result.m_popupInfo is { Length: > 0 } popup)
        {
            game.strPopupURL = Url(popup, "popupinfo");
        }
        if (result.m_appVerInfo is { Length: > 0 } version)
        {
            game.setVersionCheckStatus(IsGood(version, "versioninfo"));
            game.setAppVerUpStoreUrl(ORV_url.replaceUrlHostAndLanguage(Url(version, "versioninfo"), BootOption.m_appliLanguage));
        }
        if (result.m_connectInfo is { Length: > 0 } connect && IsGood(connect, "connectinfo"))
        {
            string id = Util.jsonGetValue2(connect, "connectinfo", "session_id") ?? "";
            GameDataSet.setConnectSessionId(id, "AutoConnect::updateAuthStatus", id.Length > 0);
        }

        static bool IsGood(string text, string block) => Util.jsonGetNumValue2(text, block, "status") == 1;

        static string Url(string text, string block) => Utilzq3d.urlDecode(Util.jsonGetValue2(text, block, "url") ?? "");
    }

    /// <summary>The first front server of a run stays in use.</summary>
    private static void TakeFrontServer(GameDataSet game, QuillmarchAuth.ResultData result)
    {
        if (GameDataSet.m_LastGameServerURI.Length == 0)
        {
            GameDataSet.m_LastGameServerURI = result.m_fsUri;
        }
        GameDataSet.m_GameServerURI = GameDataSet.m_LastGameServerURI;
        if (game.m_lastConnectionTCPPort == -1)
        {
            game.m_lastConnectionTCPPort = result.m_fsPort;
        }
        game.m_connectionTCPPort = game.m_lastConnectionTCPPort;
    }
}
