/*
 * Checks which items of one fixed bag each category filter keeps and in what order the sorts put
 * them. Ids turns a result into a string of item ids, so both the choice and the order are
 * compared.
 */
using Xunit;
using yxMobile;
using static yxMobile.ItemCategory;

namespace ClientTests;

public sealed class ItemListTests
{
    /// <summary>
    /// Items 13 and 14 share kind 103 to give a tie between equals, and item 11 carries a tag in
    /// its name.
    /// </summary>
    private static readonly List<ItemDataSet> s_bag =
    [
        new() { lItemId = 11, nItemSrcId = 101, nCategory = 1, stName = "[Event]Sword", nEquipWeaponDmg = 9 },
        new() { lItemId = 12, nItemSrcId = 102, nCategory = 1, stName = "Gown", nDressUpFlag = ItemDataSet.DressUpComposite },
        new() { lItemId = 13, nItemSrcId = 103, nCategory = 2, stName = "Potion" },
        new() { lItemId = 14, nItemSrcId = 103, nCategory = 2, stName = "Scroll", nFlag = GameDataSet.ITEM_FLAG_POINT },
        new() { lItemId = 15, nItemSrcId = 100, stName = "Acorn" },
        new() { lItemId = 16, nItemSrcId = 104, stName = "Kit", nUseFlagBit = GameDataSet.ITEM_USE_FLAG_BIT_FORGE_KIT },
    ];

    /// <summary>
    /// POTION also yields 1 and 2, which are not in the bag: the filter puts entries of its own in
    /// front.
    /// </summary>
    [Theory]
    [InlineData(eCategoryType.USE, "14")]
    [InlineData(eCategoryType.DRESS_UP, "12")]
    [InlineData(eCategoryType.ETC, "15")]
    [InlineData(eCategoryType.EQUIP_ALL, "11")]
    [InlineData(eCategoryType.POTION, "1 2 13")]
    [InlineData(eCategoryType.EQUIP, "11 12 13 14 15 16")]
    public void AFilterKeepsItsCategory(eCategoryType filter, string kept) => Assert.Equal(kept, Ids(ItemWindowControl_New.GetFilteredItem(filter, s_bag)));

    [Fact]
    public void TiesGoToTheNewerKindAndLowFirstReversesAll()
    {
        // Only item 11 has damage. The rest tie at 0 and go by kind, 104, 103, 103, 102, 100, with
        // 13 before 14 as in the bag.
        Assert.Equal("11 16 13 14 12 15", Ids(ItemSorts.WeaponDmgSort.Sort(s_bag, isLow: false)));
        Assert.Equal("15 12 14 13 16 11", Ids(ItemSorts.WeaponDmgSort.Sort(s_bag, isLow: true)));
    }

    /// <summary>
    /// The order is Acorn, Gown, Kit, Potion, Scroll, Sword.
    /// </summary>
    [Fact]
    public void NamesSortWithoutTheirTag() => Assert.Equal("15 12 16 13 14 11", Ids(ItemSorts.NameSort.Sort(s_bag, isLow: false)));

    private static string Ids(List<ItemDataSet> items) => string.Join(' ', items.Select(static item => item.lItemId));
}
