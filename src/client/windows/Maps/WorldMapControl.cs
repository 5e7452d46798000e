namespace yxMobile;

/// <summary>The view of the world map.</summary>
public sealed partial class WorldMapControl : Behaviour
{
    public bool m_isClose;
}
