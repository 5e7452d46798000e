/*
 * Sends the whole FundItem table in one message, the same for every guild and player. The next of
 * an item is the id of another, so the client gets the steps as chains.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The client asks once for all that funds can buy.</summary>
public sealed class FundItemsRequest : IGameRequest
{
    public int Id => CL_GUILD_FUND_ITEM_INFO_REQUEST;

    public void Answer(ref MessageFields fields, Player player) => player.Answer(SV_GUILD_FUND_ITEM_INFO_NOTYFY, GuildAnswer.Done, static to => to
        .Short("count", FundItem.All.Count)
        .Each("items", FundItem.All, static (each, item) => each.Block("item", fields => fields
            .Number("id", item.Id)
            .TextZ("name", item.Name)
            .Number("kind", item.Kind)
            .Number("room", item.Room)
            .Long("price", item.Price)
            .Number("next", item.Next))));
}
