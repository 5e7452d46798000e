namespace yxMobile;

/// <summary>Turns an item into a better one.</summary>
public sealed partial class CRefineWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_REFINE_WINDOW, "CRefineWindow");
