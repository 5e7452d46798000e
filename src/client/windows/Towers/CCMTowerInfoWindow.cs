namespace yxMobile;

/// <summary>What may be found in a tower.</summary>
public sealed partial class CCMTowerInfoWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_CM_TOWER_INFO_WINDOW, "CMTowerInfoWindow")
{
    public void setTowerId(int npcId, int towerId) => NotBuilt.Yet();

    public void cleanup() => NotBuilt.Yet();
}
