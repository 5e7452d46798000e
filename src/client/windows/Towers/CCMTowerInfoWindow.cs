namespace yxMobile;

/// <summary>What may be found in a tower.</summary>
public sealed partial class CCMTowerInfoWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_CM_TOWER_INFO_WINDOW, "CMTowerInfoWindow")
{
    public void setTowerId(int npcId, int towerId) => NotBuilt.Yet();

    public void cleanup() => NotBuilt.Yet();

    public void recvTowerInfoResult(BinaryAdapter body) => NotBuilt.Yet();

    public void recvTowerBuyInfoResult(BinaryAdapter body) => NotBuilt.Yet();

    public void recvTowerBuyInfoNotify(BinaryAdapter body) => NotBuilt.Yet();
}
