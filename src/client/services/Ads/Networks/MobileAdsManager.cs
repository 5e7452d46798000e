namespace yxMobile;

/// <summary>Ads of a single network.</summary>
public sealed partial class MobileAdsManager
{
    public bool isInterstitialAdLoading => false;

    public void Initialize() => NotBuilt.Yet();

    public void OnApplicationQuit() => NotBuilt.Yet();
}
