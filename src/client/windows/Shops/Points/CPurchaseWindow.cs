namespace yxMobile;

/// <summary>The shop for real money. It stays closed as long as the game sells nothing for it.</summary>
public sealed class CPurchaseWindow() : WindowLayer<PurchaseWindow>(GameDataSet.CTRLMODE_PURCHASE_WINDOW, "CPurchaseWindow")
{
    /// <summary>Another character plays.</summary>
    public void initialize() => closeLayer();

    public override bool openLayer(int param) => m_iGDS.isEnableBillingShop() && base.openLayer(param);

    /// <summary>A purchase is being processed: its item cannot be bought again for a while.</summary>
    public void updatePurchase(string productId, int lockTime) => View?.UpdatePurchaseItem(productId, false, lockTime);

    public void sendAdjust(string productId) => View?.sendAdjust(productId);

    protected override PurchaseWindow? Open(int param) => NotBuilt.Yet<PurchaseWindow?>(); // the view
}
