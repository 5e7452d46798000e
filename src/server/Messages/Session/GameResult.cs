using static Wire.ProtocolIds;

namespace Server;

/// <summary>What the player has done today, for the diary at the end.</summary>
public sealed class GameResult : IGameRequest
{
    public int Id => CL_GAME_RESULT_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        Character me = player.Here;
        DayRecord today = DayRecord.Of(me);
        player.Send(SV_GAME_RESULT_NOTIFY, to => to
            .Long("free money", me.Belongings.Korb)
            .Long("paid money", me.Belongings.PaidKorb)
            .Number("proofs today", 0)
            .Number("proofs in all", 0)
            .Number("ticket", 0)
            .Long("money gained", 0)
            .Number("items gained", today.Items)
            .Number("monsters beaten", today.Kills));
    }
}
