using static Wire.ProtocolIds;

namespace World;

/// <summary>What the character carries: nothing yet.</summary>
public sealed class ItemList : IGameRequest
{
    private const int ItemBox = 1, Capacity = 50;

    /// <summary>The only record: begin a new list.</summary>
    private const int Clear = 7;

    public int Id => CL_ITEMLIST_REQUEST;

    public void Answer(ref MessageFields fields, Player player) => Send(player);

    internal static void Send(Player player) => player.Send(SV_SYNC_ITEMDATA_LIST_NOTIFY, static to =>
        to.I32(0).U8(ItemBox).I32(0).I32(1).I32(1).I32(0).U24(Capacity).U24(0).U24(0).U24(1).I32(0).U8(Clear));
}
