namespace yxMobile;

/// <summary>Searches for ore.</summary>
public sealed partial class COreSearchingWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_ORE_SEARCHING_WINDOW, "COreSearchingWindow");
