namespace yxMobile;

/// <summary>More room in a storage for money.</summary>
public sealed partial class CBuySharedStorageSlotWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_BUYSHAREDSTORAGESLOTWINDOW, "CBuySharedStorageSlotWindow")
{
    public int m_npcId;
}
