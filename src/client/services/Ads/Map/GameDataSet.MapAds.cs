namespace yxMobile;

/// <summary>An ad that the server may show when the player arrives in a zone.</summary>
public sealed partial class GameDataSet
{
    /// <summary>The server's name for this showing.</summary>
    public string onMapAdTransactionId = "";
    public string onMapAdVideoId = "";

    /// <summary>Of the last one that was shown, in Unix seconds; 0 for none.</summary>
    public long onMapAdLastShowTime;

    /// <summary>Seconds from one to the next.</summary>
    private int m_onMapAdInterval;
    private string m_onMapAdUnitId = "", m_onMapAdMirelJson = "";

    public RewardAdType onMapAdRewardAdType { get; private set; } = RewardAdType.ONMAP;

    /// <summary>There is one, and the last is long enough ago.</summary>
    public bool isShowOnMapAd => m_onMapAdUnitId.Length > 0 && onMapAdTransactionId.Length > 0 &&
        (onMapAdLastShowTime <= 0 || m_onMapAdInterval <= 0 || JavaSystem.currentTimeMillisStatic() / 1000 >= onMapAdLastShowTime + m_onMapAdInterval);

    /// <summary>The server wants one in the next zone.</summary>
    public bool isShowNextOnMapAd { get; private set; }

    public void setShowNextOnMapAd(bool show) => isShowNextOnMapAd = show;

    public void setOnMapAdInfo(RewardAdType type, string unitId, string transactionId, long lastShowTime, int invalidSec, string videoId, string mirelAdJson)
    {
        (onMapAdRewardAdType, m_onMapAdUnitId, onMapAdTransactionId) = (type, unitId, transactionId);
        (onMapAdLastShowTime, m_onMapAdInterval, onMapAdVideoId, m_onMapAdMirelJson) = (lastShowTime, invalidSec, videoId, mirelAdJson);
    }

    /// <summary>No network is loading an ad for the map.</summary>
    public bool isLoadedMapAd =>
        !m_googleAdsManager.isInterstitialAdLoading && !m_appLovinMaxManager.isInterstitialAdLoading && !m_mirelAdsManager.isInterstitialAdLoading;

    public void loadMapAd() => NotBuilt.Yet();

    /// <summary>Shows it once the player has arrived.</summary>
    public void delayedShowMapAd() => NotBuilt.Yet();

    /// <summary>Shown on the way into a zone, not for a reward.</summary>
    public static bool isOnMapAdType(RewardAdType type) => type is RewardAdType.ONMAP or RewardAdType.ONMAP_MIREL;

    public void onMapAdProceed() => NotBuilt.Yet();

    public void onMapAdExit() => NotBuilt.Yet();

    /// <summary>The time of the last ad stays, so that another character does not see the next one sooner.</summary>
    public void clearOnMapAdInfo()
    {
        setOnMapAdInfo(RewardAdType.ONMAP, "", "", onMapAdLastShowTime, m_onMapAdInterval, "", "");
        isShowNextOnMapAd = false;
    }
}
