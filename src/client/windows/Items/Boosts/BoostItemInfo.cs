namespace yxMobile;

/// <summary>All items that work together with others.</summary>
public sealed class BoostItemInfo
{
    private readonly Dictionary<int, BoostItemDataSet> _byItem = [];

    /// <summary>As the server told of them.</summary>
    public readonly List<BoostItemDataSet> m_list = [];

    public BoostItemDataSet? get(int itemId) => _byItem.GetValueOrDefault(itemId);

    public void clear()
    {
        _byItem.Clear();
        m_list.Clear();
    }

    public void add(BoostItemDataSet data)
    {
        _byItem[data.itemId] = data;
        m_list.Add(data);
    }
}
