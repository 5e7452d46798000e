namespace yxMobile;

/// <summary>What the game state knows of vendors.</summary>
public sealed partial class GameDataSet
{
    public int renewVendorDataFromByte(byte[] bytes, int length) => m_vendorWindow.renewVendorDataFromByte(bytes, length);
}
