/*
 * Takes up the offer made by InnReserve: checks its number, takes the price, then restores and
 * buffs the character. The first message tells whether the bed was paid for, and a second one
 * follows only after the night's effects are in place.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player takes the bed, pays and sleeps.</summary>
public sealed class InnStay : IGameRequest
{
    private const int Accepted = 1, Refused = 0, WellRested = 911;

    private static readonly Words s_gone = new("そのお部屋はもうありません。", "That room is no longer free.", "那間房已經沒有了。"),
        s_poor = new("お金が足りません。", "You do not have enough money.", "金錢不足。"),
        s_morning = new("おはようございます！すっかり元気になりました。", "Good morning! You feel as good as new.", "早安！你又精神飽滿了。");

    public int Id => CL_INN_STAY_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        Character me = player.Here;
        long offer = fields.Long("offer");
        // InnOffer holds 0 when there is no offer, so a request with 0 would match without the
        // first test.
        bool isFree = offer != 0 && offer == me.State<InnOffer>().Id && !me.IsDead;
        // Spend is reached only for a valid offer, so a wrong number costs nothing.
        bool isPaid = isFree && me.Belongings.Spend(new Goods(Korb: InnOffer.Price));
        me.State<InnOffer>().Clear(); // a second click must not pay again
        // Someone with a valid offer but too little money reads s_poor. A stale number, or a dead
        // character, gives s_gone. Either way the offer is used up and a new one must be asked
        // for.
        player.Send(SV_INN_STAY_REQUEST_RESULT, to => to
            .Byte("result", isPaid ? Accepted : Refused)
            .Text16("message", isPaid ? "" : isFree ? s_poor : s_gone));
        if (!isPaid)
        {
            return;
        }

        me.Mp = me.MostMp;
        me.Heal(me.MostHp);
        // First throws if no skill has this id, so the skill must stay in the data.
        me.State<Buffs>().Add(me, Skill.All.First(static skill => skill.Id == WellRested), me);
        player.Send(SV_INN_STAY_RESULT, to => to
            .Byte("result", Accepted)
            .Byte("messages", 1)
            .Text16("message", s_morning));
    }
}
