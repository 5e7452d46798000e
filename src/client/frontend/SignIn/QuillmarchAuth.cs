/*
 * Turns the text of an authentication answer into a ResultData and two ids that are handed out
 * beside it. autoAuth takes the text from the shared web request and gives it to parseAuth, which
 * reads the result code first and the other blocks only for three of the codes. Missing texts
 * become empty, negative numbers become 0, and five texts are unpacked from Base64. Callers must
 * look at m_result before they use the rest.
 */
using System.Globalization;
using System.Text;

namespace yxMobile;

/// <summary>Reads who the player is for the game servers out of the portal's long answers.</summary>
public static class QuillmarchAuth
{
    public const int QLMRRESULT_NOCONNECT = 0;
    public const int QLMRRESULT_OK = 1;
    public const int QLMRRESULT_NOMEMBER = 2;
    public const int QLMRRESULT_NOPRECEDE = 3;
    public const int QLMRRESULT_WAITPRECEDE = 4;
    public const int QLMRRESULT_ACCOUNTSTOP = 5;
    public const int QLMRRESULT_ACCOUNTWARN = 6;
    public const int QLMRRESULT_ERROR = 7;
    public const int QLMRRESULT_FS_OVER_CONNECT = 8;

    private const string Block = "qlmrauth";

    /// <summary>Of the shared web request, which must have ended.</summary>
    public static ResultData autoAuth(out string sessionId, out string docomoUid) =>
        parseAuth(Util.httpRequestResponseText() ?? "", out sessionId, out docomoUid);

    /// <param name="sessionId">For the game connection; empty when the portal refused. Never log it.</param>
    public static ResultData parseAuth(string text, out string sessionId, out string docomoUid)
    {
        (sessionId, docomoUid) = ("", "");
        // NumberStyles.None takes digits only: "1" gives 1, while a missing value, "-1" or " 1"
        // fails and gives QLMRRESULT_ERROR. A number outside the constants, such as 12, is kept,
        // and ends at the check below.
        var data = new ResultData
        {
            m_result = int.TryParse(Util.jsonGetValue2(text, Block, "result"), NumberStyles.None, CultureInfo.InvariantCulture,
                out int result) ? result : QLMRRESULT_ERROR,
        };
        // Other codes return with only m_result filled in; both out texts are still empty.
        // ACCOUNTWARN and FS_OVER_CONNECT go on, because their session and server data are read as
        // for OK.
        if (data.m_result is not (QLMRRESULT_OK or QLMRRESULT_ACCOUNTWARN or QLMRRESULT_FS_OVER_CONNECT))
        {
            return data;
        }
        string Text(string block, string key) => Util.jsonGetValue2(text, block, key) ?? "";
        int Number(string block, string key) => Math.Max(Util.jsonGetNumValue2(text, block, key), 0);
        sessionId = Text(Block, "session_id");
        docomoUid = Text(Block, "docomo_uid");
        data.m_gameUid = Text(Block, "game_uid");
        data.m_siteUid = Text(Block, "site_uid");
        data.m_baseUid = Text(Block, "base_uid");
        data.m_platformType = Number(Block, "platform_type");
        data.m_platformUid = Text(Block, "platform_uid");
        data.m_platformString = Text(Block, "platform_string");
        data.m_userAgent = Text(Block, "user_agent");
        data.m_tty = Text(Block, "tty");
        data.m_fsUri = Text(Block, "fs_uri");
        data.m_fsPort = Number(Block, "fs_port");
        data.m_eventPageUrl = Text("eventinfo", "event_page_url");
        data.m_orvAdvEventType = Number("eventinfo", "orv_adv_event_type");
        data.m_orvChallengeEventType = Number("eventinfo", "orv_challenge_event_type");
        data.m_maxCharacterLevel = Number("gameinfo", "my_max_character_level");
        data.m_slGetData = Decode(Text("slinfo", "sl_data"));
        data.m_appFooterData = Decode(Text("appfooterinfo", "app_footer_data"));
        data.m_popupInfo = Decode(Text("popupinfo", "popup_info"));
        data.m_appVerInfo = Decode(Text("appverinfo", "app_ver_info"));
        data.m_connectInfo = Decode(Text("connectinfo", "connect_info"));
        return data;
    }

    /// <returns>An empty text for one that is no Base64.</returns>
    private static string Decode(string base64)
    {
        // Base64 makes at most three bytes of four characters, so a buffer as long as the text has
        // room enough, and a false result means bad Base64, not lack of space. "QUJD" fills 3 of 4
        // bytes and gives "ABC"; length cuts off the unused rest.
        byte[] bytes = new byte[base64.Length];
        return Convert.TryFromBase64String(base64, bytes, out int length) ? Encoding.UTF8.GetString(bytes, 0, length) : "";
    }

    /// <summary>Texts are empty when the answer had none.</summary>
    public sealed class ResultData
    {
        /// <summary>One of the QLMRRESULT constants.</summary>
        public int m_result;
        public string m_gameUid = "", m_siteUid = "", m_baseUid = "", m_platformUid = "", m_platformString = "", m_userAgent = "", m_tty = "";
        public int m_platformType;

        /// <summary>Where the game connection is made.</summary>
        public string m_fsUri = "";
        public int m_fsPort;

        public string m_eventPageUrl = "";
        public int m_orvAdvEventType, m_orvChallengeEventType, m_maxCharacterLevel;

        // JSON that others read.
        public string m_slGetData = "", m_appFooterData = "", m_popupInfo = "", m_appVerInfo = "", m_connectInfo = "";
    }
}
