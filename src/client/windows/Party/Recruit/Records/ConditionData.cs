namespace orvParty;

/// <summary>What the player may look for a party for. The server sends it by itself.</summary>
public sealed class ConditionData
{
    public int m_conditionMask;
    public ConditionZoneInfo[] m_conditionZoneInfoList = [];
    public ConditionQuestInfo[] m_conditionQuestInfoList = [];
    public ConditionTowerInfo[] m_conditionTowerInfoList = [];

    /// <returns>The id, like the two below; 0 when it is not there.</returns>
    public int findZoneId(int id) => Array.Exists(m_conditionZoneInfoList, zone => zone.m_zoneId == id) ? id : 0;

    public int findQuestId(int id) => Array.Exists(m_conditionQuestInfoList, quest => quest.m_questId == id) ? id : 0;

    public int findTowerId(int id) => Array.Exists(m_conditionTowerInfoList, tower => tower.m_towerId == id) ? id : 0;

    /// <param name="before">A list that has not changed is not sent again.</param>
    /// <returns>Null when the message is damaged.</returns>
    internal static ConditionData? Read(BinaryAdapter body, ConditionData? before)
    {
        var data = new ConditionData();
        bool isWhole = true;
        body.skipInt32();
        data.m_conditionMask = body.readInt32();
        data.m_conditionZoneInfoList = ReadList(ConditionZoneInfo.Read, before?.m_conditionZoneInfoList);
        data.m_conditionQuestInfoList = ReadList(ConditionQuestInfo.Read, before?.m_conditionQuestInfoList);
        data.m_conditionTowerInfoList = ReadList(ConditionTowerInfo.Read, before?.m_conditionTowerInfoList);
        return isWhole && !body.IsCut ? data : null;

        T[] ReadList<T>(Func<BinaryAdapter, T> read, T[]? before)
        {
            if (body.readInt16s() is not (>= 0 and var count))
            {
                return before ?? [];
            }
            T[]? list = body.ReadList(count, read);
            isWhole &= list is not null;
            return list ?? [];
        }
    }
}
