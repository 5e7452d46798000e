/*
 * Opens web pages in a popup through JavaNativeInterface and waits by polling its status once per
 * frame. Both flows reset that status when the popup is done, so the next one does not start from
 * an old result. The recommendation is limited by a stored date and ends with a dialog; the sale
 * page may hand back an address, which then opens in the browser.
 */
using System.Collections;
using System.Globalization;

namespace drawLib;

/// <summary>Pages of the portal that the host app shows over the game.</summary>
public sealed partial class MenuNavi
{
    private const int PopupFailed = -1, PopupNone = 0, PopupLoading = 1, PopupOpen = 2, PopupClosed = 3, PopupAddressChosen = 4;

    /// <summary>The recommended apps, at most once a day.</summary>
    [Spare]
    public void registerStampBookNavi()
    {
        if (Util.isLowMemoryTerminal() || Util.isPoorMemoryTerminal() || Game.strRecommendAppURL.Length == 0)
        {
            return;
        }
        // A stored text that does not parse counts as never shown. Calendar days are compared, not
        // hours: shown at 23:50, it may come again at 00:10.
        if (DateTime.TryParse(RecordStore.loadStampPopupInfo(), CultureInfo.InvariantCulture, out DateTime last) && last.Date >= DateTime.Today)
        {
            return;
        }
        // The day is used up on queueing, even if the guidance never starts. Recommendation stores
        // the date again on showing, which matters when the wait passed midnight.
        StorePopupDate();
        AddOnce("StampBookNavi", Guidance(Mode.StampBook, delay: 1, Recommendation()), RunOrder.Later);
    }

    /// <summary>It shares its tag with the end of a quest.</summary>
    [Spare]
    public void registerSaleShop() => AddOnce(TagOf(Mode.QuestComplete), Guidance(Mode.SaleShop, delay: 0, SaleShop()));

    private static void StorePopupDate() => RecordStore.saveStampPopupInfo(DateTime.Now.ToString(CultureInfo.InvariantCulture));

    [Spare]
    private static void StartPopup(string url, bool hitClose)
    {
        JavaNativeInterface.startPopup(url, AppInfo.appVersionEscape, hitClose);
        ResolutionSetting.AdjustPopupBrowser();
    }

    [Spare]
    private static IEnumerable SaleShop()
    {
        if (AppInfo.buildSetting == AppInfo.BUILD_TYPE.BUILD_KILN_DEV || Game.m_saleShopURL.Length == 0)
        {
            yield break;
        }
        // The parameter is joined with "&", so the shop address must already carry a query.
        StartPopup($"{Game.m_saleShopURL}&connect_app_id={AppInfo.m_appId}", hitClose: true);
        int status;
        do
        {
            yield return null;
            status = JavaNativeInterface.getStatusPopup();
        }
        while (status is PopupLoading or PopupOpen);

        // The address is fetched before the popup is closed and its status reset.
        string chosen = status == PopupAddressChosen ? JavaNativeInterface.getPopupSelectURL() : "";
        if (chosen.Length > 0 || status == PopupFailed)
        {
            JavaNativeInterface.closePopup();
        }
        JavaNativeInterface.initStatusPopup();
        if (chosen.Length > 0)
        {
            JavaNativeInterface.startBrowserURL(chosen, jumpId: -1, Game.getMyMaxCharacterLevel());
            Game.setResumePhase(GameDataSet.ResumePhase.OPEN_WEB, force: false);
        }
    }

    private IEnumerable Recommendation()
    {
        setScreenMask(true);
        StartPopup(Util.addUrlParam(ORV_url.replaceUrlHostAndLanguage(Game.strRecommendAppURL, BootOption.getAppliLanguage()), "app=1"), hitClose: false);
        StorePopupDate();
        do
        {
            yield return null;
        }
        while (JavaNativeInterface.getStatusPopup() is not (PopupFailed or PopupNone or PopupClosed));

        JavaNativeInterface.initStatusPopup();
        // The screen mask is still up, so openDialog adds no second one.
        openDialog(Texts.GUIDE_ANY_TIME, change_mode: true);
        foreach (object? frame in Reading(guard: 0))
        {
            yield return frame;
        }
    }
}
