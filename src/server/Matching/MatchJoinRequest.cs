/*
 * Looks up the challenge by the id that the client sends, puts the character on MatchMaking's
 * waiting list, and answers 0, or -1 when nothing was joined.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player signs up for a challenge.</summary>
public sealed class MatchJoinRequest : IGameRequest
{
    public int Id => CL_PARTY_MATCHING_JOIN_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        fields.Number("mode", 0, 0);
        int id = fields.Number("challenge");
        // An unknown id and a closed challenge both give null here, thus the same -1.
        Challenge? challenge = Challenge.All.FirstOrDefault(one => one.Id == id && one.IsOpen);
        if (challenge is not null)
        {
            player.World.Feature<MatchMaking>().Join(player.Here, challenge);
        }
        player.Send(SV_PARTY_MATCHING_JOIN_RESULT, to => to.Number("result", challenge is null ? -1 : 0));
    }
}
