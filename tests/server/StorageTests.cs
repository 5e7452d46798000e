using Server;
using Xunit;

namespace ServerTests;

/// <summary>Things that go into a storage and come back are neither lost nor doubled.</summary>
public sealed class StorageTests
{
    private static readonly ItemKind s_berry = Catalogue.Find(401), s_sword = Catalogue.Find(101), s_halberd = Catalogue.Find(105);

    private readonly Character _me = new(1, "Mira", job: 0);
    private readonly Bag _stored = new(listType: 4, capacity: 2);

    /// <summary>500 Korb, three things worn, five berries, and a halberd.</summary>
    public StorageTests()
    {
        _me.Belongings.Outfit(set: 1000);
        _me.Belongings.Grant(Goods.Of(s_halberd));
    }

    private string State => $"{_me.Belongings.Korb}: {Show(_me.Bag)} | {Show(_stored)}";

    [Fact]
    public void A_move_that_cannot_be_done_whole_changes_nothing()
    {
        string before = State;
        Item berries = Of(s_berry), halberd = Of(s_halberd);
        (Item, int)[][] refused =
        [
            [(berries, 6)],
            [(berries, 0)],
            [(berries, 3), (berries, 3)],
            [(halberd, 1), (Of(s_sword), 1)], // it is worn
            [(new Item(99, s_berry), 1)],
        ];
        Assert.All(refused, pieces => Assert.Equal((false, before), (_me.Belongings.Move(_me.Bag, _stored, pieces), State)));
        Assert.False(_me.Belongings.Move(_me.Bag, _stored, [(halberd, 1)], new Goods(Korb: 501)));
        _stored.Capacity = 1;
        Assert.False(_me.Belongings.Move(_me.Bag, _stored, [(halberd, 1), (berries, 1)]));
        Assert.Equal(before, State);
    }

    [Fact]
    public void A_piece_stays_itself_and_stacks_join()
    {
        Item halberd = Of(s_halberd);
        halberd.Durability = 7;
        Assert.True(_me.Belongings.Move(_me.Bag, _stored, [(halberd, 1), (Of(s_berry), 2)], new Goods(Korb: 9)));
        Assert.True(_me.Belongings.Move(_me.Bag, _stored, [(Of(s_berry), 3)])); // the storage is full, but not its berries
        Assert.Equal("491: 101x1 202x1 302x1 | 105x1 401x5", State);
        Assert.True(_me.Belongings.Move(_stored, _me.Bag, [.. _stored.All.Select(static item => (item, item.Count))]));
        Assert.Equal((7, halberd), (Of(s_halberd).Durability, Of(s_halberd)));
        Assert.Equal("491: 101x1 202x1 302x1 105x1 401x5 | ", State);
    }

    [Fact]
    public void A_free_slot_is_room_for_a_stack()
    {
        _me.Belongings.Grant(Goods.Of(s_berry, 100));
        Item[] berries = [.. _me.Bag.All.Where(static item => item.Kind == s_berry)];
        _stored.Capacity = 1;
        Assert.False(_me.Belongings.Move(_me.Bag, _stored, [(berries[0], 99), (berries[1], 1)]));
        Assert.True(_me.Belongings.Move(_me.Bag, _stored, [(berries[0], 97), (berries[1], 1)])); // they join
        _stored.Capacity = 2;
        Assert.True(_me.Belongings.Move(_me.Bag, _stored, [(berries[1], 5)]));
        Assert.EndsWith("401x2 105x1 | 401x99 401x4", State);
    }

    private static string Show(Bag bag) => string.Join(' ', bag.All.Select(static item => $"{item.Kind.Id}x{item.Count}"));

    private Item Of(ItemKind kind) => _me.Bag.All.First(item => item.Kind == kind);
}
