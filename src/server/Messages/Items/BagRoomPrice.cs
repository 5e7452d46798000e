using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player asks what more room in the bag costs.</summary>
public sealed class BagRoomPrice : IGameRequest
{
    public const int MostSlots = 300, AddedSlots = 10, Kx = 100;

    public int Id => CL_BUY_ITEM_BOX_SLOT_DATA_REQUEST;

    public void Answer(ref MessageFields fields, Player player) => player.Send(SV_BUY_ITEM_BOX_SLOT_DATA_RESULT, to => to
        .Short("slots", player.Here.Bag.Capacity)
        .Short("most slots", MostSlots)
        .Long("price in kx", Kx)
        .Long("price in korb", 0)
        .Short("added slots", AddedSlots));
}
