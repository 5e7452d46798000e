/*
 * Works out repair costs from rarity, level and lost durability, and sends the table of full
 * prices when a character enters. The table and the charge both come from KorbFor and KxFor, so a
 * change there reaches both.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>What the mender takes for a piece that is worn out: less for one that is half as good.</summary>
public sealed class RepairPrices : IFeature
{
    /// <summary>
    /// Rarity 2 at level 35 gets the id 2035. Levels must stay below 1000, or the ids of two
    /// rarities would meet.
    /// </summary>
    private const int IdsOfRarity = 1000;

    /// <summary>The client adds the level to it.</summary>
    public static int BaseIdOf(ItemKind kind) => (int)kind.Rarity * IdsOfRarity;

    public static Goods For(Item item)
    {
        // Multiplying before dividing keeps the fraction until the end, where it is cut off: a
        // garment of rarity 3 that lost 10 of 40 costs 30 * 10 / 40 = 7 Kx. The kind's durability
        // must not be 0, which Mend checks before it asks for a price.
        long lost = item.Kind.Durability - item.Durability;
        return item.Kind.IsGarment
            ? new(Kx: KxFor(item.Kind.Rarity) * lost / item.Kind.Durability)
            : new(Korb: KorbFor(item.Kind.Rarity, item.Kind.Level) * lost / item.Kind.Durability);
    }

    public void Entered(Character character) => character.Player!.Send(SV_REPAIR_ITEM_COST_NOTIFY, static to =>
    {
        (Rarity Rarity, int Level)[] all =
            [.. from rarity in Enum.GetValues<Rarity>() from level in Enumerable.Range(1, Character.HighestLevel) select (rarity, level)];
        to.Short("prices", all.Length).Each("prices", all, static (row, one) => row.Block("price", price => price
            .Short("id", (int)one.Rarity * IdsOfRarity + one.Level)
            .Number("korb", KorbFor(one.Rarity, one.Level))
            .Number("kx", KxFor(one.Rarity))));
    });

    /// <summary>
    /// Rarity counts by its square: rarity 3 at level 10 costs 180 + 20 = 200 for a piece wholly
    /// worn out.
    /// </summary>
    private static int KorbFor(Rarity rarity, int level) => 20 * (int)rarity * (int)rarity + 2 * level;

    private static int KxFor(Rarity rarity) => 10 * (int)rarity;
}
