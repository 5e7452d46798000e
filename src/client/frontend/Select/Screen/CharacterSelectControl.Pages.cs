/*
 * Opens the web pages that the side buttons and banners lead to, and runs the plate that shows the
 * state of the server's search. Several taps just go on to CharacterSelect, while imports and
 * exports pass through OpenPage, which reports the account action before it opens the page. For
 * the search, setSearchInfoLabel sets plate and text from the status, and CountSearchDown rewrites
 * the text as the seconds pass and finally sets the status to Finish.
 */
using static yxMobile.GameDataSet;

namespace yxMobile;

/// <summary>What leads to web pages, and the plate of the server's search.</summary>
public sealed partial class CharacterSelectControl
{
    private const string INVITE_CODE_BUTTON_TAP_COUNT = "InviteCodeButtonTapCount";
    private const int SearchPage = 45, SearchWidth = 100;

    /// <summary>Milliseconds before its end at which a search counts as done.</summary>
    private const int NearlyDone = 3000;

    /// <summary>
    /// The whole second now in the label, so that the text is written only when it changes; -1
    /// equals no second of a running countdown and so forces the next write.
    /// </summary>
    private long _secondsShown = -1;

    /// <summary>Which of the two kinds of tokens <see cref="TapImport"/> and <see cref="TapExport"/> mean.</summary>
    private bool m_nftToggle = true;

    [Spare]
    public static void ClearInviteCodeButtonCount() => StoreInviteCount(0);

    /// <summary>
    /// Minutes and seconds are cut to their remainder, hours are not: 3,725,000 gives 1:02:05, and
    /// 90,000,000 gives 25:00:00.
    /// </summary>
    public static string CountdownText(long milliseconds) => $"{milliseconds / 3600000}:{milliseconds / 60000 % 60:D2}:{milliseconds / 1000 % 60:D2}";

    public void GotoNews() => CharacterSelect.gotoNews();

    public void TapMyPage() => CharacterSelect.TapMyPage();

    [Spare]
    public void TapRecommend() => CharacterSelect.TapRecommendGame();

    [Spare]
    public void TapEShop() => CharacterSelect.TapEShop();

    [Spare]
    public void TapStampBook() => CharacterSelect.TapStampBook();

    public void TapAccount() => CharacterSelect.TapAccount();

    public void TapEventBanner() => CharacterSelect.TapEventBanner();

    public void OnClickSearchInfo() => Game.openWebIndex(SearchPage);

    public void TapCsImport() => OpenPage(ACCOUNT_ACTION_TYPE_CHARASEL_NFT_IMPORT, POrvSitePageId.NftImport);

    [Spare]
    public void TapImport()
    {
        if (m_nftToggle)
        {
            TapCsImport();
        }
        else
        {
            OpenPage(ACCOUNT_ACTION_TYPE_CHARASEL_FT_IMPORT, POrvSitePageId.FtImport);
        }
    }

    public void TapExport()
    {
        if (m_nftToggle)
        {
            OpenPage(ACCOUNT_ACTION_TYPE_CHARASEL_NFT_EXPORT, POrvSitePageId.NftExport);
        }
        else
        {
            OpenPage(ACCOUNT_ACTION_TYPE_CHARASEL_FT_EXPORT, POrvSitePageId.FtExport);
        }
    }

    /// <summary>The first tap explains the codes; every later one leads to making one.</summary>
    [Spare]
    public void TapInviteCode()
    {
        // A count that was never stored reads as 0, which makes this the first tap.
        int taps = StoredSettings.GetInt(INVITE_CODE_BUTTON_TAP_COUNT, 0);
        Game.OpenWebPOrvSitePage(taps == 0 ? POrvSitePageId.CampaignInviteCodeExplanLp : POrvSitePageId.CampaignInviteCodeCreateLp, null);
        StoreInviteCount(taps + 1);
    }

    public void setSearchInfoLabel()
    {
        (string text, string plate) = CharacterSelect.searchInfoStatus switch
        {
            ModeCharaSel2.SearchInfo.Unexplored => (Texts.SELECT_NOT_SEARCHED, "search_top_red"),
            ModeCharaSel2.SearchInfo.Finish => (Texts.SELECT_SEARCHED, "search_top_green"),
            ModeCharaSel2.SearchInfo.Running => ("", "search_top_purple"),
            _ => ("", ""),
        };
        // An empty plate name stands for a status with nothing to show and hides the whole plate.
        // Running starts with an empty text, which CountSearchDown fills.
        _searchPlate.SetShown(plate.Length > 0);
        ((Sprite)_searchPlate.Widget).SpriteName = plate;
        (m_searchInfoLabel.Text, _secondsShown) = (text, -1);
    }

    private static void StoreInviteCount(int taps)
    {
        StoredSettings.SetInt(INVITE_CODE_BUTTON_TAP_COUNT, taps);
        StoredSettings.Save();
    }

    private static void OpenPage(int action, POrvSitePageId page)
    {
        clientAccountActionNotify(action, param2: 0, param3: 0, param4: 0, paramS1: "", memo: "");
        Game.OpenWebPOrvSitePage(page, null);
    }

    private void CountSearchDown()
    {
        // The pattern also fails when CharacterSelect is null, so this may be called while there
        // is no such mode.
        if (CharacterSelect is not { searchInfoStatus: ModeCharaSel2.SearchInfo.Running })
        {
            return;
        }
        // With 65,400 left the label shows 0:01:05 and stays untouched until 64,999. The last time
        // shown is 0:00:03, since at 3,000 or less the status turns to Finish.
        long left = CharacterSelect.m_searchInfoTimer - JavaSystem.currentTimeMillisStatic();
        if (left <= NearlyDone)
        {
            CharacterSelect.searchInfoStatus = ModeCharaSel2.SearchInfo.Finish;
        }
        else if (left / 1000 != _secondsShown)
        {
            (m_searchInfoLabel.Text, _secondsShown) = (CountdownText(left), left / 1000);
        }
    }
}
