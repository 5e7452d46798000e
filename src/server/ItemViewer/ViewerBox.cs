/*
 * Keeps a bag of sample items for a game master to look at and sends it whole after each change.
 * Add makes the items, Clear removes them, and TellStock reports stock figures for the kinds now
 * in the bag.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The items that a game master looks at. They belong to nobody.</summary>
[NotKept]
public sealed class ViewerBox
{
    private const int ListType = 8, Capacity = 300, WorldStock = 100;

    /// <summary>Above the ids of what characters carry.</summary>
    private const long FirstId = 1L << 60;

    private readonly Bag _box = new(ListType, Capacity);
    /// <summary>
    /// Clear does not reset this, so an id is not used again for a later item in the same box.
    /// </summary>
    private long _itemsMade;

    public void Add(Player player, IEnumerable<ItemKind> kinds, string nftItemId = "")
    {
        // The room left is worked out once, before the loop: with 298 items in the box two more
        // are taken, and the rest are dropped without a message.
        foreach (ItemKind kind in kinds.Take(Capacity - _box.All.Count))
        {
            _box.Add(new Item(FirstId + ++_itemsMade, kind) { NftItemId = nftItemId });
        }

        _box.TellAll(player);
    }

    public void Clear(Player player)
    {
        // The copy is needed because Remove changes the list that is being walked.
        foreach (Item item in _box.All.ToArray())
        {
            _box.Remove(item);
        }

        _box.TellAll(player);
    }

    public void TellStock(Player player)
    {
        // Several items of one kind make a single entry.
        ItemKind[] kinds = [.. _box.All.Select(static item => item.Kind).Where(static kind => kind.IsWorldManaged).Distinct()];
        // The stock left is worked out from the id and not counted: 1234 gives 100 - 34 = 66, and
        // 1200 gives 100.
        player.Send(SV_GM_ITEM_VIEWER_STOCK_INFO_NOTIFY, to => to.List("kinds", kinds, static (list, kind) => list.Block("kind", block => block
            .Number("kind", kind.Id)
            .Long("left", WorldStock - kind.Id % WorldStock)
            .Long("most", WorldStock)
            .Long("most ever made", 2 * WorldStock))));
    }
}
