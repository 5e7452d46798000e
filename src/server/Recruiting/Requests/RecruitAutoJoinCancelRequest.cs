using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player does not want the server to look for a party any more.</summary>
public sealed class RecruitAutoJoinCancelRequest : IGameRequest
{
    public int Id => CL_PARTY_RECRUIT_AUTO_JOIN_CANCEL_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        fields.Number("only stops", 0, 1);
        player.Send(SV_PARTY_RECRUIT_AUTO_JOIN_CANCEL_REQUEST_ANSWER, static to => to.Number("unused", 0));
        player.Send(SV_PARTY_RECRUIT_AUTO_JOIN_CANCEL_RESPONSE, static to => to.Number("unused", 0));
    }
}
