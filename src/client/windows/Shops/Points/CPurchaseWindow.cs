namespace yxMobile;

/// <summary>Items for the money of the game.</summary>
public sealed partial class CPurchaseWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_PURCHASE_WINDOW, "CPurchaseWindow")
{
    public void initialize() => NotBuilt.Yet();

    /// <summary>Null while it is closed.</summary>
    public PurchaseWindow? m_purchaseWindow;
}
