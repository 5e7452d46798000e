using static orvParty.PartyRecruitManager;

namespace orvParty;

/// <summary>What a party is looked for, and whom it suits: the common part of a recruitment and of a search.</summary>
public abstract class RecruitConditions
{
    public string m_recruitName = "";
    public int m_lvFilterMin;
    public int m_lvFilterMax;
    public RecruitType m_recruitType;
    public int m_zoneId;
    public string m_zoneName = "";
    public int m_questId;
    public string m_questName = "";
    public int m_towerId;
    public string m_towerName = "";
    public RecruitConditionFlag m_recruitConditionFlags;

    /// <summary>The lowest level that the range may begin with.</summary>
    public int m_lvLimitMin = 1;

    /// <summary>The zone, the quest or the tower.</summary>
    internal int TargetId => IdFor(m_recruitType);

    public void SetConditionFlag(RecruitConditionFlag flag, bool enable) =>
        m_recruitConditionFlags = enable ? m_recruitConditionFlags | flag : m_recruitConditionFlags & ~flag;

    public bool IsConditionFlag(RecruitConditionFlag flag) => (m_recruitConditionFlags & flag) != 0;

    /// <returns>0 when it is of another type.</returns>
    internal int IdFor(RecruitType type) => type != m_recruitType ? 0 : type switch
    {
        RecruitType.RECRUIT_TYPE_ZONE => m_zoneId,
        RecruitType.RECRUIT_TYPE_QUEST => m_questId,
        RecruitType.RECRUIT_TYPE_TOWER => m_towerId,
        _ => 0,
    };

    /// <summary>Names of targets stay, and so do ids of other types.</summary>
    protected void CopyConditions(RecruitConditions from)
    {
        m_recruitName = from.m_recruitName;
        m_recruitType = from.m_recruitType;
        m_recruitConditionFlags = from.m_recruitConditionFlags;
        m_lvFilterMin = from.m_lvFilterMin;
        m_lvFilterMax = from.m_lvFilterMax;
        m_zoneId = from.m_recruitType == RecruitType.RECRUIT_TYPE_ZONE ? from.m_zoneId : m_zoneId;
        m_questId = from.m_recruitType == RecruitType.RECRUIT_TYPE_QUEST ? from.m_questId : m_questId;
        m_towerId = from.m_recruitType == RecruitType.RECRUIT_TYPE_TOWER ? from.m_towerId : m_towerId;
    }
}
