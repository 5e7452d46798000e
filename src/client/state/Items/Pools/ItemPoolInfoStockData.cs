namespace yxMobile;

/// <summary>How many of each item a pool still has.</summary>
public sealed class ItemPoolInfoStockData
{
    public string m_groupId = "";

    /// <summary>Local time.</summary>
    public DateTime m_getDate;
    public Dictionary<int, StockData> m_stockDataMap = [];

    public StockData? GetStockData(int itemSrcId) => m_stockDataMap.GetValueOrDefault(itemSrcId);

    /// <returns>One that can change without this.</returns>
    public ItemPoolInfoStockData Clone() => new()
    {
        m_groupId = m_groupId,
        m_getDate = m_getDate,
        m_stockDataMap = m_stockDataMap.ToDictionary(static entry => entry.Key, static entry => entry.Value.Clone()),
    };

    public sealed class StockData
    {
        public int m_itemSrcId;
        public long m_stock;

        /// <summary>More comes at a known time.</summary>
        public bool m_nextCharge;
        public DateTime m_nextChargeDateTime;

        public StockData Clone() => (StockData)MemberwiseClone();
    }
}
