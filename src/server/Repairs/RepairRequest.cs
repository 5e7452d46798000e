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
        List<long> items = [];
        for (int entries = fields.Short("entries", MostAtOnce); entries > 0; entries--)
        {
            int count = fields.Short("items", MostAtOnce);
            fields.Long("kit");
            fields.Number("kind of the kit");
            fields.Short("kits", 0);
            for (; count > 0; count--)
            {
                items.Add(fields.Long("item"));
                fields.Number("garment on it");
            }
        }

        bool hasMender = fields.Number("person") > 0;
        (long Id, int Result)[] results = [.. items.Select(id => (id, Mend(me, id, hasMender)))];
        me.Bag.Tell(player);
        me.State<Wardrobe>().Box.Tell(player);
        player.Send(SV_REPAIR_ITEM_COMMAND_RESULT, to => to
            .Short("results", results.Length)
            .Each("results", results, static (row, one) => row.Long("item", one.Id).Number("result", one.Result)));
    }

    private static int Mend(Character me, long id, bool hasMender)
    {
        if (me.State<Wardrobe>().Find(me, id) is not { Kind.Durability: > 0 } item || item.Durability == item.Kind.Durability
            || item.State<Condition>() is not { RepairsLeft: > 0 } condition
            || !Pay(me, item, hasMender))
        {
            return Failed;
        }

        item.Durability = item.Kind.Durability;
        condition.RepairsLeft--;
        me.State<Wardrobe>().PlaceOf(me, item).Changed(item);
        return Done;
    }

    /// <summary>The mender takes money. Who mends without him uses up a kit first, which often costs more than his work.</summary>
    private static bool Pay(Character me, Item item, bool hasMender) =>
        (!hasMender && UseKit(me, item.Kind.IsGarment ? KitUse.RepairGarment : KitUse.Repair)) || me.Belongings.Spend(RepairPrices.For(item));

    private static bool UseKit(Character me, KitUse use)
    {
        if (me.Bag.All.FirstOrDefault(item => item.Kind.Kit == use && !item.IsLocked) is not { } kit || !me.Belongings.Spend(Goods.Of(kit)))
        {
            return false;
        }

        me.Player?.Inform(new("修理キットを使ったので、お金はかかりません。", "You used a repair kit, so it cost nothing.", "使用了修理工具，所以不用花錢。"));
        return true;
    }
}
