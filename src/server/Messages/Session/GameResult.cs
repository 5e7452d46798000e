using static Wire.ProtocolIds;

namespace Server;

/// <summary>What the player has earned today, for the diary at the end.</summary>
public sealed class GameResult : IGameRequest
{
    public int Id => CL_GAME_RESULT_REQUEST;

    public void Answer(ref MessageFields fields, Player player) => player.Send(SV_GAME_RESULT_NOTIFY, static to => to
        .Long("free money", 0)
        .Long("paid money", 0)
        .Number("proofs today", 0)
        .Number("proofs in all", 0)
        .Number("ticket", 0)
        .Long("money gained", 0));
}
