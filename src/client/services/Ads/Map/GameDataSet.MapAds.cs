namespace yxMobile;

/// <summary>
/// An ad that the server may show when the player arrives in a zone. It is announced on arrival in the zone before, loaded on the way, and shown
/// shortly after the player has arrived.
/// </summary>
public sealed partial class GameDataSet
{
    /// <summary>The server's name for this showing.</summary>
    public string onMapAdTransactionId { get; private set; } = "";
    public string onMapAdVideoId { get; private set; } = "";

    /// <summary>Of the last one that was shown, in Unix seconds; 0 for none.</summary>
    public long onMapAdLastShowTime { get; private set; }

    /// <summary>Seconds from one to the next.</summary>
    private int m_onMapAdInterval;

    /// <summary>What an ad of the house shows.</summary>
    private string m_onMapAdMirelJson = "";

    private OnMapAdSeq m_onMapAdSeq;
    private Action? m_onMapAdDelayedAction;

    /// <summary>Hears of the ad that was shown last.</summary>
    private SendRewardAdEventDelegate? _shownMapAd;

    private enum OnMapAdSeq
    {
        None, Waiting, Started
    }

    public RewardAdType onMapAdRewardAdType { get; private set; } = RewardAdType.ONMAP;

    /// <summary>At the ad's network; an ad of the house has its own id here.</summary>
    public string onMapAdUnitId { get; private set; } = "";

    /// <summary>There is one, and the last is long enough ago.</summary>
    public bool isShowOnMapAd => onMapAdUnitId.Length > 0 && onMapAdTransactionId.Length > 0 &&
        (onMapAdLastShowTime <= 0 || m_onMapAdInterval <= 0 || JavaSystem.wallTimeMillis() / 1000 >= onMapAdLastShowTime + m_onMapAdInterval);

    /// <summary>The server wants one in the next zone.</summary>
    public bool isShowNextOnMapAd { get; private set; }

    /// <summary>No network is loading an ad for the map.</summary>
    public bool isLoadedMapAd =>
        !m_googleAdsManager.isInterstitialAdLoading && !m_appLovinMaxManager.isInterstitialAdLoading && !m_mirelAdsManager.isInterstitialAdLoading;

    public void setOnMapAdLastShowTime(long time) => onMapAdLastShowTime = time;

    /// <summary>Shown on the way into a zone, not for a reward.</summary>
    public static bool isOnMapAdType(RewardAdType type) => type is RewardAdType.ONMAP or RewardAdType.ONMAP_MIREL;

    public void setShowNextOnMapAd(bool show) => isShowNextOnMapAd = show;

    /// <param name="invalidSec">From one ad to the next.</param>
    public void setOnMapAdInfo(RewardAdType type, string unitId, string transactionId, long lastShowTime, int invalidSec, string onMapAdVideoId,
        string onMapAdMirelAdJson)
    {
        (onMapAdRewardAdType, onMapAdUnitId, onMapAdTransactionId) = (type, unitId, transactionId);
        (onMapAdLastShowTime, m_onMapAdInterval) = (lastShowTime, invalidSec);
        (this.onMapAdVideoId, m_onMapAdMirelJson) = (onMapAdVideoId, onMapAdMirelAdJson);
    }

    /// <summary>The time of the last ad stays, so that another character does not see the next one sooner.</summary>
    public void clearOnMapAdInfo()
    {
        setOnMapAdInfo(RewardAdType.ONMAP, "", "", onMapAdLastShowTime, m_onMapAdInterval, "", "");
        isShowNextOnMapAd = false;
    }

    public void loadMapAd()
    {
        if (onMapAdUnitId.Length == 0)
        {
            return;
        }
        _shownMapAd?.OnDestoryed(); // a load takes away what is still shown, and no manager tells
        _shownMapAd = null;
        if (onMapAdRewardAdType == RewardAdType.ONMAP_MIREL)
        {
            m_mirelAdsManager.LoadInterstitialAd(onMapAdUnitId, m_onMapAdMirelJson, Loads(RewardAdType.ONMAP_MIREL), loadedAction: null);
        }
        else if (ms_rewardAdSystemType == RewardAdSystemType.Mediation)
        {
            m_appLovinMaxManager.LoadInterstitialAd(onMapAdUnitId, Loads(RewardAdType.ONMAP));
        }
        else if (ms_rewardAdSystemType == RewardAdSystemType.MobileAds)
        {
            m_googleAdsManager.LoadInterstitialAd(onMapAdUnitId, Loads(RewardAdType.ONMAP), loadedAction: null);
        }

        SendRewardAdEventDelegate Loads(RewardAdType type) => new(type, onMapAdTransactionId, useThread: false);
    }

    /// <summary>Shows it once the player has arrived.</summary>
    public void delayedShowMapAd()
    {
        if (!isShowOnMapAd)
        {
            return;
        }
        (RewardAdType type, string unitId, string transactionId) = (onMapAdRewardAdType, onMapAdUnitId, onMapAdTransactionId);
        m_onMapAdDelayedAction = () => ShowMapAd(type, unitId, transactionId); // the next ad takes their place at once
        m_onMapAdSeq = OnMapAdSeq.Waiting;
        TbxMainThreadDispatcher.Instance.Enqueue(() => m_onMapAdSeq = OnMapAdSeq.Started);
    }

    /// <summary>At once.</summary>
    [Spare]
    public void showMapAd()
    {
        if (isShowOnMapAd)
        {
            ShowMapAd(onMapAdRewardAdType, onMapAdUnitId, onMapAdTransactionId);
        }
    }

    /// <summary>Every frame in the world.</summary>
    public void onMapAdProceed()
    {
        if (m_onMapAdSeq == OnMapAdSeq.Started && !m_mirelAdsManager.IsShowAd)
        {
            Action? show = m_onMapAdDelayedAction;
            onMapAdExit();
            show?.Invoke();
        }
    }

    /// <summary>The player leaves the world: what was to be shown is not.</summary>
    public void onMapAdExit() => (m_onMapAdSeq, m_onMapAdDelayedAction) = (OnMapAdSeq.None, null);

    private void ShowMapAd(RewardAdType type, string unitId, string transactionId)
    {
        if (type == RewardAdType.ONMAP_MIREL)
        {
            m_mirelAdsManager.ShowInterstitialAd(_shownMapAd = new(type, transactionId, useThread: true));
        }
        else if (ms_rewardAdSystemType == RewardAdSystemType.Mediation)
        {
            m_appLovinMaxManager.ShowInterstitialAd(_shownMapAd = new(unitId, 0, RewardAdType.ONMAP, transactionId, useThread: true));
        }
        else if (ms_rewardAdSystemType == RewardAdSystemType.MobileAds)
        {
            m_googleAdsManager.ShowInterstitialAd(_shownMapAd = new(RewardAdType.ONMAP, transactionId, useThread: true));
        }
    }
}
