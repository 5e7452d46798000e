namespace Server;

/// <summary>What a character sells goes for good, and the price comes in Korb.</summary>
public static class Sales
{
    /// <returns>False when one of the pieces cannot be sold; nothing is sold then.</returns>
    public static bool Sell(Character me, IReadOnlyList<(long Id, int Count)> sold)
    {
        (Item Item, int Count)[] pieces = [.. sold.Select(one => (me.Bag.All.FirstOrDefault(item => item.Id == one.Id)!, one.Count))];
        if (pieces.Length == 0 || pieces.Any(static one => one.Item is null || one.Item.Kind.Flags.HasFlag(ItemFlags.NoSell) || one.Count < 1))
        {
            return false;
        }

        long price = pieces.Sum(static one => (long)one.Item.Kind.SellPrice * one.Count);
        return me.Belongings.Exchange(new() { Pieces = pieces }, new(Korb: price));
    }
}
