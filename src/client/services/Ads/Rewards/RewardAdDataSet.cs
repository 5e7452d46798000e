/*
 * Reads one kind of reward ad from binary data and then follows its ads from status to status.
 * Read fills the counts and the list. The update methods find an ad by its transaction id through
 * Change, which moves it only from the status it must have: ENABLED to REWARD_AVAILABLE or
 * FINISHED, and REWARD_AVAILABLE to REWARDED. A step that is accepted also sets the matching count
 * of the set, but leaves the status of the set as it is.
 */
namespace yxMobile;

/// <summary>Ads of one kind: one for each time that the player may watch.</summary>
public sealed class RewardAdDataSet
{
    public GameDataSet.RewardAdType m_rewardAdType;
    public GameDataSet.RewardAdAppStatus m_appStatus;

    /// <summary>Watched, rewarded, and offered.</summary>
    public int m_watchCount, m_rewardedCount, m_listMax;
    /// <summary>
    /// GetRewardData goes by the place in this list, count 1 being index 0, and does not look at
    /// m_count, so the order of reading has to stay.
    /// </summary>
    public readonly List<RewardData> m_rewardDataList = [];

    /// <param name="count">The first is 1.</param>
    /// <returns>Null when there are fewer.</returns>
    public RewardData? GetRewardData(int count) => m_rewardDataList.ElementAtOrDefault(count - 1);

    /// <summary>The reward can be fetched.</summary>
    /// <returns>False when that ad does not wait for it.</returns>
    public bool updateAppStatusToRewardAvailable(string transactionId) => Watched(transactionId, GameDataSet.RewardAdAppStatus.REWARD_AVAILABLE);

    /// <summary>There is no reward to fetch.</summary>
    public bool updateAppStatusToFinished(string transactionId) => Watched(transactionId, GameDataSet.RewardAdAppStatus.FINISHED);

    public bool updateAppStatusToRewarded(string transactionId)
    {
        if (Change(transactionId, GameDataSet.RewardAdAppStatus.REWARD_AVAILABLE, GameDataSet.RewardAdAppStatus.REWARDED) is not { } ad)
        {
            return false;
        }
        // Taken over from the ad and not added up: the reward of the ad with m_count 3 makes this
        // 3, whatever it was before.
        m_rewardedCount = ad.m_count;
        return true;
    }

    internal static RewardAdDataSet Read(BinaryAdapter body)
    {
        // The initializers run in the order written, which is the order of the values in the data;
        // moving one would shift all that follow.
        var data = new RewardAdDataSet { m_rewardAdType = (GameDataSet.RewardAdType)body.readInt32(), m_watchCount = body.readInt32(), m_rewardedCount = body.readInt32() };
        data.m_listMax = body.readInt32();
        data.m_appStatus = (GameDataSet.RewardAdAppStatus)body.readInt32();
        for (int left = body.readInt8(); left > 0; left--)
        {
            BinaryAdapter.ChunkBlock chunk = body.chunkBlockStart();
            var ad = new RewardData { m_count = body.readInt32(), m_appStatus = (GameDataSet.RewardAdAppStatus)body.readInt32(), m_adUnitId = body.readSz2(), m_adTransactionId = body.readSz2() };
            ad.m_name = body.readSz2();
            ad.m_money = body.readInt64();
            // The explanation may be absent at the end of a record. With nothing left in the chunk
            // it stays empty, instead of being read out of the next ad.
            ad.m_rewardExplain = chunk.leftDataSize >= 1 ? body.readSz2() : "";
            chunk.end();
            data.m_rewardDataList.Add(ad);
        }
        return data;
    }

    private bool Watched(string transactionId, GameDataSet.RewardAdAppStatus to)
    {
        if (Change(transactionId, GameDataSet.RewardAdAppStatus.ENABLED, to) is not { } ad)
        {
            return false;
        }
        m_watchCount = ad.m_count;
        return true;
    }

    private RewardData? Change(string transactionId, GameDataSet.RewardAdAppStatus from, GameDataSet.RewardAdAppStatus to)
    {
        RewardData? ad = m_rewardDataList.Find(ad => ad.m_adTransactionId == transactionId);
        // An unknown id gives null here, which differs from any status, so it is refused in the
        // same way as an ad that is at another step.
        if (ad?.m_appStatus != from)
        {
            return null;
        }
        ad.m_appStatus = to;
        return ad;
    }

    /// <summary>One ad.</summary>
    public sealed class RewardData
    {
        /// <summary>Of the reward.</summary>
        public string m_name = "", m_rewardExplain = "";

        /// <summary>The first is 1.</summary>
        public int m_count;
        public string m_adUnitId = "", m_adTransactionId = "";
        public GameDataSet.RewardAdAppStatus m_appStatus;
        public long m_money;
    }
}
