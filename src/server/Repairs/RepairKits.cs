/*
 * Holds the kinds that mend equipment or garments and sends them to a player who asks.
 * RepairKitPurchase uses the same list and Price, so the kits shown are the kits sold. Price takes
 * Korb for equipment kits and Kx for garment kits: three kits with a price of 50 cost 150.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player asks which repair kits there are to buy.</summary>
public sealed class RepairKits : IGameRequest
{
    public int Id => CL_REPAIR_ITEM_LEFT_KIT_REQUEST;

    /// <summary>
    /// Picked from the catalogue once, when the type is initialized.
    /// </summary>
    public static ItemKind[] All { get; } = [.. Catalogue.All.Where(static kind => kind.Kit is KitUse.Repair or KitUse.RepairGarment)];

    /// <summary>Each kit is paid with the money that its repairs cost.</summary>
    public static Goods Price(ItemKind kit, long count) => kit.Kit == KitUse.Repair ? new(Korb: kit.Price * count) : new(Kx: kit.Price * count);

    /// <summary>
    /// The price sent is for a single kit and does not name its money, which Price chooses by the
    /// kind of use.
    /// </summary>
    public void Answer(ref MessageFields fields, Player player) => player.Send(SV_REPAIR_ITEM_LEFT_KIT_NOTIFY, static to => to
        .Short("kits", All.Length)
        .Each("kits", All, static (row, kit) => row.Block("kit", one => one
            .Number("kind", kit.Id)
            .TextZ("name", kit.Name)
            .TextZ("about", kit.About)
            .Byte("category", (int)kit.Category)
            .Long("price", kit.Price)
            .Long("sell price", kit.SellPrice)
            .Short("most in a stack", kit.Stack)
            .Short("count", 1)
            .Number("flags", (int)kit.Flags)
            .Number("icon", kit.Icon)
            .Number("uses", (int)kit.Kit)
            .Short("classes", kit.Classes)
            .Byte("level", kit.Level)
            .Byte("sexes", 3))));
}
