/*
 * Tells the client which gachas are open, apart from the tutorial one. The type in the request
 * does not narrow the list: it is only repeated in the head of both messages. The answer goes out
 * first, then the list.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The other gachas that are open.</summary>
public sealed class GachaListRequest : IGameRequest
{
    public int Id => CL_ITEM_GACHA_LIST_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        fields.Number("request");
        var type = (GachaType)fields.Number("type", 0, (int)GachaType.Lottery);
        fields.Number("wanted result");
        Gachas all = player.World.Feature<Gachas>();
        GachaAccount account = GachaAccount.Of(player);
        // Gathered once into an array, so that the count and the entries written below agree.
        GachaKind[] open = [.. GachaKind.All.Where(kind => kind.Id != GachaKind.Tutorial && all.IsOpen(kind))];
        player.Send(SV_ITEM_GACHA_LIST_REQUEST_ANSWER, to => to.GachaHead(type, GachaResult.Done, hasSession: false));
        player.Send(SV_ITEM_GACHA_LIST_NOTIFY, to => to
            .GachaHead(type, GachaResult.Done, hasSession: false)
            .Number("has the list", 1)
            .Short("version", 1)
            .Number("keep until", GachaFields.Seconds(DateTimeOffset.UtcNow.AddMinutes(10)))
            .Byte("count", open.Length)
            .Each("gachas", open, (each, kind) => GachaFields.ListEntry(each, kind, all, account)));
    }
}
