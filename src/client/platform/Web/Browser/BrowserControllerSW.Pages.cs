using System.Globalization;

namespace yxMobile;

/// <summary>Pages of the player portal by number.</summary>
public sealed partial class BrowserControllerSW
{
    public const int URL_INDEX_PLAY_DIARY_SITE_FROM_GAME_END = 13;

    /// <summary>The portal's id of this client.</summary>
    public static readonly string connectAppID = "1";

    private const int GameTop = 1000;
    private const string SiteId = "<SITE_ID>";
    private const string Script = "/qlmr/ja/index_qlmr.php?";

    private static bool IsRelease => AppInfo.buildSetting == AppInfo.BUILD_TYPE.BUILD_CONNECT_REAL;

    private static string GAME_TOP_URL => Script + (IsRelease ? "branchId=Profile&leafId=MyPage" : "bid=Profile&lid=MyPage");

    public void StartBrowser(int index, string param, string appver, int maxCharaLevel) => StartBrowser(index, -1, param, appver, maxCharaLevel);

    public void StartBrowser(int index, int charaId, string param, string appver, int maxCharaLevel)
    {
        string url = getURL(index, charaId, param);
        StartBrowser2(m_iGDS?.m_stLocale == "ja" ? url : url.Replace("/ja/", "/en/"), appver, maxCharaLevel, true);
    }

    public void SetCookieAppDriverParamAndStartBrowser(int index, int charaId, string param, int anim, string appver, int maxCharaLevel) =>
        StartBrowser(index, charaId, param, appver, maxCharaLevel);

    /// <param name="charaId">Only for the play diary.</param>
    /// <param name="param">Only for the top page: its further parameters.</param>
    public static string getURL(int index, int charaId, string param)
    {
        string number = index.ToString(CultureInfo.InvariantCulture);
        string page = index == GameTop ? GAME_TOP_URL : Page(index);
        if (index == URL_INDEX_PLAY_DIARY_SITE_FROM_GAME_END)
        {
            page += charaId.ToString(CultureInfo.InvariantCulture);
        }
        page = page.Replace(SiteId, AppInfo.siteId.ToString(CultureInfo.InvariantCulture));
        string host = page.Length > 0 ? ORV_url.getAccess(ORV_url.ACCESS_INDEX.BASE_AUTH) : "";
        return Util.addUrlParam(host + page, $"connect_app_id={connectAppID}{(index == GameTop ? param : "&jump_id=" + number)}");
    }

    private static string Page(int index) => index switch
    {
        >= 0 and <= 3 => Script + "branchId=Location&leafId=ToAvatar&page=orvshop&siteId=" + SiteId,
        4 or 5 => IsRelease ? "/avatar_ml/index_avatar_ml.php?branchId=General&leafId=Index&siteId=" + SiteId : "/avatar/index_avatar.php?siteId=" + SiteId + "&bid=General&lid=Index",
        12 => Script + "branchId=Profile&leafId=CharaList",
        URL_INDEX_PLAY_DIARY_SITE_FROM_GAME_END => Script + "branchId=Profile&leafId=PlayLogView&cid=",
        19 => Script + "branchId=Orv&leafId=PlayGuide",
        22 => (IsRelease ? "/index_sns.php?" : "/sns/index.php?siteId=" + SiteId + "&") + "branchId=BASE_Comment&leafId=CommentList" + (IsRelease ? "&siteId=" + SiteId : ""),
        23 => Script + "branchId=Location&leafId=ToBuyPoint",
        27 => Script + "branchId=Location&leafId=ToAvatar&page=orvgacha&siteId=" + SiteId,
        36 => Script,
        37 => Script + "branchId=Orv&leafId=Others",
        38 => Script + "branchId=Orv&leafId=Collection",
        39 => Script + "branchId=Location&leafId=ToHome",
        40 => Script + "branchId=Event&leafId=EventAnnouncement",
        42 => (IsRelease ? "" : "/connect") + "/index.php?siteId=" + SiteId + "&branchId=App&leafId=AppList&bid=Location&lid=ToAvatar&page=app_list&jump-no=site-ja08&connect_app_id=",
        43 => Script + "branchId=News&lid=PadRecommend",
        44 => Script + "branchId=Search&leafId=GlimmarkIndex&type=medal",
        45 => Script + "branchId=Search&leafId=Index",
        46 => Script + "branchId=Bbs&leafId=BbsIndex&MyPageMenu=15",
        47 => Script + "branchId=Location&leafId=ToSns&page=my_circle",
        48 => Script + "branchId=Location&leafId=ToSns&page=diary_form",
        >= 6 and <= 28 => GAME_TOP_URL,
        _ => "",
    };
}
