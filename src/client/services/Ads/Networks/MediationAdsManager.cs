using System.Globalization;

namespace yxMobile;

/// <summary>
/// Shows ads of a service that picks the best of many networks. The service holds the ads; here is who hears of them, one of each kind. Main
/// thread; what the service tells comes on any.
/// </summary>
public sealed partial class MediationAdsManager
{
    /// <summary>From this version of Android on, the phone's owner decides.</summary>
    private const int AsksOwnerFrom = 33;

    private readonly AdMediation _service;
    private volatile bool m_isInitialized, m_isInterstitialAdLoading;
    private volatile RewardedAdDelegate? m_interstitialAdDelegate, m_rewardedAdDelegate;

    public MediationAdsManager() => _service = new(OnNotice);

    public bool isInterstitialAdLoading => m_isInterstitialAdLoading;

    /// <summary>For each character anew.</summary>
    public void Initialize()
    {
        if (AdNetwork.Service is { } network)
        {
            network.HasUserConsent = HasUserConsent();
        }
        AdNetwork.Initialize(() => m_isInitialized = true);
    }

    /// <summary>The player lets ads be chosen by what is known of them.</summary>
    public static bool HasUserConsent() => HasUserConsent(NotificationManager.GetAndroidSdkInt());

    /// <param name="androidSdkInt">The version of Android; below 0 on all else.</param>
    public static bool HasUserConsent(int androidSdkInt)
    {
        if (androidSdkInt < AsksOwnerFrom)
        {
            return true;
        }
        try
        {
            return AdvertisingId.Source?.Invoke() is { Id.Length: > 0, IsLimited: false };
        }
        catch (Exception e)
        {
            Log.Info($"The advertising id cannot be read: {e.Message}");
            return false;
        }
    }

    /// <param name="adDelegate">Hears of a failure only.</param>
    public void LoadInterstitialAd(string adUnitId, RewardedAdDelegate adDelegate)
    {
        if (m_isInitialized && adUnitId.Length > 0)
        {
            m_interstitialAdDelegate = adDelegate;
            m_isInterstitialAdLoading = true;
            adDelegate.m_adUnitId = adUnitId;
            _service.Load(AdKind.Interstitial, adUnitId);
        }
    }

    /// <summary>Nothing happens unless an ad of the same unit was loaded.</summary>
    public void ShowInterstitialAd(RewardedAdDelegate adDelegate)
    {
        if (!m_isInitialized || m_interstitialAdDelegate is not { } loaded || loaded.m_adUnitId != adDelegate.m_adUnitId)
        {
            return;
        }
        adDelegate.m_adResponseId = loaded.m_adResponseId;
        m_interstitialAdDelegate = adDelegate;
        Show(AdKind.Interstitial, adDelegate, adDelegate.m_rewardAdType.ToString());
    }

    /// <summary>Loads one, and shows it as soon as it is there.</summary>
    public void ShowRewardedAd(RewardedAdDelegate adDelegate)
    {
        if (m_isInitialized && adDelegate.m_adUnitId.Length > 0)
        {
            m_rewardedAdDelegate = adDelegate;
            _service.Load(AdKind.Rewarded, adDelegate.m_adUnitId);
        }
    }

    /// <summary>The loaded one.</summary>
    public void ShowRewardedAd(string adUnitId, INetworkAd adInfo)
    {
        if (m_isInitialized && m_rewardedAdDelegate is { } held)
        {
            Show(AdKind.Rewarded, held, string.Create(CultureInfo.InvariantCulture, $"{held.m_rewardAdType}_{held.m_adCount}"));
        }
    }

    /// <summary>Nobody hears of it.</summary>
    public void Destroy() => m_interstitialAdDelegate = m_rewardedAdDelegate = null;

    public void OnApplicationQuit() => Destroy();

    private void Show(AdKind kind, RewardedAdDelegate to, string placement)
    {
        if (_service.IsReady(kind, to.m_adUnitId))
        {
            to.OnStartAd(to.m_adResponseId, to.m_rewardAdType, to.m_adTransactionId);
            _service.Show(kind, to.m_adUnitId, placement);
        }
    }
}
