/*
 * Ties the numbers by which callers ask for a portal page to the names by which the CSV file lists
 * them. loadUrlList looks up a row's name in ms_urlIdList and stores the row at the position
 * found, and getUrl later reads that position by one of these constants. Nothing checks that the
 * two lists agree, so a name inserted or moved in one of them alone makes getUrl return another
 * page without any error.
 */
namespace yxMobile;

/// <summary>Places in the table of portal pages. They follow <see cref="ms_urlIdList"/>.</summary>
public static partial class ORV_url
{
    /// <summary>
    /// Zero is a valid place, so it can't serve callers as a mark for "no page"; getUrl answers
    /// null for negative numbers instead.
    /// </summary>
    public const int URL_INDEX_ITEM_SHOP_SITE_FROM_GAME = 0;
    public const int URL_INDEX_ITEM_SHOP_SITE_FROM_GAME_NONITEM = 1;
    public const int URL_INDEX_ITEM_SHOP_SITE_FROM_TITLE = 2;
    public const int URL_INDEX_ITEM_SHOP_SITE_FROM_GAME_END = 3;
    public const int URL_INDEX_AVATAR_SHOP_SITE_FROM_GAME = 4;
    public const int URL_INDEX_AVATAR_SHOP_SITE_FROM_TITLE = 5;
    /// <summary>
    /// Here the title page comes before the game page, unlike in the shop groups above; sorting
    /// them alike would swap the two addresses.
    /// </summary>
    public const int URL_INDEX_MYPAGE_SITE_FROM_TITLE = 6;
    public const int URL_INDEX_MYPAGE_SITE_FROM_GAME = 7;
    public const int URL_INDEX_MYPAGE_SITE_FROM_GAME_END = 8;
    /// <summary>
    /// The base that makeOtherMypageUrl extends with "sid=" and the player's id; without an id it
    /// is used as it stands.
    /// </summary>
    public const int URL_INDEX_MYPAGE_SITE_OTHER_BASE_URL = 9;
    public const int URL_INDEX_URL_PARAM_GAME_OTHER_MYPAGE = 10;
    public const int URL_INDEX_URL_PARAM_END_OTHER_MYPAGE = 11;
    public const int URL_INDEX_PLAY_DIARY_SITE_FROM_TITLE = 12;
    public const int URL_INDEX_PLAY_DIARY_SITE_FROM_GAME_END = 13;
    public const int URL_INDEX_MINI_MAIL_SITE_FROM_TITLE = 14;
    public const int URL_INDEX_MINI_MAIL_SITE_FROM_GAME_END = 15;
    public const int URL_INDEX_INTRODUCE_FRIEND_SITE = 16;
    /// <summary>
    /// Easily confused with URL_INDEX_BBS_URL: this one is filled by the row "BBS_SITE_URL" at 17,
    /// the other by "BBS_URL" at 46.
    /// </summary>
    public const int URL_INDEX_BBS_SITE = 17;
    public const int URL_INDEX_CORVANE_SITE_FROM_TITLE = 18;
    public const int URL_INDEX_MANUAL_SITE_FROM_TITLE = 19;
    public const int URL_INDEX_TOP_SITE = 20;
    public const int URL_INDEX_MEMBER_REGIST_SITE = 21;
    public const int URL_INDEX_KITHMATE_SITE = 22;
    public const int URL_INDEX_BUY_POINT_SITE_FROM_GAME = 23;
    public const int URL_INDEX_BUY_POINT_SITE_FROM_TITLE = 24;
    public const int URL_INDEX_OFFICIAL_SITE = 25;
    public const int URL_INDEX_MSG_BOARD = 26;
    public const int URL_INDEX_GACHA_TOP_SHOP_SITE = 27;
    /// <summary>
    /// Names are compared whole and with case, so the row "ITEM_SHOP_SITE_URL_SYNTHESIS" fills only
    /// this place and not that of the longer name ending in "_AND_RELEASE".
    /// </summary>
    public const int URL_INDEX_ITEM_SHOP_SITE_SYNTHESIS = 28;
    public const int URL_INDEX_ITEM_SHOP_SITE_RELEASE = 29;
    public const int URL_INDEX_ITEM_SHOP_SITE_SYNTHESIS_AND_RELEASE = 30;
    public const int URL_INDEX_ITEM_SHOP_SITE_REPAIR_DU_KIT = 31;
    public const int URL_INDEX_PLOV_PRODUCT_SITE_BASE = 32;
    public const int URL_INDEX_PLOV_TEST_SITE_BASE = 33;
    public const int URL_INDEX_PLOV_PREPRODUCT_SITE_BASE = 34;
    /// <summary>
    /// The name in the file is not always the constant without its prefix: this one is listed as
    /// "VOSK_APP_DL_SITE_URL", with "_URL" at the end.
    /// </summary>
    public const int URL_INDEX_VOSK_APP_DL_SITE = 35;
    public const int URL_INDEX_TEAM_EVENT_URL = 36;
    public const int URL_INDEX_ECT_URL = 37;
    public const int URL_INDEX_COLLECTION_URL = 38;
    public const int URL_INDEX_SITE_HOME_GLOBAL = 39;
    public const int URL_INDEX_EVENT_URL = 40;
    public const int URL_INDEX_TSTORE_URL = 41;
    public const int URL_INDEX_GAME_LINK_URL = 42;
    public const int URL_INDEX_PAD_RECOMMENDETION_URL = 43;
    public const int URL_INDEX_GLIMMARK_EXCHANGE_URL = 44;
    public const int URL_INDEX_SEARCH_SITE = 45;
    public const int URL_INDEX_BBS_URL = 46;
    public const int URL_INDEX_GUILD_LIST_URL = 47;
    /// <summary>
    /// A new page takes 49 and its name goes to the end of ms_urlIdList. The table is as long as
    /// that list, so a constant without a name is out of range and getUrl returns null for it.
    /// </summary>
    public const int URL_INDEX_DIARY_FORM_URL = 48;

    /// <summary>The names in the file.</summary>
    private static readonly string[] ms_urlIdList =
    [
        "ITEM_SHOP_SITE_URL_FROM_GAME",
        "ITEM_SHOP_SITE_URL_FROM_GAME_NONITEM",
        "ITEM_SHOP_SITE_URL_FROM_TITLE",
        "ITEM_SHOP_SITE_URL_FROM_GAME_END",
        "AVATAR_SHOP_SITE_URL_FROM_GAME",
        "AVATAR_SHOP_SITE_URL_FROM_TITLE",
        "MYPAGE_SITE_URL_FROM_TITLE",
        "MYPAGE_SITE_URL_FROM_GAME",
        "MYPAGE_SITE_URL_FROM_GAME_END",
        "MYPAGE_SITE_OTHER_BASE_URL",
        "URL_PARAM_GAME_OTHER_MYPAGE",
        "URL_PARAM_END_OTHER_MYPAGE",
        "PLAY_DIARY_SITE_URL_FROM_TITLE",
        "PLAY_DIARY_SITE_URL_FROM_GAME_END",
        "MINI_MAIL_SITE_URL_FROM_TITLE",
        "MINI_MAIL_SITE_URL_FROM_GAME_END",
        "INTRODUCE_FRIEND_SITE_URL",
        "BBS_SITE_URL",
        "CORVANE_SITE_URL_FROM_TITLE",
        "MANUAL_SITE_URL_FROM_TITLE",
        "TOP_SITE_URL",
        "MEMBER_REGIST_SITE_URL",
        "KITHMATE_SITE_URL",
        "BUY_POINT_SITE_URL_FROM_GAME",
        "BUY_POINT_SITE_URL_FROM_TITLE",
        "OFFICIAL_SITE_URL",
        "MSG_BOARD",
        "GACHA_TOP_SHOP_SITE",
        "ITEM_SHOP_SITE_URL_SYNTHESIS",
        "ITEM_SHOP_SITE_URL_RELEASE",
        "ITEM_SHOP_SITE_URL_SYNTHESIS_AND_RELEASE",
        "ITEM_SHOP_SITE_URL_REPAIR_DU_KIT",
        "PLOV_PRODUCT_SITE_BASE",
        "PLOV_TEST_SITE_BASE",
        "PLOV_PREPRODUCT_SITE_BASE",
        "VOSK_APP_DL_SITE_URL",
        "TEAM_EVENT_URL",
        "ECT_URL",
        "COLLECTION_URL",
        "SITE_HOME_GLOBAL",
        "EVENT_URL",
        "TSTORE_URL",
        "GAME_LINK_URL",
        "PAD_RECOMMENDETION_URL",
        "GLIMMARK_EXCHANGE_URL",
        "SEARCH_SITE_URL",
        "BBS_URL",
        "GUILD_LIST_URL",
        "DIARY_FORM_URL",
    ];
}
