namespace yxMobile;

/// <summary>
/// What a shop for real money tells the game, on any thread. Reasons are the shop's own numbers; it may have more than the game knows.
/// </summary>
public interface IPurchaseListener
{
    void OnInitialized(IPurchaseController controller, IPurchaseExtensions extensions);

    void OnInitializeFailed(int reason, string message);

    /// <summary>Something was paid.</summary>
    PurchaseProcessingResult ProcessPurchase(PurchaseEvent purchaseEvent);

    void OnPurchaseFailed(Product product, int reason);
}
