namespace yxMobile;

/// <summary>
/// Hears what becomes of one load or one showing of an ad. The managers of all networks call it in the same order, on whatever thread the
/// network uses. This one takes no notice.
/// </summary>
public class RewardedAdDelegate
{
    /// <summary>The ad's place at its network; empty for none.</summary>
    public string m_adUnitId = "";

    /// <summary>Which of the day's ads this is, from 1; 0 where they are not counted.</summary>
    public readonly int m_adCount;
    public readonly GameDataSet.RewardAdType m_rewardAdType;

    /// <summary>The game server's name for this showing.</summary>
    public readonly string m_adTransactionId;

    /// <summary>The loaded ad, as its network names it.</summary>
    public string m_adResponseId = "";

    public RewardedAdDelegate(GameDataSet.RewardAdType rewardAdType, string adTransactionId) =>
        (m_rewardAdType, m_adTransactionId) = (rewardAdType, adTransactionId);

    public RewardedAdDelegate(string adUnitId, int adCount, GameDataSet.RewardAdType rewardAdType, string adTransactionId)
        : this(rewardAdType, adTransactionId) => (m_adUnitId, m_adCount) = (adUnitId, adCount);

    public enum FailedType
    {
        Unknown, Error, Load, Diaplay
    }

    /// <summary>The ad is about to cover the screen.</summary>
    public virtual void OnStartAd(string adResponseId, GameDataSet.RewardAdType rewardAdType, string transactionId)
    {
    }

    /// <summary>The ad has opened.</summary>
    public virtual void OnOpend(string adResponseId, GameDataSet.RewardAdType rewardAdType, string transactionId)
    {
    }

    /// <summary>The ad earned money.</summary>
    public virtual void OnAdPaid(string adResponseId, GameDataSet.RewardAdType rewardAdType, string transactionId)
    {
    }

    /// <summary>The network counted the showing.</summary>
    public virtual void OnAdImpressionRecorded(string adResponseId, GameDataSet.RewardAdType rewardAdType, string transactionId)
    {
    }

    public virtual void OnAdClicked(string adResponseId, GameDataSet.RewardAdType rewardAdType, string transactionId)
    {
    }

    public virtual void OnClosed(string adResponseId, GameDataSet.RewardAdType rewardAdType, string transactionId)
    {
    }

    /// <param name="errorString">Short.</param>
    /// <param name="errorDetail">All that the network tells; may be the same text.</param>
    public virtual void OnFailed(string adResponseId, GameDataSet.RewardAdType rewardAdType, string transactionId, FailedType failedType,
        string errorString, string errorDetail)
    {
    }

    public virtual void OnRewarded(string adResponseId, GameDataSet.RewardAdType rewardAdType, string transactionId, AdReward? reward)
    {
    }

    /// <summary>The manager has destroyed the ad.</summary>
    public virtual void OnDestoryed()
    {
    }

    /// <summary>Nothing more will come.</summary>
    public virtual void OnShowFinished(string adResponseId, GameDataSet.RewardAdType rewardAdType, string transactionId)
    {
    }
}
