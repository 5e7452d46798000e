/*
 * Begins a recruitment for the player and takes members of his party along. Check holds the rules
 * for the terms and serves the edit request too, while Answer adds the rules about the player.
 * Nothing is begun unless the result is Ok.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player looks for members.</summary>
public sealed class RecruitStartRequest : IGameRequest
{
    private const int Ok = 0, Error = -1, BadWordInName = -3, NotLeader = -17;

    /// <summary>To see what the client says about it.</summary>
    private const string BadWord = "darn";

    public int Id => CL_PARTY_RECRUIT_START_REQUEST;

    /// <returns>0 when these settings are fine.</returns>
    public static int Check(RecruitTerms terms, Character me) =>
        terms.GoalIn(me.Zone.World) is null || terms.LeastLevel > terms.MostLevel ? Error
        : terms.Name.En.Contains(BadWord, StringComparison.OrdinalIgnoreCase) ? BadWordInName
        : Ok;

    public void Answer(ref MessageFields fields, Player player)
    {
        RecruitTerms terms = RecruitTerms.ReadWithTexts(ref fields);
        Character me = player.Here;
        Recruitments all = player.World.Feature<Recruitments>();
        // The party is looked at first, so a member who does not lead it gets NotLeader even when
        // he has a recruitment already. A player without a party goes on to the other checks.
        int result = Party.Of(me) is { } party && party.Leader != me ? NotLeader : all.Of(me) is not null ? Error : Check(terms, me);
        player.Send(SV_PARTY_RECRUIT_START_REQUEST_ANSWER, to => to.Number("result", result));
        if (result != Ok)
        {
            return;
        }
        Recruitment begun = all.Begin(me, terms);
        // The first place in the party is taken to be the leader's, who came in through Begin, and
        // is skipped. Members who have a recruitment already stay out, so that nobody is in two.
        begun.Members.AddRange(Party.Of(me)?.Members.Skip(1).Where(member => all.Of(member) is null) ?? []);
        player.Send(SV_PARTY_RECRUIT_START_RESPONSE, to => to.Number("result", Ok).Number("recruitment", begun.Id));
        Recruitments.Tell(begun);
    }
}
