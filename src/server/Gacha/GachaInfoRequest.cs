/*
 * Answers for the window of one gacha. The kind is looked up by type and id, and an answer with
 * the result goes out in each case. Only for a kind that is found and still open does a second
 * message follow, with its details and the player's own progress.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The window of a gacha opens.</summary>
public sealed class GachaInfoRequest : IGameRequest
{
    public int Id => CL_ITEM_GACHA_INFO_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        fields.Number("request");
        var type = (GachaType)fields.Number("type", 0, (int)GachaType.Lottery);
        string id = fields.Text("gacha");
        fields.Number("wanted result");
        Gachas all = player.World.Feature<Gachas>();
        GachaKind? kind = GachaKind.Find(type, id);
        // Done needs a kind that was found, which is why the second message may use it without a
        // null check.
        GachaResult result = kind is null ? GachaResult.Unknown : all.IsOpen(kind) ? GachaResult.Done : GachaResult.Expired;
        player.Send(SV_ITEM_GACHA_INFO_REQUEST_ANSWER, to => to.GachaHead(type, result));
        if (result == GachaResult.Done)
        {
            player.Send(SV_ITEM_GACHA_INFO_NOTIFY, to => to
                .GachaHead(type, result)
                .Number("has the gacha", 1)
                .GachaInfo(kind!, all)
                .Number("has the player", 1)
                .GachaUser(kind!, GachaAccount.Of(player), all));
        }
    }
}
