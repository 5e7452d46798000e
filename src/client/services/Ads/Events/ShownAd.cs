namespace yxMobile;

/// <summary>Brings the events of one shown ad to its receiver. What they carry is fixed when the show begins. Any thread.</summary>
internal sealed class ShownAd
{
    private readonly IFullScreenAd _ad;
    private readonly RewardedAdDelegate _to;
    private readonly string _id, _transaction;
    private readonly GameDataSet.RewardAdType _type;

    private ShownAd(IFullScreenAd ad, RewardedAdDelegate to)
    {
        _ad = ad;
        _to = to;
        _id = to.m_adResponseId = ad.ResponseId;
        (_type, _transaction) = (to.m_rewardAdType, to.m_adTransactionId);
        ad.OnAdPaid += _ => _to.OnAdPaid(_id, _type, _transaction);
        ad.OnAdImpressionRecorded += () => _to.OnAdImpressionRecorded(_id, _type, _transaction);
        ad.OnAdClicked += () => _to.OnAdClicked(_id, _type, _transaction);
        ad.OnAdFullScreenContentOpened += () => _to.OnOpend(_id, _type, _transaction);
        ad.OnAdFullScreenContentClosed += () => _to.OnClosed(_id, _type, _transaction);
        ad.OnAdFullScreenContentFailed += error =>
        {
            string text = error?.ToString() ?? "error=null";
            _to.OnFailed(_id, _type, _transaction, RewardedAdDelegate.FailedType.Diaplay, text, text);
        };
    }

    /// <summary>An ad that is over when it was closed or has failed.</summary>
    public static void BindInterstitial(IFullScreenAd ad, RewardedAdDelegate to)
    {
        var shown = new ShownAd(ad, to);
        ad.OnAdFullScreenContentClosed += shown.Finish;
        ad.OnAdFullScreenContentFailed += _ => shown.Finish();
    }

    /// <summary>An ad whose reward may come after it was closed.</summary>
    public static void BindRewarded(IFullScreenAd ad, RewardedAdDelegate to)
    {
        var shown = new ShownAd(ad, to);
        ad.OnAdFullScreenContentFailed += _ => shown.Destroy();
    }

    /// <summary>There is nothing to show.</summary>
    public static void TellLoadFailed(RewardedAdDelegate to, LoadAdError? error)
    {
        const string none = "ad=null";
        to.OnFailed("", to.m_rewardAdType, to.m_adTransactionId, RewardedAdDelegate.FailedType.Load, error?.GetMessage() ?? none, error?.ToString() ?? none);
        to.OnDestoryed();
        to.OnShowFinished("", to.m_rewardAdType, to.m_adTransactionId);
    }

    private void Destroy()
    {
        _ad.Destroy();
        _to.OnDestoryed();
    }

    private void Finish()
    {
        Destroy();
        _to.OnShowFinished(_id, _type, _transaction);
    }
}
