namespace yxMobile;

/// <summary>A loaded ad that covers the screen once, whoever serves it. Its events come on any thread.</summary>
public interface IFullScreenAd
{
    event Action<AdValue>? OnAdPaid;
    event Action? OnAdClicked;
    event Action? OnAdImpressionRecorded;
    event Action? OnAdFullScreenContentOpened;
    event Action? OnAdFullScreenContentClosed;
    event Action<AdError?>? OnAdFullScreenContentFailed;

    /// <summary>Names this ad at its source.</summary>
    string ResponseId { get; }

    /// <summary>False once it was shown.</summary>
    bool CanShowAd();

    /// <summary>Closes it without an event and lets go of what it holds.</summary>
    void Destroy();
}
