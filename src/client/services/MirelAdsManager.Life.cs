/*
 * Adds a public loading flag for interstitial ads and a quit handler that only calls NotBuilt.Yet.
 */
namespace yxMobile;

public sealed partial class MirelAdsManager
{
    public bool m_isInterstitialAdLoading;

    public void OnApplicationQuit() => NotBuilt.Yet();
}
