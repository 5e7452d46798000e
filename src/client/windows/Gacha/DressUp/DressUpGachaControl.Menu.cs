using System.Globalization;
using static yxMobile.ItemGachaActionLog.ActionType;
using static yxMobile.ItemGachaManager;

namespace yxMobile;

/// <summary>The menu at the side, and the ways from one gacha to another.</summary>
public sealed partial class DressUpGachaControl
{
    private const int ShopPage = 0, PointPage = 23, ExchangePage = 44, DetailPage = 1000020;

    /// <summary>The entry that was chosen last.</summary>
    private MenuCategory m_category = MenuCategory.NewDressUpGacha;

    /// <summary>Entries of the menu at the side.</summary>
    public enum MenuCategory
    {
        None, NewDressUpGacha, GachaList, SpecialGacha, RareLotteryGacha, LotteryGacha, SpecialShop, FernhoShop, GlimMarkExchange
    }

    /// <summary>A play is under way; whoever left now would not see what it brings.</summary>
    private bool IsPlaying => m_mode is Mode.PLAY_REQUEST_WAIT or Mode.PLAY_RESULT_PRODUCTION or Mode.BONUS_REQUEST_WAIT;

    public void OnClick_NewDressUpGacha() => Choose(MenuCategory.NewDressUpGacha, MENU_NEW_DRESSUP_GACHA, () => ChangeDressUpGacha(0));

    public void OnClick_GachaList() => Choose(MenuCategory.GachaList, MENU_GACHA_LIST, OnOpenOtherGachaList);

    public void OnClick_SpecialGacha() => Choose(MenuCategory.SpecialGacha, MENU_SPECIAL_GACHA, () => ChangeSpecialGacha(0));

    public void OnClick_RareLotteryGacha() => Choose(MenuCategory.RareLotteryGacha, MENU_RARE_LOTTERY, () => ChangeLotteryGacha(1));

    public void OnClick_LotteryGacha() => Choose(MenuCategory.LotteryGacha, MENU_LOTTERY, () => ChangeLotteryGacha(0));

    public void OnClick_SpecialShop() => Choose(MenuCategory.SpecialShop, MENU_SPECIAL_SHOP, () => Game.openPayItemVendorWindow(fromGacha: true));

    public void OnClick_FernhoShop() => Choose(MenuCategory.FernhoShop, MENU_FERNHO_SHOP, () => Game.openWebIndex(ShopPage));

    public void OnClick_GlimMarkExchange() => Choose(MenuCategory.GlimMarkExchange, MENU_GLIMMARK_EXCHANGE, () => Game.openWebIndex(ExchangePage));

    /// <param name="gachaId">Below 1 for the newest.</param>
    public void ChangeDressUpGacha(int gachaId) => ChangeGacha(GachaType.DRESSUP, gachaId < 1 ? "" : $"{gachaId}", PlayMode.ONE);

    /// <inheritdoc cref="ChangeDressUpGacha"/>
    public void ChangeSpecialGacha(int gachaId) => ChangeGacha(GachaType.SPECIAL, gachaId < 1 ? "" : $"{gachaId}", PlayMode.ONE);

    /// <param name="rare">Above 0 for the rare lottery.</param>
    public void ChangeLotteryGacha(int rare) =>
        ChangeGacha(GachaType.LOTTERY, rare < 1 ? CDressUpGachaWindow.LotteryGacha : CDressUpGachaWindow.RareLotteryGacha, PlayMode.LOTTERY);

    /// <summary>Loads the shown gacha again.</summary>
    public void Reload()
    {
        if (Gacha is not { } gacha)
        {
            return;
        }
        int id = ReadId(gacha.m_gachaId);
        switch (m_type)
        {
            case GachaType.LOTTERY:
                ChangeLotteryGacha(gacha.isRareLottery() ? 1 : 0);
                break;
            case GachaType.SPECIAL:
                ChangeSpecialGacha(id);
                break;
            case GachaType.DRESSUP:
                ChangeDressUpGacha(id);
                break;
        }
    }

    /// <summary>The player is back from a web page or a shop.</summary>
    public void ResumeOpenWeb()
    {
        if (!IsPlaying && m_tutorialMode == TutorialMode.NONE) // the gacha of the guided play has no number to load it by
        {
            Reload();
        }
    }

    /// <summary>Another gacha was clicked, in the list or as a recommendation.</summary>
    public void OnGachaInfoBannerClick(GachaInfoElement element)
    {
        int id = ReadId(element.m_gachaId);
        switch (element.m_type)
        {
            case GachaType.LOTTERY:
                int rare = element.m_gachaId == CDressUpGachaWindow.RareLotteryGacha ? 1 : 0;
                Log(BANNER_CLICK, rare, (int)m_type);
                ChangeLotteryGacha(rare);
                break;
            case GachaType.SPECIAL when id >= 1:
                Log(BANNER_CLICK, id, (int)m_type);
                ChangeSpecialGacha(id);
                break;
            case GachaType.DRESSUP when id >= 1:
                Log(BANNER_CLICK, id, (int)m_type, element.m_byRandomBanner ? "from RandomBanner" : "");
                ChangeDressUpGacha(id);
                break;
        }
    }

    public void OnOpenPrizeList()
    {
        ReturnOf(m_lineupView).m_returnEnableObj = m_topView.Node;
        ChangeMode(Mode.LINEUP);
    }

    public void OnOpenOtherGachaList()
    {
        if (getCurrentView() is { } before && before != m_otherGachaListView.Node)
        {
            ReturnOf(m_otherGachaListView).m_returnEnableObj = IsPlaying ? m_topView.Node : before; // nobody follows the play any more
        }
        ChangeMode(Mode.OTHER_GACHA_LIST);
    }

    public void OnViewProbability()
    {
        RecordLastFocusObj();
        GachaProbabilityWindow.CreateWindow(m_popupRoot, Gacha, SetFocusFromLastObj);
    }

    public void OnSiteDetail()
    {
        if (Gacha is { m_siteDetailPageUrl: { Length: > 0 } url })
        {
            Game.openWebString(url, DetailPage, auth: true);
        }
    }

    /// <summary>Shows the gachas that the server offers.</summary>
    private void GachaMenuDisp()
    {
        m_hMenuBtnNewDressUpGacha.SetShown(Game.isEnableItemGachaDressUp());
        m_hMenuBtnGachaList.SetShown(Game.isEnableItemGachaDressUp());
        m_hMenuBtnSpecialGacha.SetShown(Game.isEnableItemGachaSpecial());
        m_hMenuBtnRareLotteryGacha.SetShown(Game.isEnableItemGachaRareLottery());
        m_hMenuBtnLotteryGacha.SetShown(Game.isEnableItemGachaLottery());
        m_hMenuScrollView.ToTop();
    }

    private void GachaMenuEnable()
    {
        foreach (GachaMenuButton entry in _menu)
        {
            entry.setMenuEnable(m_tutorialMode == TutorialMode.NONE);
        }
        m_topView.PrizesButton.IsEnabled = m_tutorialMode == TutorialMode.NONE;
    }

    /// <summary>The player may also come to a page by its way back, or from another window.</summary>
    private void MarkShownSection()
    {
        MenuCategory shown = getCurrentView() == m_otherGachaListView.Node ? MenuCategory.GachaList : m_type switch
        {
            GachaType.SPECIAL => MenuCategory.SpecialGacha,
            GachaType.LOTTERY => Gacha?.isRareLottery() == true ? MenuCategory.RareLotteryGacha : MenuCategory.LotteryGacha,
            _ => MenuCategory.NewDressUpGacha,
        };
        foreach (GachaMenuButton entry in _menu)
        {
            entry.IsChosen = entry.category == shown;
        }
    }

    /// <summary>The guided play holds the player, but not while its answer is on its way: it may never come.</summary>
    private void GachaCloseBtnEnable() =>
        Window.CloseButton!.IsEnabled = Window.BackButton!.IsEnabled = m_tutorialMode == TutorialMode.NONE || m_mode == Mode.PLAY_REQUEST_WAIT;

    private void Choose(MenuCategory category, ItemGachaActionLog.ActionType log, Action open)
    {
        Log(log);
        m_category = category;
        open();
    }

    private void ChangeGacha(GachaType type, string openGachaId, PlayMode playMode)
    {
        Gachas.loadStart(type, openGachaId, reload: true, m_useDebug);
        (m_type, m_lastPlayMode) = (type, playMode);
        ChangeMode(Mode.LOADING);
    }

    /// <returns>0 when it is no number.</returns>
    private static int ReadId(string gachaId) =>
        int.TryParse(gachaId, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int id) ? id : 0;
}
