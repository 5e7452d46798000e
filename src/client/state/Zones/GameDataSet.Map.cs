namespace yxMobile;

/// <summary>The small map.</summary>
public sealed partial class GameDataSet
{
    public const int MINIMAP_MODE_NORMAL = 1, MINIMAP_MODE_FULLSCREEN = 2;

    public int m_miniMapMode;
    public bool m_isMinimap;

    public bool isShowMiniMap() => NotBuilt.Yet<bool>();

    public bool isMiniMapFullScreenMode() => m_miniMapMode == MINIMAP_MODE_FULLSCREEN;

    /// <summary>Full screen lasts only as long as the player looks at the map.</summary>
    public void checkMiniMapMode()
    {
        if (m_controlMode != CTRLMODE_MINIMAP && isMiniMapFullScreenMode() && isShowMiniMap())
        {
            m_miniMapMode = MINIMAP_MODE_NORMAL;
        }
    }
}
