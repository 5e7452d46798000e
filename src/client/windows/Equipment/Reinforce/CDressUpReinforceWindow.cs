namespace yxMobile;

/// <summary>Makes a garment stronger.</summary>
public sealed partial class CDressUpReinforceWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_DRESSUP_REFINE_WINDOW, "DressUpReinforceWindow");
