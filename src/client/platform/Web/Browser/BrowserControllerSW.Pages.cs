/*
 * Turns a page number into the full portal address and starts a visit there. Two tables of paths,
 * one for the real servers and one for the others, are built once by Page. getURL picks a path by
 * number, fills in the ids, puts the host in front and adds the parameters; GetPageOf then chooses
 * the language. The StartBrowser overloads pass the result to StartBrowser2, with a token to be
 * fetched first.
 */
using System.Globalization;

namespace yxMobile;

/// <summary>Pages of the player portal by number.</summary>
public sealed partial class BrowserControllerSW
{
    public const int URL_INDEX_PLAY_DIARY_SITE_FROM_GAME_END = 13;

    /// <summary>
    /// These are places in GAME_TOP_URL. GetUrlBase returns only the first or the last, so the
    /// empty middle entry serves to keep URL_BASE_DEV at place 2.
    /// </summary>
    public const int URL_BASE_REAL = 0;
    public const int URL_BASE_STAGING = 1;
    public const int URL_BASE_DEV = 2;

    /// <summary>The portal's id of this client.</summary>
    public static readonly string connectAppID = "1";

    /// <summary>
    /// Lies far outside 0 to PageCount - 1, so it cannot meet a place in the tables; getURL handles
    /// it apart.
    /// </summary>
    private const int GameTop = 1000;
    private const int PageCount = 49;
    private const string SiteId = "<SITE_ID>";
    private const string Script = "/qlmr/ja/index_qlmr.php?";

    // Paths alone: the portal's host stands in the table of addresses, which has one for each kind of servers.
    private static readonly string[] GAME_TOP_URL = [Script + "branchId=Profile&leafId=MyPage", "", Script + "bid=Profile&lid=MyPage"];
    /// <summary>
    /// Static fields are set from top to bottom, and Page reads GAME_TOP_URL. That table must stay
    /// above these two, or it would still be null while they are built.
    /// </summary>
    private static readonly string[] REAL_URLS = [.. Enumerable.Range(0, PageCount).Select(static i => Page(i, true))];
    private static readonly string[] DEV_URLS = [.. Enumerable.Range(0, PageCount).Select(static i => Page(i, false))];

    /// <returns>One of the URL_BASE constants.</returns>
    public static int GetUrlBase() => AppInfo.buildSetting == AppInfo.BUILD_TYPE.BUILD_CONNECT_REAL ? URL_BASE_REAL : URL_BASE_DEV;

    public static string AppendUrlParam(string url, string param) => Util.addUrlParam(url, param);

    [Spare]
    public void StartBrowser(int index, string param, string appver, int maxCharaLevel) => StartBrowser(index, -1, param, appver, maxCharaLevel);

    [Spare]
    public void StartBrowser(int index, int charaId, string param, string appver, int maxCharaLevel) =>
        StartBrowser2(GetPageOf(index, charaId, param), appver, maxCharaLevel, true);

    [Spare]
    public void SetCookieAppDriverParamAndStartBrowser(int index, int charaId, string param, int anim, string appver, int maxCharaLevel) =>
        StartBrowser(index, charaId, param, appver, maxCharaLevel);

    /// <summary>The address for this player: the portal's pages are in Japanese or in English.</summary>
    public static string GetPageOf(int index, int charaId, string param)
    {
        string url = getURL(index, charaId, param);
        // Every locale but "ja" gets the English pages. Paths without "/ja/", such as those of
        // pages 4 and 5, stay the same in both languages.
        return Game.m_stLocale == "ja" ? url : url.Replace("/ja/", "/en/");
    }

    /// <param name="charaId">Only for the play diary.</param>
    /// <param name="param">Only for the top page: its further parameters.</param>
    /// <returns>An empty text for a number that is none of a page.</returns>
    public static string getURL(int index, int charaId, string param)
    {
        string number = index.ToString(CultureInfo.InvariantCulture);
        // "and" binds tighter than "or": 0 to 48 and 1000 pass, while -1 and 49 are refused.
        if (index is not (GameTop or >= 0 and < PageCount))
        {
            Log.Warning($"getURL error:There is no page {number}.");
            return "";
        }
        int urlBase = GetUrlBase();
        string page = index == GameTop ? GAME_TOP_URL[urlBase] : (urlBase == URL_BASE_REAL ? REAL_URLS : DEV_URLS)[index];
        if (index == URL_INDEX_PLAY_DIARY_SITE_FROM_GAME_END)
        {
            // The path of this page ends in "&cid=", so the number must be added before any other
            // parameter: 7 gives "&cid=7".
            page += charaId.ToString(CultureInfo.InvariantCulture);
        }
        // The tables outlive a single call, so the site id goes in here, with its value of this
        // moment.
        page = page.Replace(SiteId, AppInfo.siteId.ToString(CultureInfo.InvariantCulture));
        string host = page.Length > 0 ? ORV_url.getAccess(ORV_url.ACCESS_INDEX.BASE_AUTH) : "";
        // The top page's param follows the app id directly and so must bring its own "&": "&a=1"
        // gives "connect_app_id=1&a=1". Page 12 gives "connect_app_id=1&jump_id=12".
        return AppendUrlParam(host + page, $"connect_app_id={connectAppID}{(index == GameTop ? param : "&jump_id=" + number)}");
    }

    /// <summary>
    /// Single numbers come before the wide range: 12 has its own path, while 6, which has none,
    /// falls through to the top page. Numbers 29 to 35 and 41 have an empty path, for which getURL
    /// adds no host.
    /// </summary>
    private static string Page(int index, bool release) => index switch
    {
        >= 0 and <= 3 => Script + "branchId=Location&leafId=ToAvatar&page=orvshop&siteId=" + SiteId,
        4 or 5 => release ? "/avatar_ml/index_avatar_ml.php?branchId=General&leafId=Index&siteId=" + SiteId
            : "/avatar/index_avatar.php?siteId=" + SiteId + "&bid=General&lid=Index",
        12 => Script + "branchId=Profile&leafId=CharaList",
        URL_INDEX_PLAY_DIARY_SITE_FROM_GAME_END => Script + "branchId=Profile&leafId=PlayLogView&cid=",
        19 => Script + "branchId=Orv&leafId=PlayGuide",
        22 => (release ? "/index_sns.php?" : "/sns/index.php?siteId=" + SiteId + "&") + "branchId=BASE_Comment&leafId=CommentList"
            + (release ? "&siteId=" + SiteId : ""),
        23 => Script + "branchId=Location&leafId=ToBuyPoint",
        27 => Script + "branchId=Location&leafId=ToAvatar&page=orvgacha&siteId=" + SiteId,
        36 => Script,
        37 => Script + "branchId=Orv&leafId=Others",
        38 => Script + "branchId=Orv&leafId=Collection",
        39 => Script + "branchId=Location&leafId=ToHome",
        40 => Script + "branchId=Event&leafId=EventAnnouncement",
        42 => (release ? "" : "/connect") + "/index.php?siteId=" + SiteId
            + "&branchId=App&leafId=AppList&bid=Location&lid=ToAvatar&page=app_list&jump-no=site-ja08&connect_app_id=",
        43 => Script + "branchId=News&lid=PadRecommend",
        44 => Script + "branchId=Search&leafId=GlimmarkIndex&type=medal",
        45 => Script + "branchId=Search&leafId=Index",
        46 => Script + "branchId=Bbs&leafId=BbsIndex&MyPageMenu=15",
        47 => Script + "branchId=Location&leafId=ToSns&page=my_circle",
        48 => Script + "branchId=Location&leafId=ToSns&page=diary_form",
        >= 6 and <= 28 => GAME_TOP_URL[release ? URL_BASE_REAL : URL_BASE_DEV],
        _ => "",
    };
}
