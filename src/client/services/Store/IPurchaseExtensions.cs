namespace yxMobile;

/// <summary>What not every shop for real money has.</summary>
public interface IPurchaseExtensions
{
    /// <summary>Somebody else has to approve of the purchase first. The shop hands it over when that has happened.</summary>
    void SetDeferredPurchaseListener(Action<Product> deferred);
}
