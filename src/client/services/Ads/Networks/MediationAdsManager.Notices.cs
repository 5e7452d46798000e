/*
 * Passes each notice of the mediation service to the receiver held for that kind of ad. OnNotice
 * is the way in: it drops a notice that fits no held receiver, calls the method that matches the
 * event, and shows a rewarded ad once it is loaded. A failure or a close then goes through the
 * Finish methods, which let go of the receiver. Notices may come on any thread, so receivers must
 * do their own switching.
 */
namespace yxMobile;

/// <summary>What the service tells of its ads. Whatever nobody waits for is passed over.</summary>
public sealed partial class MediationAdsManager
{
    public void FinishInterstitialAd(string responseId)
    {
        // Emptied before the callbacks run, so a second call finds null and tells nobody, and a
        // receiver set meanwhile is not wiped.
        RewardedAdDelegate? over = m_interstitialAdDelegate;
        m_interstitialAdDelegate = null;
        Finish(over, responseId);
    }

    public void FinishRewardedAd(string responseId)
    {
        RewardedAdDelegate? over = m_rewardedAdDelegate;
        m_rewardedAdDelegate = null;
        Finish(over, responseId);
    }

    private static void Finish(RewardedAdDelegate? over, string responseId)
    {
        over?.OnDestoryed();
        over?.OnShowFinished(responseId, over.m_rewardAdType, over.m_adTransactionId);
    }

    private static string CreateAdResponseId(string adUnitId, INetworkAd adInfo) => $"{adUnitId}_{adInfo.CreativeId}";

    private void OnNotice(AdMediation.Notice notice)
    {
        bool isRewarded = notice.Kind == AdKind.Rewarded;
        if (!isRewarded && notice.What is MediationEvent.Loaded or MediationEvent.LoadFailed)
        {
            m_isInterstitialAdLoading = false; // whoever waits for it: the way into the next zone does
        }
        if ((isRewarded ? m_rewardedAdDelegate : m_interstitialAdDelegate) is not { } to || to.m_adUnitId != notice.AdUnitId)
        {
            return;
        }
        // A notice without an ad falls back on the id stored at Loaded; with one, unit u1 and
        // creative 7 give u1_7.
        string id = notice.Ad is { } ad ? CreateAdResponseId(notice.AdUnitId, ad) : to.m_adResponseId;
        (GameDataSet.RewardAdType type, string transaction) = (to.m_rewardAdType, to.m_adTransactionId);
        switch (notice.What)
        {
            case MediationEvent.Loaded:
                to.m_adResponseId = id;
                if (isRewarded)
                {
                    ShowRewardedAd(notice.AdUnitId, notice.Ad!);
                }
                break;
            case MediationEvent.Displayed:
                to.OnOpend(id, type, transaction);
                break;
            case MediationEvent.Clicked:
                to.OnAdClicked(id, type, transaction);
                break;
            case MediationEvent.RevenuePaid:
                to.OnAdPaid(id, type, transaction);
                break;
            case MediationEvent.ReceivedReward:
                // The type's name and a fixed 1, such as MKX and 1, because
                // SendRewardAdEventDelegate ignores a reward with an empty type or amount 0.
                to.OnRewarded(id, type, transaction, new(type.ToString(), 1));
                break;
            case MediationEvent.LoadFailed:
                to.OnFailed(id, type, transaction, RewardedAdDelegate.FailedType.Load, "ad failed to load", notice.Message);
                break;
            case MediationEvent.DisplayFailed:
                to.OnFailed(id, type, transaction, RewardedAdDelegate.FailedType.Diaplay, "ad failed to display", notice.Message);
                break;
            case MediationEvent.Hidden:
                to.OnClosed(id, type, transaction);
                break;
        }
        // Must follow the switch: OnShowFinished hands the reports over, and this event's own has
        // to be among them.
        if (notice.What is MediationEvent.LoadFailed or MediationEvent.DisplayFailed or MediationEvent.Hidden)
        {
            (isRewarded ? (Action<string>)FinishRewardedAd : FinishInterstitialAd)(id);
        }
    }
}
