/*
 * Builds the address of a site page from its id and has m_ottOpenWeb open it. OpenWebPOrvSitePage
 * looks the id up in a fixed map, joins the page name to the site address for the player's
 * language, starts the opening and then records it. How the page is shown comes from the caller's
 * config or, without one, from the page type through POrvSitePageConfig.Of. OttOpenWeb takes a
 * finished address instead and skips the map and the record.
 */
namespace yxMobile;

/// <summary>Pages of the portal's site, opened with the player signed in.</summary>
public sealed partial class GameDataSet
{
    /// <summary>
    /// A page id can be opened only when it has an entry here; None has none and is refused. The
    /// entries give no resumePhase, so it stays ResumePhase.NONE for them.
    /// </summary>
    private static readonly Dictionary<POrvSitePageId, PorvSitePageMapData> ms_porvSitePageIdToDataMap = new()
    {
        [POrvSitePageId.WalletRegister] = new("adrrgst", POrvSitePageType.Default),
        [POrvSitePageId.WalletUpdate] = new("adrupd", POrvSitePageType.Default),
        [POrvSitePageId.NftLp] = new("nftlp", POrvSitePageType.Popup),
        [POrvSitePageId.FtLp] = new("ftlp", POrvSitePageType.Popup),
        [POrvSitePageId.AccountConnect] = new("aclink", POrvSitePageType.Popup),
        [POrvSitePageId.NftImport] = new("nftimp", POrvSitePageType.Popup),
        [POrvSitePageId.NftExport] = new("nftexp", POrvSitePageType.Popup),
        [POrvSitePageId.FtImport] = new("ftimp", POrvSitePageType.Popup),
        [POrvSitePageId.FtExport] = new("ftexp", POrvSitePageType.Popup),
        [POrvSitePageId.CampaignInviteCodeInputLp] = new("toinvitecode", POrvSitePageType.Popup),
        [POrvSitePageId.CampaignInviteCodeCreateLp] = new("invitecode", POrvSitePageType.Popup),
        [POrvSitePageId.CampaignInviteCodeExplanLp] = new("invitecodehelp", POrvSitePageType.Popup),
        [POrvSitePageId.eKycLp] = new("eKYC", POrvSitePageType.Popup),
    };

    public enum POrvSitePageId
    {
        None, WalletRegister, WalletUpdate, NftLp, FtLp, AccountConnect, NftImport, NftExport, FtImport, FtExport,
        CampaignInviteCodeInputLp, CampaignInviteCodeCreateLp, CampaignInviteCodeExplanLp, eKycLp
    }

    public enum POrvSitePageType
    {
        Default, Popup, WebView
    }

    public enum POrvSitePageOption
    {
        None, Popup, WebView
    }

    /// <param name="onFinish">True when the page opened.</param>
    /// <param name="config">Null for the usual way of the page.</param>
    public bool OpenWebPOrvSitePage(POrvSitePageId pageId, Action<bool>? onFinish, POrvSitePageConfig? config = null)
    {
        // This return and the next one come before anything is started, so onFinish is not called
        // and nothing is recorded.
        if (!ms_porvSitePageIdToDataMap.TryGetValue(pageId, out PorvSitePageMapData page))
        {
            return false;
        }
        string site = ORV_url.getAccessWithLanguage(ORV_url.ACCESS_INDEX.SITE_LOCATION, BootOption.getAppliLanguage());
        if (site.Length == 0)
        {
            return false;
        }
        // The parts are joined with "&", so the site address must already contain a query.
        string url = $"{site}&connect_app_id={AppInfo.appId}&page={page.pageName}";
        // A given config replaces the page's own way entirely. Without one, NftLp has the type
        // Popup and opens as a popup of 826 by 640, while WalletRegister gets Default.
        bool opened = m_ottOpenWeb.StartOpenWeb(url, onFinish, config ?? POrvSitePageConfig.Of(page.type), page.resumePhase);
        // The record is made after the start and whatever its answer was, so a page that did not
        // open is recorded too. Outside the main game mode it goes out as an account action
        // instead of into the user action log.
        if (m_nowGameMode == GAMEMODE.MAIN)
        {
            m_userActionLog.addUserActionLog(UserActionLog.ActionType.OPEN_SITE_PAGE, (int)pageId, 0, 0, url);
        }
        else
        {
            clientAccountActionNotify(ACCOUNT_ACTION_TYPE_OPEN_SITE_PAGE, (int)pageId, 0, 0, url, "OpenWebPOrvSitePage");
        }
        return opened;
    }

    /// <summary>Opens a page of the portal with the player signed in.</summary>
    /// <returns>False while another one is being opened.</returns>
    public bool OttOpenWeb(string url, Action<bool>? onFinish, POrvSitePageConfig config, ResumePhase resumePhase) =>
        !m_ottOpenWeb.isOpened && m_ottOpenWeb.StartOpenWeb(url, onFinish, config, resumePhase);

    /// <summary>How a page is shown.</summary>
    public sealed class POrvSitePageConfig
    {
        /// <summary>
        /// These three are shared by all callers, which works because the instance fields are
        /// readonly; a different size or title needs a new object.
        /// </summary>
        public static readonly POrvSitePageConfig Default = new();
        public static readonly POrvSitePageConfig Popup = new(826, 640);
        public static readonly POrvSitePageConfig WebView = new(POrvSitePageOption.WebView, "");

        public readonly POrvSitePageOption m_options;

        /// <summary>Pixels.</summary>
        public readonly int m_width, m_height;
        public readonly string m_webViewTitle = "";

        /// <summary>
        /// Leaves the option at None, both sizes at 0 and the title empty.
        /// </summary>
        public POrvSitePageConfig()
        {
        }

        public POrvSitePageConfig(int width, int height) => (m_options, m_width, m_height) = (POrvSitePageOption.Popup, width, height);

        /// <param name="mode">Always a view inside the game.</param>
        public POrvSitePageConfig(POrvSitePageOption mode, string webViewTitle) => (m_options, m_webViewTitle) = (POrvSitePageOption.WebView, webViewTitle);

        /// <summary>
        /// Translates the type stored with a page into one of the shared configs. A type without an
        /// arm of its own falls back to Default, so a new type needs an arm here to be shown
        /// differently.
        /// </summary>
        internal static POrvSitePageConfig Of(POrvSitePageType type) => type switch
        {
            POrvSitePageType.Popup => Popup,
            POrvSitePageType.WebView => WebView,
            _ => Default,
        };
    }

    /// <param name="pageName">As the portal knows it.</param>
    private readonly record struct PorvSitePageMapData(string pageName, POrvSitePageType type, ResumePhase resumePhase = ResumePhase.NONE);
}
