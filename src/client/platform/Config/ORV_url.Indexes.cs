/*
 * Gives the keys under which ORV_url stores its addresses: a set of servers first, then an address
 * within it. loadAccessUrl and LoadTable turn the names in the CSV files into these members
 * through TryName, which wants the exact spelling, so after a renaming the old rows are passed
 * over without a message. getAccess reads the table of the current set, and FillHosts then puts
 * hosts into the bracketed marks.
 */
namespace yxMobile;

public static partial class ORV_url
{
    /// <summary>Which servers the addresses belong to. The names stand in the list of tables.</summary>
    public enum ACCESS_TYPE
    {
        /// <summary>Development.</summary>
        CONNECT_DEV = 0,

        /// <summary>Production.</summary>
        CONNECT_REAL = 1,

        /// <summary>Development on one machine.</summary>
        KILN_DEV = 2,
    }

    /// <summary>The addresses. The names stand in the tables; those with "R_" are hosts that other addresses refer to.</summary>
    public enum ACCESS_INDEX
    {
        /// <summary>
        /// Hosts are filled in by ascending value, so order counts: if this host's address holds
        /// "[R_HOMEPAGE_HOST]", that mark is still resolved, but the same the other way round stays
        /// in the text.
        /// </summary>
        R_CENTRAL_API_HOST,
        R_HOMEPAGE_HOST,
        R_REGION_API_HOST,
        R_REGION_SITE_HOST,
        R_GAME_SERVER_HTTP_HOST,
        R_GAME_SERVER_TCP_HOST,
        R_PORV_RESOURCE_HOST,
        R_NFT_API_HOST,
        /// <summary>
        /// The first that is no host, so replaceAccess may change it even while
        /// isLocalGameServerType is set.
        /// </summary>
        BASE_AUTH,
        BASE_HTTP,
        BASE_TCP,
        BASE_WEBSOCKET,
        BASE_PHP,
        STARTING,
        GAME,
        WEBSOCKET_GAME,
        OTHER_MYPAGE,
        GUILD_PAGE,
        USER_POLICY,
        MIGRATION_COOKIE,
        GET_POPUPINFO,
        GAMECENTER_GET_SCORE,
        MIGRATION_MAIL,
        MIGRATION_CREATE_KEY,
        MIGRATION_GET_KEY,
        MIGRATION_CREATE_ACCOUNT,
        MIGRATION_ASSOCIATE,
        MIGRATION_FUTURE_PHONE,
        MIGRATION_WEB,
        MIGRATION_LOGIN_TOP,
        GET_SEARCH_INFO,
        CONNECT_ACCOUNT_AUTH,
        CONNECT_TOKEN_AUTH,
        CONNECT_SESSION_AUTH,
        CONNECT_SESSION_DELETE,
        CONNECT_MIREL_APP_ACCOUNT_AUTH,
        CONNECT_ACCOUNT_CREATE,
        CONNECT_ACCOUNT_REGISTER,
        CHECK_TEST_PLAYER,
        AGREEMENT_DATA,
        SOCIAL_LOGIN,
        CONNECT_BLOCK_LIST_DELETE_CACHE,
        CHARA_SEL_BANNER_HOST,
        CHARA_SEL_BANNER_URL_FORMAT,
        OP_MOVIE_BASE_URL,
        SITE_TOP,
        GET_MY_RANKING,
        INITIAL_INFORMATION,
        CONNECT_GET_ONETIMETOKEN,
        SITE_LOCATION,
        CONNECT_WALLET_CHECK,
        CONNECT_WALLET_REGISTER,
        ACCOUNT_DELETE,
        LOCALIZE_VERSION_URL,
        LOCALIZE_ASSETS_URL,
        WEB_TERMS,
        WEB_TERMS_NO_NFT_PLATFORM,
        WEB_POLICY,
        WEB_POLICY_NO_NFT_PLATFORM,
        SET_ADJUST_ADID,
        PUSH_NOTIFICATION_REGISTER,
        PURCHASE_BILLING_ITEM_LIST,
        PURCHASE_START_API,
        PURCHASE_RECEIPT_API,
        PURCHASE_WEB_TERMS01,
        PURCHASE_WEB_TERMS02,
        GET_INVITE_UNRECEIVED_FEE_COUNT,
        WEB_GUILD_MAKE_ICON_URL,
        GACHA_BANNER_URL_FORMAT,
        WEB_APP_SPECIFIED_COMMERCIAL_TRANSACTIONS_ACT,
        WEB_GACHA_RATIO,
        WEB_GACHA_HISTORY,
        WEB_MIREL_TOP,
        LIMITED_PRODUCT_URL_FORMAT,
        /// <summary>
        /// Must stay last: the members count up from 0, which makes this 74, the number of
        /// addresses before it.
        /// </summary>
        MAX,
    }
}
