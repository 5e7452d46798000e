/*
 * Puts the player into the first recruitment that fits the wanted terms, or begins a new one when
 * none does. A player who already has a recruitment or a party, or whose terms lead to no goal,
 * gets only the refusal. Otherwise the response goes out before the player is joined or the new
 * recruitment is told.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The server finds a party for the player, or begins one.</summary>
public sealed class RecruitAutoJoinRequest : IGameRequest
{
    private const int Ok = 0, Refused = -2;

    public int Id => CL_PARTY_RECRUIT_AUTO_JOIN_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        RecruitTerms wanted = RecruitTerms.Read(ref fields);
        Character me = player.Here;
        Recruitments all = player.World.Feature<Recruitments>();
        int result = all.Of(me) is not null || Party.Of(me) is not null || wanted.GoalIn(player.World) is null ? Refused : Ok;
        player.Send(SV_PARTY_RECRUIT_AUTO_JOIN_REQUEST_ANSWER, to => to.Number("result", result));
        if (result != Ok)
        {
            return;
        }
        // A recruitment with a password is passed over here, and the level bounds count as inside
        // the range.
        Recruitment? found = all.All.FirstOrDefault(one => one is { IsOpen: true, IsFull: false, Terms.Password: "" } && one.Suits(wanted, "")
            && me.Level >= one.Terms.LeastLevel && me.Level <= one.Terms.MostLevel);
        // The widest level range is set, so the new recruitment turns nobody away by level.
        Recruitment chosen = found ?? all.Begin(me, wanted with { LeastLevel = 1, MostLevel = Character.HighestLevel });
        player.Send(SV_PARTY_RECRUIT_AUTO_JOIN_RESPONSE, to => to
            .Number("result", Ok)
            .Number("recruitment", chosen.Id)
            .Flag("owner", found is null)
            .Number("options", 0));
        if (found is not null)
        {
            all.Join(found, me);
        }
        else
        {
            Recruitments.Tell(chosen);
        }
    }
}
