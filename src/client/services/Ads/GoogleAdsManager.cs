namespace yxMobile;

/// <summary>Ads, one of two systems.</summary>
public sealed partial class GoogleAdsManager
{
    public bool m_isInterstitialAdLoading;

    public void Initialize() => NotBuilt.Yet();

    public void OnApplicationQuit() => NotBuilt.Yet();
}
