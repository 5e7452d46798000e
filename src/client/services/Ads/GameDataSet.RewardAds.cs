namespace yxMobile;

/// <summary>Ads that the player watches for a reward.</summary>
public sealed partial class GameDataSet
{
    /// <summary>1: one system of ads. 2: the other. Else none.</summary>
    public static int ms_rewardAdSystemType = 2;

    /// <summary>What the player watched and the server does not know yet.</summary>
    public static readonly List<List<object>> ms_mainLoopRewardAdSendList = [];

    public readonly GoogleAdsManager m_googleAdsManager = new();
    public readonly AppLovinMaxManager m_appLovinMaxManager = new();
    public readonly MirelAdsManager m_mirelAdsManager = new();

    /// <summary>Null until the server tells of them.</summary>
    public RewardAdDataMap? m_rewardAdDataMap;

    /// <summary>Of the ad that shows in the world.</summary>
    public RewardAdType m_onMapAdRewardAdType = RewardAdType.ONMAP;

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

    public void showRewardVideoAd(RewardAdType type, string adUnitId, string transactionId, int adCount) => NotBuilt.Yet();

    /// <summary>Tells the server what the player watched, once it can hear it.</summary>
    public static void sendRewardAdDelayListProceed() => NotBuilt.Yet();
}
