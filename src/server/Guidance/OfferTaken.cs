/*
 * Puts on the item that the client names, if it fits, and reports in either case whether it is
 * worn. The slot in the request is read but not used.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player puts on what <see cref="EquipmentOffers"/> has offered.</summary>
public sealed class OfferTaken : IGameRequest
{
    public int Id => CL_ITEM_AUTO_EQUIP_COMMAND_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        Character me = player.Here;
        fields.Number("command");
        Item item = me.Bag.Find(fields.Long("item"));
        fields.Long("second item");
        fields.Number("slot");
        fields.Number("unused");
        // Tested at this moment, since the character may have changed or died after the offer.
        bool fits = item.Kind is { Wear: not null, IsGarment: false } && item.Kind.Suits(me) && !me.IsDead;
        if (fits)
        {
            me.Bag.Wear(item, on: true);
            me.Roster.Changed();
            me.Bag.Tell(player);
            StatusImage.Send(me);
        }
        player.Send(SV_ITEM_AUTO_EQUIP_COMMAND_RESULT, to => to.Flag("worn", fits));
    }
}
