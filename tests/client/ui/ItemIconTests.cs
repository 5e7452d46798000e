/*
 * Checks the icon number that DrawItemUtility.IconOf gives an item, first for category 4 with its
 * weapon type, icon and equip places, then for categories 0 to 3 with ids and the own-icon flag.
 */
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class ItemIconTests
{
    [Theory]
    [InlineData(12, 0, 0, 280006)] // sickles look like lances
    [InlineData(14, 0, 1 << 4, 280016)] // worn on the body
    [InlineData(14, 0, 1 << 4 | 1 << 5, 20006)]
    [InlineData(14, 90002, 0, 20006)]
    [InlineData(0, 5, 0, 280004)]
    public void Equipment_shows_its_own_icon_or_that_of_its_kind(int weapon, int icon, int places, int shown)
    {
        // Both ids stay at 9, so only the row's three values decide. Adding 1 << 5 to 1 << 4 makes
        // 48 of 16 and turns 280016 into 20006.
        var item = new ItemDataSet { lItemId = 9, nItemSrcId = 9, nWeaponType = weapon, nUseBuffIcon = icon, nSrcEquipPointBit = places };
        Assert.Equal(shown, DrawItemUtility.IconOf(item, 4, false));
    }

    [Theory]
    [InlineData(5, 2, 7, 1, false, 210070)]
    [InlineData(1, 2, 7, 1, false, 210068)]
    [InlineData(9, 9, 0, 3, false, 210000)]
    [InlineData(9, 9, 90002, 0, true, 20023)]
    [InlineData(9, 9, 7, 1, false, 20024)]
    [InlineData(9, 9, 5, 2, false, 280004)]
    public void Other_things_show_the_icon_of_their_group_unless_they_have_one(long id, int source, int icon, int category, bool own, int shown)
    {
        // The first two rows differ only in the id, 5 against 1, so the id itself takes part in
        // the choice.
        var item = new ItemDataSet { lItemId = id, nItemSrcId = source, nUseBuffIcon = icon, nFlag = own ? GameDataSet.ITEM_FLAG_USE_ITEM_ICON : 0 };
        Assert.Equal(shown, DrawItemUtility.IconOf(item, category, false));
    }
}
