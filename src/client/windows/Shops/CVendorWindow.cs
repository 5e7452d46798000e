namespace yxMobile;

/// <summary>Shops.</summary>
public sealed partial class CVendorWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_VENDOR_WINDOW, "VendorWindow")
{
    /// <summary>The shop's view or its menu, whichever is open.</summary>
    public WindowView? m_DialogWindow => NotBuilt.Yet<WindowView?>();

    public void cleanup() => NotBuilt.Yet();

    /// <summary>Another character plays.</summary>
    public void characterCleanup() => NotBuilt.Yet();

    /// <summary>Opens when the server has sent the goods.</summary>
    public void requestVendor(bool isPayVendor, int vendorId, int characterId, int itemSelectMode, int mode, int openItemId) => NotBuilt.Yet();

    public void renewVendorBuyItemData(BinaryAdapter body) => NotBuilt.Yet();

    public void renewVendorPayItemDataFromByte(byte[] bytes, int length) => NotBuilt.Yet();

    public void recvMessage(int protocolType, BinaryAdapter body) => NotBuilt.Yet();

    /// <param name="reason">Null when the server gives none.</param>
    public void setNetResult(int result, string? reason) => NotBuilt.Yet();

    /// <summary>The goods on sale.</summary>
    public bool renewVendorDataFromByte(byte[] bytes, int length) => NotBuilt.Yet<bool>();
}
