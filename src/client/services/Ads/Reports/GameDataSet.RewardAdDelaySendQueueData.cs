/*
 * Holds one report about an ad until the connection can take it, then turns it into the matching
 * server request. The kind given at construction decides which fields carry meaning and which
 * request Send makes. SendRewardAdEventDelegate creates the reports and numbers them under its
 * lock; SendOnMapRewardAdDelayList sorts them by that number and calls Send on each.
 */
namespace yxMobile;

public sealed partial class GameDataSet
{
    public enum RewardAdDelaySendQueueType
    {
        Started, Finished, Event
    }

    /// <summary>One report to the server about an ad.</summary>
    public sealed class RewardAdDelaySendQueueData
    {
        public readonly RewardAdDelaySendQueueType m_queueType;
        public readonly RewardAdType m_rewardAdType;
        public readonly string m_transactionId, m_adResponseId;
        public readonly RewardAdEvent m_rewardAdEvent;
        /// <summary>
        /// Stays at the enum's zero value, FAILED, in a report that is not Finished, so read it
        /// only together with m_queueType.
        /// </summary>
        public readonly RewardAdFinishStatus m_finishStatus;

        /// <summary>Why it failed.</summary>
        public readonly string m_reason = "";

        /// <summary>When it happened, in Unix seconds.</summary>
        public readonly long m_eventTime;

        /// <summary>Its place among the reports of the same ad.</summary>
        public int m_orderNo;

        /// <summary>
        /// Leaves event, status and reason at their defaults, which suits Started; the other two
        /// constructors chain to it and add their own fields.
        /// </summary>
        public RewardAdDelaySendQueueData(RewardAdDelaySendQueueType queueType, RewardAdType rewardAdType, string transactionId, string adResponseId,
            long eventTime)
        {
            m_queueType = queueType;
            m_rewardAdType = rewardAdType;
            m_transactionId = transactionId;
            m_adResponseId = adResponseId;
            m_eventTime = eventTime;
        }

        public RewardAdDelaySendQueueData(RewardAdDelaySendQueueType queueType, RewardAdType rewardAdType, string transactionId, string adResponseId,
            RewardAdEvent rewardAdEvent, long eventTime) : this(queueType, rewardAdType, transactionId, adResponseId, eventTime) =>
            m_rewardAdEvent = rewardAdEvent;

        public RewardAdDelaySendQueueData(RewardAdDelaySendQueueType queueType, RewardAdType rewardAdType, string transactionId, string adResponseId,
            RewardAdFinishStatus finishStatus, string reason, long eventTime) : this(queueType, rewardAdType, transactionId, adResponseId, eventTime) =>
            (m_finishStatus, m_reason) = (finishStatus, reason);

        /// <summary>
        /// With null nothing is sent, and the report is not kept, since the caller clears its list
        /// afterwards. The stored time goes along, so a report that waited still tells when it
        /// happened.
        /// </summary>
        internal void Send(SendMessage? to)
        {
            switch (m_queueType)
            {
                case RewardAdDelaySendQueueType.Started:
                    to?.clientRewardAdWatchStartRequest(m_rewardAdType, m_transactionId, m_adResponseId, m_eventTime, m_orderNo, fromQueue: true);
                    break;
                case RewardAdDelaySendQueueType.Event:
                    to?.clientRewardAdWatchEventNotify(m_rewardAdType, m_transactionId, m_adResponseId, m_rewardAdEvent, m_eventTime, m_orderNo,
                        fromQueue: true);
                    break;
                case RewardAdDelaySendQueueType.Finished:
                    to?.clientRewardAdWatchFinishRequest(m_rewardAdType, m_transactionId, m_adResponseId, m_finishStatus, m_reason, m_eventTime,
                        m_orderNo, fromQueue: true);
                    break;
            }
        }
    }
}
