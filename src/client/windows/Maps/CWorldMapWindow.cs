namespace yxMobile;

/// <summary>The map of the world.</summary>
public sealed partial class CWorldMapWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_3D_WORLD_MAP, "WorldMapWindow")
{
    public void initialize() => NotBuilt.Yet();

    /// <summary>Null while it is closed.</summary>
    public WorldMapControl? m_worldMapControl;
}
