/*
 * Holds up to three items for one equipment slot, each of which may be null. Of picks the one that
 * belongs to a tab, and getModelInfo writes the slot out as text from the pairs that Facts yields.
 */
using static yxMobile.CPlayerStatusWindow;

namespace yxMobile;

/// <summary>The items of one slot: what is worn, the garment over it, and what is chosen for its look.</summary>
public sealed record ItemDataSetWork(ItemDataSet? m_baseItemDataSet, ItemDataSet? m_dressItemDataSet, ItemDataSet? m_appearanceItemDataSet)
{
    public ItemDataSet? Of(EquipListType type) => type switch
    {
        EquipListType.Base => m_baseItemDataSet,
        EquipListType.DressUp => m_dressItemDataSet,
        EquipListType.Appearance => m_appearanceItemDataSet,
        _ => null,
    };

    /// <summary>The slot's item in words, one fact a line; empty without an item.</summary>
    [Spare]
    public string getModelInfo() => (m_baseItemDataSet ?? m_dressItemDataSet) is { } item
        ? string.Join('\n', Facts(item).Select(static fact => $"{Tone.Title.Mark(fact.Title + Texts.MES_INDEX_SP_00726)}{fact.Value}"))
        : "";

    /// <summary>
    /// The item passed in is the worn one, or the garment when nothing is worn. Facts also reads
    /// m_dressItemDataSet itself, so with both present the lines mix the values of the two.
    /// </summary>
    private IEnumerable<(string Title, string Value)> Facts(ItemDataSet item)
    {
        // A garment in the slot drops this line, even when the item described is the worn one.
        if (m_dressItemDataSet is null)
        {
            yield return (Texts.MES_INDEX_SP_00717, item.stRepairBonus.Length > 0 ? item.stRepairBonus : "--");
        }
        yield return (Texts.MES_INDEX_SP_00718, $"{item.nEquipWeaponDmg}");
        yield return (Texts.MES_INDEX_SP_00719, $"{item.nEquipArmorDef}");
        yield return (Texts.MES_INDEX_SP_00720, $"{item.nEquipWeaponDelay}");
        yield return (Texts.MES_INDEX_SP_00721, $"{item.nEquipLimitLevel}");
        yield return (Texts.MES_INDEX_SP_00764, $"{item.nEquipGuard}");

        yield return (Texts.MES_INDEX_SP_00723, item.getItemClassString(item.nEquipLimitClassBit));
        // Elemental power is taken from the garment alone, and the line is missing without one.
        if (m_dressItemDataSet?.isDispElementalPower() == true)
        {
            yield return (Texts.MES_INDEX_SP_00724, $"{m_dressItemDataSet.getDispElementalPower()}");
        }
        if (item.isEquipEffectStr())
        {
            yield return (Texts.MES_INDEX_SP_00725, item.stEquipEffectStr);
        }
        // A null or empty text fails the length pattern, so no title stands without a value.
        if (item.getPotentialInfo() is { Length: > 0 } potential)
        {
            yield return (Texts.MES_INDEX_SP_00754, potential);
        }
        yield return (Texts.MES_INDEX_SP_00749, item.isPresentable() ? Texts.MES_INDEX_SP_00750 : Texts.MES_INDEX_SP_00751);
    }
}
