namespace yxMobile;

/// <summary>An open connection to a shop for real money. Main thread.</summary>
public interface IPurchaseController
{
    /// <summary>Those that the shop knows.</summary>
    IReadOnlyList<Product> Products { get; }

    void InitiatePurchase(string productId);

    /// <summary>The player has what was paid for: the shop forgets the purchase.</summary>
    void ConfirmPendingPurchase(Product product);
}
