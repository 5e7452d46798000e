using static Wire.ProtocolIds;

namespace Server;

/// <summary>What the player has earned today, for the diary at the end.</summary>
public sealed class GameResult : IGameRequest
{
    public int Id => CL_GAME_RESULT_REQUEST;

    public void Answer(ref MessageFields fields, Player player) =>
        player.Send(SV_GAME_RESULT_NOTIFY, static to => to.I64(0).I64(0).I32(0).I32(0).I32(0).I64(0));
}
