/*
 * Hands each call on to NotBuilt.Yet with the return type that the caller expects; none of these
 * members reads its arguments or touches a field, so what comes back is decided there.
 */
namespace yxMobile;

/// <summary>Builds the zone from its package.</summary>
public sealed partial class ZQ3DMapManager_Adapter : IORV3DStageMap
{
    public int initialize(IDownloadResource? data, IDownloadResource? minimap, IDownloadResource? mapWall, bool createSky, ZoneInNotifyDataSet? zind, IProgressObserver obs) => NotBuilt.Yet<int>();

    public AStarMapInterface? getAstarMap() => NotBuilt.Yet<AStarMapInterface?>();

    public int getCreateErrorCount() => NotBuilt.Yet<int>();

    /// <summary>As the options say.</summary>
    public void setCameraFarClip() => NotBuilt.Yet();

    public void destroy() => NotBuilt.Yet();
}
