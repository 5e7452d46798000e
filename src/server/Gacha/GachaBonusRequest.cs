/*
 * Answers the choice of a bonus prize in up to two messages: the result, then the prize with the
 * player's new standing. The transaction name decides whether GachaTrade.TakeBonus is called or
 * the play kept in the account is told again.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player has chosen a prize for ten silver stars. One that was given before is only told again.</summary>
public sealed class GachaBonusRequest : IGameRequest
{
    public int Id => CL_ITEM_GACHA_BONUS_GET_ITEM_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        fields.Number("request");
        // The range is checked before the cast, so type is no number outside the bounds given.
        var type = (GachaType)fields.Number("type", 0, (int)GachaType.Lottery);
        string id = fields.Text("gacha"), prize = fields.Text("prize"), transaction = fields.ShortText("transaction", 1);
        fields.Number("wanted result");
        GachaAccount account = GachaAccount.Of(player);
        Gachas all = player.World.Feature<Gachas>();
        GachaPlay? bonus = account.Find(transaction);
        GachaResult result = GachaResult.Done;
        // A repeated transaction skips the trade and keeps the result Done. The account keeps just
        // its last play, so only that one can be recognised.
        if (bonus is null)
        {
            (result, bonus) = GachaKind.Find(type, id) is { } kind ? GachaTrade.TakeBonus(player.Here, kind, prize, transaction) : (GachaResult.Unknown, null);
        }
        player.Send(SV_ITEM_GACHA_BONUS_GET_ITEM_REQUEST_ANSWER, to => to.GachaHead(type, result, transaction: transaction));
        // After a failure the first message, which carries the reason, is all that the client
        // gets.
        if (bonus is null)
        {
            return;
        }
        player.Send(SV_ITEM_GACHA_BONUS_GET_ITEM_RESPONSE, to =>
        {
            to.GachaHead(type, GachaResult.Done, transaction: transaction)
                .Number("has the prize", 1)
                .Short("version", 1)
                .Text8("gacha", bonus.Kind.Id)
                .Number("open from", GachaFields.Seconds(all.Start))
                .Number("open until", GachaFields.Seconds(all.EndOf(bonus.Kind)))
                .Text8("name", bonus.Kind.Name);
            // A bonus is a single prize, so only the first entry of Prizes and AreNew is told;
            // both must have one.
            GachaFields.WonPrize(to, bonus.Prizes[0], bonus.AreNew[0]);
            to.Number("has the player", 1).GachaUser(bonus.Kind, account, all);
        });
    }
}
