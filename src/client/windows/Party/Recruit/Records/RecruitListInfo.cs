/*
 * Holds one row of the recruitment list, with the number of members in place of the members
 * themselves. Read fills it in the order of the message and takes no version, unlike
 * RecruitDetailInfo.Read. The ids of zone, quest and tower are all read, and the inherited
 * TargetId picks the one that m_recruitType names: for a quest with m_questId 12 it gives 12,
 * whatever the other two hold.
 */
using static orvParty.PartyRecruitManager;

namespace orvParty;

/// <summary>A party that looks for members, as the list shows it.</summary>
public sealed class RecruitListInfo : RecruitConditions
{
    public int m_recruitId;

    /// <summary>Given by the server, for players to tell each other.</summary>
    public string m_recruitNumber = "";

    public string m_comment = "";

    /// <summary>Only whether there is one matters.</summary>
    public string m_password = "";

    public string m_ownerName = "";
    public string m_ownerNameId = "";
    public bool m_enableInvite;
    public bool m_enableWarp;
    public int m_memberNum;

    /// <summary>
    /// Does not set m_lvLimitMin, which keeps its 1 from the base class.
    /// </summary>
    internal static RecruitListInfo Read(BinaryAdapter body)
    {
        var row = new RecruitListInfo();
        row.m_recruitId = body.readInt32();
        row.m_recruitName = body.readString8S();
        row.m_recruitNumber = body.readString8S();
        row.m_ownerName = body.readString8S();
        row.m_ownerNameId = body.readString8S();
        row.m_lvFilterMin = body.readInt8();
        row.m_lvFilterMax = body.readInt8();
        row.m_recruitType = (RecruitType)body.readInt8();
        row.m_questId = body.readInt32();
        row.m_questName = body.readString8S();
        row.m_zoneId = body.readInt32();
        row.m_zoneName = body.readString8S();
        row.m_towerId = body.readInt32();
        row.m_towerName = body.readString8S();
        // Follows the tower's name directly; RecruitDetailInfo has the tower's description between
        // them.
        row.m_recruitConditionFlags = (RecruitConditionFlag)body.readInt32();
        row.m_comment = body.readString8S();
        row.m_password = body.readString8S();
        row.m_enableInvite = body.readInt8() == 1;
        row.m_enableWarp = body.readInt8() == 1;
        row.m_memberNum = body.readInt8();
        return row;
    }
}
