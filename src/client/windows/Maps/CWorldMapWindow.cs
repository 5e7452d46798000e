namespace yxMobile;

/// <summary>The map of the world.</summary>
public sealed class CWorldMapWindow() : MapLayer<WorldMapControl>("WorldMapWindow", WorldMapControl.Path)
{
    /// <summary>Null while it is closed.</summary>
    public WorldMapControl? m_worldMapControl => View;
}
