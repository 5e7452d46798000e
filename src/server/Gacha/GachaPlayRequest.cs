/*
 * Carries out a play, or tells an earlier one again. The transaction is looked up in the account
 * first; only an unknown one goes on to GachaTrade, which takes the price, gives the prizes and
 * keeps the play under that name. The result is then answered, and a play that was done or found
 * is followed by its prizes, the points and the badges.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>A play. One that was done before is only told again.</summary>
public sealed class GachaPlayRequest : IGameRequest
{
    private const int MostPlays = 100;

    public int Id => CL_ITEM_GACHA_PLAY_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        fields.Number("request");
        var type = (GachaType)fields.Number("type", 0, (int)GachaType.Lottery);
        string id = fields.Text("gacha");
        var mode = (GachaPlayMode)fields.Number("mode", (int)GachaPlayMode.One, (int)GachaPlayMode.GachaPoints);
        // Only a bulk play is checked against this number. GachaTrade takes the plays from the
        // mode, so 50 sent with mode One still makes one play.
        int count = fields.Number("plays", 1, MostPlays);
        string transaction = fields.ShortText("transaction", 1);
        fields.Number("wanted result");
        fields.Number("with a general ticket", 0, 1);
        GachaAccount account = GachaAccount.Of(player);
        Gachas all = player.World.Feature<Gachas>();
        // A request that is repeated after its play was kept ends here: nothing is drawn or paid
        // again, and the result stays Done.
        GachaPlay? play = account.Find(transaction);
        GachaResult result = GachaResult.Done;
        if (play is null)
        {
            (result, play) = GachaKind.Find(type, id) is not { } kind ? (GachaResult.Unknown, null)
                : !all.IsOpen(kind) ? (GachaResult.Ended, null)
                : GachaTrade.Play(player.Here, kind, mode, count, transaction);
        }
        // Sent for refusals too, which have no play and end right after it.
        player.Send(SV_ITEM_GACHA_PLAY_REQUEST_ANSWER, to => to.GachaHead(type, result, transaction: transaction));
        if (play is null)
        {
            return;
        }
        player.Send(SV_ITEM_GACHA_PLAY_RESPONSE, to => to
            .GachaHead(type, GachaResult.Done, transaction: transaction)
            .Number("has prizes", 1)
            .Short("version", 1)
            .Text8("gacha", play.Kind.Id)
            .Number("open from", GachaFields.Seconds(all.Start))
            .Number("open until", GachaFields.Seconds(all.EndOf(play.Kind)))
            .Text8("name", play.Kind.Name)
            .Kx(player.Here.Belongings.Points)
            .Flag("all are collected", Array.TrueForAll(play.Kind.Prizes, prize => account.Of(play.Kind).Won.Contains(prize.Id)))
            .Flag("new", play.AreNew.Contains(true))
            .Number("most stars", play.Prizes.Max(static prize => prize.Stars))
            .Short("prizes", play.Prizes.Length)
            .Each("prizes", play.Prizes.Zip(play.AreNew), static (each, prize) => GachaFields.WonPrize(each, prize.First, prize.Second))
            .Text16("gift", play.Kind.Gift)
            .Number("has the player", 1)
            .GachaUser(play.Kind, account, all));
        // A play can change the points, the tickets and the offers for first and second plays, so
        // both are told anew.
        account.TellPoints(player);
        all.TellBadges(player);
    }
}
