/*
 * Relays a panel's reports to whoever subscribed: a method such as AdClicked raises its matching
 * event at once, on the caller's thread, and does nothing when nobody listens. MirelInterstitialAd
 * attaches its handlers before it hands the object to a panel.
 */
namespace MirelAds;

/// <summary>How a panel tells its ad what the player sees and does.</summary>
public sealed class MirelAdCallback
{
    public event Action? OnAdPaid;
    public event Action? OnAdClicked;
    public event Action? OnAdImpressionRecorded;
    public event Action? OnAdFullScreenContentOpened;
    public event Action? OnAdFullScreenContentClosed;
    public event Action<AdError>? OnAdFullScreenContentFailed;

    [Spare]
    public void AdPaid() => OnAdPaid?.Invoke();

    public void AdClicked() => OnAdClicked?.Invoke();

    public void AdImpressionRecorded() => OnAdImpressionRecorded?.Invoke();

    public void AdFullScreenContentOpened() => OnAdFullScreenContentOpened?.Invoke();

    public void AdFullScreenContentClosed() => OnAdFullScreenContentClosed?.Invoke();

    public void AdFullScreenContentFailed(AdError error) => OnAdFullScreenContentFailed?.Invoke(error);
}
