namespace yxMobile;

/// <summary>The objects that a player's land offers, by resource id and by the name of their download.</summary>
public sealed class LandObjectContainer
{
    private readonly Dictionary<string, LandObjectDataSet> m_resourceIdMap = [], m_resourceNameMap = [];

    public void AddLandObject(LandObjectDataSet landObject)
    {
        m_resourceIdMap[landObject.resourceId] = landObject;
        m_resourceNameMap[landObject.resourceName] = landObject;
    }

    public LandObjectDataSet? GetLandObject(string resourceId) => m_resourceIdMap.GetValueOrDefault(resourceId);

    /// <returns>One for each package.</returns>
    public IReadOnlyCollection<LandObjectDataSet> GetLandObjects() => m_resourceNameMap.Values;

    /// <returns>Always false.</returns>
    public bool AttachResource(string resourceName, IDownloadResource dlRes)
    {
        m_resourceNameMap.GetValueOrDefault(resourceName)?.SetResource(dlRes);
        return false;
    }

    /// <summary>Releases all packages.</summary>
    public void Dispose()
    {
        foreach (LandObjectDataSet landObject in m_resourceNameMap.Values)
        {
            landObject.Dispose();
        }
    }
}
