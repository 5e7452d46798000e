/*
 * Answers yes-or-no questions about an item by testing its stored bit masks, type numbers and id
 * ranges. Nothing is cached, so an answer follows the fields as soon as they change. Some answers
 * build on others: a rental counts as untradable, and that in turn keeps it from being presented.
 */
using static yxMobile.GameDataSet;

namespace yxMobile;

/// <summary>What kind of item it is, and what may be done with it.</summary>
public sealed partial class ItemDataSet
{
    // Bits of nDressUpFlag
    public const int DressUpComposite = 1, DressUpTarget = 2, DressUpRepair = 1 << 28;

    private const int FirstMithril = 2000000, LastMithril = 2999998;
    private const int LargeShield = 101;
    /// <summary>
    /// Both shield numbers lie above WEAPON_TYPE_END, so a shield is never taken for a weapon by
    /// isWeapon.
    /// </summary>
    internal const int SmallShield = 100;

    public const int UNIVERSAL_FIBER_DRESSUP_RANK_MIN = 5000, UNIVERSAL_FIBER_DRESSUP_RANK_MAX = 5999;
    public const int VESKE_SETUP_DRESSUP_RANK_MIN = 3010, VESKE_SETUP_DRESSUP_RANK_MAX = 3016;

    public bool isCategoryEquip() => nCategory == ITEM_CATEGORY_EQUIP;

    public bool isCategoryUse() => nCategory == ITEM_CATEGORY_USE;

    /// <summary>
    /// A maximum of 1 means one item per place, so stacking starts at 2.
    /// </summary>
    public bool isStackable() => nMaxStackCnt > 1;

    public bool IsItemLock() => nLockState != 0;

    public bool isNoSell() => (nFlag & ITEM_FLAG_NOSELL) != 0;

    public bool isPointItem() => (nFlag & ITEM_FLAG_POINT) != 0;

    /// <summary>
    /// Turns the level limit for use from a minimum into a maximum; see checkUseLimitLevel.
    /// </summary>
    public bool isLeLevelLimit() => (nFlag & ITEM_FLAG_LE_LEVEL_LIMIT) != 0;

    public bool isUseItemIcon() => (nFlag & ITEM_FLAG_USE_ITEM_ICON) != 0;

    public bool isLoadIcon() => (nFlag & ITEM_FLAG_LOAD_ICON) != 0;

    public bool isCashItem() => (nFlag & ITEM_FLAG_CASH) != 0;

    public bool isNftExport() => (nFlag & ITEM_FLAG_NFT_EXPORT) != 0;

    public bool isNoMaterial() => (nFlag & ITEM_FLAG_NO_MATERIAL) != 0;

    public bool isKorbOre() => (nFlag & ITEM_FLAG_KORB_ORE) != 0;

    /// <summary>
    /// A rental cannot be traded even when its ITEM_FLAG_NOTRADE bit is clear. Testing nFlag alone
    /// misses that case.
    /// </summary>
    public bool isNoTrade() => (nFlag & ITEM_FLAG_NOTRADE) != 0 || isRental();

    public bool isNoStorage() => (nFlag & ITEM_FLAG_NOSTORAGE) != 0 || isRental();

    public bool isRental() => (nInstanceFlag & ITEM_INSTANCE_FLAG_RENTAL) != 0;

    /// <summary>
    /// One obstacle is enough to refuse: no trade, the look of a garment taken on, a lock, or being
    /// worn for its look.
    /// </summary>
    public bool isPresentable() => !isNoTrade() && !isDressUpFlagTarget() && !IsItemLock() && nDrAppearanceEquipped == 0;

    public bool isDressUpCompKit() => (nUseFlagBit & ITEM_USE_FLAG_BIT_DU_COMP_KIT) != 0;

    public bool isDressUpSepKit() => (nUseFlagBit & ITEM_USE_FLAG_BIT_DU_SEP_KIT) != 0;

    public bool isDressUpKit() => isDressUpCompKit() || isDressUpSepKit();

    public bool isRepairItemKit() => (nUseFlagBit & ITEM_USE_FLAG_BIT_REPAIR_ITEM_KIT) != 0;

    public bool isRepairDressUpItemKit() => (nUseFlagBit & ITEM_USE_FLAG_BIT_REPAIR_DU_ITEM_KIT) != 0;

    public bool isRepairKit() => isRepairItemKit() || isRepairDressUpItemKit();

    public bool isForgeKit() => (nUseFlagBit & ITEM_USE_FLAG_BIT_FORGE_KIT) != 0;

    public bool isEffectHealHP() => (nUseFlagBit & ITEM_USE_FLAG_BIT_EFFECT_TYPE_HEAL_HP) != 0;

    public bool isEffectHealMP() => (nUseFlagBit & ITEM_USE_FLAG_BIT_EFFECT_TYPE_HEAL_MP) != 0;

    /// <summary>A garment that gives its look.</summary>
    public bool isDressUpFlagComp() => (nDressUpFlag & DressUpComposite) != 0;

    /// <summary>Equipment that has taken the look of a garment.</summary>
    public bool isDressUpFlagTarget() => (nDressUpFlag & DressUpTarget) != 0;

    /// <summary>
    /// The DressUpRepair bit alone does not count: a flag of 1 &lt;&lt; 28 gives false, while 1, 2
    /// or 3 gives true.
    /// </summary>
    public bool isDressUpFlag() => isDressUpFlagComp() || isDressUpFlagTarget();

    /// <summary>
    /// Also true for an item that fits other places besides the ring slot, since only this one bit
    /// is tested.
    /// </summary>
    public bool isRing() => Fits(ITEM_EQUIP_SLOT_RING);

    [Spare]
    public bool isFaceItem() => Fits(ITEM_EQUIP_SLOT_FACE);

    public bool isEquipSetupItem() => Fits(ITEM_EQUIP_SLOT_SETUP);

    /// <summary>
    /// Looks at the item's own durability. On a dress-up target, a worn-out garment shows in
    /// nDurability2 and does not count here.
    /// </summary>
    public bool isBroken() => nDurability == 0;

    /// <summary>
    /// Both ends are included, so arrows (16) are weapons; shields and types below 0 are not.
    /// </summary>
    [Spare]
    public bool isWeapon() => nWeaponType is >= WEAPON_TYPE_SWORD and <= WEAPON_TYPE_END;

    /// <summary>
    /// Goes by the type number alone, so just 100 and 101 pass; where the item can be worn plays no
    /// part.
    /// </summary>
    [Spare]
    public bool isArmor() => nWeaponType is SmallShield or LargeShield;

    public bool isWeaponTypeGun() => nWeaponType == WEAPON_TYPE_GUN;

    public bool isWeaponTypeKunai() => nWeaponType == WEAPON_TYPE_KUNAI;

    /// <summary>
    /// Having the skill is not the same as having it released; isReleasedPotential also asks for
    /// the reinforcement level.
    /// </summary>
    public bool hasPotentialSkill() => nPotentialSkillId != 0;

    public bool isUgc() => stUgcResourceName.Length > 0;

    public bool IsMithril() => nRareId is >= FirstMithril and <= LastMithril;

    public bool isUniversalFiber() => nDressUpRank is >= UNIVERSAL_FIBER_DRESSUP_RANK_MIN and <= UNIVERSAL_FIBER_DRESSUP_RANK_MAX;

    public bool isVeskeSetup() => nDressUpRank is >= VESKE_SETUP_DRESSUP_RANK_MIN and <= VESKE_SETUP_DRESSUP_RANK_MAX;

    /// <summary>
    /// Bit p stands for equip point p, and bit 0 for none. A mask of 6 has bits 1 and 2 set, so it
    /// fits the right and the left hand.
    /// </summary>
    private bool Fits(int equipPoint) => (nSrcEquipPointBit & (1 << equipPoint)) != 0;
}
