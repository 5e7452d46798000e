/*
 * Plays one ad to its listeners. Show has a StandInAdView opened on the main thread, and the view
 * calls the Tell methods as the player acts. These raise the events through network.Tell, so
 * handlers run one call after another on the network's queue and not on the main thread. An ad can
 * be shown once.
 */
using System.Globalization;

namespace yxMobile;

/// <summary>An ad of <see cref="StandInAdNetwork"/>.</summary>
internal sealed class StandInAd(StandInAdNetwork network, AdKind kind, int number) : INetworkAd
{
    private bool _isUsed;

    public event Action<AdValue>? OnAdPaid;
    public event Action? OnAdClicked;
    public event Action? OnAdImpressionRecorded;
    public event Action? OnAdFullScreenContentOpened;
    public event Action? OnAdFullScreenContentClosed;
    public event Action<AdError?>? OnAdFullScreenContentFailed;
    public event Action<AdReward>? OnRewarded;

    public string ResponseId => $"stand-in {CreativeId}";

    public string CreativeId { get; } = number.ToString(CultureInfo.InvariantCulture);

    public bool CanShowAd() => !Volatile.Read(ref _isUsed);

    /// <summary>What is on the screen stays there until the player closes it.</summary>
    public void Destroy() => Volatile.Write(ref _isUsed, true);

    public void Show(string placement)
    {
        // Marked as used before the view opens, so CanShowAd is false at once, even while the
        // posted opening still waits.
        Destroy();
        MainThread.Post(() => StandInAdView.Open(this, kind));
    }

    public void TellOpened() => network.Tell(() =>
    {
        OnAdFullScreenContentOpened?.Invoke();
        OnAdImpressionRecorded?.Invoke();
        OnAdPaid?.Invoke(new());
    });

    public void TellClicked() => network.Tell(() => OnAdClicked?.Invoke());

    public void TellFailed() => network.Tell(() => OnAdFullScreenContentFailed?.Invoke(new("The player wanted it to fail.")));

    /// <param name="isWatched">To its end.</param>
    public void TellClosed(bool isWatched) => network.Tell(() =>
    {
        // The reward is told before the closing, so a handler of the closing already knows whether
        // there was one.
        if (isWatched)
        {
            OnRewarded?.Invoke(new("stand-in", 1));
        }
        OnAdFullScreenContentClosed?.Invoke();
    });
}
