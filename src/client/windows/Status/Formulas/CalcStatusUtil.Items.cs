/*
 * Sums what an item adds to a status value and compares two items by it. An item's share has three
 * parts: its effects, its reinforcement and its released potential, each with a getter that gives
 * 0 for a null item. The Diff methods pass one getter each to GetEquipParamDiff, and
 * GetAllEquipParamDiff adds the three results. The previews build on these differences, and on
 * getWeaponAtkOffset for the attack of hand weapons.
 */
using static yxMobile.PlayerDataSet;

namespace yxMobile;

/// <summary>What items add to a value, and what changes when one replaces another.</summary>
public static partial class CalcStatusUtil
{
    private const int RightHandSlot = 1, LeftHandSlot = 2, NoLog = 255;

    public delegate int GetEquipParamDelegate(ItemDataSet itemData, StatusId statusId);

    /// <summary>
    /// Several entries may stand for the same status, and all of them are added. A null list gives
    /// 0.
    /// </summary>
    public static int GetEquipEffectParam(List<ItemDataSet.DispEquipEffectParam>? paramList, StatusId statusId) =>
        paramList?.Where(param => Means(param.m_statusId, statusId)).Sum(static param => param.m_value) ?? 0;

    public static int GetEquipEffectParam(ItemDataSet? itemData, StatusId statusId) => itemData is null || itemData.isBroken()
        ? 0
        : GetEquipEffectParam(itemData.m_dispEquipEffectParam, statusId) + itemData.GetEquipParamValue(statusId, NoLog);

    public static int GetEquipReinforceExtParam(ItemDataSet? itemData, StatusId statusId) => itemData is null || itemData.nDurability == 0
        ? 0
        : itemData.m_dispEquipReinforceExtParam.Where(param => Means(param.m_statusId, statusId)).Sum(static param => param.m_value);

    /// <summary>
    /// Potential that is not released counts as 0. A broken item is not ruled out here.
    /// </summary>
    public static int GetEquipPotentialParam(ItemDataSet? itemData, StatusId statusId) =>
        itemData?.isReleasedPotential() == true ? GetEquipEffectParam(itemData.m_dispPotentialParam, statusId) : 0;

    /// <summary>
    /// The delegate takes an item, so the overload for items is the one passed on, which includes
    /// the broken test and the item's own value.
    /// </summary>
    public static int GetEquipEffectParamDiff(ItemDataSet? baseItemData, ItemDataSet? itemData, StatusId statusId, int valueRate) =>
        GetEquipParamDiff(baseItemData, itemData, statusId, GetEquipEffectParam, valueRate, isPotential: false);

    public static int GetEquipReinforceExtParamDiff(ItemDataSet? baseItemData, ItemDataSet? itemData, StatusId statusId, int valueRate) =>
        GetEquipParamDiff(baseItemData, itemData, statusId, GetEquipReinforceExtParam, valueRate, isPotential: false);

    public static int GetEquipPotentialParamDiff(ItemDataSet? baseItemData, ItemDataSet? itemData, StatusId statusId, int valueRate) =>
        GetEquipParamDiff(baseItemData, itemData, statusId, GetEquipPotentialParam, valueRate, isPotential: true);

    /// <summary>
    /// Each part is divided by valueRate on its own. At a rate of 10, two parts of 15 give 1 + 1 =
    /// 2, not 3.
    /// </summary>
    public static int GetAllEquipParamDiff(ItemDataSet? baseItemData, ItemDataSet? itemData, StatusId statusId, int valueRate) =>
        GetEquipEffectParamDiff(baseItemData, itemData, statusId, valueRate)
        + GetEquipReinforceExtParamDiff(baseItemData, itemData, statusId, valueRate)
        + GetEquipPotentialParamDiff(baseItemData, itemData, statusId, valueRate);

    /// <summary>Values below 1 count for nothing, and of a broken item only its potential counts.</summary>
    public static int GetEquipParamDiff(
        ItemDataSet? baseItemData, ItemDataSet? itemData, StatusId statusId, GetEquipParamDelegate getFunc, int valueRate, bool isPotential)
    {
        // Both sides are cut to whole steps before they are subtracted: at a rate of 10, going
        // from 19 to 25 gives 2 - 1 = 1. valueRate must not be 0.
        return ValueOf(itemData) - ValueOf(baseItemData);

        int ValueOf(ItemDataSet? item) => item is not null && (isPotential || !item.isBroken()) ? Math.Max(getFunc(item, statusId), 0) / valueRate : 0;
    }

    /// <summary>
    /// The item in place decides, and the new one is asked only when the slot is empty. The next
    /// two methods follow the same order.
    /// </summary>
    public static bool isHandSlot(ItemDataSet? baseItemData, ItemDataSet? itemData) =>
        (baseItemData ?? itemData)?.GetAttachIdToSlotId() is RightHandSlot or LeftHandSlot;

    public static bool isDressupWeapon(ItemDataSet? baseItemData, ItemDataSet? itemData) => (baseItemData ?? itemData)?.isDressUpFlag() == true;

    public static bool isBaseHandWeapon(ItemDataSet? baseItemData, ItemDataSet? itemData) =>
        isHandSlot(baseItemData, itemData) && !isDressupWeapon(baseItemData, itemData);

    /// <summary>The attack of all that the own character wears, without the hand weapons' own.</summary>
    public static int getWeaponAtkOffset()
    {
        int classBit = GameDataSet.getClassBit(Game.m_myClass);
        int[] slots = Game.getItemEquipSlotTable(isDressup: false, dispSetup: false, dispSetupAppearanceOff: false);
        // Zip pairs each worn item with the slot at the same position, so both lists have to be in
        // the same order. Hand slots add only reinforcement and potential, because getATK puts in
        // the weapon's own attack itself.
        int worn = Game.getEquipList(classBit, isDressUp: false, dispSetup: false)
            .Zip(slots, static (item, slot) => Extras(item) + (slot is RightHandSlot or LeftHandSlot ? 0 : GetEquipEffectParam(item, StatusId.ATK)))
            .Sum();
        // Garments count in full, in hand slots as well.
        return worn + Game.getEquipList(classBit, isDressUp: true, dispSetup: true).Sum(static item => Extras(item) + GetEquipEffectParam(item, StatusId.ATK));

        static int Extras(ItemDataSet? item) => GetEquipReinforceExtParam(item, StatusId.ATK) + GetEquipPotentialParam(item, StatusId.ATK);
    }

    /// <summary>
    /// A server id that the map does not know matches no status.
    /// </summary>
    private static bool Means(int serverId, StatusId statusId) => StatusIdMap.TryGetValue(serverId, out StatusId id) && id == statusId;
}
