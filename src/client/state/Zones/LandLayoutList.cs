namespace yxMobile;

/// <summary>All placements on a player's land, in the order received.</summary>
public sealed class LandLayoutList
{
    private readonly List<LandLayoutDataSet> m_list = [];

    public List<LandLayoutDataSet> layoutList => m_list;

    public void Add(LandLayoutDataSet layout) => m_list.Add(layout);
}
