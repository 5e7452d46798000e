namespace yxMobile;

/// <summary>Deletes the account.</summary>
public sealed partial class CAccountDataDeleteWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_ACCOUNT_DATA_DELETE_WINDOW, "AccountDeleteWindow");
