namespace yxMobile;

/// <summary>The things on a player's land.</summary>
public sealed partial class LandObjectContainer
{
    public List<LandObjectDataSet> GetLandObjects() => NotBuilt.Yet<List<LandObjectDataSet>>();

    public bool AttachResource(string resourceName, IDownloadResource resource) => NotBuilt.Yet<bool>();
}
