/*
 * Lets the player into the recruitment named by its id, after checks in a fixed order of which the
 * first failure decides the result. A refused player gets the answer alone; an accepted one gets
 * answer and response, and is joined after both.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player wants to come along.</summary>
public sealed class RecruitJoinRequest : IGameRequest
{
    private const int Ok = 0, Refused = -2, WrongPassword = -3, Ended = -4;

    public int Id => CL_PARTY_RECRUIT_JOIN_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        int id = fields.Number("recruitment");
        string password = fields.Text("password");
        Character me = player.Here;
        Recruitments all = player.World.Feature<Recruitments>();
        Recruitment? recruitment = all.Find(id);
        // Null and closed ones stop here, before anything else is read from them. The password
        // comes last: a player of level 9 where 10 is the least gets Refused, whatever password
        // was sent.
        int result = recruitment is not { IsOpen: true } ? Ended
            : recruitment.IsFull || all.Of(me) is not null || Party.Of(me) is not null
                || me.Level < recruitment.Terms.LeastLevel || me.Level > recruitment.Terms.MostLevel ? Refused
            : recruitment.Terms.Password != password ? WrongPassword
            : Ok;
        player.Send(SV_PARTY_RECRUIT_JOIN_REQUEST_ANSWER, to => to.Number("result", result).Number("recruitment", id));
        if (result == Ok)
        {
            player.Send(SV_PARTY_RECRUIT_JOIN_RESPONSE, to => to.Number("result", Ok).Number("recruitment", id).Flag("owner", false));
            all.Join(recruitment!, me);
        }
    }
}
