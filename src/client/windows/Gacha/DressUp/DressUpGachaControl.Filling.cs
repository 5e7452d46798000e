/*
 * Fills the pages with the data of the current gacha. A page calls its OnEnable method here when
 * it comes into sight, and that method reads Gacha, sets texts and stars, and fills the play
 * buttons where the page has them. The Fill methods hold what several pages share. Pages can be
 * shown again, so both outcomes of a choice have to be set, or what the last showing left would
 * stay.
 */
using static yxMobile.DressUpGachaBaseControl.PlayButtonFocusSetType;
using static yxMobile.GachaMagicCircleControl.MagicCircleType;
using static yxMobile.ItemGachaManager;

namespace yxMobile;

/// <summary>Fills each page when it says that it is there.</summary>
public sealed partial class DressUpGachaControl
{
    private PlayerDataSet Me => Game.m_myStatus;

    public void OnEnableDressUpGachaTopControl(DressUpGachaTopControl page)
    {
        if (Gacha is not { } gacha)
        {
            return;
        }
        page.SetGachaType(m_type);
        page.SetGachaTitle(gacha.m_gachaName);
        // A lottery or special gacha opens on its banner, any other on CharaView.
        var first = m_type is GachaType.LOTTERY or GachaType.SPECIAL ? DressUpGachaTopControl.ViewMode.MainBanner : DressUpGachaTopControl.ViewMode.CharaView;
        if (m_type == GachaType.LOTTERY)
        {
            HideAll(page);
        }
        else
        {
            page.SetEnableDownArrow();
            FillGift(page, gacha);
            FillStars(page, gacha, gacha.m_userData);
            FillOffers(page, gacha);
            FillCollection(page, gacha);
        }
        // The preview needs at least one model among the extra data, and only a DRESSUP gacha
        // offers it.
        page.SetupViewModeList(first, enableCharaPreview: m_type == GachaType.DRESSUP && gacha.CountPreviewModelData() > 0);
        page.ChangeViewMode(first, force: true);
        FillPlays(page, gacha, Focus);
        page.ResetCharaView();
    }

    public void OnEnableDressUpGachaPrizeListControl(DressUpGachaPrizeListControl page)
    {
        if (Gacha is not { } gacha)
        {
            return;
        }
        page.SetGachaTitle(gacha.m_gachaName);
        page.SetDisableDownArrow(); // there is nothing further down
        if (m_type == GachaType.LOTTERY)
        {
            HideAll(page);
        }
        else
        {
            page.SetGiftText(gacha.m_giftText);
            FillStars(page, gacha, gacha.m_userData);
            FillOffers(page, gacha);
        }
    }

    public void OnEnableGachaPrizeListViewControl(GachaPrizeListViewControl view)
    {
        view.SetGachaType(m_type);
        view.ChangeViewMode(GachaPrizeListViewControl.ViewMode.STATUS);
    }

    /// <summary>
    /// Only a lottery looks at its data here; without a gacha it gets the plain LOTTERY circle.
    /// </summary>
    public void OnEnablePlayRequestControl(DressUpGachaPlayRequestControl page) => page.CreateMagicCircle(m_type switch
    {
        GachaType.SPECIAL => SPECIAL,
        GachaType.LOTTERY => Gacha?.isRareLottery() == true ? RARE_LOTTERY : LOTTERY,
        _ => DRESSUP,
    });

    public void OnEnableBonusGetItemRequestControl(DressUpGachaBonusGetItemRequestControl page) => page.CreateMagicCircle(BONUS);

    public void OnEnableDressUpGachaPlayResultProductionControl(DressUpGachaPlayResultProductionControl page)
    {
        if (Gacha?.m_playResultData is { } result)
        {
            // New stars are the count after the play minus the count before: from 8 to 10 silver
            // stars, the page is given 2. Without user data both numbers are 0.
            page.Init(result.getNewSilverStarNum(), result.getNewGoldStarNum(), OnGachaPlayResultProductionStarAnimationEnd);
        }
        else
        {
            // There is nothing to show, so the window goes straight on to PLAY_RESULT as if the
            // animation had ended.
            OnGachaPlayResultProductionStarAnimationEnd();
        }
    }

    public void OnGachaPlayResultProductionStarAnimationEnd() => ChangeMode(Mode.PLAY_RESULT);

    public void OnEnableDressUpGachaResultControl(DressUpGachaResultControl page)
    {
        // Without a result the page is left as it stands.
        if (Gacha is not { m_playResultData: { } result } gacha)
        {
            return;
        }
        page.SetGachaTitle(gacha.m_gachaName);
        bool completesStars = false;
        if (m_type == GachaType.LOTTERY)
        {
            HideAll(page);
            Recommend(page);
        }
        else
        {
            page.SetEnableDownArrow();
            FillGift(page, gacha);
            // The stars come from the result, which holds the state after this play.
            FillStars(page, gacha, result.m_userData);
            page.SetDisableRandomBanner();
            FillOffers(page, gacha);
            FillCollection(page, gacha);
            // True when a gold star came in or the silver ones reached ten: 9 before and 10 after
            // counts, 10 before and 10 after does not, unless there is a new gold star.
            completesStars = gacha.m_enableStar && result.isCompleteStar();
        }
        InitGetItemList(page.GetItemList, result.m_getItemList ?? []);
        // The buttons take no focus when the dialog about the completed stars is about to open
        // over them.
        FillPlays(page, gacha, completesStars ? None : Focus);
        if (completesStars)
        {
            page.OpenRareItemGetChanceDialog();
        }
        LogGacha(ItemGachaActionLog.ActionType.ENABLE_GACHA_PLAY_RESULT, gacha);
    }

    public void OnEnableBonusGetItemResultControl(DressUpGachaBonusGetItemResultControl page)
    {
        if (Gacha is not { m_bonusGetItemResultData: { } result } gacha)
        {
            return;
        }
        page.SetGachaTitle(gacha.m_gachaName);
        page.SetEnableDownArrow();
        page.SetDisableGift();
        FillStars(page, gacha, result.m_userData);
        FillOffers(page, gacha);
        InitGetItemList(page.GetItemList, [result.m_getItem]);
        FillCollection(page, gacha);
        FillPlays(page, gacha, Focus);
        LogGacha(ItemGachaActionLog.ActionType.ENABLE_BONUS_GET_ITEM_RESULT, gacha);
    }

    public void OnSetupGachaPlayButtonPlayMode(GachaPlayButton button) => button.SetPlayMode((int)m_lastPlayMode);

    public void OnSetupWindowTitleLabel(GachaTitleBGContorl title) => title.SetLabel(m_type switch
    {
        GachaType.LOTTERY => (Gacha?.isRareLottery() == true ? Texts.GACHA_RARE_LOTTERY_TITLE : Texts.GACHA_LOTTERY_TITLE),
        GachaType.SPECIAL => Texts.GACHA_SPECIAL_TITLE,
        GachaType.DRESSUP => Texts.GACHA_DRESS_UP_TITLE,
        _ => "ガチャ",
    });

    /// <summary>The server has told how many gacha points there are.</summary>
    public void UpdateGachaPoint()
    {
        // Buttons on hidden pages are collected too; the label is updated only on the page in
        // view, since the others get theirs from FillOffers when they are shown.
        List<GachaPlayButton> buttons = [];
        Node.CollectBelow(buttons, inactiveToo: true);
        buttons.ForEach(static button => button.UpdateGachaPoint());
        getCurrentView()?.Get<DressUpGachaBaseControl>()?.UpdateGachaPoint(makeGachaPointText());
    }

    /// <summary>
    /// The format groups the digits and keeps a zero: 12345 becomes 12,345 where the culture groups
    /// by commas, and 0 stays 0.
    /// </summary>
    public string makePointText() => $"{Me.GetAccountPoint():#,0} {Game.getAccountPointUnitName()}";

    public string makeGachaPointText() => $"{Me.GetGachaPoint():#,0}";

    public static string makeExpireDateText(string date) => Texts.GACHA_UNTIL.Replace("<EXPIRE>", date);

    /// <summary>
    /// The first replacement leaves COUNT_MAX alone, because the closing bracket is part of the
    /// mark: with 3 and 12, COUNT becomes 3 and COUNT_MAX becomes 12.
    /// </summary>
    public static string makeCollectionText(int num, int max) =>
        Texts.GACHA_COLLECTED.Replace("<COUNT>", $"{num}").Replace("<COUNT_MAX>", $"{max}");

    /// <summary>A lottery has none of these.</summary>
    private static void HideAll(DressUpGachaBaseControl page)
    {
        page.SetDisableGift();
        page.SetDisableSliverStar();
        page.SetDisablePoint();
        page.SetDisableGachaPoint();
        page.SetDisableExpire();
        page.SetDisableCollection();
        page.SetDisableDownArrow();
        page.SetDisableProbabilityButton();
    }

    private static void FillGift(DressUpGachaBaseControl page, ItemGachaDataSet gacha)
    {
        if (gacha.m_giftText.Length > 0)
        {
            page.SetGiftText(gacha.m_giftText);
        }
        else
        {
            page.SetDisableGift();
        }
    }

    private static void FillStars(DressUpGachaBaseControl page, ItemGachaDataSet gacha, ItemGachaDataSet.UserData? user)
    {
        if (gacha.m_enableStar && user is not null)
        {
            page.SetSilverStarNum(user.m_silverStarNum, user.m_canBonusExchange);
        }
        else
        {
            page.SetDisableSliverStar();
        }
    }

    /// <summary>What the player has, and until when and how likely there is something to win.</summary>
    private void FillOffers(DressUpGachaBaseControl page, ItemGachaDataSet gacha)
    {
        page.SetPoint(makePointText());
        if (gacha.isEnableGachaPoint())
        {
            page.SetGachaPoint(makeGachaPointText());
        }
        else
        {
            page.SetDisableGachaPoint();
        }
        if (gacha.getExpireDateText() is { Length: > 0 } end)
        {
            page.SetExpireText(makeExpireDateText(end));
        }
        else
        {
            page.SetDisableExpire();
        }
        if (gacha.m_gachaDescription.Length > 0)
        {
            page.SetEnableProbabilityButton();
        }
        else
        {
            page.SetDisableProbabilityButton();
        }
    }

    private void FillCollection(DressUpGachaBaseControl page, ItemGachaDataSet gacha)
    {
        page.SetEnableCollection();
        // Only pages built with a collection control may come here; the access relies on it.
        SetCollection(page.CollectionControl!, gacha);
        // Without user data the count is 0; the maximum takes only prizes of type NORMAL or
        // STAR_REL.
        page.SetCollectionText(makeCollectionText(gacha.m_userData?.getCollectionNum() ?? 0, gacha.getCollectionMax()));
    }

    /// <summary>
    /// The pair of buttons for one and for many shows only if bulk play is possible and neither a
    /// free nor a half-price play is waiting; otherwise the single button stands alone, and a
    /// lottery has its own.
    /// </summary>
    private void FillPlays(DressUpGachaBaseControl page, ItemGachaDataSet gacha, DressUpGachaBaseControl.PlayButtonFocusSetType focus)
    {
        page.SetupPlayButton(focus, gacha.isFreePlay(), gacha.isSecondHalfPlay(), gacha.isEnablePlayModeBulk(), gacha.isEnableGachaPoint(),
            useLottery: m_type == GachaType.LOTTERY);
        // Comes last, since the page size is taken from the height of the content: callers fill
        // texts, stars and collection first.
        page.ResizeScrollWidget();
    }

    /// <summary>
    /// The suggestion is drawn from the list kept with the DRESSUP gacha, not with the lottery just
    /// played; if there is no such data or the list is empty, the banner is hidden.
    /// </summary>
    private void Recommend(DressUpGachaResultControl page)
    {
        if (Gachas.getItemGachaDataSet(GachaType.DRESSUP)?.getRandomGachaInfo() is { } other)
        {
            page.SetRandomBanner(other.m_gachaType, other.m_gachaId, other.m_gachaName, other.getSmallImagePath(), Texts.GACHA_RECOMMENDED);
        }
        else
        {
            page.SetDisableRandomBanner();
        }
    }

    private void LogGacha(ItemGachaActionLog.ActionType what, ItemGachaDataSet gacha) => Log(what, (int)m_type, 0, $"{gacha.m_gachaId} {gacha.m_gachaName}");
}
