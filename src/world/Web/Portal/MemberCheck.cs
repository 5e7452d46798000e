/*
 * Answers the request by which a client learns who it is and where to connect. The session id
 * among the fields is looked up in the world's accounts: without a match the answer is a bare
 * NOMEMBER, else one large object is built from the account's id and its roster. The versions, the
 * servers and the banner are JSON texts of their own, which Encode packs as Base64 strings inside
 * the outer answer.
 */
using System.Text;
using System.Text.Json;

namespace World;

/// <summary>Who the player is for the game: news, servers and the session for the connection, in one long answer.</summary>
/// <remarks>The client does not parse it but searches the text: no block's name may stand anywhere before the block.</remarks>
public sealed class MemberCheck : IWebRequest
{
    /// <summary>The path below which the game connection is made.</summary>
    public const string FrontServer = "/gs1/";

    /// <summary>
    /// Both texts are made once, when the type is initialised, and go to each player alike, so
    /// nothing that differs by account may be put in them.
    /// </summary>
    private static readonly string s_version = Encode(new { versioninfo = new { status = 1, url = "" } });
    private static readonly string s_servers = Encode(new { server_info = Servers(), fe_server_info = new { fe_server_num = 0, fs_over_connect = 0 } });

    public string Path => "/starting";

    public object Answer(Fields fields, LocalWorld world)
    {
        fields.Text("bid", 1, 32);
        fields.OneOf("lid", "MemberCheck", "Login");
        string session = fields.Hex("connSessId", 32, optional: true);
        if (world.Accounts.Find(session) is not { } account)
        {
            return new { membercheck = new { status = "NOMEMBER", reason = "" } };
        }
        // The one id goes out as uid, game_uid, site_uid, base_uid and platform_uid, so these
        // agree in both blocks that carry them.
        string uid = account.ConnectId;
        // May be empty: DefaultIfEmpty(1) then gives 1 as the highest level, where Max alone would
        // throw.
        IReadOnlyList<Character> characters = world.RosterOf(account).All;
        return new
        {
            membercheck = new { status = "OK", uid, game_uid = uid, reason = "" },
            gameinfo = new { my_character_slot_num = Roster.Slots, my_character_num = characters.Count, my_challenge_map = 0, my_max_character_level = characters.Select(static c => c.Level).DefaultIfEmpty(1).Max(), my_tutorial_cleared = 1, frcu = 0, tokken = 0 },
            gamecnf = new { suspend_interval_check_sec = 1200, recording_limit_level = 0 },
            msgfeedinfo = new { mail_num = 0 },
            appverinfo = new { app_ver_info = s_version },
            slinfo = new { sl_data = s_servers },
            chrselbannerinfo = new
            {
                chr_sel_banner_data = Encode(new
                {
                    character_select_banner_info = new { data_count = 1, banner_id0 = 1, image_name0 = NewsPicture.Name, link_url0 = $"browser:http://{world.Address}{News.Address}" },
                }),
            },
            newsdata = new { news_flag = 0, news_string = "" },
            qlmrauth = new
            {
                result = 1,
                session_id = session,
                game_uid = uid,
                site_uid = uid,
                base_uid = uid,
                platform_type = 4,
                platform_uid = uid,
                platform_string = "",
                user_agent = "",
                tty = "",
                docomo_uid = "",
                fs_uri = FrontServer,
                fs_port = 0,
            },
        };
    }

    /// <summary>
    /// Base64 keeps the keys of the inner JSON out of the plain text that the client searches,
    /// where they could be taken for the name of a block.
    /// </summary>
    private static string Encode(object json) => Convert.ToBase64String(Encoding.UTF8.GetBytes(JsonSerializer.Serialize(json)));

    /// <summary>
    /// A dictionary rather than an anonymous object, because the keys are put together at run time.
    /// </summary>
    private static Dictionary<string, object> Servers()
    {
        Dictionary<string, object> one = new()
        {
            ["svid"] = "1",
            ["name"] = "Fernhollow",
            ["hint"] = "",
            ["chatmode"] = 1, // free chat
            ["challengemap"] = 0,
            ["httpuri"] = FrontServer,
            ["tcpport"] = 0,
            ["state"] = 0,
            ["tokken"] = 0,
            ["pnum"] = 1,
            ["ppct"] = 1,
            ["over_channel_pnum"] = 0,
            ["base_uri"] = "",
            ["base_port"] = 0,
            ["world_id"] = 1,
            ["channel_id"] = 1,
            ["connect_gs_id"] = 1,
            ["defstart"] = 1,
            ["lang1"] = "en",
            ["lang_exclusive"] = 0,
            ["lang_all"] = 1,
        };
        // These keys stand once for the whole list; server_num has to match the number of servers
        // written below.
        Dictionary<string, object> all = new() { ["my_character_num"] = 1, ["server_num"] = 1, ["server_list_update_interval"] = 60 };
        foreach ((string key, object value) in one)
        {
            // The list is flat, with the server's index from 0 in each key: svid becomes
            // server_0_svid.
            all[$"server_0_{key}"] = value;
        }
        return all;
    }
}
