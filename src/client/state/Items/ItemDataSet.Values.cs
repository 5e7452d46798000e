/*
 * Holds the numbers of a piece of equipment and derives from them what is shown or summed up. The
 * plain values and the extras of reinforcement are stored apart: GetEquipParamValue gives the
 * first alone, while getters such as GetEquipSTR add the matching extra through the Extra method.
 * Durability and forge progress share their fields with special codes, so the methods sort those
 * out before they calculate. On a dress-up target the second durability pair belongs to the
 * garment, and calcDurability's parameter picks the pair.
 */
using static yxMobile.GameDataSet;

namespace yxMobile;

/// <summary>What equipment gives, how far it is reinforced, and how worn it is.</summary>
public sealed partial class ItemDataSet
{
    // What calcDurability answers in place of a percentage
    public const int CDRS_UNBREAKABLE = -1, CDRS_INVALID = -2;

    public int nEquipWeaponDmg, nEquipWeaponDelay, nEquipArmorDef, nEquipGuard, nEquipMagicAtk, nEquipMaxHp, nEquipMaxMp;
    public int nEquipSTR, nEquipVIT, nEquipAGI, nEquipINT, nEquipMND, nEquipDEX;

    /// <summary>1 when the values before reinforcement were sent.</summary>
    public int existsEquipBaseParam;
    /// <summary>
    /// These stay 0 when they were not sent, so look at existsEquipBaseParam before taking a 0 for
    /// a real value.
    /// </summary>
    public int nEquipBaseWeaponDmg, nEquipBaseArmorDef, nEquipBaseMagicAtk, nEquipBaseMaxHp, nEquipBaseMaxMp;
    public int nEquipBaseSTR, nEquipBaseVIT, nEquipBaseAGI, nEquipBaseINT, nEquipBaseMND, nEquipBaseDEX;

    /// <summary>Below 0 when none is shown.</summary>
    public int nElementalPower;
    public int nSpecialSkillId;
    public string stSpecialSkillName = "";
    public readonly List<DispEquipEffectParam> m_dispEquipEffectParam = [], m_dispEquipSkillParam = [];
    public readonly List<int> m_dispSkillId = [];

    // Reinforcement
    public int nRank, nRareId, nReinforceLv, nReinforceLvMax;
    public int nReinforceExp, nReinforceExpDisp, nReinforceExpNext, nReinforceExpMax;
    public int nLimitBreakLv, nLimitBreakSuccessRate;
    /// <summary>
    /// Searched anew at each call of a getter that adds extras, so a change to the list shows in
    /// the next result.
    /// </summary>
    public readonly List<DispEquipReinforceExtParam> m_dispEquipReinforceExtParam = [];

    // Reinforcement of a garment
    public int nRank2, nDressUpRank, nDressUpReinforceLv, nDressUpReinforceLvMax;
    public int nDressUpReinforceExp, nDressUpReinforceExpDisp, nDressUpReinforceExpNext, nDressUpReinforceExpMax;

    /// <summary>Level × 100 + percent; below 0 without forge data.</summary>
    public int nForgeExpProgress;

    /// <summary>An amount, or an ITEM_DURABILITY code. The second pair is that of the garment on a dress-up target.</summary>
    public int nDurability = ITEM_DURABILITY_INVALID, nDurabilityMax = ITEM_DURABILITY_INVALID;
    public int nDurability2 = ITEM_DURABILITY_INVALID, nDurabilityMax2 = ITEM_DURABILITY_INVALID;
    public int nDurabilityDecFlag, nBrokenRate;

    /// <summary>An EQUIP_BREAK state, kept by the game state.</summary>
    public int nEquipBreakFlag;
    public int nRepairCostBaseId, nReapirLeftCount, nRepairMaxCount, nRepairLimitLevel;

    /// <returns>The value without the extras of reinforcement.</returns>
    public int GetEquipParamValue(PlayerDataSet.StatusId statusId, int logLv = 0) => statusId switch
    {
        PlayerDataSet.StatusId.STR => nEquipSTR,
        PlayerDataSet.StatusId.VIT => nEquipVIT,
        PlayerDataSet.StatusId.INT => nEquipINT,
        PlayerDataSet.StatusId.MND => nEquipMND,
        PlayerDataSet.StatusId.AGI => nEquipAGI,
        PlayerDataSet.StatusId.DEX => nEquipDEX,
        PlayerDataSet.StatusId.GUARD => nEquipGuard,
        PlayerDataSet.StatusId.MAXHP => nEquipMaxHp,
        PlayerDataSet.StatusId.MAXMP => nEquipMaxMp,
        PlayerDataSet.StatusId.ATK => nEquipWeaponDmg,
        PlayerDataSet.StatusId.DEF => nEquipArmorDef,
        PlayerDataSet.StatusId.MATK => nEquipMagicAtk,
        _ => 0,
    };

    public int getEquipWeaponDelay() => nEquipWeaponDelay + Extra("ATK_R_SPD");

    public int GetEquipMaxHp() => nEquipMaxHp + Extra("MAXHP");

    public int GetEquipMaxMp() => nEquipMaxMp + Extra("MAXMP");

    /// <summary>
    /// With nEquipWeaponDmg at 120 and an "ATK" extra of 15 this gives 135, whereas
    /// GetEquipParamValue gives 120 for ATK.
    /// </summary>
    public int GetEquipWeaponDmg() => nEquipWeaponDmg + Extra("ATK");

    public int GetEquipArmorDef() => nEquipArmorDef + Extra("DEF");

    public int GetEquipMagicDmg() => nEquipMagicAtk + Extra("MATK");

    public int GetEquipSTR() => nEquipSTR + Extra("STR");

    public int GetEquipVIT() => nEquipVIT + Extra("VIT");

    public int GetEquipINT() => nEquipINT + Extra("INT");

    public int GetEquipMND() => nEquipMND + Extra("MND");

    public int GetEquipAGI() => nEquipAGI + Extra("AGI");

    public int GetEquipDEX() => nEquipDEX + Extra("DEX");

    public int GetEquipGuard() => nEquipGuard + Extra("GUARD");

    /// <summary>
    /// There is no plain value for this one: all of it comes from reinforcement, and it is 0
    /// without such an extra.
    /// </summary>
    public int GetEquipAvoid() => Extra("AVOID_RATE");

    /// <param name="child">Of the garment on a dress-up target.</param>
    /// <returns>Percent, or a CDRS code.</returns>
    public int calcDurability(bool child)
    {
        (int left, int max) = child ? (nDurability2, nDurabilityMax2) : (nDurability, nDurabilityMax);
        // The codes must be caught before the division, or they would be taken for amounts. Only
        // the amount left is tested for them, not the maximum.
        return left switch
        {
            ITEM_DURABILITY_INVALID => CDRS_INVALID,
            ITEM_DURABILITY_LEGACY or ITEM_DURABILITY_INFINITY => CDRS_UNBREAKABLE,
            _ => Percent(left, max),
        };
    }

    /// <summary>
    /// A progress of 1234 is level 12 and 34 percent. Values below 0 go out unchanged, because -1 /
    /// 100 would be 0 and look like a real level.
    /// </summary>
    [Spare]
    public int getForgeLevel() => nForgeExpProgress < 0 ? nForgeExpProgress : nForgeExpProgress / 100;

    /// <summary>
    /// The check keeps a code below 0 whole: -150 % 100 would come out as -50.
    /// </summary>
    [Spare]
    public int getForgeExpProgress() => nForgeExpProgress < 0 ? nForgeExpProgress : nForgeExpProgress % 100;

    /// <summary>
    /// Experience below 1 gives 0 without a division, so the result is not negative for a positive
    /// maximum.
    /// </summary>
    [Spare]
    public int getDressUpExpProgress() => nDressUpReinforceExp < 1 ? 0 : Percent(nDressUpReinforceExp, nDressUpReinforceExpMax);

    /// <returns>0 while the garment is broken.</returns>
    [Spare]
    public int getDispElementalPower() => (isDressUpFlagTarget() ? nDurability2 : nDurability) != 0 ? nElementalPower : 0;

    /// <summary>
    /// A power of 0 is still shown; only a value below 0 hides it. The item must also be a garment
    /// or carry the look of one.
    /// </summary>
    [Spare]
    public bool isDispElementalPower() => nElementalPower >= 0 && isDressUpFlag();

    /// <summary>
    /// The long factor keeps the product from overflowing, which an int would do from a part of
    /// about 21.5 million. Fractions are cut off: 199 of 200 gives 99, and 1 of 200 gives 0
    /// although something is left. A whole of 0 gives 0 instead of an exception.
    /// </summary>
    private static int Percent(int part, int whole) => whole == 0 ? 0 : (int)(part * 100L / whole);

    private int Extra(string type)
    {
        foreach (DispEquipReinforceExtParam extra in m_dispEquipReinforceExtParam)
        {
            // The first match ends the search, so values under the same key are not added up.
            if (extra.m_type == type)
            {
                return extra.m_value;
            }
        }
        // No entry means no extra, which lets the getters add the result without a check.
        return 0;
    }
}
