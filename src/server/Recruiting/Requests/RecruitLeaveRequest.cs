using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player does not come along after all.</summary>
public sealed class RecruitLeaveRequest() : OwnRecruitRequest(CL_PARTY_RECRUIT_LEAVE_REQUEST, SV_PARTY_RECRUIT_LEAVE_REQUEST_ANSWER, response: 0)
{
    protected override bool Do(Recruitments all, Recruitment own, Character me)
    {
        all.Leave(me);
        return true;
    }
}
