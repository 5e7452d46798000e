namespace yxMobile;

/// <summary>Which group of the item window an item falls in. A code has an item category in its high byte and a sub-code in its low byte.</summary>
public sealed partial class GameDataSet
{
    private const int NormalItemsCode = 0x000, AllEquipmentCode = 0x100, GarmentsCode = 0x1FF, UseItemsCode = 0x200, PointItemsCode = 0x2FF;

    /// <summary>In the order of the groups; what none accepts is in the group behind them.</summary>
    private static readonly int[] s_itemGroupCodes = [UseItemsCode, NormalItemsCode, GarmentsCode, PointItemsCode];

    public static bool IS_DRESS_UP_CATEGORY(int x) => x == GarmentsCode;

    /// <summary>The code of one equip point.</summary>
    [Spare]
    public static bool IS_EQUIP_ITEM_CATEGORY(int category) => category is > AllEquipmentCode and <= AllEquipmentCode + ITEM_EQUIP_SLOT_RING;

    public bool searchItemCategory(int category, ItemDataSet item) => IsInCategory(category, item);

    /// <returns>0 potions, 1 other things, 2 dress-up, 3 useful things, 4 equipment; -1 without an item.</returns>
    /// <param name="isCallShortcut">The automatic entries of a shortcut are 5 to 7.</param>
    public int getItemCategory(ItemDataSet? item, bool isCallShortcut = false)
    {
        if (item is null)
        {
            return -1;
        }
        if (isCallShortcut && item.nItemSrcId is >= ITEM_ID_HP_AUTO_SELECT and <= ITEM_ID_BOOST)
        {
            return s_itemGroupCodes.Length + item.nItemSrcId;
        }
        int group = 0;
        while (group < s_itemGroupCodes.Length && !IsInCategory(s_itemGroupCodes[group], item))
        {
            group++;
        }
        return group;
    }

    public int getItemCategoryFromShortcut(ItemDataSet? item) => getItemCategory(item, isCallShortcut: true);

    private static bool IsInCategory(int code, ItemDataSet item)
    {
        if (code == PointItemsCode)
        {
            return item.isPointItem() && !item.isCategoryEquip();
        }
        int subCode = code & 0xFF;
        bool isPlain = !(item.isPointItem() || item.isDressUpFlag() || item.isDressUpKit() || item.isRepairKit() || item.isForgeKit());
        return item.nCategory == code >> 8 && item.nCategory switch
        {
            ITEM_CATEGORY_NORMAL => isPlain,
            ITEM_CATEGORY_USE => isPlain && subCode == item.nUseFlag,
            ITEM_CATEGORY_EQUIP when code == AllEquipmentCode => true,
            ITEM_CATEGORY_EQUIP when code == GarmentsCode => item.isDressUpFlag(),
            ITEM_CATEGORY_EQUIP => (item.nSrcEquipPointBit & item.convEquipPointBit(subCode)) != 0,
            _ => false,
        };
    }
}
