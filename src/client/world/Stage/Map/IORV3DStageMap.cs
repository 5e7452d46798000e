namespace yxMobile;

/// <summary>The zone that is built: its map, its small map and its walls.</summary>
public interface IORV3DStageMap
{
    /// <summary>Builds the zone. Call <see cref="destroy"/> before the next one.</summary>
    /// <returns>1, or a negative code that the player is shown.</returns>
    int initialize(
        IDownloadResource? mapData, IDownloadResource? minimapData, IDownloadResource? mapWallData,
        bool createSky, ZoneInNotifyDataSet? zind, IProgressObserver obs);

    void destroy();

    /// <summary>The first call after a build shows the map.</summary>
    bool draw();

    ImageHolder getMinimapRes();

    /// <returns>Things of the zone that could not be made.</returns>
    int getCreateErrorCount();

    /// <returns>Null for a zone without walls.</returns>
    AStarMapInterface? getAstarMap();

    /// <summary>As the map and the options say.</summary>
    void setCameraFarClip();

    bool isDispMapWallHit();

    /// <summary>Shows the walls, which are invisible otherwise.</summary>
    void setDispMapWallHit(bool disp);

    /// <param name="pos">In the game's space.</param>
    /// <param name="rotate">Degrees about the vertical axis.</param>
    bool addExitArrow(int areaWarpId, int exitArrowType, Vector3D pos, float rotate);
}
