/*
 * Takes the character off the waiting list and answers 0, or -1 when it had no entry, as after its
 * party has set out.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player no longer wants to be matched.</summary>
public sealed class MatchWithdrawRequest : IGameRequest
{
    public int Id => CL_PARTY_MATCHING_WITHDRAW_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        bool hasWaited = player.World.Feature<MatchMaking>().Withdraw(player.Here);
        player.Send(SV_PARTY_MATCHING_WITHDRAW_RESULT, to => to.Number("result", hasWaited ? 0 : -1));
    }
}
