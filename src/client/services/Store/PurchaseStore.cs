namespace yxMobile;

/// <summary>The one way to the shop for real money that the program brings.</summary>
public static class PurchaseStore
{
    /// <summary>Null where nothing can be bought.</summary>
    public static IPurchaseService? Service { get; set; }
}
