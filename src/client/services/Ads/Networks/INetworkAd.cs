namespace yxMobile;

/// <summary>An ad that a network has loaded.</summary>
public interface INetworkAd : IFullScreenAd
{
    /// <summary>Before or after the ad was closed.</summary>
    event Action<AdReward>? OnRewarded;

    /// <summary>Names what is advertised.</summary>
    string CreativeId { get; }

    /// <param name="placement">What the network files the showing under; empty for nothing.</param>
    void Show(string placement);
}
