namespace yxMobile;

/// <summary>Keeps what every zone needs until it is told to let go. Main thread.</summary>
public sealed class CommonResourceManager
{
    private const string REF_NAME = "CommonResourceManager";

    private static CommonResourceManager? s_instance;

    private readonly Dictionary<string, ResPool.ResourceContainer> m_commonResources = [];

    public static CommonResourceManager getInstance() => s_instance ??= new();

    /// <param name="from">Who asks.</param>
    [Spare]
    public bool isLoadedCommonResources(ResourceIdDataSet[] idList, string from) => Array.TrueForAll(idList, id => m_commonResources.ContainsKey(id.m_id));

    [Spare]
    public void registerCommonResource(IDownloadResource load)
    {
        ResPool pool = ResPool.getCommonPool();
        if (!pool.isExistsResourceContiner(load.downloadID))
        {
            m_commonResources[load.downloadID] = pool.registResourceContainer(load.downloadID, load, ResPool.PoolType.ALWAYS, REF_NAME);
        }
    }

    /// <param name="from">Who asks.</param>
    /// <returns>How many of them were kept.</returns>
    public int removeCommonResources(ResourceIdDataSet[]? idList, string from)
    {
        int removed = 0;
        foreach (ResourceIdDataSet id in idList ?? [])
        {
            if (m_commonResources.Remove(id.m_id, out ResPool.ResourceContainer? container))
            {
                Release(container);
                removed++;
            }
            DownloadResourceInfoManager.getInstance().fastReleaseDownloadResourceInfo(id.m_id);
        }
        return removed;
    }

    /// <param name="from">Who asks.</param>
    public void releaseCommonResources(string from)
    {
        foreach (ResPool.ResourceContainer container in m_commonResources.Values)
        {
            Release(container);
        }
        m_commonResources.Clear();
    }

    private static void Release(ResPool.ResourceContainer container)
    {
        container.decRefCounter(REF_NAME);
        ResPool.getCommonPool().fastRelease(container.name);
    }
}
