namespace yxMobile;

/// <summary>The zone that is built.</summary>
public interface IORV3DStageMap
{
    /// <summary>Builds the zone. Negative when it fails.</summary>
    int initialize(IDownloadResource? data, IDownloadResource? minimap, IDownloadResource? mapWall, bool createSky, ZoneInNotifyDataSet? zind, IProgressObserver obs);

    /// <returns>Things of the zone that could not be made.</returns>
    int getCreateErrorCount();

    AStarMapInterface? getAstarMap();

    void destroy();

    bool addExitArrow(int areaWarpId, int exitArrowType, Vector3D pos, float rotate) => NotBuilt.Yet<bool>();
}
