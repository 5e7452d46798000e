using static orvParty.PartyRecruitManager;

namespace orvParty;

/// <summary>Everything about one recruitment. The form edits the settings in one of its own.</summary>
public sealed class RecruitDetailInfo : RecruitConditions
{
    public int m_recruitId;
    public string m_recruitNumber = "";

    /// <summary>With the colour codes of labels.</summary>
    public string m_towerInfo = "";

    public int m_warpZoneId;
    public string m_comment = "";
    public string m_password = "";

    /// <summary>The leader of the party; it may be another one than who began the recruitment.</summary>
    public int m_leaderId;

    public int m_ownerId;
    public string m_ownerName = "";
    public string m_ownerNameId = "";

    /// <summary>Local time, as the other one; <see cref="DateTime.MinValue"/> while it is not set.</summary>
    public DateTime m_startTime;

    /// <summary>0 for no limit.</summary>
    public int m_timeoutSec;

    /// <summary>When the group departs.</summary>
    public DateTime m_warpStartTime;

    public RecruitState m_recruitState;
    public bool m_enableInvite;
    public bool m_enableWarp;
    public bool m_ownerReady;
    public bool m_warpReady;
    public bool m_warped;
    public QuestState m_questState;
    public PartyRecruitMemberDataSet[] m_members = [];

    public RecruitDetailInfo() => m_recruitConditionFlags = RecruitConditionFlag.RECRUIT_CONDITION_FLAG_ANYONE_OK;

    public bool IsWarpSet => m_warpStartTime != DateTime.MinValue;

    /// <summary>Takes over the settings that the form has.</summary>
    public void copyEditFrom(RecruitDetailInfo info)
    {
        CopyConditions(info);
        m_comment = info.m_comment;
        m_password = info.m_password;
    }

    /// <param name="version">Each one has a few fields more.</param>
    /// <param name="isWhole">False when the message ends too early.</param>
    internal static RecruitDetailInfo Read(BinaryAdapter body, int version, out bool isWhole)
    {
        var info = new RecruitDetailInfo();
        info.m_recruitId = body.readInt32();
        info.m_recruitName = body.readString8S();
        info.m_recruitNumber = body.readString8S();
        info.m_leaderId = body.readInt32();
        info.m_ownerId = body.readInt32();
        info.m_ownerName = body.readString8S();
        info.m_ownerNameId = body.readString8S();
        info.m_lvFilterMin = body.readInt8();
        info.m_lvFilterMax = body.readInt8();
        info.m_recruitType = (RecruitType)body.readInt8();
        info.m_questId = body.readInt32();
        info.m_questName = body.readString8S();
        info.m_zoneId = body.readInt32();
        info.m_zoneName = body.readString8S();
        info.m_towerId = body.readInt32();
        info.m_towerName = body.readString8S();
        info.m_towerInfo = FormatTextCodeToUICode.ConvertToUICode(body.readString16S());
        info.m_recruitConditionFlags = (RecruitConditionFlag)body.readInt32();
        info.m_comment = body.readString8S();
        info.m_password = body.readString8S();
        info.m_startTime = ReadTime(body);
        info.m_timeoutSec = body.readInt32();
        info.m_warpStartTime = ReadTime(body);
        info.m_enableInvite = body.readInt8() == 1;
        info.m_enableWarp = body.readInt8() == 1;
        if (version >= 2)
        {
            info.m_ownerReady = body.readInt8() == 1;
            info.m_warpReady = body.readInt8() == 1;
        }
        if (version >= 3)
        {
            info.m_warped = body.readInt8() == 1;
            info.m_questState = (QuestState)body.readInt8();
            info.m_warpZoneId = body.readInt32();
        }
        info.m_recruitState = (RecruitState)body.readInt8();
        PartyRecruitMemberDataSet[]? members = body.ReadList(body.readInt8(), one => PartyRecruitMemberDataSet.Read(one, version));
        info.m_members = members ?? [];
        isWhole = members is not null;
        return info;
    }

    private static DateTime ReadTime(BinaryAdapter body) => body.readInt32() is >= 1 and var seconds ? Utilzq3d.FromUnixTime(seconds) : DateTime.MinValue;
}
