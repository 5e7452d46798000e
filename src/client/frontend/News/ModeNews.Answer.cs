/*
 * Turns the portal's answer into game state and into an Answer for the steps that follow. Read
 * looks values up by block and key, and passes the same lookup to the Take methods, each of which
 * handles some of the blocks. Many settings fall back to their present value when a key is
 * missing, so a partial answer changes little. Several blocks hold Base64 text that Decode opens
 * first, and some of those contain JSON of their own. The session is taken near the end, and only
 * for the status OK.
 */
using System.Globalization;
using System.Text;
using System.Text.Json;

namespace mainMode;

/// <summary>Reads the portal's long answer. Everything in it may be missing.</summary>
public sealed partial class ModeNews
{
    /// <summary>
    /// The alarm classes use public fields, which the serializer ignores without this option.
    /// </summary>
    private static readonly JsonSerializerOptions s_fields = new() { IncludeFields = true };

    /// <summary>Undoes the escapes of JSON.</summary>
    /// <param name="newLine">Stands between the lines of the result.</param>
    public static string convUtf16toSjis(string text, string newLine = "")
    {
        try
        {
            text = JsonSerializer.Deserialize<string>($"\"{text}\"") ?? "";
        }
        catch (JsonException)
        {
            // It has none
        }
        return text.ReplaceLineEndings(newLine);
    }

    private Answer Read(GameDataSet game, string text)
    {
        string? Text(string block, string key) => Util.jsonGetValue2(text, block, key);
        // A missing key and a value that is no whole number are treated alike: both give the
        // fallback.
        int Number(string block, string key, int missing = 0) =>
            int.TryParse(Text(block, key), NumberStyles.Integer, CultureInfo.InvariantCulture, out int value) ? value : missing;

        var answer = new Answer
        {
            Status = Text("membercheck", "status") ?? "ERROR",
            Reason = convUtf16toSjis(Text("membercheck", "reason") ?? "", "@n"),
            CharacterCount = Number("gameinfo", "my_character_num"),
            HasChallengeMap = Number("gameinfo", "my_challenge_map") != 0,
            MaxLevel = Number("gameinfo", "my_max_character_level"),
            IsTutorialCleared = Number("gameinfo", "my_tutorial_cleared") == 1,
            SuspendSeconds = Number("gamecnf", "suspend_interval_check_sec"),
        };
        TakePlayer(game, Text);
        // The reset runs only when CacheLib accepts the number; a missing number leaves the cache
        // alone.
        if (Text("cacheinfo", "all_cache_reset_number") is { } all && CacheLib.checkAllCacheResetNumber(all))
        {
            CacheLib.allCacheReset(all);
        }
        if (Text("cacheinfo", "expire_cache_reset_number") is { } expiring && CacheLib.checkExpireCacheResetNumber(expiring))
        {
            CacheLib.expireCacheReset(expiring);
        }
        // The result stays within 1 to 100 whatever the portal sends: 0 becomes 1 and 250 becomes
        // 100.
        GameDataSet.CHARACTER_SLOTMAX = Math.Clamp(Number("gameinfo", "my_character_slot_num", GameDataSet.CHARACTER_SLOTMAX), 1, 100);
        // A missing count keeps the game's present number here, while the same key gives 0 in the
        // Answer above.
        game.setMyCharacterNum(Number("gameinfo", "my_character_num", game.getMyCharacterNum()));
        game.setReproForceRecordingUser(Number("gameinfo", "frcu", game.isReproForceRecordingUser() ? 1 : 0) != 0);
        game.setReproRecodingLimitLevel(Number("gamecnf", "recording_limit_level", game.getReproRecordingLimitLevel()));
        BootOption.setEventPageUrl(Text("eventinfo", "event_page_url") ?? BootOption.getEventPageUrl());
        game.setOrvAdvEventType(Number("eventinfo", "orv_adv_event_type", game.getOrvAdvEventType()));
        game.setOrvChallengeEventType(Number("eventinfo", "orv_challenge_event_type", game.getOrvChallengeEventType()));
        // With the emulator flag on the ZQ platform the count is fixed at 1. Elsewhere a missing
        // number means no mail, not the earlier count.
        game.setMiniMailRecvNum(game.m_emuratorFlag && BootOption.isAppPlatformTypeZQ() ? 1 : Number("msgfeedinfo", "mail_num"));
        TakeLists(game, Text, answer);
        TakePages(game, Text);
        if (Text("invitecampaigninfo", "invite_campaign_button") is { } invite)
        {
            game.setShowInviteCampaignButton(convUtf16toSjis(invite) == "1");
        }
        TakeNews(Number("newsdata", "news_flag"), Text("newsdata", "news_string"));
        // Taken once: 0 or a missing value does nothing, and a value already set is not replaced.
        if (Number("gameinfo", "tokken") is not 0 and var tokken && !game.isTokken())
        {
            game.setTokken(tokken);
        }
        // Comes after the tokken is set, because TakeSession passes game.isTokken() on. It gets
        // the whole text, which parseAuth reads by itself.
        if (answer.Status == "OK")
        {
            TakeSession(game, text);
        }
        return answer;
    }

    private static void TakePlayer(GameDataSet game, Func<string, string, string?> text)
    {
        // Builds of the type BUILD_KILN_DEV keep the id they have.
        if (text("membercheck", "uid") is { } uid && AppInfo.buildSetting != AppInfo.BUILD_TYPE.BUILD_KILN_DEV)
        {
            GameDataSet.m_nullGWDocomoId = uid;
        }
        if (text("membercheck", "game_uid") is { } gameUid)
        {
            game.setGameUid(gameUid, false);
            // The part before the marker becomes the connect id: "abc_connect1" gives "abc".
            // Without the marker the old id stays.
            int end = gameUid.IndexOf("_connect", StringComparison.Ordinal);
            GameDataSet.connectId = end < 0 ? GameDataSet.connectId : gameUid[..end];
        }
    }

    private static void TakeLists(GameDataSet game, Func<string, string, string?> text, Answer answer)
    {
        // An absent or undecodable block gives an empty text, so the earlier server list remains;
        // the blocks below follow the same rule.
        if (Decode(text("slinfo", "sl_data")) is { Length: > 0 } servers)
        {
            game.parseServerStateGetter(servers);
        }
        if (Decode(text("chrselbannerinfo", "chr_sel_banner_data")) is { Length: > 0 } banners)
        {
            game.m_chrSelBannerInfo.setData(banners);
        }
        if (Decode(text("appfooterinfo", "app_footer_data")) is { Length: > 0 } footer)
        {
            GameMain.getInstance().setAppFooterData(footer);
        }
        if (Decode(text("appalarm", "app_alarm")) is { Length: > 0 } alarms)
        {
            try
            {
                answer.Alarms = JsonSerializer.Deserialize<AppAlarmDataSetList>(alarms, s_fields)?.appalarm;
            }
            catch (JsonException e)
            {
                // Unreadable alarms leave Alarms null and do not stop the rest of the answer from
                // being read.
                Log.Warning($"The alarms cannot be read: {e.Path}");
            }
        }
    }

    private static void TakePages(GameDataSet game, Func<string, string, string?> text)
    {
        if (Decode(text("popupinfo", "popup_info")) is { Length: > 0 } popup)
        {
            game.strPopupURL = Url(popup, "popupinfo");
        }
        if (Decode(text("appverinfo", "app_ver_info")) is { Length: > 0 } version)
        {
            // The status is stored as a result here, so the store address is taken over even when
            // it is not good. The connect and recommend blocks below are skipped in that case.
            game.setVersionCheckStatus(IsGood(version, "versioninfo"));
            game.setAppVerUpStoreUrl(ORV_url.replaceUrlHostAndLanguage(Url(version, "versioninfo"), BootOption.m_appliLanguage));
        }
        if (Decode(text("connectinfo", "connect_info")) is { Length: > 0 } connect && IsGood(connect, "connectinfo"))
        {
            string id = Util.jsonGetValue2(connect, "connectinfo", "session_id") ?? "";
            // The last argument tells whether there is an id at all. The cookie is then set from
            // the stored field, so this call has to come first.
            GameDataSet.setConnectSessionId(id, nameof(ModeNews), id.Length > 0);
            JavaNativeInterface.setAppInfoCookie(GameDataSet.connectSessionId);
        }
        if (Decode(text("recommendinfo", "recommend_info")) is { Length: > 0 } recommended && IsGood(recommended, "recommendinfo"))
        {
            game.setRecommendAppUrl(Url(recommended, "recommendinfo"));
        }

        static bool IsGood(string block, string name) => Util.jsonGetNumValue2(block, name, "status") == 1;

        // A missing address becomes an empty text, which replaces the earlier one.
        static string Url(string block, string name) => Utilzq3d.urlDecode(Util.jsonGetValue2(block, name, "url") ?? "");
    }

    private void TakeNews(int flag, string? news)
    {
        // Without the flag or the text, the news and the reload mark stay as they were.
        if (flag == 1 && news is not null)
        {
            m_newsText = convUtf16toSjis(news, "@n");
            // News equal to the last one is blanked so that it does not count as new; m_oldText
            // keeps it for the next comparison. After a reload the same text is let through.
            if (m_oldText.Length > 0 && m_oldText == m_newsText && !m_fromReload)
            {
                m_newsText = "";
            }
            else
            {
                m_oldText = m_newsText;
            }
            // The mark holds for one piece of news only.
            m_fromReload = false;
        }
    }

    /// <summary>For the connection to the game servers.</summary>
    private static void TakeSession(GameDataSet game, string text)
    {
        QuillmarchAuth.ResultData portal = QuillmarchAuth.parseAuth(text, out string sessionId, out string carrierUid);
        // Runs even when the answer has no session id, so the earlier sign-in state is cleared in
        // that case too. It must precede updateAuthStatus, which sets the new state.
        AutoSignIn.cleanup();
        if (sessionId.Length > 0)
        {
            AutoSignIn.updateAuthStatus(portal, sessionId, game.isTokken(), false, false);
        }
    }

    /// <returns>An empty text for one that was not encoded so.</returns>
    private static string Decode(string? value)
    {
        // JSON may write the slash of Base64 as \/, which would not decode; this step also removes
        // line breaks.
        string base64 = convUtf16toSjis(value ?? "");
        // Four characters hold at most three bytes, so a buffer as long as the text is large
        // enough: 8 characters need 6 bytes at most.
        byte[] bytes = new byte[base64.Length];
        return Convert.TryFromBase64String(base64, bytes, out int length) ? Encoding.UTF8.GetString(bytes, 0, length) : "";
    }

    /// <summary>What the next steps need of the answer.</summary>
    private sealed class Answer
    {
        /// <summary>
        /// "ERROR" when the portal sent no status, so a missing one is never taken for OK.
        /// </summary>
        public required string Status { get; init; }
        public required string Reason { get; init; }
        public int CharacterCount { get; init; }
        public bool HasChallengeMap { get; init; }
        public int MaxLevel { get; init; }
        public bool IsTutorialCleared { get; init; }
        public int SuspendSeconds { get; init; }
        /// <summary>
        /// Settable, unlike the others, because TakeLists fills it after the object is made. Null
        /// when no alarms came or they could not be read.
        /// </summary>
        public AppAlarmDataSet[]? Alarms { get; set; }
    }

    /// <summary>Notices that the device shows when the game does not run.</summary>
    public sealed class AppAlarmDataSetList
    {
        /// <summary>
        /// The serializer matches this name with the JSON key, letter case included, so renaming it
        /// would lose the alarms without an error. The same goes for the fields of AppAlarmDataSet.
        /// </summary>
        public AppAlarmDataSet[]? appalarm;
    }

    public sealed class AppAlarmDataSet
    {
        public int id, category, sec;
        public string text = "";
    }
}
