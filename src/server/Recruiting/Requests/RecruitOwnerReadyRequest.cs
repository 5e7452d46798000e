/*
 * Gives the word to depart when the player is the owner and all are ready. In other cases Do
 * returns false, and the base class answers Refused and tells no news.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The owner gives the word to depart.</summary>
public sealed class RecruitOwnerReadyRequest()
    : OwnRecruitRequest(CL_PARTY_RECRUIT_OWNER_READY_REQUEST, SV_PARTY_RECRUIT_OWNER_READY_REQUEST_ANSWER, SV_PARTY_RECRUIT_OWNER_READY_RESPONSE)
{
    protected override bool Do(Recruitments all, Recruitment own, Character me)
    {
        if (own.Owner != me || !own.AllAreReady)
        {
            return false;
        }
        Recruitments.GiveWord(own);
        return true;
    }
}
