using System.Collections;

namespace yxMobile;

/// <summary>Shows the ads of a single network. It holds one of each kind. Main thread; what the network tells comes on any.</summary>
public sealed class MobileAdsManager
{
    private volatile bool m_isInterstitialAdLoading;
    private volatile INetworkAd? m_interstitialAd, m_rewardedAd;
    private volatile bool m_isInitialized;

    /// <summary>Until then nothing is loaded or shown.</summary>
    public bool isInitialized => m_isInitialized;

    public bool isInterstitialAdLoading => m_isInterstitialAdLoading;

    public void Initialize() => AdNetwork.Initialize(() => m_isInitialized = true);

    /// <param name="adDelegate">Hears of a failure only.</param>
    public void LoadInterstitialAd(string adUnitId, RewardedAdDelegate adDelegate, Action? loadedAction)
    {
        if (!isInitialized || adUnitId.Length == 0)
        {
            return;
        }
        m_isInterstitialAdLoading = true;
        m_interstitialAd?.Destroy();
        m_interstitialAd = null;
        AdNetwork.Load(AdKind.Interstitial, adUnitId, (ad, error) =>
        {
            m_interstitialAd = ad;
            m_isInterstitialAdLoading = false;
            Answer(ad, error, adDelegate, loadedAction);
        });
    }

    /// <summary>Nothing happens when there is none to show.</summary>
    public void ShowInterstitialAd(RewardedAdDelegate adDelegate)
    {
        if (isInitialized && m_interstitialAd is { } ad && ad.CanShowAd())
        {
            ShownAd.BindInterstitial(ad, adDelegate);
            Show(ad, adDelegate);
        }
    }

    /// <param name="adDelegate">Hears of a failure only.</param>
    public void LoadRewardedAd(string adUnitId, RewardedAdDelegate adDelegate, Action? loadedAction)
    {
        if (!isInitialized || adUnitId.Length == 0)
        {
            return;
        }
        m_rewardedAd?.Destroy();
        m_rewardedAd = null;
        AdNetwork.Load(AdKind.Rewarded, adUnitId, (ad, error) =>
        {
            m_rewardedAd = ad;
            Answer(ad, error, adDelegate, loadedAction);
        });
    }

    /// <summary>Shows the loaded one. Nothing happens when there is none.</summary>
    public void ShowRewardedAd(RewardedAdDelegate adDelegate)
    {
        if (isInitialized && m_rewardedAd is { } ad && ad.CanShowAd())
        {
            ShownAd.BindRewarded(ad, adDelegate);
            ad.OnRewarded += reward => TbxMainThreadDispatcher.Instance.Enqueue(GiveReward(reward, adDelegate));
            Show(ad, adDelegate);
        }
    }

    /// <summary>Loads one and shows it.</summary>
    public void ShowRewardedAd(string adUnitId, RewardedAdDelegate adDelegate) =>
        LoadRewardedAd(adUnitId, adDelegate, () => ShowRewardedAd(adDelegate));

    /// <summary>Nobody hears of it.</summary>
    public void Destroy()
    {
        m_interstitialAd?.Destroy();
        m_rewardedAd?.Destroy();
        m_interstitialAd = m_rewardedAd = null;
    }

    public void OnApplicationQuit() => Destroy();

    private static void Answer(INetworkAd? ad, MirelAds.LoadAdError? error, RewardedAdDelegate adDelegate, Action? loadedAction)
    {
        if (ad is null)
        {
            ShownAd.TellLoadFailed(adDelegate, error);
        }
        else
        {
            loadedAction?.Invoke();
        }
    }

    private static void Show(INetworkAd ad, RewardedAdDelegate to)
    {
        to.OnStartAd(to.m_adResponseId, to.m_rewardAdType, to.m_adTransactionId);
        ad.Show("");
    }

    /// <summary>After all else in its frame.</summary>
    private IEnumerator GiveReward(AdReward reward, RewardedAdDelegate to)
    {
        yield return Wait.EndOfFrame;
        to.OnRewarded(to.m_adResponseId, to.m_rewardAdType, to.m_adTransactionId, reward);
        to.OnShowFinished(to.m_adResponseId, to.m_rewardAdType, to.m_adTransactionId);
        if (m_rewardedAd is { } ad)
        {
            ad.Destroy();
            to.OnDestoryed();
        }
    }
}
