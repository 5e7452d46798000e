/*
 * Closes the recruitment when its owner asks. For another member IsOpen keeps its value and Do
 * returns false, which the base class sends as Refused.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>No more members, please.</summary>
public sealed class RecruitStopRequest()
    : OwnRecruitRequest(CL_PARTY_RECRUIT_STOP_REQUEST, SV_PARTY_RECRUIT_STOP_REQUEST_ANSWER, SV_PARTY_RECRUIT_STOP_RESPONSE)
{
    protected override bool Do(Recruitments all, Recruitment own, Character me)
    {
        own.IsOpen &= own.Owner != me;
        return own.Owner == me;
    }
}
