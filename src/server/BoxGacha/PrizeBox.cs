namespace Server;

/// <summary>An account's own copy of a box: what is left in it, what was drawn, and what waits to be taken.</summary>
public sealed class PrizeBox(BoxKind kind, DateTimeOffset opened)
{
    private readonly Dictionary<ItemKind, int> _left = kind.Prizes.ToDictionary(static prize => prize.Kind, static prize => prize.Count);
    private readonly List<BoxDraw> _draws = [];

    public BoxKind Kind => kind;

    public DateTimeOffset Opened => opened;

    public DateTimeOffset Ends { get; set; } = opened.AddDays(kind.Days);

    public int Left => _left.Values.Sum();

    public IReadOnlyList<BoxDraw> Draws => _draws;

    /// <summary>The player has not confirmed having seen its prizes.</summary>
    public BoxDraw? Unconfirmed { get; private set; }

    public bool NotesRead { get; set; }

    public bool StorageNotesRead { get; set; }

    /// <summary>Prizes that wait, with how many of each.</summary>
    public List<Item> Waiting { get; } = [];

    /// <summary>The chance of each prize in the next draw of one. <see cref="Take"/> draws by the same numbers.</summary>
    public IEnumerable<(ItemKind Kind, int Left, double Chance)> Odds
    {
        get
        {
            int all = Left;
            return _left.Select(prize => (prize.Key, prize.Value, all == 0 ? 0 : (double)prize.Value / all));
        }
    }

    /// <summary>Pays and draws in one step. The prizes wait in the box from then on.</summary>
    public BoxResult Play(Character me, int count)
    {
        int price = Array.Find(kind.Prices, one => one.Draws == count).Price;
        BoxResult refusal = Unconfirmed is not null ? BoxResult.StillAtWork
            : me.IsDead ? BoxResult.Fallen
            : DateTimeOffset.UtcNow >= Ends ? BoxResult.Ended
            : price == 0 ? BoxResult.DrawFailed
            : Left < count ? BoxResult.SoldOut
            : !Pay(me, price) ? BoxResult.TooLittleMoney
            : BoxResult.Done;
        if (refusal != BoxResult.Done)
        {
            return refusal;
        }

        ItemKind[] prizes = [.. Enumerable.Range(0, count).Select(_ => Take(me.Zone.Random))];
        foreach (ItemKind prize in prizes)
        {
            if (Waiting.Find(item => item.Kind == prize && item.Count < prize.Stack) is { } stack)
            {
                stack.Count++;
            }
            else
            {
                Waiting.Add(me.Belongings.Make(prize, count: 1));
            }
        }

        Unconfirmed = new($"{kind.Id}-{_draws.Count + 1}", prizes, DateTimeOffset.UtcNow);
        _draws.Add(Unconfirmed);
        return BoxResult.Done;
    }

    /// <returns>False when it was another draw.</returns>
    public bool Confirm(string draw)
    {
        bool isIt = _draws.Exists(one => one.Id == draw);
        Unconfirmed = Unconfirmed?.Id == draw ? null : Unconfirmed;
        return isIt;
    }

    private bool Pay(Character me, int price)
    {
        if (!kind.PaysKorb)
        {
            return me.Belongings.Spend(new Goods(Kx: price));
        }

        AccountPoints points = me.Belongings.Points;
        bool canPay = points.PaidKorb >= price;
        points.PaidKorb -= canPay ? price : 0;
        return canPay; // the prizes come with the new balance
    }

    /// <summary>Each piece in the box is as likely as any other.</summary>
    private ItemKind Take(Random dice)
    {
        int at = dice.Next(Left);
        ItemKind prize = _left.First(one => (at -= one.Value) < 0).Key;
        _left[prize]--;
        return prize;
    }
}
