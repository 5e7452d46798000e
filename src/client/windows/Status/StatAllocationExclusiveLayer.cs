namespace yxMobile;

/// <summary>Gives points to the values of the character.</summary>
public sealed partial class StatAllocationExclusiveLayer() : ExclusiveLayer(GameDataSet.CTRLMODE_STAT_ALLOCATION, "StatAllocateExclusiveLayer")
{
    public void initialize() => NotBuilt.Yet();

    public void ResultStatAllocationCommand(int result, int command) => NotBuilt.Yet();
}
