namespace yxMobile;

/// <summary>All items that can be used at once.</summary>
public sealed class BoostItemInfo
{
    private readonly Dictionary<int, BoostItemDataSet> m_hash = [];
    private readonly List<BoostItemDataSet> m_items = [];

    public BoostItemDataSet? this[int itemId] => m_hash.GetValueOrDefault(itemId);

    /// <returns>0 for an item that is not listed.</returns>
    [Spare]
    public int getPriority(int itemId) => this[itemId]?.priority ?? 0;

    /// <summary>In the order in which they were added.</summary>
    [Spare]
    public List<BoostItemDataSet>.Enumerator GetEnumerator() => m_items.GetEnumerator();

    public void clear()
    {
        m_hash.Clear();
        m_items.Clear();
    }

    public void add(BoostItemDataSet data)
    {
        m_hash[data.itemId] = data;
        m_items.Add(data);
    }
}
