/*
 * Hands the player to GetReady of the recruitment; the base class has matched the id before, and
 * sends the response and the news after.
 */
using static Wire.ProtocolIds;

namespace Server;

public sealed class RecruitMemberReadyRequest()
    : OwnRecruitRequest(CL_PARTY_RECRUIT_MEMBER_READY_REQUEST, SV_PARTY_RECRUIT_MEMBER_READY_REQUEST_ANSWER, SV_PARTY_RECRUIT_MEMBER_READY_RESPONSE)
{
    protected override bool Do(Recruitments all, Recruitment own, Character me)
    {
        own.GetReady(me);
        return true;
    }
}
