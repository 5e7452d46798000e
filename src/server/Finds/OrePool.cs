/*
 * Keeps one stock of ore for the whole world and draws from it by weight. OreSearch calls Search
 * to pay for a draw, and both request handlers call Tell to show what is left. There is no timer:
 * Search and Tell each begin with Refill, which fills the stock when an hour has passed since the
 * last filling. Whatever reads the stock must call Refill first, or it may see an old or empty
 * one.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The ore that all players of the world search for. It is filled up each hour.</summary>
public sealed class OrePool : IFeature
{
    public const string Group = "m_korb_ore_var1", Money = "mkorb";

    public const int Price = 300;

    private const int RefillSeconds = 3600;

    private readonly Dictionary<Find, int> _stock = [];
    private readonly Random _random = new(7);
    /// <summary>
    /// Starts at the default date, far in the past, so that the first call of Refill fills the
    /// pool.
    /// </summary>
    private DateTimeOffset _refilled;

    /// <summary>
    /// Also true while the stock has no entries, that is, before the first refill.
    /// </summary>
    private bool IsEmpty => _stock.Values.All(static left => left == 0);

    /// <summary>Takes one out, as often as its share says.</summary>
    /// <returns>Null when the pool is empty, or the player cannot pay or carry it.</returns>
    public ItemKind? Search(Character me)
    {
        Refill();
        // What has run out takes no part, so its share falls to the others until the next refill.
        Find[] left = [.. _stock.Where(static one => one.Value > 0).Select(static one => one.Key)];
        // With nothing left the sum is 0 and is raised to 1; the loop then has nothing to walk
        // through and the result is null.
        int at = _random.Next(Math.Max(left.Sum(static find => find.Share), 1));
        foreach (Find find in left)
        {
            // Walks along the shares until the number falls below 0. With shares 5, 3 and 2, a
            // draw of 6 becomes 1, then -2, and takes the second; 0 to 4 take the first, 8 and 9
            // the third.
            at -= find.Share;
            if (at < 0)
            {
                bool isPaid = me.Belongings.Exchange(new Goods(Korb: Price), Goods.Of(find.Kind));
                // The stock falls only when the exchange came about; otherwise the drawn piece
                // stays in the pool.
                _stock[find] -= isPaid ? 1 : 0;
                return isPaid ? find.Kind : null;
            }
        }
        return null;
    }

    public void Tell(Player player)
    {
        Refill();
        player.Send(SV_ITEM_POOL_INFO_DETAIL_NOTIFY, to => to
            .Block("pool", head => head
                .Long("time", DateTimeOffset.UtcNow.ToUnixTimeSeconds())
                .TextZ("group", Group)
                .TextZ("name", "")
                .TextZ("about", "")
                .TextZ("money", Money)
                .Long("price", Price)
                .TextZ("holds", "all")
                .Flag("can be bought", !IsEmpty)
                .Number("why not", IsEmpty ? 1 : 0))
            .Block("items", items => items.List("items", _stock.Keys, static (each, find) => each
                .Block("item", item => item.Block("record", record => record
                    .KindHead(find.Kind)
                    .Long("price", find.Kind.Price)
                    .Long("price when sold", find.Kind.SellPrice)
                    .Number("stack", find.Kind.Stack)
                    .Byte("unused", 0)
                    .KindDetails(find.Kind)
                    .Number("category", (int)find.Kind.Category)))))
            .Block("stock", stocks => stocks.List("stock", _stock, (each, one) => each
                .Block("stock", stock => stock
                    .Number("item", one.Key.Kind.Id)
                    .Long("left", one.Value)
                    .Number("unused", 0)
                    .Long("next refill", _refilled.AddSeconds(RefillSeconds).ToUnixTimeSeconds())))));
    }

    private void Refill()
    {
        DateTimeOffset now = DateTimeOffset.UtcNow;
        // The hour runs from the last filling, not from the full hour of the clock. After a long
        // pause the pool is filled once, and a new hour begins at that moment.
        if (_refilled <= now && now < _refilled.AddSeconds(RefillSeconds)) // it lies ahead when the clock was set back
        {
            return;
        }
        _refilled = now;
        foreach (Find find in Find.At("ore"))
        {
            // Sets the full number instead of adding to it, so leftovers do not pile up.
            _stock[find] = find.Stock;
        }
    }
}
