namespace yxMobile;

/// <summary>Which ads the player can watch for a reward, and how far each is.</summary>
public sealed class RewardAdDataMap
{
    public const int FLAG_NONE = 0, FLAG_SHOP_BADGE = 1;

    public readonly Dictionary<GameDataSet.RewardAdType, RewardAdDataSet> m_rewardAdDataMap = [];

    private bool m_shopBadge;

    /// <summary>The menu marks the shop.</summary>
    public bool isShopBadge => m_shopBadge;

    public RewardAdDataSet? GetRewardAdData(GameDataSet.RewardAdType rewardAdType) => m_rewardAdDataMap.GetValueOrDefault(rewardAdType);

    /// <summary>Another one of the same type goes.</summary>
    public void AddRewardAdData(GameDataSet.RewardAdType rewardAdType, RewardAdDataSet data) => m_rewardAdDataMap[rewardAdType] = data;

    /// <returns>False when there is nothing to read.</returns>
    public bool Parse(BinaryAdapter binAdp)
    {
        const int leastType = 25;
        if (binAdp.leftSize() < 1)
        {
            return false;
        }
        BinaryAdapter.ChunkBlock chunk = binAdp.chunkBlockStart();
        m_shopBadge = (binAdp.readInt32() & FLAG_SHOP_BADGE) != 0;
        for (int left = binAdp.readCount(leastType); left > 0; left--)
        {
            binAdp.skipInt32(); // the size of the record, which has no end of its own
            RewardAdDataSet data = RewardAdDataSet.Read(binAdp);
            AddRewardAdData(data.m_rewardAdType, data);
        }
        chunk.end();
        return true;
    }
}
