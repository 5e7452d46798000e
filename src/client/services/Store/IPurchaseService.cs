namespace yxMobile;

/// <summary>A shop for real money: all that the game wants of one. It may answer on any thread.</summary>
public interface IPurchaseService
{
    /// <summary>Connects to the shop. Purchases that were paid but never confirmed are handed over again afterwards.</summary>
    /// <param name="productIds">Each can be bought any number of times.</param>
    void Initialize(IReadOnlyList<string> productIds, IPurchaseListener listener);
}
