/*
 * Sells plays and hands out the prizes that stars buy. Play refuses first, then draws, then lets
 * Give exchange price and prizes in the bag, and only after that changes points, free plays, play
 * count and stars. TakeBonus goes the same way with a chosen prize and no price. Both end in Keep,
 * which notes what was won and stores the play under its transaction, so a refusal leaves the
 * account's counts as they were.
 */
namespace Server;

/// <summary>Takes the price and gives the prizes in one step: nobody pays for what does not fit into the bag.</summary>
internal static class GachaTrade
{
    private const int PointsOfPlay = 10, StarsOfBulk = 3, MostLotteryPlays = 10;

    /// <returns>With the play when it was done.</returns>
    public static (GachaResult Result, GachaPlay? Play) Play(Character me, GachaKind kind, GachaPlayMode mode, int count, string transaction)
    {
        GachaAccount account = me.Roster.State<GachaAccount>();
        GachaProgress progress = account.Of(kind);
        // A lottery uses up the free plays at once, ten at most: 14 of them make 10 plays. It may
        // be 0 here, which Refuse then answers with NoTicket.
        int plays = mode switch
        {
            GachaPlayMode.Bulk => kind.Bulk,
            GachaPlayMode.Lottery => Math.Min(account.FreePlays(kind), MostLotteryPlays),
            _ => 1,
        };
        GachaResult refusal = Refuse(account, progress, kind, mode, count);
        if (refusal != GachaResult.Done)
        {
            return (refusal, null);
        }

        // A price of 100 with a bulk of 11 and a discount of 100 comes to 1000. Half of 75 is 37,
        // as the division drops the rest. The other modes cost no KX and are paid below.
        var price = new Goods(Kx: mode switch
        {
            GachaPlayMode.One => kind.Price,
            GachaPlayMode.Bulk => kind.Price * kind.Bulk - kind.Discount,
            GachaPlayMode.SecondHalf => kind.Price / 2,
            _ => 0,
        });
        GachaPrize[] prizes = [.. Enumerable.Range(0, plays).Select(_ => kind.Draw(me.Zone.Random))];
        // Prizes are drawn before it is known whether they fit; when the exchange fails, the draw
        // is dropped and nothing is booked.
        if (Give(me, price, prizes) is var given and not GachaResult.Done)
        {
            return (given, null);
        }

        // Only plays that cost KX earn points: a paid bulk of 11 brings 110. For a play paid with
        // points, Refuse has already seen that there are enough.
        account.Points += mode == GachaPlayMode.GachaPoints ? -kind.PointPrice : price.Kx > 0 ? PointsOfPlay * plays : 0;
        account.AddFreePlays(kind, mode is GachaPlayMode.Ticket or GachaPlayMode.Lottery ? -plays : 0);
        // Ticket plays are not counted, so they use up neither the free first play nor the second
        // one for half.
        progress.Plays += mode == GachaPlayMode.Ticket ? 0 : plays;
        // A bulk earns three stars as a whole, not for each play.
        progress.SilverStars += !kind.HasStars ? 0 : mode == GachaPlayMode.Bulk ? StarsOfBulk : 1;
        return (GachaResult.Done, Keep(account, progress, transaction, kind, prizes));
    }

    /// <inheritdoc cref="Play"/>
    public static (GachaResult Result, GachaPlay? Play) TakeBonus(Character me, GachaKind kind, string prizeId, string transaction)
    {
        GachaAccount account = me.Roster.State<GachaAccount>();
        GachaProgress progress = account.Of(kind);
        if (Array.Find(kind.Prizes, prize => prize.IsBonus && prize.Id == prizeId) is not { } prize)
        {
            return (GachaResult.Unknown, null);
        }

        // Stars are checked before the prize is given and taken only after it, so a full bag costs
        // none.
        GachaResult result = progress.BonusesLeft == 0 ? GachaResult.TooFewStars : Give(me, Goods.None, [prize]);
        if (result != GachaResult.Done)
        {
            return (result, null);
        }

        progress.PayBonus();
        return (GachaResult.Done, Keep(account, progress, transaction, kind, [prize]));
    }

    /// <summary>
    /// The arms are tried from the top, so their order matters. Where a second half is offered,
    /// SecondHalf gives NotOffered at 0 plays, Done at 1 and Used from 2 on; a kind without that
    /// offer falls through to NotOffered.
    /// </summary>
    private static GachaResult Refuse(GachaAccount account, GachaProgress progress, GachaKind kind, GachaPlayMode mode, int count) => mode switch
    {
        GachaPlayMode.Bulk when kind.IsLottery || count != kind.Bulk => GachaResult.Unknown,
        GachaPlayMode.Lottery when !kind.IsLottery => GachaResult.Unknown,
        GachaPlayMode.Ticket or GachaPlayMode.Lottery when account.FreePlays(kind) == 0 => GachaResult.NoTicket,
        GachaPlayMode.FirstFree when kind.HasFirstFree => progress.Plays > 0 ? GachaResult.Used : GachaResult.Done,
        GachaPlayMode.SecondHalf when kind.HasSecondHalf && progress.Plays > 0 => progress.Plays > 1 ? GachaResult.Used : GachaResult.Done,
        GachaPlayMode.FirstFree or GachaPlayMode.SecondHalf => GachaResult.NotOffered,
        GachaPlayMode.GachaPoints when kind.PointPrice == 0 => GachaResult.TakesNoGachaPoints,
        GachaPlayMode.GachaPoints when account.Points < kind.PointPrice => GachaResult.TooFewGachaPoints,
        GachaPlayMode.One or GachaPlayMode.SecondHalf when kind.IsLottery => GachaResult.Unknown,
        _ => GachaResult.Done,
    };

    private static GachaResult Give(Character me, Goods price, GachaPrize[] prizes)
    {
        if (me.IsDead)
        {
            return GachaResult.Fallen;
        }
        if (me.Belongings.Exchange(price, new() { Items = [.. prizes.Select(static prize => (prize.Kind, prize.Count))] }))
        {
            return GachaResult.Done;
        }
        // Asked only after the exchange has failed, to tell a lack of money from a lack of room.
        if (!me.Belongings.Holds(price))
        {
            return GachaResult.TooFewPoints;
        }
        me.Player!.Inform(new("もちものに空きがありません。", "There is no room in your bag.", "背包沒有空間了。"));
        return GachaResult.Failed;
    }

    private static GachaPlay Keep(GachaAccount account, GachaProgress progress, string transaction, GachaKind kind, GachaPrize[] prizes)
    {
        // Add is true only for an id that was not there yet, and the prizes are taken in order: A,
        // B, A on an empty set gives true, true, false.
        var play = new GachaPlay(transaction, kind, prizes, Array.ConvertAll(prizes, prize => progress.Won.Add(prize.Id)));
        account.Keep(play);
        return play;
    }
}
