namespace yxMobile;

/// <summary>Equipment is marked as new when it was acquired after the player last looked at its slot. Times are seconds since 1970.</summary>
public sealed partial class GameDataSet
{
    private const int AllEquipPoints = -1;

    /// <summary>By equip point, when the player last looked.</summary>
    private readonly Dictionary<int, long> m_armsTimeStampList = [], m_dressupTimeStampList = [];

    /// <summary>The equip points whose time is renewed when the item window closes.</summary>
    private readonly HashSet<int> m_updateArmsTimeStampList = [], m_updateDressupTimeStampList = [];

    /// <param name="equipPoint">-1 for all.</param>
    public void SetUpdateArmsTimeStampFlag(int equipPoint, bool isDressup)
    {
        HashSet<int> marked = MarkedEquipPoints(isDressup);
        if (equipPoint == AllEquipPoints)
        {
            marked.Clear();
        }
        marked.UnionWith(EquipPointsNamedBy(equipPoint));
    }

    /// <summary>Renews the times of all marked equip points.</summary>
    public void UpdateArmsTimeStamp()
    {
        foreach (bool isDressup in (ReadOnlySpan<bool>)[false, true])
        {
            foreach (int equipPoint in MarkedEquipPoints(isDressup).ToArray())
            {
                UpdateArmsTimeStamp(equipPoint, isDressup);
            }
            MarkedEquipPoints(isDressup).Clear();
        }
    }

    /// <summary>The player looks at it now. It stays marked, so its time is renewed once more.</summary>
    /// <param name="equipPoint">-1 for all.</param>
    public void UpdateArmsTimeStamp(int equipPoint, bool isDressup)
    {
        long now = JavaSystem.wallTimeMillis() / 1000;
        foreach (int point in EquipPointsNamedBy(equipPoint))
        {
            LastLooks(isDressup)[point] = now;
            MarkedEquipPoints(isDressup).Add(equipPoint);
        }
    }

    /// <param name="equipPoint">-1 for all.</param>
    /// <returns>The ids of what is new there, without the equipment that the own class wears.</returns>
    public List<long> GetNewArmsList(int equipPoint, bool isDressup) =>
    [
        .. ItemsWhere(item => IsNewArms(item, isDressup))
            .Where(item => equipPoint == AllEquipPoints || item.getSrcEquipPoint() == equipPoint)
            .Where(item => isDressup || !item.isEquipedClass(m_myStatus.GetClassBit()))
            .Select(static item => item.lItemId),
    ];

    /// <summary>Whether <see cref="GetNewArmsList"/> has any for all slots. Every frame asks, so it allocates nothing.</summary>
    public bool HasNewArms(bool isDressup)
    {
        foreach (ItemDataSet item in BoxItems)
        {
            if (IsNewArms(item, isDressup) && (isDressup || !item.isEquipedClass(m_myStatus.GetClassBit())))
            {
                return true;
            }
        }
        return false;
    }

    public bool IsNewArms(ItemDataSet ids, bool isDressup) =>
        ids.isCategoryEquip()
        && ids.isDressUpFlagComp() == isDressup
        && LastLooks(isDressup).TryGetValue(ids.getSrcEquipPoint(), out long lastLook)
        && lastLook < ids.nTimestamp;

    private static IEnumerable<int> EquipPointsNamedBy(int equipPoint) =>
        Enumerable.Range(1, ITEM_EQUIP_SLOT_SETUP).Where(point => equipPoint == AllEquipPoints || point == equipPoint);

    private Dictionary<int, long> LastLooks(bool isDressup) => isDressup ? m_dressupTimeStampList : m_armsTimeStampList;

    private HashSet<int> MarkedEquipPoints(bool isDressup) => isDressup ? m_updateDressupTimeStampList : m_updateArmsTimeStampList;
}
