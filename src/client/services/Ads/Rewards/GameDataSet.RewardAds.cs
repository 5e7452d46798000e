namespace yxMobile;

/// <summary>Ads that the player watches for a reward.</summary>
public sealed partial class GameDataSet
{
    /// <summary>Whose ads are shown. The server may change it.</summary>
    public static RewardAdSystemType ms_rewardAdSystemType = RewardAdSystemType.Mediation;

    public readonly MobileAdsManager m_googleAdsManager = new();
    private readonly MediationAdsManager m_appLovinMaxManager = new();
    public readonly MirelAdsManager m_mirelAdsManager = new();

    /// <summary>What the server offers today.</summary>
    public RewardAdDataMap m_rewardAdDataMap { get; private set; } = new();

    private bool m_mainMenuShopBadge;

    public enum RewardAdSystemType
    {
        None, MobileAds, Mediation
    }

    /// <summary>What an ad pays. Those on the map pay nothing.</summary>
    public enum RewardAdType
    {
        NONE, ONMAP, MKORB, MKX, EAT_BUFF, LOT_ITEM, ONMAP_MIREL
    }

    public enum RewardAdEvent
    {
        NONE, PAID, IMPRESSION_RECORDED, CLICKED, OPEND, CLOSED, REWARDED
    }

    /// <summary>How far an ad is.</summary>
    public enum RewardAdAppStatus
    {
        DISABLED, ENABLED, REWARD_AVAILABLE, FINISHED, NO_WATCH, OVER_LIMIT, OVER_REWARD_MONEY, BUFF_ALREADY, REWARDED
    }

    /// <summary>What the server answers.</summary>
    public enum RewardAdResult
    {
        ERR_ETC = 0, OK = 1, PROCESSING = 2, REWARD_AVAILABLE = 3,
        ERR_INVALID_PARAM = -1, ERR_OVER_LIMIT = -2, ERR_WATCH_OVER_TIME = -3, ERR_NO_REWARD = -4, ERR_NO_REWARD_CONDITION = -5, ERR_LOAD_ERROR = -6,
        MAINTENANCE = -100, BUSY = -101, OTHER_REQUEST = -103
    }

    public enum RewardAdFinishStatus
    {
        FAILED, CLOSED, CANCELED, REWARDED, FAILED_LOAD
    }

    /// <summary>The menu marks the point store.</summary>
    public bool isMainMenuShopBadge => m_mainMenuShopBadge;

    public void setRewardAdDataMap(RewardAdDataMap ads) => m_rewardAdDataMap = ads;

    public void setMainMenuShopBadge(bool badge) => m_mainMenuShopBadge = badge;

    /// <summary>The server says whose ads are shown.</summary>
    public void changeRewardAdSystem(RewardAdSystemType system)
    {
        if (ms_rewardAdSystemType != system)
        {
            ms_rewardAdSystemType = system;
            StartAds(); // else the point store would wait for an ad that never comes
        }
    }

    /// <summary>Shows an ad for a reward. The point store hears how it ended: <see cref="PurchaseWindow.NotifyAdPlayFinish"/>.</summary>
    /// <param name="adCount">Which of the day's ads this is, from 1.</param>
    public void showRewardVideoAd(RewardAdType type, string adUnitId, string transactionId, int adCount)
    {
        SendRewardAdEventDelegate reports;
        switch (ms_rewardAdSystemType)
        {
            case RewardAdSystemType.Mediation:
                m_appLovinMaxManager.ShowRewardedAd(reports = new(adUnitId, adCount, type, transactionId, useThread: true));
                break;
            case RewardAdSystemType.MobileAds:
                m_googleAdsManager.ShowRewardedAd(adUnitId, reports = new(type, transactionId, useThread: true));
                break;
            default: // a network of a later version: the store hears that no film came
                reports = new(type, transactionId, useThread: true);
                break;
        }
        reports.FailUnlessBegun();
    }

    /// <summary>Shows the network's sample, of which nobody is told.</summary>
    [Spare]
    public void showTestRewardedAd() => m_googleAdsManager.ShowRewardedAd(AppInfo.m_sampleAdUnitId, new(RewardAdType.NONE, ""));

    private void StartAds()
    {
        switch (ms_rewardAdSystemType)
        {
            case RewardAdSystemType.MobileAds:
                m_googleAdsManager.Initialize();
                break;
            case RewardAdSystemType.Mediation:
                m_appLovinMaxManager.Initialize();
                break;
        }
    }
}
