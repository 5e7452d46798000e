/*
 * Answers a request for a bed with an offer, its price and the texts of the dialog. Nothing is
 * paid here: the offer's number is kept in the character's InnOffer, and InnStay takes the money
 * when that number comes back.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player asks an innkeeper for a bed.</summary>
public sealed class InnReserve : IGameRequest
{
    private const int Offered = 1, Refused = 0;

    private static readonly Words s_title = new("灯り宿", "The Lamplight Inn", "燈火旅店"),
        s_full = new("いまはお部屋がいっぱいです。", "All our rooms are taken.", "目前客滿了。");

    /// <summary>
    /// Sent as a list in this order, so the client can tell them apart only by position. The last
    /// keeps its placeholders, as nothing here fills in the price or the money.
    /// </summary>
    private static readonly Words[] s_words =
    [
        new("ひと晩、ゆっくりお休みください。", "Stay for the night and sleep well.", "請好好休息一晚。"),
        new("HPとMPが全回復し、10分のあいだ元気がつづきます。", "Your HP and MP fill up, and you stay well rested for 10 minutes.", "HP與MP全滿，並在10分鐘內保持活力。"),
        new("お金が足りません。", "You do not have enough money.", "金錢不足。"),
        new("泊まる", "Stay the night", "住宿"),
        new("{0:#,0}（所持金 {1:#,0}）", "{0:#,0} (you have {1:#,0})", "{0:#,0}（持有{1:#,0}）"),
    ];

    public int Id => CL_INN_RESERVE_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        Character me = player.Here;
        fields.Number("innkeeper");
        // One kind of room is offered. Any other number is refused with a single message and
        // leaves an earlier offer standing.
        bool isOffered = fields.Number("kind of room") == InnOffer.Room;
        Words[] messages = isOffered ? s_words : [s_full];
        // Renew replaces the number, so of two requests only the later offer can be taken. It
        // draws from 1 upwards, which keeps 0 free for "no offer".
        player.Send(SV_INN_RESERVE_RESULT, to => to
            .Byte("result", isOffered ? Offered : Refused)
            .Long("offer", isOffered ? me.State<InnOffer>().Renew() : 0)
            .Long("free korb", me.Belongings.Korb)
            .Long("paid korb", me.Belongings.PaidKorb)
            .Long("price", InnOffer.Price)
            .Text8("title", s_title)
            .Byte("messages", messages.Length)
            .Each("messages", messages, static (list, message) => list.Text16("message", message)));
    }
}
