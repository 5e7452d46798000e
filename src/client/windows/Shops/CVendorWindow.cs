namespace yxMobile;

/// <summary>Shops.</summary>
public sealed partial class CVendorWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_VENDOR_WINDOW, "VendorWindow")
{
    public void cleanup() => NotBuilt.Yet();

    /// <summary>Another character plays.</summary>
    public void characterCleanup() => NotBuilt.Yet();

    /// <summary>Opens when the server has sent the goods.</summary>
    public void requestVendor(bool isPayVendor, int vendorId, int characterId, int itemSelectMode, int mode, int openItemId) => NotBuilt.Yet();
}
