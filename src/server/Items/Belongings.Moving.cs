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

        var stacks = pieces.Where(static piece => piece.Item.Kind.Stack > 1).ToLookup(static piece => piece.Item.Kind, static piece => piece.Count);
        int newSlots = pieces.Count(static piece => piece.Item.Kind.Stack <= 1) + stacks.Count(some => to.CountOf(some.Key) == 0);
        if (stacks.Any(some => to.CountOf(some.Key) + some.Sum() > some.Key.Stack) || to.All.Count + newSlots > to.Capacity)
        {
            return false;
        }

        foreach ((Item item, int count) in pieces)
        {
            Item? stack = item.Kind.Stack > 1 ? to.All.FirstOrDefault(other => other.Kind == item.Kind) : null;
            bool goesWhole = count == item.Count;
            if (goesWhole)
            {
                from.Remove(item);
            }
            else
            {
                item.Count -= count;
                from.Changed(item);
            }

            if (stack is null)
            {
                to.Add(goesWhole ? item : new Item(NextItemId(), item.Kind) { Count = count, Acquired = item.Acquired });
            }
            else
            {
                stack.Count += count;
                to.Changed(stack);
            }
        }

        Bag.Tell(owner.Player);
        return Spend(fee ?? Goods.None);
    }

    /// <summary>An item that lies nowhere yet.</summary>
    public Item Make(ItemKind kind, int count) => new(NextItemId(), kind) { Count = count };
}
