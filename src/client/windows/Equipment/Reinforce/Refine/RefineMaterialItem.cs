namespace yxMobile;

/// <summary>A material for refining.</summary>
public sealed class RefineMaterialItem : ReinforceMaterialItem
{
    internal RefineMaterialItem(Flow row, ForgeWindowControl control) : base(row, control)
    {
    }

    /// <summary>Equipment is the base item's own kind, for which no experience counts.</summary>
    protected override bool TellsExp(ItemDataSet item) => !item.isCategoryEquip();
}
