/*
 * Takes the server's messages on items; the answer to a used item ends the wait through
 * ForgetUsedItem, which resets the timers and the retry count that the checks for overdue answers
 * read.
 */
namespace yxMobile;

/// <summary>What the server tells of items.</summary>
public sealed partial class GameDataSet
{
    public void recvAutoEquipInfoFromByte(byte[] bytes, int length) => NotBuilt.Yet();

    public void recvItemAutoEquipCommandResultFromByte(byte[] bytes, int length) => NotBuilt.Yet();

    public void recvItemAutoEquipSaveResultFromByte(byte[] bytes, int length) => NotBuilt.Yet();

    public void recvItemDurabilityFromByte(byte[] bytes, int length) => NotBuilt.Yet();

    public void recvItemForgeExpProgressFromByte(byte[] bytes, int length) => NotBuilt.Yet();

    public void recvRepairItemCommandResult(byte[] bytes, int length) => NotBuilt.Yet();

    public void recvRepairItemCostData(BinaryAdapter body) => NotBuilt.Yet();

    public void recvRepairItemCostRatePointFromByte(byte[] bytes, int length) => NotBuilt.Yet();

    public void recvRepairItemLeftKit(BinaryAdapter body) => NotBuilt.Yet();

    /// <summary>The wait for a used item is over, whatever the answer says.</summary>
    public void recvUseItemResultFromByte() => ForgetUsedItem();

    public void renewVendorDataFromByte(byte[] bytes, int length) => NotBuilt.Yet();

    /// <summary>Equipment does not wear.</summary>
    public bool isUnbreakableEquipItem()
    {
        const int makersChoose = 0x40, unbreakable = 0x80;
        // The unbreakable bit counts only while the makersChoose bit is set; without that bit
        // equipment never wears. So flags of 0 give true, 0x40 gives false and 0xC0 gives true.
        return (m_myGMStatusFlags & makersChoose) == 0 || (m_myGMStatusFlags & unbreakable) != 0;
    }
}
