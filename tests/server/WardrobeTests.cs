using Server;
using Xunit;

namespace ServerTests;

/// <summary>Each class has equipment and a set of clothes of its own.</summary>
public sealed class WardrobeTests
{
    private const int Fighter = 0, Wizard = 1, Chest = (int)EquipSlot.Body;

    private readonly Character _me = new(1, "Mira", Fighter);
    private readonly Wardrobe _wardrobe;
    private readonly Item _coat, _festival;

    public WardrobeTests()
    {
        _me.Belongings.Outfit(set: 1000);
        _me.Belongings.Grant(new Goods { Items = [(Catalogue.Find(207), 1), (Catalogue.Find(394), 1)] });
        _wardrobe = _me.State<Wardrobe>();
        (_coat, _festival) = (_me.Bag.All[^2], _me.Bag.All[^1]);
    }

    /// <summary>The texture of what shows on the chest.</summary>
    private int Shown => _me.Wears.SingleOrDefault(static worn => worn.Slot == Chest)?.Texture ?? 0;

    [Fact]
    public void One_class_dresses_without_the_other()
    {
        int before = Shown;
        _me.Bag.Wear(_coat, on: true, Wizard);
        Assert.Equal(before, Shown);
        _me.Class = Wizard;
        Assert.Equal((_coat.Kind.Wear!.Texture, 1), (Shown, _me.Bag.OnBody.Count()));
        _me.Bag.Wear(_coat, on: false);
        Assert.Equal((0, false), (Shown, _coat.IsWorn));
        _me.Class = Fighter;
        Assert.Equal(before, Shown);
    }

    [Fact]
    public void A_new_class_begins_with_a_weapon_and_the_best_clothes_that_suit_it()
    {
        int before = _me.Bag.OnBody.Count();
        _me.Class = Wizard;
        Wearing.Dress(_me, Wizard);
        Assert.Equal(["Traveller's Coat", "Traveller's Staff", "Traveller's Trousers"], _me.Bag.OnBody.Select(static item => item.Kind.Name.En).Order());
        _me.Class = Fighter;
        Assert.Equal(before, _me.Bag.OnBody.Count());
    }

    [Fact]
    public void A_garment_that_counts_lies_in_the_box_and_a_look_shows_in_its_place()
    {
        int equipment = Shown, festival = _festival.Kind.Wear!.Texture;
        Assert.True(Change(new(_festival.Id, 0, HiddenLook.Nothing, [])));
        Assert.Equal((festival, false, true), (Shown, _me.Bag.All.Contains(_festival), _wardrobe.Box.All.Contains(_festival)));
        Assert.Equal([1], _festival.State<SetsOfItem>().Main);

        Assert.True(Change(new(_festival.Id, 0, HiddenLook.Garments, [])));
        Assert.Equal(equipment, Shown);
        Assert.True(Change(new(_festival.Id, 0, HiddenLook.All, [])));
        Assert.Equal(0, Shown);

        Assert.True(Change(new(0, _festival.Id, HiddenLook.Nothing, [])));
        Assert.Equal((festival, true), (Shown, _me.Bag.All.Contains(_festival)));
        _wardrobe.Wear(Fighter, set: 2);
        Assert.Equal(equipment, Shown);
    }

    [Fact]
    public void A_garment_that_a_full_bag_cannot_take_goes_there_later()
    {
        Assert.True(Change(new(_festival.Id, 0, HiddenLook.Nothing, [])));
        _me.Bag.Capacity = _me.Bag.All.Count;
        Assert.True(Change(new(0, 0, HiddenLook.Nothing, [])));
        Assert.Contains(_festival, _wardrobe.Box.All);
        _me.Bag.Capacity++;
        _wardrobe.Tidy(_me);
        Assert.Contains(_festival, _me.Bag.All);
    }

    [Fact]
    public void Only_garments_for_the_slot_go_into_a_set()
    {
        Assert.False(Change(new(_coat.Id, 0, HiddenLook.Nothing, [])));
        Assert.False(Change(new(0, 999, HiddenLook.Nothing, [])));
        Assert.False(_wardrobe.Change(_me, set: 1, (int)EquipSlot.Head, new(_festival.Id, 0, HiddenLook.Nothing, [])));
        Assert.Empty(_wardrobe.Box.All);
    }

    [Fact]
    public void A_whole_outfit_shows_in_place_of_all_else_unless_one_slot_has_a_look_of_its_own()
    {
        const int whole = (int)EquipSlot.Outfit;
        _me.Belongings.Grant(new Goods { Items = [(Catalogue.Find(399), 1)] });
        int equipment = Shown;
        Item costume = _me.Bag.All[^1];
        Assert.True(_wardrobe.Change(_me, set: 1, whole, new(0, costume.Id, HiddenLook.Nothing, [])));
        Assert.Equal(costume.Kind.Parts, _me.Wears.Select(static worn => Catalogue.All.First(kind => kind.Wear == worn).Id));
        Assert.True(Change(new(0, _festival.Id, HiddenLook.Nothing, [])));
        Assert.Equal(_festival.Kind.Wear!.Texture, Shown);
        Assert.True(_wardrobe.Change(_me, set: 1, whole, new(0, 0, HiddenLook.Garments, [])));
        Assert.Equal(equipment, Shown);
        Assert.True(_wardrobe.Change(_me, set: 1, whole, new(0, 0, HiddenLook.All, [])));
        Assert.Empty(_me.Wears);
    }

    private bool Change(Clothes clothes) => _wardrobe.Change(_me, set: 1, Chest, clothes);
}
