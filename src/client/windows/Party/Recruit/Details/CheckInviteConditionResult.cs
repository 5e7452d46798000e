/*
 * Tells whether a player may join a recruitment, and if not, why. The detail window keeps the
 * result to enable its invite button and to word its info line. CheckInviteCondition does not
 * return NONE; the window sets that itself for members.
 */
using static orvParty.PartyRecruitManager;

namespace yxMobile;

/// <summary>Whether a player can join a recruitment.</summary>
public enum CheckInviteConditionResult
{
    /// <summary>The player belongs to it, or nothing is known yet.</summary>
    NONE,
    OK,
    NG_PARTY_MEMBER,
    NG_RECRUIT_MEMBER,
    NG_MEMBER_OVER,
    NG_CONDITION_ZONE,
    NG_CONDITION_TOWER,
    NG_CONDITION_OTHER,
    NG_LEVEL,
    NG_STOP,
}

public static class InviteConditions
{
    /// <returns>The first reason against it.</returns>
    public static CheckInviteConditionResult CheckInviteCondition(this RecruitDetailInfo data, int myLv, bool hasRecruit, bool isInParty)
    {
        if (hasRecruit)
        {
            return CheckInviteConditionResult.NG_RECRUIT_MEMBER;
        }
        if (data.m_recruitState != RecruitState.RECRUIT_STATE_REQUESTED)
        {
            return CheckInviteConditionResult.NG_STOP;
        }
        // A quest passes on to the checks below even when m_enableInvite is false.
        if (!data.m_enableInvite && data.m_recruitType != RecruitType.RECRUIT_TYPE_QUEST) // anybody may help with a quest
        {
            return data.m_recruitType switch
            {
                RecruitType.RECRUIT_TYPE_ZONE => CheckInviteConditionResult.NG_CONDITION_ZONE,
                RecruitType.RECRUIT_TYPE_TOWER => CheckInviteConditionResult.NG_CONDITION_TOWER,
                _ => CheckInviteConditionResult.NG_CONDITION_OTHER,
            };
        }
        // Both limits belong to the range: with 10 to 20, levels 10 and 20 pass while 9 and 21 do
        // not. A wrong level is told before a full recruitment, and that before the player's own
        // party.
        return myLv < data.m_lvFilterMin || myLv > data.m_lvFilterMax ? CheckInviteConditionResult.NG_LEVEL
            : data.m_members.Length >= MostMembers ? CheckInviteConditionResult.NG_MEMBER_OVER
            : isInParty ? CheckInviteConditionResult.NG_PARTY_MEMBER
            : CheckInviteConditionResult.OK;
    }
}
