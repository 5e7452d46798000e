namespace yxMobile;

/// <summary>Something in a shop for real money.</summary>
public sealed class Product(string id)
{
    private volatile bool _isAvailable, _hasReceipt;

    public string Id => id;

    public bool AvailableToPurchase
    {
        get => _isAvailable;
        set => _isAvailable = value;
    }

    /// <summary>It was paid for, and the purchase is not confirmed.</summary>
    public bool HasReceipt
    {
        get => _hasReceipt;
        set => _hasReceipt = value;
    }
}
