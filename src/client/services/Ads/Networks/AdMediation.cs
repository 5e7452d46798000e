/*
 * Loads ads through AdNetwork, keeps the newest for each kind and unit, and turns every event of
 * an ad into a Notice for told. Load stores the ad and attaches its handlers before it tells
 * Loaded, so the listener can show it at once. Callers check IsReady before Show.
 */
using System.Collections.Concurrent;

namespace yxMobile;

/// <summary>Keeps the loaded ads by their units, and tells of all of them in one place. Any thread.</summary>
internal sealed class AdMediation(Action<AdMediation.Notice> told)
{
    private readonly ConcurrentDictionary<(AdKind, string), INetworkAd> _loaded = new();

    public void Load(AdKind kind, string adUnitId) => AdNetwork.Load(kind, adUnitId, (ad, error) =>
    {
        if (ad is null)
        {
            // May be told before Load returns, as AdNetwork answers at once when it has no
            // service. An ad loaded earlier stays in place.
            told(new(kind, MediationEvent.LoadFailed, adUnitId, null, error?.GetMessage() ?? ""));
            return;
        }
        // The ad before is destroyed only now that its successor is here, as nothing else would
        // release it once replaced.
        if (_loaded.TryRemove((kind, adUnitId), out INetworkAd? before))
        {
            before.Destroy();
        }
        _loaded[(kind, adUnitId)] = ad;
        void Tell(MediationEvent what, string message = "") => told(new(kind, what, adUnitId, ad, message));
        ad.OnAdFullScreenContentOpened += () => Tell(MediationEvent.Displayed);
        ad.OnAdFullScreenContentFailed += failure => Tell(MediationEvent.DisplayFailed, failure?.GetMessage() ?? "");
        ad.OnAdClicked += () => Tell(MediationEvent.Clicked);
        ad.OnAdPaid += _ => Tell(MediationEvent.RevenuePaid);
        ad.OnRewarded += _ => Tell(MediationEvent.ReceivedReward);
        ad.OnAdFullScreenContentClosed += () => Tell(MediationEvent.Hidden);
        Tell(MediationEvent.Loaded);
    });

    public bool IsReady(AdKind kind, string adUnitId) => _loaded.TryGetValue((kind, adUnitId), out INetworkAd? ad) && ad.CanShowAd();

    /// <summary>
    /// Throws if no ad was loaded for this kind and unit.
    /// </summary>
    public void Show(AdKind kind, string adUnitId, string placement) => _loaded[(kind, adUnitId)].Show(placement);

    /// <param name="Ad">Null when none was loaded.</param>
    /// <param name="Message">Of a failure.</param>
    internal readonly record struct Notice(AdKind Kind, MediationEvent What, string AdUnitId, INetworkAd? Ad, string Message);
}
