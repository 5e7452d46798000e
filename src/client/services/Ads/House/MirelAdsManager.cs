namespace yxMobile;

/// <summary>Shows the ads of the house, one at a time. Main thread.</summary>
public sealed class MirelAdsManager
{
    private MirelInterstitialAd? m_interstitialAd;
    private bool m_isInterstitialAdLoading;

    /// <summary>There is nothing to wait for.</summary>
    public bool isInitialized => true;

    public bool isInterstitialAdLoading => m_isInterstitialAdLoading;

    public bool IsShowAd => m_interstitialAd?.IsShow() == true;

    /// <param name="adSrcJson">What it shows.</param>
    /// <param name="adDelegate">Hears of a failure only.</param>
    public void LoadInterstitialAd(string adUnitId, string adSrcJson, RewardedAdDelegate adDelegate, Action? loadedAction)
    {
        if (!isInitialized || adUnitId.Length == 0)
        {
            return;
        }
        m_isInterstitialAdLoading = true;
        Destory();
        MirelInterstitialAd.Load(adUnitId, adSrcJson, new(), (ad, error) =>
        {
            m_isInterstitialAdLoading = false;
            m_interstitialAd = ad;
            if (ad is null)
            {
                ShownAd.TellLoadFailed(adDelegate, error);
            }
            else
            {
                loadedAction?.Invoke();
            }
        });
    }

    /// <summary>Nothing happens when there is none to show.</summary>
    public void ShowInterstitialAd(RewardedAdDelegate adDelegate)
    {
        if (isInitialized && m_interstitialAd is { } ad && ad.CanShowAd())
        {
            ShownAd.BindInterstitial(ad, adDelegate);
            adDelegate.OnStartAd(adDelegate.m_adResponseId, adDelegate.m_rewardAdType, adDelegate.m_adTransactionId);
            ad.Show();
        }
    }

    /// <summary>Destroys the ad. Nobody hears of it.</summary>
    public void Destory()
    {
        m_interstitialAd?.Destroy();
        m_interstitialAd = null;
    }

    public void OnApplicationQuit() => Destory();
}
