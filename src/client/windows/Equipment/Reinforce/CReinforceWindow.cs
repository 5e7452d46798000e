namespace yxMobile;

/// <summary>Makes an item stronger.</summary>
public sealed partial class CReinforceWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_REINFORCE_WINDOW, "CReinforceWindow");
