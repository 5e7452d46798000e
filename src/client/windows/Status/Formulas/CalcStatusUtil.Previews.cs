/*
 * Predicts status values for a change of one item, without altering the character's data.
 * GetStatusPreview picks the method for a status id; GetHIT and GetHEAL stand outside it and are
 * called directly. Most methods take the current value, add what the items change, and add the
 * difference between a formula run with the new and with the present base values. Swap holds the
 * character and both items and supplies those numbers. The critical rates and the attack with a
 * hand weapon are computed anew instead.
 */
using static yxMobile.PlayerDataSet;

namespace yxMobile;

/// <summary>A value as it would be with "itemData" in the place of "baseItemData". Either item may be null.</summary>
public static partial class CalcStatusUtil
{
    /// <summary>A change of attack up to this is rounding, and is not shown.</summary>
    private const int Noise = 9;

    /// <summary>
    /// The ranges rely on the numeric order of StatusId, so a member added inside one is drawn into
    /// it. An id without a case returns its current value, as if the items changed nothing.
    /// </summary>
    public static int GetStatusPreview(StatusId statusId, PlayerDataSet plyData, ItemDataSet? baseItemData, ItemDataSet? itemData) => statusId switch
    {
        >= StatusId.STR and <= StatusId.GUARD or StatusId.CASTING_SPD or StatusId.DEF_DMG_RATE =>
            GetBaseStatusPreview(statusId, plyData, baseItemData, itemData),
        >= StatusId.RST_PHYSICAL and <= StatusId.RST_DARK => GetResistStatusPreview(statusId, plyData, baseItemData, itemData),
        StatusId.RST_CRITICAL => GetCriticalResistStatusPreview(statusId, plyData, baseItemData, itemData),
        >= StatusId.RST_SLEEP and <= StatusId.RST_SNARE or StatusId.RST_STONE =>
            GetConditionResistStatusPreview(statusId, plyData, baseItemData, itemData),
        StatusId.CRITICAL_HIT_RATE => getHIT_CRITICAL(plyData, baseItemData, itemData),
        StatusId.CRITICAL_MAGIC_RATE => getMAGIC_CRITICAL(plyData, baseItemData, itemData),
        StatusId.MAXHP => getMAXHP(plyData, baseItemData, itemData),
        StatusId.MAXMP => getMAXMP(plyData, baseItemData, itemData),
        StatusId.ATK => getATK(plyData, baseItemData, itemData),
        StatusId.DEF => getDEFENCE(plyData, baseItemData, itemData),
        StatusId.MATK => getMATK(plyData, baseItemData, itemData),
        StatusId.AVOID_RATE => GetAVOID(plyData, baseItemData, itemData),
        _ => plyData.GetValue(statusId),
    };

    public static int GetBaseStatusPreview(StatusId statusId, PlayerDataSet plyData, ItemDataSet? baseItemData, ItemDataSet? itemData) =>
        new Swap(plyData, baseItemData, itemData).After(statusId);

    public static int GetResistStatusPreview(StatusId statusId, PlayerDataSet plyData, ItemDataSet? baseItemData, ItemDataSet? itemData) =>
        new Swap(plyData, baseItemData, itemData).After(statusId);

    public static int GetCriticalResistStatusPreview(StatusId statusId, PlayerDataSet plyData, ItemDataSet? baseItemData, ItemDataSet? itemData)
    {
        Swap swap = new(plyData, baseItemData, itemData);
        // Every 30 of STR adds 1. After already holds the current resistance, so only the
        // difference is added: STR from 290 to 310 gives 10 - 9 = 1. Each side is divided by
        // itself, because the change of 20 alone would give 0.
        return swap.After(statusId) + swap.After(StatusId.STR) / 30 - plyData.GetValue(StatusId.STR) / 30;
    }

    public static int GetConditionResistStatusPreview(StatusId statusId, PlayerDataSet plyData, ItemDataSet? baseItemData, ItemDataSet? itemData)
    {
        Swap swap = new(plyData, baseItemData, itemData);
        // The same pattern with MND at 50 a step: from 480 to 520 gives 10 - 9 = 1.
        return swap.After(statusId) + swap.After(StatusId.MND) / 50 - plyData.GetValue(StatusId.MND) / 50;
    }

    public static int getMAXHP(PlayerDataSet plyData, ItemDataSet? baseItemData, ItemDataSet? itemData)
    {
        Swap swap = new(plyData, baseItemData, itemData);
        // The formula runs twice, with VIT after and before, and only the difference counts.
        // Whatever else is in the current value stays in the result.
        return swap.After(StatusId.MAXHP) + calcMAXHP(plyData, swap.WholeAfter(StatusId.VIT)) - calcMAXHP(plyData, swap.WholeNow(StatusId.VIT));
    }

    public static int getMAXMP(PlayerDataSet plyData, ItemDataSet? baseItemData, ItemDataSet? itemData)
    {
        Swap swap = new(plyData, baseItemData, itemData);
        // INT and MND both feed the formula, so both change together in each run.
        return swap.After(StatusId.MAXMP)
            + calcMAXMP(plyData, swap.WholeAfter(StatusId.INT), swap.WholeAfter(StatusId.MND))
            - calcMAXMP(plyData, swap.WholeNow(StatusId.INT), swap.WholeNow(StatusId.MND));
    }

    public static int getDEFENCE(PlayerDataSet plyData, ItemDataSet? baseItemData, ItemDataSet? itemData)
    {
        Swap swap = new(plyData, baseItemData, itemData);
        // After brings in the items' own defence; the formulas add what VIT and AGI change.
        return swap.After(StatusId.DEF)
            + calcDEFENCE(plyData, swap.WholeAfter(StatusId.VIT), swap.WholeAfter(StatusId.AGI))
            - calcDEFENCE(plyData, swap.WholeNow(StatusId.VIT), swap.WholeNow(StatusId.AGI));
    }

    /// <summary>Computed anew, not from the current value; so is the next.</summary>
    public static int getHIT_CRITICAL(PlayerDataSet plyData, ItemDataSet? baseItemData, ItemDataSet? itemData)
    {
        Swap swap = new(plyData, baseItemData, itemData);
        // The items' own change goes into the formula as an argument and is not added to its
        // result.
        return calcHIT_CRITICAL(plyData, swap.WholeAfter(StatusId.DEX), swap.Change(StatusId.CRITICAL_HIT_RATE));
    }

    public static int getMAGIC_CRITICAL(PlayerDataSet plyData, ItemDataSet? baseItemData, ItemDataSet? itemData)
    {
        Swap swap = new(plyData, baseItemData, itemData);
        return calcMAGIC_CRITICAL(plyData, swap.WholeAfter(StatusId.DEX), swap.Change(StatusId.CRITICAL_MAGIC_RATE));
    }

    public static int GetAVOID(PlayerDataSet plyData, ItemDataSet? baseItemData, ItemDataSet? itemData)
    {
        Swap swap = new(plyData, baseItemData, itemData);
        // Starts from GetAvoid and moves only with AGI.
        return plyData.GetAvoid() + calcAVOID(plyData, swap.WholeAfter(StatusId.AGI)) - calcAVOID(plyData, swap.WholeNow(StatusId.AGI));
    }

    /// <summary>Dexterity counts at the rate of avoiding.</summary>
    public static int GetHIT(PlayerDataSet plyData, ItemDataSet? baseItemData, ItemDataSet? itemData)
    {
        Swap swap = new(plyData, baseItemData, itemData);
        return plyData.GetHit() + calcAVOID(plyData, swap.WholeAfter(StatusId.DEX)) - calcAVOID(plyData, swap.WholeNow(StatusId.DEX));
    }

    public static int GetHEAL(PlayerDataSet plyData, ItemDataSet? baseItemData, ItemDataSet? itemData)
    {
        Swap swap = new(plyData, baseItemData, itemData);
        // Starts from GetHeal and moves only with MND.
        return plyData.GetHeal() + calcHEAL(plyData, swap.WholeAfter(StatusId.MND)) - calcHEAL(plyData, swap.WholeNow(StatusId.MND));
    }

    public static int getMATK(PlayerDataSet plyData, ItemDataSet? baseItemData, ItemDataSet? itemData)
    {
        Swap swap = new(plyData, baseItemData, itemData);
        int change = swap.Change(StatusId.MATK);
        // INT is compared in whole points and scaled back by Tenths, so a change of INT that does
        // not reach the next whole point adds nothing.
        int total = plyData.GetMATK() + change + Tenths * (swap.WholeAfter(StatusId.INT) - swap.WholeNow(StatusId.INT));
        if (isHandSlot(baseItemData, itemData))
        {
            int weapon = plyData.GetParamCalcEquipWeaponMATK();
            // A hand item also moves a bonus of one fiftieth of the weapon's figure. With 480 and
            // a change of 40 that is 520 / 50 - 480 / 50 = 10 - 9 = 1.
            total += (weapon + change) / 50 - weapon / 50;
        }
        return WithoutNoise(plyData.GetMATK(), total);
    }

    public static int getATK(PlayerDataSet plyData, ItemDataSet? baseItemData, ItemDataSet? itemData)
    {
        Swap swap = new(plyData, baseItemData, itemData);
        int strength = swap.WholeAfter(StatusId.STR), edit = swap.Change(StatusId.STR), now = plyData.GetAttackPoint();
        // Anything but a plain hand weapon takes the short way: the current attack plus
        // differences. A hand weapon enters the formula itself, so its total is put together from
        // the parts below.
        if (!isBaseHandWeapon(baseItemData, itemData))
        {
            // The run for the present state has an edit of 0, as nothing is swapped in it.
            int gain = calcATK(plyData, strength, edit) - calcATK(plyData, swap.WholeNow(StatusId.STR), editSTR: 0);
            return WithoutNoise(now, now + gain + swap.Change(StatusId.ATK));
        }

        // The server's figure is that of both hands; it is the item's own when only one hand holds a weapon.
        int held = plyData.GetParamCalcEquipWeaponATK();
        // If held is 500 and the old item has 495, they count as the same and the new item's
        // attack replaces the figure. If held is 800, the old item has 500 and the new one 560,
        // the result is 800 + 60 = 860. An empty hand counts as 0.
        int weapon = Math.Abs((long)GetEquipEffectParam(baseItemData, StatusId.ATK) - held) <= Noise
            ? GetEquipEffectParam(itemData, StatusId.ATK)
            : held + GetEquipEffectParamDiff(baseItemData, itemData, StatusId.ATK, valueRate: 1);
        // getWeaponAtkOffset already holds the reinforcement and potential of the worn items, so
        // the two differences below only exchange the old item's share for the new one's. It reads
        // the own character, so plyData has to be that character's. The weapon is divided as a
        // double to keep its fraction.
        int total = weapon + getWeaponAtkOffset() + calcATK(plyData, weapon / (double)Tenths, strength, edit)
            + GetEquipReinforceExtParamDiff(baseItemData, itemData, StatusId.ATK, valueRate: 1)
            + GetEquipPotentialParamDiff(baseItemData, itemData, StatusId.ATK, valueRate: 1)
            + plyData.GetAttackPointPs();
        return WithoutNoise(now, total);
    }

    /// <summary>
    /// A difference of 9 returns the current value, one of 10 the preview. The cast to long keeps
    /// the subtraction from overflowing.
    /// </summary>
    private static int WithoutNoise(int now, int preview) => Math.Abs((long)now - preview) > Noise ? preview : now;

    /// <summary>
    /// Values are kept in the units of PlayerDataSet; the Whole methods divide by Tenths for the
    /// formulas, which take whole points.
    /// </summary>
    private readonly record struct Swap(PlayerDataSet Status, ItemDataSet? Old, ItemDataSet? New)
    {
        /// <summary>
        /// A rate of 1 leaves the parts undivided, so nothing is rounded before the sum.
        /// </summary>
        public int Change(StatusId id) => GetAllEquipParamDiff(Old, New, id, valueRate: 1);

        public int After(StatusId id) => Status.GetValue(id) + Change(id);

        public int WholeNow(StatusId id) => Status.GetValue(id) / Tenths;

        /// <summary>
        /// Adds first and divides afterwards, so a fraction in the current value and one from the
        /// items can together make a whole point.
        /// </summary>
        public int WholeAfter(StatusId id) => After(id) / Tenths;
    }
}
