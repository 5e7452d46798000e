namespace yxMobile;

/// <summary>Ads, the other of two systems.</summary>
public sealed partial class AppLovinMaxManager
{
    public bool m_isInterstitialAdLoading;

    public void Initialize() => NotBuilt.Yet();

    public void OnApplicationQuit() => NotBuilt.Yet();
}
