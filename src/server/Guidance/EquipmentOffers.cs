/*
 * Looks through the bags of all characters at each step, in worlds that guide newcomers. An item
 * is considered once, when its id first enters the character's KnownItems, whether or not an offer
 * follows.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>Offers to put on a new item that is better than what its slot holds.</summary>
public sealed class EquipmentOffers : IFeature
{
    public void Step(LocalWorld world, float seconds)
    {
        foreach (Character me in world.GuidesNewcomers ? world.Characters : [])
        {
            HashSet<long> known = me.State<KnownItems>().Ids;
            // Add is false for an id that is already in the set, so this filter also marks the
            // item as known.
            foreach (Item item in me.Bag.All.Where(item => known.Add(item.Id)))
            {
                Offer(me, item);
            }
        }
    }

    private static void Offer(Character me, Item item)
    {
        if (item is not { IsWorn: false, Kind: { Wear: { } wear, IsGarment: false } kind } || !kind.Suits(me))
        {
            return;
        }
        ItemKind? worn = me.Bag.OnBody.FirstOrDefault(other => other.Kind.Wear!.Slot == wear.Slot)?.Kind;
        // Plus binds tighter than ??, so an empty slot counts as 0. Against a worn item with 10
        // and 5, a new one needs more than 15; an equal sum brings no offer.
        if (kind.Attack + kind.Defence <= (worn?.Attack + worn?.Defence ?? 0))
        {
            return;
        }
        me.Player?.Send(SV_AUTO_EQUIP_INFO_NORTIFY, to => to
            .Short("offers", 1)
            .Long("item", item.Id)
            .Number("slot", wear.Slot)
            .Number("score", (kind.Attack + kind.Defence) * 100)
            .Number("attack before", worn?.Attack ?? 0)
            .Number("defence before", worn?.Defence ?? 0)
            .Number("attack", kind.Attack)
            .Number("defence", kind.Defence)
            .Text("name", kind.Name)
            .Byte("flags", 0));
    }

    private sealed class KnownItems
    {
        public HashSet<long> Ids { get; } = [];
    }
}
