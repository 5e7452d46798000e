namespace yxMobile;

/// <summary>Repairs worn items.</summary>
public sealed partial class CRepairWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_REPAIRWINDOW, "CTRLMODE_REPAIRWINDOW")
{
    public int m_npcId;

    public void clear() => NotBuilt.Yet();

    /// <summary>Null while it is closed.</summary>
    public RepairWindow? m_repairWindow;

    public void recvRepairItemLeftKit(List<ItemDataSet> kits) => NotBuilt.Yet();
}
