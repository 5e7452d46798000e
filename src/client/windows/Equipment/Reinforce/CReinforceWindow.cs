namespace yxMobile;

/// <summary>Makes an item stronger.</summary>
public sealed partial class CReinforceWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_REINFORCE_WINDOW, "CReinforceWindow")
{
    /// <returns>The number of the rarity's mark; -1 for an unknown rarity.</returns>
    public int getRareImageId(int rareId) => NotBuilt.Yet<int>();
}
