/*
 * Sells up to one stack of a repair kit at the price that RepairKits works out. An id that is not
 * among its kits throws and gets no result.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player buys repair kits of one kind.</summary>
public sealed class RepairKitPurchase : IGameRequest
{
    private const int Bought = 0, TooPoor = -1, NoRoom = -2;

    public int Id => CL_REPAIR_ITEM_BUY_KIT_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        int id = fields.Number("kind");
        ItemKind kit = Array.Find(RepairKits.All, kind => kind.Id == id) ?? throw Fields.Bad("kind");
        int count = fields.Number("count", 1, kit.Stack);
        Belongings mine = player.Here.Belongings;
        Goods price = RepairKits.Price(kit, count);
        // The money is looked at first, so that an Exchange that fails afterwards can be told as
        // NoRoom.
        int result = !mine.Holds(price) ? TooPoor : mine.Exchange(price, Goods.Of(kit, count)) ? Bought : NoRoom;
        player.Send(SV_REPAIR_ITEM_BUY_KIT_RESULT, to => to.Number("result", result));
    }
}
