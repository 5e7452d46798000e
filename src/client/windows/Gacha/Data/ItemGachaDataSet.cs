namespace yxMobile;

/// <summary>One gacha as the server describes it, and what the player has done with it. Times are local.</summary>
public sealed partial class ItemGachaDataSet
{
    public DateTime m_getDate;

    /// <summary>Empty while it is not known.</summary>
    public string m_gachaId = "";
    public string m_gachaName = "";
    public DateTime m_publicFrom, m_publicTo;

    /// <summary>Until then the server lets this be used again.</summary>
    public DateTime m_cacheExpireDate;
    public PrizeData[]? m_lineupItemList;
    public string m_giftText = "";

    /// <summary>Of one play.</summary>
    public long m_price;
    public BulkBuyData[]? m_bulkBuyDataList;
    public AppExtData[]? m_appExtDataList;
    public string m_gachaDescription = "", m_gachaAppExtText = "";

    // Banners: large, small, and for large screens; the others are only carried along
    public string m_lImagePath = "", m_mImagePath = "", m_sImagePath = "", m_aImagePath = "", m_appImagePath = "";
    public string m_siteDetailPageUrl = "";

    // Offers of the server: the first play for nothing, the second for half the price
    public bool m_canFreePlayFlag, m_canSecondHalfFlag;
    public DateTime m_canFreePlayDateFrom, m_canFreePlayDateTo, m_canSecondHalfDateFrom, m_canSecondHalfDateTo;

    /// <summary>Of one play, in gacha points; 0 when they are not taken.</summary>
    public int m_ticketRatePoint;
    public bool m_enableStar;
    public UserData? m_userData = new();
    public PlayResultData? m_playResultData;
    public BonusGetItemResultData? m_bonusGetItemResultData;
    public GachaListInfoData[]? m_otherGachaInfoList;
    public DateTime m_otherGachaInfoCacheExpireDate;

    private static DateTime Now => JavaSystem.Source.GetLocalNow().DateTime;

    public PrizeData? findPrizeDataFromPayItemId(int payItemId) => Array.Find(m_lineupItemList ?? [], prize => prize.m_payItemId == payItemId);

    public PrizeData? findPrizeDataFromTransformPayItemId(int payItemId) =>
        Array.Find(m_lineupItemList ?? [], prize => prize.m_transformPayItemId == payItemId);

    [Spare]
    public int getAppExtModelDataCount() => CountPreviewModelData();

    public int CountPreviewModelData() => (m_appExtDataList ?? []).Count(static entry => entry.isModel());

    /// <param name="index">Among the entries that are models.</param>
    [Spare]
    public AppExtData? getAppExtModelData(int index) => (m_appExtDataList ?? []).Where(static entry => entry.isModel()).ElementAtOrDefault(index);

    public GachaListInfoData? getGachaListInfoData(string gachaId) => Array.Find(m_otherGachaInfoList ?? [], gacha => gacha.m_gachaId == gachaId);

    /// <summary>One of the others to recommend: of the dearer ones, if there are any.</summary>
    public GachaListInfoData? getRandomGachaInfo()
    {
        const long DearerThan = 100;
        GachaListInfoData[] dear = Array.FindAll(m_otherGachaInfoList ?? [], static gacha => gacha.m_price > DearerThan);
        GachaListInfoData[] choice = dear.Length > 0 ? dear : m_otherGachaInfoList ?? [];
        return choice.Length > 0 ? choice[JavaSystem.currentTimeMillisStatic() % choice.Length] : null;
    }

    /// <param name="gachaId">One of the other gachas; empty for this one.</param>
    public string getMainBannerImagePath(string gachaId)
    {
        const int SmallScreen = 1024;
        (string forApp, string large) = gachaId.Length == 0 ? (m_appImagePath, m_lImagePath)
            : getGachaListInfoData(gachaId) is { } other ? (other.m_appImagePath, other.m_lImagePath)
            : ("", "");
        return forApp.Length == 0 || Screen.Width <= SmallScreen && Screen.Height <= SmallScreen ? large : forApp;
    }

    /// <inheritdoc cref="getMainBannerImagePath"/>
    public string getSmallBannerImagePath(string gachaId) =>
        gachaId.Length == 0 ? m_sImagePath : getGachaListInfoData(gachaId)?.getSmallImagePath() ?? "";

    /// <summary>How many different prizes can be collected.</summary>
    public int getCollectionMax() => (m_lineupItemList ?? []).Count(static prize => prize.m_type is PrizeItemType.NORMAL or PrizeItemType.STAR_REL);
}
