/*
 * Checks that an exchange of goods happens whole or not at all, how stacks and slots are counted,
 * and that the catalogue fits the classes and the packages. Each test gets a fresh character from
 * the constructor, and State writes money, points and bag as one text, so that a single comparison
 * shows any change.
 */
using Server;
using Xunit;

namespace ServerTests;

/// <summary>Granting and spending do all or nothing.</summary>
public sealed class BelongingsTests
{
    private static readonly ItemKind s_berry = Catalogue.Find(401), s_sword = Catalogue.Find(101), s_ore = Catalogue.Find(505);

    private readonly Character _me = new(1, "Mira", job: 0);

    /// <summary>500 Korb, three things worn, five berries, and one free slot.</summary>
    public BelongingsTests()
    {
        _me.Belongings.Outfit(set: 1000);
        _me.Bag.Capacity = _me.Bag.All.Count + 1;
    }

    private string State => $"{_me.Belongings.Korb} {_me.Belongings.Points.Kx} {string.Join(' ', _me.Bag.All.Select(static item => $"{item.Kind.Id}x{item.Count}"))}";

    [Fact]
    public void What_cannot_be_done_whole_changes_nothing()
    {
        string before = State;
        // The five berries are the last thing in the bag. Two demands for three berries therefore
        // ask for six, even when one names the stack and the other the kind.
        Item berries = _me.Bag.All[^1];
        (Goods Price, Goods Goods)[] refused =
        [
            (new(Korb: 501) { Items = [(s_berry, 1)] }, Goods.Of(s_ore)),
            (new(Korb: 1, Kx: 1), Goods.None),
            (new(Korb: 1) { Items = [(s_berry, 3), (s_berry, 3)] }, Goods.None),
            (new() { Pieces = [(berries, 3)], Items = [(s_berry, 3)] }, Goods.None),
            (Goods.Of(s_sword), new(Korb: 20)), // it is worn
            (new(Korb: 1), Goods.Of(s_sword, 2)),
            (Goods.None, new(Korb: 5) { Items = [(s_berry, 94 + 99 + 1)] }),
            (Goods.None, new(Korb: long.MaxValue) { Items = [(s_ore, 1)] }),
        ];
        // The state is read after the exchange was tried. The berries fail by one: 94 fill the old
        // stack to 99, another 99 take the free slot, and one is left over.
        Assert.All(refused, deal => Assert.Equal((false, before), (_me.Belongings.Exchange(deal.Price, deal.Goods), State)));
        Assert.Throws<BadFieldException>(() => _me.Belongings.Spend(new(Korb: -1)));
    }

    [Fact]
    public void Stacks_fill_up_first_and_a_price_makes_room()
    {
        Assert.True(_me.Belongings.Grant(new(Kx: 7) { Items = [(s_berry, 100)] }));
        // 5 + 100 = 105 berries: the old stack fills to 99 and the other 6 take the last free
        // slot.
        Assert.EndsWith("401x99 401x6", State);
        Assert.True(_me.Belongings.Exchange(new(Korb: 500) { Items = [(s_berry, 7)] }, Goods.Of(s_ore, 3)));
        // The seven berries use up the stack of 6 and one of the 99. That frees the slot for the
        // ore, which would have had no room before the price was paid.
        Assert.Equal("0 7 101x1 202x1 302x1 401x98 505x3", State);
    }

    [Fact]
    public void Every_class_has_a_weapon_and_clothes_and_every_model_exists()
    {
        foreach (EquipSlot slot in new[] { EquipSlot.RightHand, EquipSlot.Body, EquipSlot.Legs })
        {
            Assert.All(Enumerable.Range(0, 16), job => Assert.Contains(
                Catalogue.All, kind => kind.Wear?.Slot == (int)slot && kind.Rarity < Rarity.Legend && (kind.Classes & (1 << job)) != 0));
        }
        // Model 2000, for example, needs the package MI020000.
        Assert.All(Catalogue.All.Where(static kind => kind.Wear?.Model > 0), static kind => Assert.NotNull(Packages.Look($"MI{kind.Wear!.Model:00000}0")));
    }
}
