/*
 * Finds the icon number or sprite name for items, rarities and jobs. getItemIconNo settles the
 * category and whether a thumbnail is wanted, then IconOf passes the item on by category to
 * EquipmentIcon, ThingIcon or ItemIcon. Two kinds of number meet here: item icons counted from 1,
 * with 0 for none, and the values of IMAGE_NO. Number turns the second into the first and ItemIcon
 * turns the first into the second. Nothing is kept between calls.
 */
using static yxMobile.GuiImageIndex;

namespace yxMobile;

/// <summary>Which icon shows an item, a rarity or a job.</summary>
public static class DrawItemUtility
{
    public const int ICON_SCALE = 75;

    /// <summary>The best potion of a kind, which a shortcut finds by itself, has one of these numbers in place of an item's.</summary>
    private const int BestHpPotion = 1, BestMpPotion = 2, BestBoost = 3;

    private const int Potions = 0, NormalItems = 1, DressUps = 2, UsefulItems = 3, Equipment = 4;
    /// <summary>
    /// The highest number counted from 1 that ItemIcon accepts. It leads to 280000 + 90001 - 1 =
    /// 370000, still below the rarity marks at 380000.
    /// </summary>
    private const int MostItemIcon = 90001;

    /// <summary>
    /// The index is the image id from the reinforce window. The empty entries keep the last mark at
    /// its own index, so they must not be removed.
    /// </summary>
    private static readonly string[] RARE_SPNAME_TBL =
    [
        "ITEM_RARE_MARK_N", "ITEM_RARE_MARK_N2", "ITEM_RARE_MARK_M", "ITEM_RARE_MARK_M2", "ITEM_RARE_MARK_R", "ITEM_RARE_MARK_R2",
        "ITEM_RARE_MARK_SR", "ITEM_RARE_MARK_SR2", "ITEM_RARE_MARK_E", "ITEM_RARE_MARK_E2", "", "", "", "", "", "", "", "", "", "", "", "", "ITEM_RARE_MARK_EX",
    ];

    /// <param name="forceUseBaseItemSrcId">The item as it was before it got another look.</param>
    /// <param name="isThumbnail">Things to wear show their own picture.</param>
    public static int getItemIconNo(GameDataSet iGDS, ItemDataSet? itemData, bool forceUseBaseItemSrcId, bool isThumbnail)
    {
        // No item is an ordinary case and gives the number for no icon, not an error.
        if (itemData is null)
        {
            return (int)IMAGE_NO.IMAGE_NONE;
        }
        int category = iGDS.getItemCategory(itemData);
        // Must come before the thumbnail test: as equipment, the item no longer gets a thumbnail
        // for being dress-up, and IconOf looks for the icon of its weapon or armour.
        if (category == DressUps && forceUseBaseItemSrcId && itemData.isDressUpFlagTarget())
        {
            category = Equipment;
        }
        // isLoadIcon asks for the item's own picture whatever the category, so even equipment can
        // end here.
        if (isThumbnail && (category == DressUps || itemData.isLoadIcon()))
        {
            return (int)IMAGE_NO.IMAGE_USE_THUMBNAIL;
        }
        return IconOf(itemData, category, forceUseBaseItemSrcId);
    }

    /// <param name="category">0 potions, 1 other things, 2 dress-up, 3 useful things, 4 equipment.</param>
    /// <param name="asBase">The weapon that it was before it got another look.</param>
    public static int IconOf(ItemDataSet item, int category, bool asBase) => category switch
    {
        Equipment => EquipmentIcon(item, asBase && item.nBaseWeaponType >= 0 ? item.nBaseWeaponType : item.nWeaponType),
        Potions or NormalItems or UsefulItems => ThingIcon(item, category),
        _ => ItemIcon(item.nUseBuffIcon, itemIconGet(category)),
    };

    /// <summary>The icon of a group of items.</summary>
    public static int itemIconGet(int categoryNb) => (int)(categoryNb switch
    {
        NormalItems => IMAGE_NO.MENU_ICON_NORMALITEM,
        DressUps => IMAGE_NO.MENU_ICON_SMARTITEM,
        UsefulItems => IMAGE_NO.MENU_ICON_USEFULITEM,
        Equipment => IMAGE_NO.MENU_ICON_EQUIP,
        _ => IMAGE_NO.MENU_ICON_POTION,
    });

    /// <returns>Counted from 1; 0 for none.</returns>
    public static int getItemIconNoFromWeaponType(int weaponType) => weaponType switch
    {
        GameDataSet.WEAPON_TYPE_SWORD => Number(IMAGE_NO.ITEM_ICON_WEAPON_SWORD),
        GameDataSet.WEAPON_TYPE_DAGGER => Number(IMAGE_NO.ITEM_ICON_WEAPON_DAGGER),
        GameDataSet.WEAPON_TYPE_MACE => Number(IMAGE_NO.ITEM_ICON_WEAPON_MACE),
        GameDataSet.WEAPON_TYPE_STAFF => Number(IMAGE_NO.ITEM_ICON_WEAPON_STAFF),
        GameDataSet.WEAPON_TYPE_HALBERD => Number(IMAGE_NO.ITEM_ICON_WEAPON_HALBERD),
        GameDataSet.WEAPON_TYPE_CLAW => Number(IMAGE_NO.ITEM_ICON_WEAPON_CLAW),
        GameDataSet.WEAPON_TYPE_WAND => Number(IMAGE_NO.ITEM_ICON_WEAPON_WAND),
        GameDataSet.WEAPON_TYPE_BIBLE => Number(IMAGE_NO.ITEM_ICON_WEAPON_BIBLE),
        GameDataSet.WEAPON_TYPE_RAPIER => Number(IMAGE_NO.ITEM_ICON_WEAPON_RAPIER),
        GameDataSet.WEAPON_TYPE_GLOVE => Number(IMAGE_NO.ITEM_ICON_WEAPON_GLOVES),
        GameDataSet.WEAPON_TYPE_GUN => Number(IMAGE_NO.ITEM_ICON_WEAPON_MAGIC_GUN),
        GameDataSet.WEAPON_TYPE_LANCE or GameDataSet.WEAPON_TYPE_SICKLE => Number(IMAGE_NO.ITEM_ICON_WEAPON_LANCE), // sickles have none of their own
        ItemDataSet.SmallShield => Number(IMAGE_NO.ITEM_ICON_SHIELD_SMALL),
        _ => 0,
    };

    /// <returns>Counted from 1; 0 for none.</returns>
    public static int getItemIconNoFromEquipPoint(int equipPoint) => equipPoint switch
    {
        3 => Number(IMAGE_NO.ITEM_ICON_ARMOR_HEAD),
        4 => Number(IMAGE_NO.ITEM_ICON_ARMOR_BODY),
        5 => Number(IMAGE_NO.ITEM_ICON_ARMOR_LEG),
        6 => Number(IMAGE_NO.ITEM_ICON_ARMOR_BACK),
        7 => Number(IMAGE_NO.ITEM_ICON_ARMOR_SHOULDER),
        8 => Number(IMAGE_NO.ITEM_ICON_ARMOR_ARTIFACT),
        _ => 0,
    };

    /// <returns>Empty when the rarity has no mark.</returns>
    public static string getRareSpriteName(int rareId)
    {
        // Without game data the id is -1, which fails the range test below and gives the empty
        // name.
        int image = Services.Find<GameDataSet>(INSTANCEID.GAMEDATASET)?.m_reinforceWindow.getRareImageId(rareId) ?? -1;
        return image >= 0 && image < RARE_SPNAME_TBL.Length ? RARE_SPNAME_TBL[image] : "";
    }

    /// <returns>Empty for an unknown job.</returns>
    public static string getJobIconSpriteName(int classId) =>
        classId >= 0 && classId < IMAGE_NO.JOB_ICON_MAX - IMAGE_NO.JOB_ICON_START ? GuiImage.getItemIconSpriteName((int)IMAGE_NO.JOB_ICON_START + classId) : "";

    /// <summary>
    /// Adding 1 leaves 0 free to mean none: the sword at 280000 becomes 1, the dagger at 280002
    /// becomes 3.
    /// </summary>
    private static int Number(IMAGE_NO image) => image - IMAGE_NO.ITEM_ICON_IMAGE_START + 1;

    /// <summary>
    /// The way back from Number: 3 becomes 280002. Zero, negative and too large numbers give the
    /// other icon, which is already a value of IMAGE_NO and is not shifted.
    /// </summary>
    private static int ItemIcon(int number, int otherwise) => number is >= 1 and <= MostItemIcon ? (int)IMAGE_NO.ITEM_ICON_IMAGE_START + number - 1 : otherwise;

    /// <summary>
    /// Tries the item's own icon number, then its weapon type, then the place where it is worn, and
    /// last the general equipment icon.
    /// </summary>
    private static int EquipmentIcon(ItemDataSet item, int weaponType)
    {
        int none = (int)IMAGE_NO.MENU_ICON_EQUIP;
        // Any own number but 0 ends the search. One outside the range of ItemIcon therefore gives
        // the general icon, not that of the weapon type.
        int number = item.nUseBuffIcon != 0 ? item.nUseBuffIcon : getItemIconNoFromWeaponType(weaponType);
        // Armour comes this far when its weapon type has no icon. Place 3, the head, gives 16, and
        // ItemIcon makes 280015 of it.
        return ItemIcon(number != 0 ? number : getItemIconNoFromEquipPoint(ItemDataSet.convertEquipPoint(item.nSrcEquipPointBit)), none);
    }

    private static int ThingIcon(ItemDataSet item, int category)
    {
        foreach ((int best, IMAGE_NO icon) in (ReadOnlySpan<(int, IMAGE_NO)>)[(BestHpPotion, IMAGE_NO.SKILL_ICON_68),
            (BestMpPotion, IMAGE_NO.SKILL_ICON_70), (BestBoost, IMAGE_NO.MENU_ICON_BOOST)])
        {
            // The number may stand in either id, so both are compared.
            if (item.lItemId == best || item.nItemSrcId == best)
            {
                return (int)icon;
            }
        }
        // An item that uses item icons falls back to the icon of its category. Other normal items
        // get that icon directly. Potions and useful items count skill icons from 1, so 69 gives
        // 210068; 0 and 1 both give the first, because Math.Max keeps the offset from going below
        // 0.
        return item.isUseItemIcon() ? ItemIcon(item.nUseBuffIcon, itemIconGet(category))
            : category == NormalItems ? itemIconGet(category)
            : (int)IMAGE_NO.SKILL_ICON_START + Math.Max(item.nUseBuffIcon - 1, 0);
    }
}
