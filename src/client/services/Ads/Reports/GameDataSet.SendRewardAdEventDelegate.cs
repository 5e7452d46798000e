using System.Collections;
using System.Text.Json;

namespace yxMobile;

public sealed partial class GameDataSet
{
    /// <summary>
    /// Follows one ad for the game server. Each event becomes a report with its time; when the ad is over, the reports go to the main loop. Its
    /// events come on any thread, and whatever they do to the game is done on the main thread.
    /// </summary>
    public sealed partial class SendRewardAdEventDelegate : RewardedAdDelegate
    {
        /// <summary>Reports of this ad begin here, and leave a gap when they are handed over.</summary>
        private const int FirstOrderNo = 10, OrderNoGap = 20;

        /// <summary>Seconds in which a reward may follow an ad that was closed, and the end of the show an ad that is gone.</summary>
        private const float RewardDelay = 3, EndDelay = 1;

        private readonly Lock m_lock = new();
        private GameDataSet m_iGDS = null!;

        /// <summary>The main thread's; null for a receiver that was made on another one, which hears nothing.</summary>
        private TbxMainThreadDispatcher? m_context;

        // All below under the lock
        private List<RewardAdDelaySendQueueData> m_delaySendList = [];
        private int m_sendOrderNo = FirstOrderNo;
        private bool m_started, m_finished, m_isHandedOver;
        private RewardAdFinishStatus m_finishStatus;

        /// <param name="useThread">Keeps the connection alive while the ad is shown.</param>
        public SendRewardAdEventDelegate(RewardAdType type, string transactionId, bool useThread) : base(type, transactionId) => Initialize(useThread);

        /// <inheritdoc cref="SendRewardAdEventDelegate(RewardAdType, string, bool)"/>
        public SendRewardAdEventDelegate(string adUnitId, int adCount, RewardAdType type, string transactionId, bool useThread)
            : base(adUnitId, adCount, type, transactionId) => Initialize(useThread);

        /// <summary>The ad pays for something that the point store sells.</summary>
        private bool IsForStore => m_rewardAdType != RewardAdType.NONE && !isOnMapAdType(m_rewardAdType);

        private static long Now => JavaSystem.wallTimeMillis() / 1000;

        public override void OnStartAd(string adResponseId, RewardAdType rewardAdType, string transactionId)
        {
            if (m_context is null || !Begin())
            {
                return;
            }
            if (m_useThread)
            {
                StartThread();
            }
            AddDelaySendList(new(RewardAdDelaySendQueueType.Started, rewardAdType, transactionId, adResponseId, Now));
            m_context.Enqueue(() =>
            {
                InvalidInput();
                Attacks.stopAutoRun();
            });
        }

        public override void OnOpend(string adResponseId, RewardAdType rewardAdType, string transactionId) =>
            Report(adResponseId, rewardAdType, transactionId, RewardAdEvent.OPEND);

        public override void OnAdPaid(string adResponseId, RewardAdType rewardAdType, string transactionId) =>
            Report(adResponseId, rewardAdType, transactionId, RewardAdEvent.PAID);

        public override void OnAdImpressionRecorded(string adResponseId, RewardAdType rewardAdType, string transactionId) =>
            Report(adResponseId, rewardAdType, transactionId, RewardAdEvent.IMPRESSION_RECORDED);

        public override void OnAdClicked(string adResponseId, RewardAdType rewardAdType, string transactionId)
        {
            if (Report(adResponseId, rewardAdType, transactionId, RewardAdEvent.CLICKED))
            {
                m_context!.Enqueue(InvalidInput);
            }
        }

        public override void OnClosed(string adResponseId, RewardAdType rewardAdType, string transactionId)
        {
            if (Report(adResponseId, rewardAdType, transactionId, RewardAdEvent.CLOSED))
            {
                m_context!.Enqueue(InvalidInput);
                m_context.Enqueue(EndAfter(RewardDelay));
            }
        }

        public override void OnFailed(string adResponseId, RewardAdType rewardAdType, string transactionId, FailedType failedType,
            string errorString, string errorDetail)
        {
            RewardAdFinishStatus status = failedType == FailedType.Load ? RewardAdFinishStatus.FAILED_LOAD : RewardAdFinishStatus.FAILED;
            if (!Finish(adResponseId, rewardAdType, transactionId, status, errorDetail))
            {
                return;
            }
            m_context!.Enqueue(() =>
            {
                InvalidInput();
                if (!isOnMapAdType(rewardAdType))
                {
                    TellStore(transactionId, MessageOf(errorString));
                }
                else if (status == RewardAdFinishStatus.FAILED_LOAD)
                {
                    m_iGDS.setShowNextOnMapAd(false);
                }
            });
        }

        public override void OnRewarded(string adResponseId, RewardAdType rewardAdType, string transactionId, AdReward? reward)
        {
            if (reward is { Type.Length: > 0, Amount: not 0 } && Finish(adResponseId, rewardAdType, transactionId, RewardAdFinishStatus.REWARDED, ""))
            {
                m_context!.Enqueue(() =>
                {
                    InvalidInput();
                    TellStore(transactionId, "");
                });
            }
        }

        public override void OnDestoryed()
        {
            m_context?.Enqueue(StopThread);
            m_context?.Enqueue(EndAfter(EndDelay));
        }

        public override void OnShowFinished(string adResponseId, RewardAdType rewardAdType, string transactionId)
        {
            if (Finish(adResponseId, rewardAdType, transactionId, RewardAdFinishStatus.CLOSED, ""))
            {
                m_context!.Enqueue(() => TellStore(transactionId, ""));
            }
            m_context?.Enqueue(HandOver);
        }

        /// <summary>A manager that cannot begin says nothing, and the store would wait for ever.</summary>
        public void FailUnlessBegun() => m_context?.Enqueue(FailAfter(AdNetwork.Patience + EndDelay));

        /// <summary>Its place among the reports is the order in which they come.</summary>
        private void AddDelaySendList(RewardAdDelaySendQueueData report)
        {
            lock (m_lock)
            {
                report.m_orderNo = m_sendOrderNo++;
                m_delaySendList.Add(report);
            }
        }

        /// <summary>The network's text, or what its JSON says.</summary>
        private static string MessageOf(string error)
        {
            if (!error.StartsWith('{'))
            {
                return error;
            }
            try
            {
                return JsonSerializer.Deserialize<AdErrorJson>(error)?.Message ?? "";
            }
            catch (JsonException)
            {
                return "";
            }
        }

        private void Initialize(bool useThread)
        {
            m_iGDS = Game;
            m_context = TbxMainThreadDispatcher.Instance is { isMainThread: true } main ? main : null;
            m_useThread = useThread;
        }

        /// <summary>What was held down when the ad came is not released in the game.</summary>
        private void InvalidInput() => Walker.resetControl(false);

        /// <returns>False when it has begun already, or is over.</returns>
        private bool Begin()
        {
            lock (m_lock)
            {
                bool begins = !m_started && !m_finished;
                m_started |= begins;
                return begins;
            }
        }

        /// <returns>False when the ad is over already.</returns>
        private bool Report(string adResponseId, RewardAdType type, string transactionId, RewardAdEvent what)
        {
            lock (m_lock)
            {
                if (m_context is null || m_finished)
                {
                    return false;
                }
                AddDelaySendList(new(RewardAdDelaySendQueueType.Event, type, transactionId, adResponseId, what, Now));
                return true;
            }
        }

        /// <summary>The first end counts.</summary>
        private bool Finish(string adResponseId, RewardAdType type, string transactionId, RewardAdFinishStatus status, string reason)
        {
            lock (m_lock)
            {
                if (m_context is null || m_finished)
                {
                    return false;
                }
                (m_finished, m_finishStatus) = (true, status);
                AddDelaySendList(new(RewardAdDelaySendQueueType.Finished, type, transactionId, adResponseId, status, reason, Now));
                return true;
            }
        }

        private void TellStore(string transactionId, string message)
        {
            if (IsForStore)
            {
                m_iGDS.m_purchaseWindow.View?.NotifyAdPlayFinish(m_rewardAdType, transactionId, m_finishStatus, message);
            }
        }

        private void HandOver()
        {
            lock (m_lock)
            {
                addMainLoopRewardAdSendList(m_delaySendList);
                m_delaySendList = [];
                m_sendOrderNo += OrderNoGap;
                m_isHandedOver = true;
            }
        }

        /// <summary>Some networks never say that a show is over when the ad was broken off. Then it ends here.</summary>
        private IEnumerator EndAfter(float seconds)
        {
            yield return Wait.RealSeconds(seconds);
            if (m_started && !m_isHandedOver)
            {
                StopThread();
                OnShowFinished(m_adResponseId, m_rewardAdType, m_adTransactionId);
            }
        }

        private IEnumerator FailAfter(float seconds)
        {
            yield return Wait.RealSeconds(seconds);
            if (!m_started && !m_finished)
            {
                OnFailed(m_adResponseId, m_rewardAdType, m_adTransactionId, FailedType.Diaplay, "", "not begun");
                OnShowFinished(m_adResponseId, m_rewardAdType, m_adTransactionId);
            }
        }

        /// <summary>An error as networks write it.</summary>
        private sealed record AdErrorJson(string Message = "", string Domain = "", string Cause = "");
    }
}
