using static Wire.ProtocolIds;

namespace Server;

/// <summary>Equipment wears in fights: the weapon of who strikes, and in turn one of the other pieces of who is struck.</summary>
public static class WearAndTear
{
    /// <summary>One blow in so many takes a point of durability.</summary>
    private const int BlowsForPoint = 3;

    private const int NothingBroke = 0, EquipmentBroke = 1, OfEquipment = 0;

    public static void AfterBlow(Being by, Being target)
    {
        if (by is Character fighter && ++fighter.State<Blows>().Struck % BlowsForPoint == 0)
        {
            Wear(fighter, fighter.Bag.OnBody.FirstOrDefault(static item => IsWeapon(item) && item.Durability > 0), points: 1);
        }

        if (target is Character victim && ++victim.State<Blows>().Taken % BlowsForPoint == 0)
        {
            Item[] armour = [.. victim.Bag.OnBody.Where(static item => !IsWeapon(item) && item.Durability > 0)];
            Wear(victim, armour.Length == 0 ? null : armour[victim.State<Blows>().Taken / BlowsForPoint % armour.Length], points: 1);
        }
    }

    /// <summary>Tells the client, which warns of what breaks.</summary>
    /// <param name="item">Null for nothing.</param>
    public static void Wear(Character owner, Item? item, int points)
    {
        if (item is null)
        {
            return;
        }

        item.Durability = Math.Max(item.Durability - points, 0);
        if (item.IsBroken)
        {
            owner.Strengthen(); // what is broken helps no more
        }

        owner.Player?.Send(SV_ITEM_DURABILITY_NORTIFY, to => to
            .Byte("broke", item.IsBroken && item.IsWorn ? EquipmentBroke : NothingBroke)
            .Short("items", 1)
            .Long("item", item.Id)
            .Number("durability", item.Durability)
            .Byte("part", OfEquipment));
    }

    private static bool IsWeapon(Item item) => item.Kind.Wear!.Slot == (int)EquipSlot.RightHand;

    private sealed class Blows
    {
        public int Struck { get; set; }

        public int Taken { get; set; }
    }
}
