/*
 * Keeps the mode of the small map and decides whether it is shown. changeMiniMapMode steps through
 * the modes, and checkMiniMapMode ends full screen once the control mode is no longer
 * CTRLMODE_MINIMAP.
 */
namespace yxMobile;

/// <summary>The small map.</summary>
public sealed partial class GameDataSet
{
    public const int MINIMAP_MODE_NORMAL = 1, MINIMAP_MODE_FULLSCREEN = 2;
    private const int MiniMapModes = 3;

    private int m_miniMapMode;

    /// <summary>The control mode before the map filled the screen.</summary>
    public int m_miniMapBeforeCtrl { get; private set; }
    public bool m_showMinimapMaskGrid { get; private set; }
    private bool m_isMinimap;

    public void ShrinkMiniMap() => m_miniMapMode = MINIMAP_MODE_NORMAL;

    public void clearMiniMapBeforeCtrl() => m_miniMapBeforeCtrl = CTRLMODE_NORMAL;

    public bool isMinimap() => m_isMinimap;

    public void setMinimap(bool isMinimap) => m_isMinimap = isMinimap;

    /// <summary>
    /// The battle option only matters during a battle; the map switch and the menu limit apply at
    /// all times.
    /// </summary>
    public bool isShowMiniMap() =>
        m_isMinimap && !isMenuLimit(GameMenu.MID_MINIMAP) && (Options.isMiniMapOnInBattle() || !m_battleMode);

    public bool isMiniMapFullScreenMode() => m_miniMapMode == MINIMAP_MODE_FULLSCREEN;

    public void changeMiniMapMode()
    {
        m_miniMapBeforeCtrl = CTRLMODE_NORMAL;
        // Cycles 0, 1, 2 and back: from full screen, (2 + 1) % 3 gives 0.
        m_miniMapMode = (m_miniMapMode + 1) % MiniMapModes;
    }

    /// <summary>Full screen lasts only as long as the player looks at the map.</summary>
    public void checkMiniMapMode()
    {
        // A hidden map keeps its full screen mode, since the last condition fails, and is set back
        // at the first check after it shows again.
        if (m_controlMode != CTRLMODE_MINIMAP && isMiniMapFullScreenMode() && isShowMiniMap())
        {
            m_miniMapMode = MINIMAP_MODE_NORMAL;
        }
    }

    [Spare]
    public bool isShowMinimapMaskGrid() => m_showMinimapMaskGrid || GuiManager.guiManagerInstance()?.mmDispArea == true;

    public void setShowMinimapMaskGrid(bool show) => m_showMinimapMaskGrid = show;
}
