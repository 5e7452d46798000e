namespace drawLib;

/// <summary>From which level on an entry shows.</summary>
public sealed partial class MenuLimitInfo
{
    public bool load() => NotBuilt.Yet<bool>();

    private readonly Dictionary<int, MenuLimitData> m_hash = [];

    /// <summary>Null for a menu without a limit.</summary>
    public MenuLimitData? this[int id] => m_hash.GetValueOrDefault(id);

    public void add(MenuLimitData data) => m_hash[data.id] = data;
}
