namespace yxMobile;

public enum PurchaseProcessingResult
{
    Complete,

    /// <summary>The game confirms it later; until then the shop hands it over again at each start.</summary>
    Pending
}
