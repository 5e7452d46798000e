using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player wants to see what a search for ore can bring.</summary>
public sealed class OrePoolRequest : IGameRequest
{
    internal const int Processing = 2, Unknown = 0;

    public int Id => CL_ITEM_POOL_INFO_DETAIL_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        bool isKnown = fields.Text("group") == OrePool.Group;
        player.Send(SV_ITEM_POOL_INFO_DETAIL_RESULT, to => to.Number("result", isKnown ? Processing : Unknown));
        if (isKnown)
        {
            player.World.Feature<OrePool>().Tell(player);
        }
    }
}
