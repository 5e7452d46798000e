namespace yxMobile;

/// <summary>Ads of the house.</summary>
public sealed partial class MirelAdsManager
{
    public bool IsShowAd => NotBuilt.Yet<bool>();

    public bool isInterstitialAdLoading => false;

    public void OnApplicationQuit() => NotBuilt.Yet();
}
