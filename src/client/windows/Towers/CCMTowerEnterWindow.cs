namespace yxMobile;

/// <summary>The door of a tower.</summary>
public sealed partial class CCMTowerEnterWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_CM_TOWER_ENTER_WINDOW, "CMTowerEnterWindow")
{
    public void setTowerId(int npcId, int towerId) => NotBuilt.Yet();

    public void cleanup() => NotBuilt.Yet();

    public void recvTowerEnterInfoResult(BinaryAdapter body) => NotBuilt.Yet();

    public void recvTowerEnterResult(BinaryAdapter body) => NotBuilt.Yet();

    public void recvTowerEnterNotify(BinaryAdapter body) => NotBuilt.Yet();
}
