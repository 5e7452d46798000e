/*
 * Confirms the request, then sends the latest moves of the guild's fund together with what it
 * holds now.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>A member wants to see what came into the fund and what left it.</summary>
public sealed class FundHistoryRequest : IGameRequest
{
    public int Id => CL_GUILD_FUND_HISTORY_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        (Guild guild, _) = Guilds.Own(player, fields.Text("guild"), SV_GUILD_FUND_HISTORY_NOTYFY);
        // History has the newest first and keeps at most 30, so asking for 10 gives the ten latest
        // and asking for 50 gives no more than 30. Zero or less gives an empty list.
        FundMove[] moves = [.. guild.History.Take(fields.Short("most"))];
        player.Confirm(SV_GUILD_FUND_HISTORY_RESULT);
        player.Answer(SV_GUILD_FUND_HISTORY_NOTYFY, GuildAnswer.Done, to => to
            .List("moves", moves, static (each, move) => each.Block("move", fields => fields
                .Long("time", move.Time)
                .TextZ("by", move.By)
                .Long("amount", move.Amount)
                .Short("kind", move.Kind)))
            .Long("fund", guild.Fund));
    }
}
