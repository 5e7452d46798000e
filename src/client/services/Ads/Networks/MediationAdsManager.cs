namespace yxMobile;

/// <summary>Ads of a service that picks the best of many networks.</summary>
public sealed partial class MediationAdsManager
{
    public bool isInterstitialAdLoading => false;

    public void Initialize() => NotBuilt.Yet();

    public void OnApplicationQuit() => NotBuilt.Yet();
}
