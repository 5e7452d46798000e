namespace yxMobile;

/// <summary>A purchase that was paid.</summary>
/// <param name="PurchaseToken">Proves it to the portal. Never log it.</param>
public sealed record PurchaseEvent(Product Product, string PurchaseToken)
{
    public override string ToString() => Product.Id;
}
