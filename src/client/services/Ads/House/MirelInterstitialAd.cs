/*
 * Loads an ad, shows it through a panel and passes the panel's reports on as its own events. Load
 * has to succeed first; then Show works once, and Destroy takes away the panel and the files.
 * MakeCallback links the two sides. A panel that cannot be built is reported through
 * OnAdFullScreenContentFailed while Show still runs, so handlers belong on the ad before Show.
 */
using System.Collections;

namespace MirelAds;

/// <summary>An ad of the house over the whole screen. It can be shown once.</summary>
public sealed class MirelInterstitialAd : MirelBaseAd, IFullScreenAd
{
    /// <summary>
    /// True only from a successful load until the first Show or Destroy.
    /// </summary>
    private bool m_canShowAd;
    private MirelAdPanelBase? m_adPanel;

    private MirelInterstitialAd()
    {
    }

    public event Action<AdValue>? OnAdPaid;
    public event Action? OnAdClicked;
    public event Action? OnAdImpressionRecorded;
    public event Action? OnAdFullScreenContentOpened;
    public event Action? OnAdFullScreenContentClosed;
    public event Action<AdError?>? OnAdFullScreenContentFailed;

    public string ResponseId => GetResponseInfo().GetResponseId();

    /// <param name="adRequest">Nothing can be wished for yet.</param>
    /// <param name="onLoaded">Gets the ad, or why there is none.</param>
    public static void Load(string adUnitId, string adSrcJson, AdRequest adRequest, Action<MirelInterstitialAd?, LoadAdError?> onLoaded)
    {
        var ad = new MirelInterstitialAd();
        ad.Load(adSrcJson, error =>
        {
            // Set before onLoaded, so that the receiver may show the ad at once.
            ad.m_canShowAd = error is null;
            onLoaded(error is null ? ad : null, error);
        });
    }

    public bool CanShowAd() => m_canShowAd;

    public bool IsShow() => m_adPanel.Live();

    public void Show()
    {
        if (!m_canShowAd || m_srcData is not { } data)
        {
            return;
        }
        // Cleared before the steps that can fail: a failed attempt uses the ad up too, and a
        // second call returns above.
        m_canShowAd = false;
        MirelAdCallback callback = MakeCallback();
        Template? template = ZQResources.Load<Template>(ZQAdController.Path, true);
        if (template is null)
        {
            callback.AdFullScreenContentFailed(new($"Prefab not found '{ZQAdController.Path}'"));
        }
        else if (ZQUITools.OpenPrefab(ZQUITools.FindUIRoot(false), template, once: true, relayDepth: false) is not { } view)
        {
            callback.AdFullScreenContentFailed(new($"Failed to open prefab '{ZQAdController.Path}'"));
        }
        else if (view.Get<ZQAdController>() is not { } panel)
        {
            callback.AdFullScreenContentFailed(new($"Failed to get TestMirelAdPanel component '{ZQAdController.Path}'"));
        }
        else
        {
            // Stored before Init, so that a Destroy set off by a report during Init finds the
            // panel.
            m_adPanel = panel;
            panel.Init(VideoFilePath, new(data, MirelAdVideoSkipTypes.Specified, ZQAdInfo.EndScreen, Tones.AsDrawn, volume: 1, mute: false), callback);
        }
    }

    /// <summary>
    /// ShownAd calls this when the ad was closed or has failed, so it can run inside Show. Panel
    /// and data become null, and a repeated call finds nothing left to release.
    /// </summary>
    public void Destroy()
    {
        m_canShowAd = false;
        m_adPanel?.Destroy();
        m_adPanel = null;
        Dispose();
    }

    /// <summary>A showing without a panel.</summary>
    [Spare]
    public static IEnumerator DummySeq(MirelAdCallback callback)
    {
        // Opened comes after about 0.1 s, the impression at 0.2 s and closed at 3.2 s.
        yield return Wait.RealSeconds(0.1);
        callback.AdFullScreenContentOpened();
        yield return Wait.RealSeconds(0.1);
        callback.AdImpressionRecorded();
        yield return Wait.RealSeconds(3);
        callback.AdFullScreenContentClosed();
    }

    private MirelAdCallback MakeCallback()
    {
        var callback = new MirelAdCallback();
        // The lambdas read the ad's events when a report comes, so a handler added after this call
        // is heard too.
        callback.OnAdPaid += () => OnAdPaid?.Invoke(new());
        callback.OnAdClicked += () => OnAdClicked?.Invoke();
        callback.OnAdImpressionRecorded += () => OnAdImpressionRecorded?.Invoke();
        callback.OnAdFullScreenContentOpened += () => OnAdFullScreenContentOpened?.Invoke();
        callback.OnAdFullScreenContentClosed += () => OnAdFullScreenContentClosed?.Invoke();
        callback.OnAdFullScreenContentFailed += error => OnAdFullScreenContentFailed?.Invoke(error);
        return callback;
    }
}
