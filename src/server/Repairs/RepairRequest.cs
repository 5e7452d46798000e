/*
 * Mends a list of pieces, each paid with money or a kit, and reports a result for each. Answer
 * reads the whole message before Mend takes the pieces in order, so paying for an early one can
 * leave too little for a later one. A failure does not stop the rest or undo what was mended.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player has equipment mended.</summary>
public sealed class RepairRequest : IGameRequest
{
    private const int Done = 0, Failed = -1, MostAtOnce = 100;

    public int Id => CL_REPAIR_ITEM_COMMAND_REQUEST2;

    public void Answer(ref MessageFields fields, Player player)
    {
        Character me = player.Here;
        List<(long Id, long Kit)> items = [];
        // An entry names one kit for several items, so its id is kept with each of them. Kit 0
        // means that money pays.
        for (int entries = fields.Short("entries", MostAtOnce); entries > 0; entries--)
        {
            int count = fields.Short("items", MostAtOnce);
            long kit = fields.Long("kit");
            fields.Number("kind of the kit");
            fields.Short("kits", count);
            for (; count > 0; count--)
            {
                items.Add((fields.Long("item"), kit));
                fields.Number("garment on it");
            }
        }

        fields.Number("person");
        (long Id, int Result)[] results = [.. items.Select(item => (item.Id, Mend(me, item.Id, item.Kit)))];
        // Bag and wardrobe box are told before the results, and also when no piece could be
        // mended.
        me.Bag.Tell(player);
        me.State<Wardrobe>().Box.Tell(player);
        player.Send(SV_REPAIR_ITEM_COMMAND_RESULT, to => to
            .Short("results", results.Length)
            .Each("results", results, static (row, one) => row.Long("item", one.Id).Number("result", one.Result)));
    }

    private static int Mend(Character me, long id, long kit)
    {
        // Pay must stay last because it spends: a piece that is missing, whole or out of repairs
        // has to fail before anything is taken. A piece listed twice is whole the second time, so
        // it fails then and is not paid for again.
        if (me.State<Wardrobe>().Find(me, id) is not { Kind.Durability: > 0 } item || item.Durability == item.Kind.Durability
            || item.State<Condition>() is not { RepairsLeft: > 0 } condition
            || !Pay(me, item, kit))
        {
            return Failed;
        }

        // Read before the durability is filled up, since afterwards the piece would no longer
        // count as broken and the values would not be worked out again.
        bool wasBroken = item.IsBroken;
        item.Durability = item.Kind.Durability;
        condition.RepairsLeft--;
        me.State<Wardrobe>().PlaceOf(me, item).Changed(item);
        if (wasBroken)
        {
            me.Strengthen(); // its values count again
            StatusImage.Send(me);
        }

        return Done;
    }

    /// <summary>A kit pays when the player has used one, else money.</summary>
    private static bool Pay(Character me, Item item, long kit) => kit == 0
        ? me.Belongings.Spend(RepairPrices.For(item))
        : me.Bag.All.FirstOrDefault(one => one.Id == kit && one.Kind.Kit == (item.Kind.IsGarment ? KitUse.RepairGarment : KitUse.Repair)) is { IsLocked: false } used
            && me.Belongings.Spend(Goods.Of(used));
}
