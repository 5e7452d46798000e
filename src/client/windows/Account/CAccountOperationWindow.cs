namespace yxMobile;

/// <summary>What can be done with the account.</summary>
public sealed partial class CAccountOperationWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_ACCOUNT_DATA_OPERATION_WINDOW, "AccountOperationWindow");
