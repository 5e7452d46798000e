namespace Server;

/// <summary>Moves between the bag and a storage.</summary>
public sealed partial class Belongings
{
    /// <summary>Stacks fill up first, and what needs a slot of its own stays the same item. The storage's list is told when the client asks for it.</summary>
    /// <param name="fee">Money alone.</param>
    /// <returns>False when something has gone, is worn or finds no room, or the purse is too small. Nothing has moved then.</returns>
    public bool Move(Bag from, Bag to, IReadOnlyList<(Item Item, int Count)> pieces, Goods? fee = null)
    {
        bool areThere = pieces.All(piece => from.All.Contains(piece.Item) && !piece.Item.IsWorn && piece.Count >= 1 && piece.Count <= piece.Item.Count);
        if (!areThere || pieces.DistinctBy(static piece => piece.Item).Count() != pieces.Count || !Holds(fee ?? Goods.None))
        {
            return false;
        }

        int newSlots = pieces.GroupBy(static piece => piece.Item.Kind, static piece => piece.Count).Sum(some => to.SlotsFor(some.Key, some.Sum()));
        if (to.All.Count + newSlots > to.Capacity)
        {
            return false;
        }

        foreach ((Item item, int count) in pieces)
        {
            int left = count;
            foreach (Item stack in to.All.Where(stack => stack.Kind == item.Kind && stack.Count < stack.Kind.Stack))
            {
                int taken = Math.Min(left, stack.Kind.Stack - stack.Count);
                stack.Count += taken;
                left -= taken;
                to.Changed(stack);
            }

            item.Count -= count;
            if (item.Count > 0)
            {
                from.Changed(item);
            }
            else
            {
                from.Remove(item);
            }

            if (left > 0)
            {
                Item own = item.Count > 0 ? new Item(NextItemId(), item.Kind) { Acquired = item.Acquired } : item;
                own.Count = left;
                to.Add(own);
            }
        }

        Bag.Tell(owner.Player);
        return Spend(fee ?? Goods.None);
    }

    /// <summary>An item that lies nowhere yet.</summary>
    public Item Make(ItemKind kind, int count) => new(NextItemId(), kind) { Count = count };
}
