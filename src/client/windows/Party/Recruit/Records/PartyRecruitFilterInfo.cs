namespace orvParty;

/// <summary>What the list is searched by: conditions, or a name alone.</summary>
public sealed class PartyRecruitFilterInfo : RecruitConditions
{
    public void copySearchFrom(PartyRecruitFilterInfo info)
    {
        CopyConditions(info);
        m_questName = info.m_questName;
        m_zoneName = info.m_zoneName;
        m_towerName = info.m_towerName;
    }
}
