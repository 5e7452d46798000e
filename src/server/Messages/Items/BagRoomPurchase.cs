using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player buys more room in the bag.</summary>
public sealed class BagRoomPurchase : IGameRequest
{
    private enum Result
    {
        Bought = 1, AtTheLimit = -1, TooFewKx = -2
    }

    public int Id => CL_BUY_ITEM_BOX_SLOT_COMMAND_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        Character me = player.Here;
        int added = fields.Number("added slots", BagRoomPrice.AddedSlots, BagRoomPrice.AddedSlots);
        fields.Number("pays in korb", 0, 0);
        Result result = me.Bag.Capacity >= BagRoomPrice.MostSlots ? Result.AtTheLimit
            : me.Belongings.Spend(new Goods(Kx: BagRoomPrice.Kx)) ? Result.Bought
            : Result.TooFewKx;
        if (result == Result.Bought)
        {
            me.Bag.Capacity += added;
            me.Bag.TellAll(player); // only the whole list carries the capacity
        }

        player.Send(SV_BUY_ITEM_BOX_SLOT_COMMAND_RESULT, to => to
            .Number("result", (int)result)
            .Kx(me.Belongings.Points)
            .Purse(me.Belongings)
            .Short("slots", me.Bag.Capacity));
    }
}
