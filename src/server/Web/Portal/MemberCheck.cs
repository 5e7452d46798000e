/*
 * Answers three kinds of request on one path, told apart by "lid". Answer first turns away a
 * closed world, then an unknown session, then a status set in world.Faults. After that it reads
 * the roster under the world's lock and returns either the bare server list or the long answer, in
 * which the version, server list and banners are nested as Base64 text.
 */
using System.Text;
using System.Text.Json;

namespace Server;

/// <summary>Who the player is for the game: news, servers and the session for the connection, in one long answer.</summary>
/// <remarks>The client does not parse it but searches the text: no block's name may stand anywhere before the block.</remarks>
public sealed class MemberCheck : IWebRequest
{
    /// <summary>The path below which the game connection is made.</summary>
    public const string FrontServer = "/gs1/";

    private static readonly string s_version = Encode(new { versioninfo = new { status = 1, url = "" } });

    public string Path => "/starting";

    public object Answer(Fields fields, LocalWorld world)
    {
        fields.Text("bid", 1, 32);
        string page = fields.OneOf("lid", "MemberCheck", "Login", "ServerListGet");
        string session = fields.Hex("connSessId", 32, optional: true);
        // Must come before the session check: a closed world knows no session, so a good one would
        // be answered with NOMEMBER.
        if (world.Open() is { } obstacle)
        {
            return new { membercheck = new { status = "CLOSED", reason = obstacle.In(fields.Language()) } };
        }
        if (world.Accounts.Find(session) is not { } account)
        {
            return new { membercheck = new { status = "NOMEMBER", reason = "" } };
        }
        if (world.Faults.MemberStatus is { } status)
        {
            return new { membercheck = new { status, reason = "Not today." } };
        }
        string uid = account.ConnectId;
        // The answer to "ServerListGet" has no place for news, so that page must not ask for them:
        // they would be used up without being shown.
        bool asksForNews = fields.OneOf("newsget", "", "1") == "1" && page != "ServerListGet";
        Words? news = null;
        int[] levels;
        // The levels are copied out under the gate, so the answer can be built after it is
        // released. Taking FileNews and setting it to null also happens in here, so only one
        // request gets it.
        lock (world.Gate)
        {
            Roster roster = world.RosterOf(account);
            levels = [.. roster.All.Select(static c => c.Level)];
            if (asksForNews)
            {
                (news, world.FileNews) = (world.FileNews, null);
                // Greets marks the news as known just by being asked, so it has to stay last.
                // Asked earlier, it would use up the greeting even when FileNews takes its place
                // or TellsNews is off.
                if (news is null && world.TellsNews && roster.State<ReadNews>().Greets(News.Text))
                {
                    news = News.Text;
                }
            }
        }
        if (page == "ServerListGet")
        {
            return ServerList.Of(levels.Length);
        }
        string festival = $"browser:http://{world.Address}{News.AddressIn(fields.OneOf("lang", "", "ja", "en", "zh-tw"))}";
        // Levels 3, 12 and 7 give a count of 3 and a highest level of 12. Without characters
        // DefaultIfEmpty makes the level 1, where Max alone would throw.
        return new
        {
            membercheck = new { status = "OK", uid, game_uid = uid, reason = "" },
            gameinfo = new { my_character_slot_num = Roster.FreeSlots, my_character_num = levels.Length, my_challenge_map = 0, my_max_character_level = levels.DefaultIfEmpty(1).Max(), my_tutorial_cleared = 1, frcu = 0, tokken = 0 },
            gamecnf = new { suspend_interval_check_sec = 1200, recording_limit_level = 0 },
            msgfeedinfo = new { mail_num = 0 },
            appverinfo = new { app_ver_info = s_version },
            slinfo = new { sl_data = Encode(ServerList.Of(levels.Length)) },
            chrselbannerinfo = new
            {
                chr_sel_banner_data = Encode(new
                {
                    character_select_banner_info = new
                    {
                        data_count = 2,
                        banner_id0 = 1,
                        image_name0 = NewsPicture.Name,
                        link_url0 = festival,
                        banner_id1 = 2,
                        image_name1 = HarbourPicture.Name,
                        link_url1 = festival,
                    },
                }),
            },
            invitecampaigninfo = new { invite_campaign_button = 1 },
            newsdata = new { news_flag = news is null ? 0 : 1, news_string = news?.In(fields.Language()) ?? "" },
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
                fs_port = world.TcpPort,
            },
        };
    }

    /// <summary>
    /// Base64 hides the inner names from the client's text search. As plain JSON, the server list
    /// would bring "my_character_num" into the answer a second time.
    /// </summary>
    private static string Encode(object json) => Convert.ToBase64String(Encoding.UTF8.GetBytes(JsonSerializer.Serialize(json)));
}
