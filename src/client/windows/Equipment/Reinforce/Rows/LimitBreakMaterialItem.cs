/*
 * Fills a row for a limit break in one of two forms, decided in Fill by comparing the item with
 * the bonus item set for the base item's rarity. A bonus gets a check box and a maximum from
 * UsefulBonuses; anything else is a fixed requirement with a maximum of 0, so the click handling
 * of the base class passes over it.
 */
using static yxMobile.ReinforceWindowControl;

namespace yxMobile;

/// <summary>What a limit break needs, or what raises its chance: only the latter can be chosen.</summary>
public sealed class LimitBreakMaterialItem : ForgeMaterialItem
{
    private readonly Label m_name, _requirementTitle, _requirement;
    private int _most;
    private bool _isBonus;

    internal LimitBreakMaterialItem(Flow row, ForgeWindowControl control) : base(row, control)
    {
        m_name = row.Text("Name").Grow();
        _requirementTitle = row.Text("NeededTitle", Texts.FORGE_NEEDED, TextStyle.Small, Tone.Second);
        _requirement = row.Text("Needed");
    }

    protected override int Most => _most;

    protected override bool HasCheckBox => _isBonus;

    /// <returns>How many bonus items raise the chance without passing 100 %.</returns>
    public static int UsefulBonuses(int held, int successRate, int bonusRate)
    {
        int most = 0;
        // With successRate 25 below WholeRate, bonusRate 10 and 5 held, the sums end 15 and 5
        // below the whole, then 5 above it, so the result is 2. The cast to long keeps the product
        // from overflowing. A held count of 0 gives 0.
        while (most < held && successRate + (long)bonusRate * (most + 1) <= ReinforceRules.WholeRate)
        {
            most++;
        }

        return most;
    }

    protected override void Fill(RepairData entry, ItemDataSet? baseItem)
    {
        ItemDataSet item = entry.m_itemDataSet;
        CReinforceWindow.LimitBreakSettingDataSet? limits = baseItem is null ? null : Game.m_reinforceWindow.getLimitBreakSettingDataSet(baseItem.nRareId);
        // Without a base item, or without settings for its rarity, limits is null and the row is a
        // requirement. The null-forgiving marks on the next line rest on this test.
        _isBonus = limits is not null && item.nItemSrcId == limits.m_bonusItemSrcId;
        _most = _isBonus ? UsefulBonuses(entry.m_numMax, baseItem!.nLimitBreakSuccessRate, limits!.m_bonusRate) : 0;
        m_itemIcon.HideReinforceLevel();
        m_name.Text = item.getName();
        _requirementTitle.SetShown(!_isBonus);
        // For a requirement m_useNum is the needed count and not a choice: needing 3 with 2 held
        // reads "3 (2)" and takes the disabled tone.
        _requirement.Text = _isBonus ? $"{entry.m_numMax}" : $"{entry.m_useNum} ({entry.m_numMax})";
        Tone tone = !_isBonus && entry.m_numMax < entry.m_useNum ? Tone.Disabled : Tone.Main;
        m_name.Toned(tone);
        _requirement.Toned(tone);
    }
}
