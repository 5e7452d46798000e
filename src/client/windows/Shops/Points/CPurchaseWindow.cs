namespace yxMobile;

/// <summary>The shop for real money. It stays closed as long as the game sells nothing for it.</summary>
public sealed class CPurchaseWindow() : WindowLayer<PurchaseWindow>(GameDataSet.CTRLMODE_PURCHASE_WINDOW, "CPurchaseWindow")
{
    /// <summary>Another character plays.</summary>
    public void initialize() => closeLayer();

    public override bool openLayer(int param) => Game.isEnableBillingShop() && base.openLayer(param);

    /// <summary>Something was paid for that nobody waits for any more.</summary>
    /// <param name="lockTime">Seconds until the next purchase.</param>
    public void updatePurchase(string productId, int lockTime) => View?.UpdatePurchaseItem(productId, false, lockTime);

    public void sendAdjust(string productId) => View?.sendAdjust(productId);

    protected override PurchaseWindow Open(int param)
    {
        PurchaseWindow view = OpenTemplate(PurchaseWindow.Path);
        view.Closed += toMenu =>
        {
            m_isReturnMenu = toMenu;
            closeLayer();
        };
        view.initialize();
        return view;
    }
}
