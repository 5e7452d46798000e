/*
 * Occupies the exclusive layer for buying storage slots under a control mode of its own. Answers
 * about postal and shared storage arrive here, apart from those about the bag.
 */
namespace yxMobile;

/// <summary>More room in a storage for money.</summary>
public sealed partial class CBuySharedStorageSlotWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_BUYSHAREDSTORAGESLOTWINDOW, "CBuySharedStorageSlotWindow")
{
    public int m_npcId;

    public void recvBuyPostalStorageSlotCommandResult(BinaryAdapter body) => NotBuilt.Yet();

    public void recvBuyPostalStorageSlotDataResult(BinaryAdapter body) => NotBuilt.Yet();

    public void recvBuySharedStorageSlotCommandResult(BinaryAdapter body) => NotBuilt.Yet();

    public void recvBuySharedStorageSlotDataResult(BinaryAdapter body) => NotBuilt.Yet();
}
