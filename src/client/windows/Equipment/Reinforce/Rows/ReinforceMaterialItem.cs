/*
 * Shows a material for reinforcing or refining: its name, the experience it gives, its price, its
 * condition and the counts. Fill writes what depends on the item and the base item, while
 * UpdateView writes the counts, which change with each choice. WorthOf supplies experience, price
 * and currency from the settings of either garments or equipment. Subclasses can hide the
 * experience through TellsExp without changing the price.
 */
using static yxMobile.ReinforceWindowControl;

namespace yxMobile;

/// <summary>A material, with what one piece gives and costs.</summary>
public class ReinforceMaterialItem : ForgeMaterialItem
{
    private readonly EquipMark m_equipMark;
    private readonly Label m_name, m_expTitle, m_exp, m_cost, m_cndTitle, m_condition, m_itemNum, _used;
    private readonly Sprite m_costIcon;

    internal ReinforceMaterialItem(Flow row, ForgeWindowControl control) : base(row, control)
    {
        Flow lines = row.Column("Lines", Sizes.Hair / 2).Grow();
        Flow title = lines.Row("Title", Sizes.Small);
        m_equipMark = new(title);
        m_name = title.Text("Name");
        Flow values = lines.Row("Values", Sizes.Small);
        m_expTitle = values.Text("ExpTitle", Texts.FORGE_EXP, TextStyle.Small, Tone.Second);
        m_exp = values.Text("Exp", style: TextStyle.Small);
        m_costIcon = values.Icon("Coin", size: Sizes.TinyCoin);
        m_cost = values.Text("Cost", style: TextStyle.Small);
        m_cndTitle = values.Text("ConditionTitle", Texts.MES_INDEX_SP_00717, TextStyle.Small, Tone.Second);
        m_condition = values.Text("Condition", style: TextStyle.Small, tone: Tone.Second);
        Flow counts = row.Column("Counts", 0).Holding(Pivot.Right);
        m_itemNum = counts.Text("Count").Aligned(Pivot.Right);
        _used = counts.Text("Used", style: TextStyle.Small, tone: Tone.Bad).Aligned(Pivot.Right);
    }

    /// <summary>
    /// OnClickButton tests Data before it reads this, which is what the null-forgiving mark relies
    /// on. Do not read it on a row that has not been filled.
    /// </summary>
    protected override int Most => Data!.m_numMax;

    /// <summary>The row tells what experience the item gives.</summary>
    protected virtual bool TellsExp(ItemDataSet item) => true;

    public override void UpdateView(RepairData entry)
    {
        base.UpdateView(entry);
        // This is how many can be chosen, not how many are held: UpdateMaxima lowers or raises it
        // as other materials are chosen. With 2 chosen, the line below reads "(-2)".
        m_itemNum.Text = $"{entry.m_numMax}";
        _used.SetShown(entry.m_useNum > 0);
        _used.Text = $"(-{entry.m_useNum})";
    }

    protected override void Fill(RepairData entry, ItemDataSet? baseItem)
    {
        ItemDataSet item = entry.m_itemDataSet;
        (long exp, long price, bool isKx) = WorthOf(item, baseItem);
        m_equipMark.SetItemData(item);
        m_name.Text = item.getName();
        m_expTitle.SetShown(TellsExp(item));
        m_exp.SetShown(TellsExp(item));
        m_exp.Text = UIUtility.GetNumberInsertCommma(exp);
        m_costIcon.SpriteName = isKx ? "ICO_MONEY_MINIKX" : "ICO_MONEY_KORB";
        // The setting is a price for each point of experience, so a piece that gives 50 at a price
        // of 20 shows 1000. The product is taken even where TellsExp hides the experience.
        m_cost.Text = UIUtility.GetNumberInsertCommma(exp * price);
        // Things that are not equipment skip the calculation, and a negative result counts as no
        // condition: 80 gives "80%", 0 gives "0%", -1 gives an empty text. The title below follows
        // the text, so it has to be set afterwards.
        m_condition.Text = item.isCategoryEquip() && item.calcDurability(child: false) is var percent and >= 0 ? $"{percent}%" : "";
        m_cndTitle.SetShown(m_condition.Text.Length > 0);
    }

    /// <returns>What one piece gives, and what each point of that costs.</returns>
    private static (long Exp, long Price, bool IsKx) WorthOf(ItemDataSet item, ItemDataSet? baseItem)
    {
        if (baseItem is null)
        {
            // With nothing to work on there is no worth to look up: experience and price are 0 and
            // the coin is that of Korb.
            return default;
        }

        CDressUpReinforceWindow garments = Game.m_dressUpReinforceWindow;
        CReinforceWindow equipment = Game.m_reinforceWindow;
        // The base item picks the settings and the coin, not the material and not the window's
        // mode.
        return baseItem.isDressUpFlagComp()
            ? (garments.getReinforceSettingExp(baseItem, item), garments.getReinforceSettingCost(baseItem), true)
            : (equipment.getReinforceSettingExp(baseItem, item), equipment.getReinforceSettingCost(baseItem), false);
    }
}
