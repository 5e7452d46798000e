namespace Server;

/// <summary>Moves between the bag and a storage.</summary>
public sealed partial class Belongings
{
    /// <summary>What needs a slot of its own stays the same item; a stack fills up, and no second one is made of its kind. The storage's list is told when the client asks for it.</summary>
    /// <param name="fee">Money alone.</param>
    /// <returns>False when something has gone, is worn or finds no room, or the purse is too small. Nothing has moved then.</returns>
    public bool Move(Bag from, Bag to, IReadOnlyList<(Item Item, int Count)> pieces, Goods? fee = null)
    {
        bool areThere = pieces.All(piece => from.All.Contains(piece.Item) && !piece.Item.IsWorn && piece.Count >= 1 && piece.Count <= piece.Item.Count);
        if (!areThere || pieces.DistinctBy(static piece => piece.Item).Count() != pieces.Count || !Holds(fee ?? Goods.None))
        {
            return false;
        }

        Dictionary<Item, int> added = [];
        List<(Item Item, int Count)> ownSlots = [];
        foreach ((Item item, int count) in pieces)
        {
            int left = count;
            foreach (Item stack in to.All.Where(stack => stack.Kind == item.Kind && item.Kind.Stack > 1))
            {
                int taken = Math.Min(left, stack.Kind.Stack - stack.Count - added.GetValueOrDefault(stack));
                added[stack] = added.GetValueOrDefault(stack) + taken;
                left -= taken;
            }

            if (left > 0)
            {
                ownSlots.Add((item, left));
            }
        }

        bool hasTooMany = pieces.Where(static piece => piece.Item.Kind.Stack > 1).GroupBy(static piece => piece.Item.Kind, static piece => piece.Count)
            .Any(some => to.CountOf(some.Key) + some.Sum() > some.Key.Stack);
        if (hasTooMany || to.All.Count + ownSlots.Count > to.Capacity)
        {
            return false;
        }

        foreach ((Item stack, int count) in added.Where(static one => one.Value > 0))
        {
            stack.Count += count;
            to.Changed(stack);
        }

        foreach ((Item item, int count) in pieces)
        {
            int own = ownSlots.Find(slot => slot.Item == item).Count;
            bool goesWhole = own == item.Count;
            item.Count -= goesWhole ? 0 : count;
            if (goesWhole || item.Count == 0)
            {
                from.Remove(item);
            }
            else
            {
                from.Changed(item);
            }

            if (own > 0)
            {
                to.Add(goesWhole ? item : new Item(NextItemId(), item.Kind) { Count = own, Acquired = item.Acquired });
            }
        }

        Bag.Tell(owner.Player);
        return Spend(fee ?? Goods.None);
    }

    /// <summary>An item that lies nowhere yet.</summary>
    public Item Make(ItemKind kind, int count) => new(NextItemId(), kind) { Count = count };
}
