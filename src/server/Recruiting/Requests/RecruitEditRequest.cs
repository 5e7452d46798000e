/*
 * Replaces the terms of a recruitment that the player owns, opens it again and sets its beginning
 * to now. The new terms must pass the same check as those of a new recruitment.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The owner changes the settings, or looks for members again.</summary>
public sealed class RecruitEditRequest : IGameRequest
{
    private const int Ok = 0, Error = -1;

    public int Id => CL_PARTY_RECRUIT_EDIT_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        int id = fields.Number("recruitment");
        RecruitTerms terms = RecruitTerms.ReadWithTexts(ref fields);
        Recruitment? own = player.World.Feature<Recruitments>().Find(id);
        // An unknown id gives a null owner, which is not the player, so it ends as Error and own
        // cannot be null further down. Once Departs is set, edits are refused.
        int result = own?.Owner != player.Here || own.Departs is not null ? Error : RecruitStartRequest.Check(terms, player.Here);
        player.Send(SV_PARTY_RECRUIT_EDIT_REQUEST_ANSWER, to => to.Number("result", result).Number("recruitment", id));
        if (result == Ok)
        {
            (own!.Terms, own.IsOpen, own.Begun) = (terms, true, DateTimeOffset.UtcNow);
            player.Send(SV_PARTY_RECRUIT_EDIT_RESPONSE, to => to.Number("result", Ok).Number("recruitment", id));
            Recruitments.Tell(own);
        }
    }
}
