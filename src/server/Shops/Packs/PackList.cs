using static Wire.ProtocolIds;

namespace Server;

/// <summary>The point store opens: what it sells, and which ads pay.</summary>
public sealed class PackList : IGameRequest
{
    private const int Good = 1;

    public int Id => CL_BILLING_SHOP_ITEM_LIST_REQUEST;

    public void Answer(ref MessageFields fields, Player player) => player.Send(SV_BILLING_SHOP_ITEM_LIST_NOTIFY, to =>
    {
        to.Number("result", Good).Block("packs", static list => list
            .Byte("count", Pack.All.Count)
            .Each("packs", Pack.All, static (each, pack) => each.Block("pack", record => Write(record, pack))));
        player.Roster.State<WatchedAds>().Write(to);
    });

    private static void Write(MessageWriter to, Pack pack) => to
        .TextZ("application", "")
        .TextZ("product", pack.Id)
        .Byte("kind", pack.Kind)
        .TextZ("name", "")
        .Number("price", pack.Price)
        .TextZ("picture", pack.Picture)
        .Long("points", pack.Points)
        .Long("free points", pack.Free)
        .Number("order", 0)
        .TextZ("unused", "")
        .TextZ("event", "")
        .Long("seconds to wait", 0);
}
