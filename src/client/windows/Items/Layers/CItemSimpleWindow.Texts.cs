/*
 * Turns an item's values into lines of marked text and into fractions for two bars. getModelInfo
 * collects the lines: limits for use items, EquipmentLines for equipment, then whether the item
 * can be given away and, for equipment, the repairs left. Both forms of getInfoMessage end a line
 * with a break, and getModelInfo removes the last one. Equipment is compared with what the player
 * wears at the same equip point. The bar methods share HasBars and return NoBar where a bar makes
 * no sense.
 */
using System.Text;

namespace yxMobile;

/// <summary>An item's values as one text, and as the fill of bars.</summary>
public sealed partial class CItemSimpleWindow
{
    private const float NoBar = -1;
    /// <summary>
    /// Durabilities of -1 and -2 still count as having bars; getElementalSliderBar shows negative
    /// values as full.
    /// </summary>
    private const int LeastDurability = -2;

    [Spare]
    public static string getInfoMessage(string title, string text) => $"{Tone.Title.Mark(title + Texts.MES_INDEX_SP_00726)}{text}\n";

    /// <summary>
    /// A difference of 5 is added as (↑5) in the good tone, -3 as (↓3) in the bad tone, and 0 as a
    /// plain (0).
    /// </summary>
    [Spare]
    public static string getInfoMessage(string title, string text, int diff) =>
        getInfoMessage(title, text + (diff > 0 ? Tone.Good.Mark($"(↑{diff})") : diff < 0 ? Tone.Bad.Mark($"(↓{-diff})") : $"({diff})"));

    [Spare]
    public static string getModelInfo(ItemDataSet item)
    {
        var text = new StringBuilder();
        if (item.isCategoryUse())
        {
            // A level that the player has not reached is marked in the bad tone.
            bool reached = item.checkUseLimitLevel(Game.m_myStatus.GetLevel());
            text.Append(getInfoMessage(Texts.MES_INDEX_SP_00721, reached ? $"{item.nUseLimitLevel}" : Tone.Bad.Mark($"{item.nUseLimitLevel}")));
            text.Append(getInfoMessage(Texts.MES_INDEX_SP_00722, item.getLimitSexStr(item.nUseLimitSexBit)));
            text.Append(getInfoMessage(Texts.MES_INDEX_SP_00723, item.getLimitClassStr(item.nUseLimitClassBit)));
        }
        else if (item.isCategoryEquip())
        {
            text.AppendJoin("", EquipmentLines(item));
        }

        // Added for each kind of item, so the text is never empty and the cut at the end cannot
        // get a negative length.
        text.Append(getInfoMessage(Texts.MES_INDEX_SP_00749, item.isPresentable() ? Texts.MES_INDEX_SP_00750 : Texts.MES_INDEX_SP_00751));
        if (item.isCategoryEquip())
        {
            text.Append(getInfoMessage(Texts.MES_INDEX_SP_REPAIR_LEFT, $"{item.nReapirLeftCount}/{item.nRepairMaxCount}"));
        }

        // Drops the line break that the last getInfoMessage added.
        return text.ToString(0, text.Length - 1);
    }

    /// <returns>0 to 1; -1 when the item has no such bar.</returns>
    [Spare]
    public static float getExpSliderBar(ItemDataSet item) => HasBars(item) && !item.isDressUpFlagComp() ? item.getForgeExpProgress() / 100f : NoBar;

    /// <inheritdoc cref="getExpSliderBar"/>
    [Spare]
    public static float getElementalSliderBar(ItemDataSet item)
    {
        // Besides passing HasBars, the item must carry the dress-up flag.
        if (!HasBars(item) || !item.isDressUpFlag())
        {
            return NoBar;
        }

        (int left, int max) = item.nDurabilityMax2 < 1 ? (item.nDurability, item.nDurabilityMax) : (item.nDurability2, item.nDurabilityMax2);
        // The divisor is not 0: the second pair is taken only from a maximum of 1 up, and HasBars
        // rules out 0 for the first. The fill goes in whole percents, 1 of 3 giving 0.33, and 100L
        // keeps the product from overflowing an int.
        return left < 0 ? 1 : left * 100L / max / 100f;
    }

    /// <summary>
    /// A maximum of 0 means no bar, and this also protects the division in getElementalSliderBar.
    /// </summary>
    private static bool HasBars(ItemDataSet item) =>
        item.lItemId != CItemWindow.INVALID_ITEM_ID && item.nDurability >= LeastDurability && item.nDurabilityMax != 0;

    private static IEnumerable<string> EquipmentLines(ItemDataSet item)
    {
        // Null when nothing is worn at that equip point.
        ItemDataSet? worn = Game.m_PlayerStatusWindow.getMyEquipItem(item.getSrcEquipPoint());
        // The difference is this item minus the worn one: 120 against 100 gives (↑20). With
        // nothing worn, or for the worn item itself, the value stands alone.
        string Compared(string title, Func<ItemDataSet, int> value) => worn is null || worn.lItemId == item.lItemId
            ? getInfoMessage(title, $"{value(item)}")
            : getInfoMessage(title, $"{value(item)}", value(item) - value(worn));

        // Rings and complete dress-up items get no line for the repair bonus; others show "--"
        // when it is empty.
        if (!item.isDressUpFlagComp() && !item.isRing())
        {
            yield return getInfoMessage(Texts.MES_INDEX_SP_00717, item.stRepairBonus.Length > 0 ? item.stRepairBonus : "--");
        }

        yield return Compared(Texts.MES_INDEX_SP_00718, static one => one.nEquipWeaponDmg);
        yield return Compared(Texts.MES_INDEX_SP_00719, static one => one.nEquipArmorDef);
        yield return Compared(Texts.MES_INDEX_SP_00720, static one => one.nEquipWeaponDelay);
        yield return getInfoMessage(Texts.MES_INDEX_SP_00721, $"{item.nEquipLimitLevel}");
        yield return getInfoMessage(Texts.MES_INDEX_SP_00764, $"{item.nEquipGuard}");
        yield return getInfoMessage(Texts.MES_INDEX_SP_00723, item.getItemClassString(item.nEquipLimitClassBit));
        if (item.isDispElementalPower())
        {
            yield return getInfoMessage(Texts.MES_INDEX_SP_00724, $"{item.getDispElementalPower()}");
        }

        if (item.isEquipEffectStr())
        {
            yield return getInfoMessage(Texts.MES_INDEX_SP_00725, item.stEquipEffectStr);
        }

        // The pattern rejects null as well as an empty text, so no title appears without a value.
        if (item.getPotentialInfo() is { Length: > 0 } potential)
        {
            yield return getInfoMessage(Texts.MES_INDEX_SP_00754, potential);
        }
    }
}
