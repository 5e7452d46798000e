/*
 * Opens web pages, loads the banners' pictures and holds the state of the search. Pages go through
 * OpenPopup, except banner links and the recommended games, which have their own ways. For the
 * banners, LoadBanners fills m_bannerQueue, WaitForBanners holds the BANNERS step until the queue
 * is empty or the time is up, and FollowBanners goes on in SELECT with what is left. The search
 * keeps its status and its request in two properties whose setters refresh the label and end the
 * old request.
 */
namespace mainMode;

/// <summary>Web pages, banners and the server's search.</summary>
public sealed partial class ModeCharaSel2
{
    private const int RecommendedGamesPage = 42;

    /// <summary>Milliseconds for which the screen waits for the banners' pictures.</summary>
    private const int BannerPatience = 2000;

    /// <summary>When the search ends, in milliseconds of the client's clock.</summary>
    public long m_searchInfoTimer;

    /// <summary>
    /// gotoNews adds at most one page and takes one out, the oldest first, so each call shows a
    /// single page.
    /// </summary>
    private readonly Queue<WebviewPopupRequestData> m_popups = [];

    /// <summary>Banners that are still loading, and whether they have had their second try.</summary>
    private readonly Dictionary<int, bool> m_bannerQueue = [];

    /// <summary>When the player stops waiting for them, in milliseconds of the client's clock.</summary>
    private long _bannersEnd;

    private bool m_isWebViewOpen;

    public enum SearchInfo
    {
        None, Update, Unexplored, Running, Finish, Error
    }

    public SearchInfo searchInfoStatus
    {
        get;
        set
        {
            Log.Debug($"searchInfoStatus: {field} -> {value}");
            // Set before the screen is told, so that a label reading the status finds the new
            // value.
            field = value;
            if (m_screen.Live())
            {
                m_screen.setSearchInfoLabel();
            }
        }
    }

    /// <summary>Setting it ends the request before.</summary>
    public Util.WWWConnect? wwwSearchInfo
    {
        get;
        set
        {
            // Setting null just ends the running request. Do not set the object that is already
            // held: it would be disposed and kept.
            field?.Dispose();
            field = value;
        }
    }

    public bool IsOpenWebView() => m_isWebViewOpen || Game.m_ottOpenWeb.isOpened;

    public void gotoNews()
    {
        if (!IsChoosing && m_mode != CHRSEL_MODE.ERROR)
        {
            return;
        }
        if (Game.strPopupURL.Length > 0)
        {
            m_popups.Enqueue(new(Game.strPopupURL));
        }
        if (m_popups.TryDequeue(out WebviewPopupRequestData? page))
        {
            MirelWebView.ClearWebCache(); // news must be new
            OpenPopup(page.m_url);
        }
    }

    public void TapMyPage() => OpenPopup(Util.addUrlParam(ORV_url.getAccess(ORV_url.ACCESS_INDEX.SOCIAL_LOGIN),
        $"lang={BootOption.getAppliLanguage()}&region_id={ORV_url.CurrentRegionId}"));

    [Spare]
    public void TapStampBook() => TapEShop();

    [Spare]
    public void TapRecommendGame()
    {
        TellOf(GameDataSet.ACCOUNT_ACTION_TYPE_GAME_LINK);
        Game.openWebIndex(RecommendedGamesPage);
    }

    [Spare]
    public void TapEShop()
    {
        TellOf(GameDataSet.ACCOUNT_ACTION_TYPE_RECOMMEND_APP);
        if (Game.strRecommendAppURL is { Length: > 0 } address)
        {
            OpenPopup(Util.addUrlParam(address, "app=1"));
        }
    }

    public void TapEventBanner()
    {
        // The pattern refuses a missing list as well as a null or empty address.
        if (m_charaSelData is not { m_eventBannerJumpUrl.Length: > 0 } list)
        {
            return;
        }
        TellOf(GameDataSet.ACCOUNT_ACTION_TYPE_CHARASEL2_OPEN_URL, (int)list.m_adUrlType, list.m_eventBannerJumpUrl);
        if (list.m_adUrlType == GameDataSet.AdUrlType.OneTimeToken)
        {
            Game.OttOpenWeb(list.m_eventBannerJumpUrl, onFinish: null, GameDataSet.POrvSitePageConfig.WebView, GameDataSet.ResumePhase.NONE);
        }
        else
        {
            OpenWebUtil.OpenNewTab(list.m_eventBannerJumpUrl);
        }
    }

    /// <summary>Inside the game where that can show pages, else in the browser.</summary>
    private void OpenPopup(string url)
    {
        // True while the page is open in the game; the callback clears it on closing. When the
        // game cannot show the page, the result is false and the browser takes over.
        m_isWebViewOpen = Game.openWebView(url, GameDataSet.DefOnMirelWebViewCallFromJS, () => m_isWebViewOpen = false, windowTitle: "");
        if (!m_isWebViewOpen)
        {
            OpenWebUtil.OpenNewTab(url);
        }
    }

    private static void TellOf(int action, int value = 0, string text = "") => GameDataSet.clientAccountActionNotify(action, value, 0, 0, text, "");

    private void LoadBanners(CharacterSelectBannerInfo banners)
    {
        m_bannerQueue.Clear();
        // Zero means that the wait has not begun; WaitForBanners sets the end at its first call.
        _bannersEnd = 0;
        foreach (CharacterSelectBannerInfo.BannerData banner in banners.getBannerList())
        {
            banners.loadResource(banner);
            m_bannerQueue[banner.m_bannerId] = false;
        }
    }

    /// <summary>The strip shows at once when its pictures come soon, else later.</summary>
    private void WaitForBanners(CharacterSelectBannerInfo banners)
    {
        // The clock starts here and not in LoadBanners, because the character list is fetched in
        // between and that time must not count. A first call at 10000 sets the end to 12000, and
        // later calls keep it.
        _bannersEnd = _bannersEnd == 0 ? Now + BannerPatience : _bannersEnd;
        FollowBanners(banners);
        // When time runs out the queue may still hold entries. Step then calls FollowBanners in
        // SELECT until it is empty.
        if (m_bannerQueue.Count == 0 || Now >= _bannersEnd)
        {
            ChangeMode(CHRSEL_MODE.SELECT);
        }
    }

    /// <summary>Each picture has two tries.</summary>
    private void FollowBanners(CharacterSelectBannerInfo banners)
    {
        // The loop runs over a copy, as its body removes and changes entries.
        foreach ((int id, bool wasRetried) in m_bannerQueue.ToArray())
        {
            // A first error starts the second try and sets the flag to true. An error found with
            // the flag set gives the picture up, so a broken one cannot keep the queue filled.
            if (banners.isLoadedResource(id) || (wasRetried && banners.isHaveLoadError(id)))
            {
                m_bannerQueue.Remove(id);
            }
            else if (banners.isHaveLoadError(id))
            {
                banners.reloadResource(id);
                m_bannerQueue[id] = true;
            }
        }
        if (m_bannerQueue.Count == 0 && m_screen.Live())
        {
            m_screen.startLoadBanner();
        }
    }
}
