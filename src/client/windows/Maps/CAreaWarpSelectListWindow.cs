namespace yxMobile;

/// <summary>Where the player may go from here.</summary>
public sealed partial class CAreaWarpSelectListWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_AREAWARP_LIST, "AreaWarpSelectListWindow")
{
    public int m_areaWarpIndex;

    public void cleanup() => NotBuilt.Yet();
}
