/*
 * Answers with the whole challenge table, closed challenges included, and marks for each one
 * whether the character has beaten it, by the victories that MatchMaking keeps in the character's
 * state.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player wants to see what one can be matched for.</summary>
public sealed class ChallengeListRequest : IGameRequest
{
    public int Id => CL_PARTY_MATCHING_AREA_LIST_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        // Read for its check alone: both bounds are 0, and the value is not used.
        fields.Number("mode", 0, 0);
        MatchMaking.Victories victories = player.Here.State<MatchMaking.Victories>();
        player.Send(SV_PARTY_MATCHING_AREA_LIST_RESULT, to => to
            .Number("result", 0)
            .Short("count", Challenge.All.Count)
            .Each("challenges", Challenge.All, (each, one) => each
                .Number("id", one.Id)
                .Text16("name", one.Name)
                .Short("level", one.Level)
                .Number("map", one.Map)
                .Text16("text", one.Text)
                .Flag("open", one.IsOpen)
                .Flag("beaten", victories.Has(one))));
    }
}
