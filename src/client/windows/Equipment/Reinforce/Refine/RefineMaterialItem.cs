namespace yxMobile;

/// <summary>A material for refining.</summary>
public sealed class RefineMaterialItem : ReinforceMaterialItem
{
    internal RefineMaterialItem(Flow row, ForgeWindowControl control) : base(row, control)
    {
    }

    protected override bool HasConditionTitle => true;
}
