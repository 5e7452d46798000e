/*
 * Reports each stage of a rewarded ad, from start through events and finish to the claim of the
 * reward, and asks for the status. The transaction id goes with every stage but the status
 * request. The methods keep no state and return whether the whole message went out, so the caller
 * can hold a report back and repeat it with fromQueue set.
 */
namespace yxMobile;

/// <summary>Ads that the player watched for a reward. Times are Unix seconds; reports that had to wait say so.</summary>
public sealed partial class SendMessage
{
    public bool clientRewardAdWatchStartRequest(GameDataSet.RewardAdType rewardAdType, string transactionId, string adResponseId,
        long eventTime, int orderNo, bool fromQueue) =>
        Begin(CL_REWARD_AD_WATCH_START_REQUEST).Int32((int)rewardAdType).Text(transactionId).Text(adResponseId).Int64(eventTime)
            .Byte(fromQueue).Byte(orderNo).SendSurely();

    /// <summary>
    /// The queue flag is written before orderNo, the reverse of the parameters. Only the low 8 bits
    /// of orderNo are sent, so 256 would arrive as 0.
    /// </summary>
    public bool clientRewardAdWatchEventNotify(GameDataSet.RewardAdType rewardAdType, string transactionId, string adResponseId,
        GameDataSet.RewardAdEvent rewardAdEvent, long eventTime, int orderNo, bool fromQueue) =>
        Begin(CL_REWARD_AD_WATCH_EVENT_NOTIFY).Int32((int)rewardAdType).Text(transactionId).Text(adResponseId).Int32((int)rewardAdEvent)
            .Int64(eventTime).Byte(fromQueue).Byte(orderNo).SendSurely();

    public bool clientRewardAdWatchFinishRequest(GameDataSet.RewardAdType rewardAdType, string transactionId, string adResponseId,
        GameDataSet.RewardAdFinishStatus finishStatus, string reason,
        long eventTime, int orderNo, bool fromQueue) =>
        Begin(CL_REWARD_AD_WATCH_FINISH_REQUEST).Int32((int)rewardAdType).Text(transactionId).Text(adResponseId).Int32((int)finishStatus)
            .Text(reason).Int64(eventTime).Byte(fromQueue).Byte(orderNo).SendSurely();

    /// <summary>
    /// Carries neither time nor order number; ad type and transaction id alone name the reward.
    /// </summary>
    public bool clientRewardAdWatchRewardRequest(GameDataSet.RewardAdType rewardAdType, string transactionId) =>
        Begin(CL_REWARD_AD_WATCH_REWARD_REQUEST).Int32((int)rewardAdType).Text(transactionId).SendSurely();

    public bool clientRewardAdStatusRequest() => Begin(CL_REWARD_AD_STATUS_REQUEST).SendSurely();
}
