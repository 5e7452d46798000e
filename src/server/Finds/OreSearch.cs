/*
 * Checks that the client's idea of the pool and its price matches OrePool, lets the pool draw and
 * take the money, and answers with the outcome. After a find, the announcement, the new stock and
 * the count of the deed come before the result.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player pays for a search.</summary>
public sealed class OreSearch : IGameRequest
{
    private enum Result
    {
        Failed = 0, Found = 1, TooLittleMoney = -3
    }

    public int Id => CL_ITEM_POOL_INFO_DETAIL_BUY_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        Character me = player.Here;
        OrePool pool = player.World.Feature<OrePool>();
        // The single & reads all three fields even when an early one does not match.
        bool isAsTold = fields.Text("group") == OrePool.Group & fields.Text("money") == OrePool.Money & fields.Long("price") == OrePool.Price;
        ItemKind? found = isAsTold ? pool.Search(me) : null;
        // Search returns null for several reasons, so the purse is looked at afterwards to tell
        // them apart. A player who is too poor hears so even when the pool is empty.
        Result result = found is not null ? Result.Found
            : isAsTold && !me.Belongings.Holds(new Goods(Korb: OrePool.Price)) ? Result.TooLittleMoney
            : Result.Failed;
        if (found is not null)
        {
            Drops.Announce(player, found);
            pool.Tell(player);
            Deeds.Count(me, DeedKind.Find, found.Id);
        }
        player.Send(SV_ITEM_POOL_INFO_DETAIL_BUY_RESULT, to => to.Number("result", (int)result));
    }
}
