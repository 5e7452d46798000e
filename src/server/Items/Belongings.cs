namespace Server;

/// <summary>A character's purse and bag. Each operation does all or nothing, and tells the client what it changed.</summary>
public sealed partial class Belongings(Character owner)
{
    public const long MostMoney = 999_999_999_999;

    private const int BagCapacity = 150, StartKorb = 500;

    private int _itemsMade;

    public Bag Bag { get; } = new(Bag.Carried, BagCapacity) { Wearer = owner };

    /// <summary>In the purse, without what was paid for.</summary>
    public long Korb { get; private set; }

    /// <summary>In the purse, bought with real money.</summary>
    public long PaidKorb { get; private set; }

    public AccountPoints Points => owner.Roster.State<AccountPoints>();

    /// <summary>What a new character has, with its clothes on.</summary>
    /// <param name="set">As chosen in the creation.</param>
    public void Outfit(int set)
    {
        Korb = StartKorb;
        foreach (ItemKind kind in Catalogue.All)
        {
            bool isWorn = kind.StartSets.Contains(set);
            if (isWorn || kind.StartCount > 0)
            {
                Bag.Add(new Item(NextItemId(), kind) { Count = Math.Max(1, kind.StartCount), WornBy = isWorn ? 1 << owner.Class : 0 });
            }
        }
    }

    /// <returns>False when the bag or the purse cannot hold it all.</returns>
    public bool Grant(Goods goods, int request = 0) => Exchange(Goods.None, goods, request);

    /// <returns>False when something of it is missing.</returns>
    public bool Spend(Goods price, int request = 0) => Exchange(price, Goods.None, request);

    /// <summary>Spends and grants in one step: slots that the price frees can take the goods.</summary>
    /// <param name="request">The client's number for its request, when a window waits for the list.</param>
    public bool Exchange(Goods price, Goods goods, int request = 0)
    {
        if (price.HasNegativeAmount || goods.HasNegativeAmount || goods.Pieces.Length > 0)
        {
            throw new BadFieldException("Goods need amounts from 0 on, and only a price can name slots.");
        }
        Dictionary<Item, int> counts = CountAll();
        List<(ItemKind Kind, int Count)> newSlots = [];
        (long free, long paid) = SharesOf(price);
        (long gainedFree, long gainedPaid) = (goods.Korb + goods.FreeKorb, goods.PaidKorb);
        if (!CanPay(Korb, free, gainedFree) || !CanPay(PaidKorb, paid, gainedPaid) || !CanPay(Points.Korb, price.BankedKorb, goods.BankedKorb)
            || !CanPay(Points.Kx, price.Kx, goods.Kx) || !PlanToTake(price, counts) || !PlanToGive(goods, counts, newSlots))
        {
            return false;
        }
        ChangeItems(counts, newSlots, request);
        if (free != gainedFree || paid != gainedPaid)
        {
            Korb += gainedFree - free;
            PaidKorb += gainedPaid - paid;
            StatusImage.Send(owner);
        }
        if (price.Kx != goods.Kx || price.BankedKorb != goods.BankedKorb)
        {
            Points.Kx += goods.Kx - price.Kx;
            Points.Korb += goods.BankedKorb - price.BankedKorb;
            Points.Tell(owner.Player);
        }
        return true;
    }

    /// <summary>It could be spent now.</summary>
    public bool Holds(Goods price)
    {
        (long free, long paid) = SharesOf(price);
        return free <= Korb && paid <= PaidKorb && price.BankedKorb <= Points.Korb && price.Kx <= Points.Kx && PlanToTake(price, CountAll());
    }

    private Dictionary<Item, int> CountAll() => Bag.All.ToDictionary(static item => item, static item => item.Count);

    /// <summary>How a price in Korb is split over the two kinds.</summary>
    private (long Free, long Paid) SharesOf(Goods price)
    {
        long ofFree = Math.Clamp(price.Korb, 0, Math.Max(Korb - price.FreeKorb, 0));
        return (price.FreeKorb + ofFree, price.PaidKorb + price.Korb - ofFree);
    }

    private static bool CanPay(long held, long price, long gain) => price <= held && gain <= MostMoney - (held - price);

    private static bool IsFree(Item item) => !item.IsWorn && !item.IsLocked;

    /// <param name="counts">What each slot will hold.</param>
    private bool PlanToTake(Goods price, Dictionary<Item, int> counts)
    {
        foreach ((Item item, int count) in price.Pieces)
        {
            if (!IsFree(item) || !counts.TryGetValue(item, out int held) || held < count)
            {
                return false;
            }
            counts[item] -= count;
        }
        foreach ((ItemKind kind, int count) in price.Items)
        {
            int missing = count;
            foreach (Item item in Bag.All.Where(item => item.Kind == kind && IsFree(item)).Reverse()) // the last stack is the one that is not full
            {
                int taken = Math.Min(missing, counts[item]);
                counts[item] -= taken;
                missing -= taken;
            }
            if (missing > 0)
            {
                return false;
            }
        }
        return true;
    }

    /// <summary>Fills the stacks that are there, then new slots.</summary>
    private bool PlanToGive(Goods goods, Dictionary<Item, int> counts, List<(ItemKind Kind, int Count)> newSlots)
    {
        int freeSlots = Bag.Capacity - counts.Values.Count(static count => count > 0);
        foreach (IGrouping<ItemKind, int> some in goods.Items.GroupBy(static some => some.Kind, static some => some.Count))
        {
            ItemKind kind = some.Key;
            long left = some.Sum(static count => (long)count);
            foreach (Item item in Bag.All.Where(item => item.Kind == kind && counts[item] > 0))
            {
                int added = (int)Math.Min(left, kind.Stack - counts[item]);
                counts[item] += added;
                left -= added;
            }
            for (; left > 0; left -= kind.Stack)
            {
                if (newSlots.Count >= freeSlots)
                {
                    return false;
                }
                newSlots.Add((kind, (int)Math.Min(left, kind.Stack)));
            }
        }
        return true;
    }

    private void ChangeItems(Dictionary<Item, int> counts, List<(ItemKind Kind, int Count)> newSlots, int request)
    {
        Item[] changed = [.. Bag.All.Where(item => counts[item] != item.Count)];
        foreach (Item item in changed)
        {
            item.Count = counts[item];
            if (item.Count == 0)
            {
                Bag.Remove(item);
            }
            else
            {
                Bag.Changed(item);
            }
        }
        int now = (int)DateTimeOffset.UtcNow.ToUnixTimeSeconds();
        foreach ((ItemKind kind, int count) in newSlots)
        {
            Bag.Add(new Item(NextItemId(), kind) { Count = count, Acquired = now });
        }
        if (changed.Length + newSlots.Count > 0)
        {
            Bag.Tell(owner.Player, request);
        }
    }

    private long NextItemId() => ((long)owner.Id << 32) + ++_itemsMade;
}
