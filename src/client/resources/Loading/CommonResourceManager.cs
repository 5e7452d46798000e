/*
 * Holds shared resources in the common pool through references under REF_NAME. Load fetches a
 * list, resourcesReady registers what came, and m_commonResources remembers the containers so that
 * removeCommonResources and releaseCommonResources can give the references back. IsLoading lets
 * only one request from Load run at a time.
 */
namespace yxMobile;

/// <summary>Keeps what every zone needs until it is told to let go. Main thread.</summary>
public sealed class CommonResourceManager : IResourceManagerObserver
{
    private const string REF_NAME = "CommonResourceManager";
    private const int Request = 0x100000;

    private static CommonResourceManager? s_instance;

    private readonly Dictionary<string, ResPool.ResourceContainer> m_commonResources = [];

    public static CommonResourceManager getInstance() => s_instance ??= new();

    /// <summary>Some are on their way.</summary>
    public bool IsLoading { get; private set; }

    /// <summary>Fetches them, unless all are kept already.</summary>
    public void Load(ResourceIdDataSet[] idList)
    {
        // A call while a load runs is ignored, not queued. An empty list counts as kept and asks
        // for nothing.
        if (!IsLoading && !isLoadedCommonResources(idList, REF_NAME))
        {
            // If one of three is missing, the two that are kept are let go as well, and all three
            // are fetched anew.
            removeCommonResources(idList, REF_NAME);
            IsLoading = true; // the answer may come at once
            if (!Resources.autoDLGetBytesFromResourceIds(idList, Request, "", ResourceManager.ADL_FLAG_DL_SAVE, false, this))
            {
                IsLoading = false;
            }
        }
    }

    /// <summary>The game does without those that did not come.</summary>
    public void resourcesReady(long id, ResourceIdDataSet[] idList, IDownloadResource?[] datas)
    {
        IsLoading = false;
        for (int i = 0; i < idList.Length; i++)
        {
            // Answers are matched to ids by position, so datas must be at least as long as idList.
            // An asset bundle that could not be opened has a null assetBundle and is not
            // registered.
            if (datas[i] is { } load && (!load.isAssetBundle || load.assetBundle is not null))
            {
                registerCommonResource(load);
            }
            else
            {
                Log.Warning($"The common resource {idList[i].m_id} has not come, or is damaged.");
            }
        }
    }

    public void requestDeleted(long id, ResourceIdDataSet[] idList) => IsLoading = false;

    /// <param name="from">Who asks.</param>
    public bool isLoadedCommonResources(ResourceIdDataSet[] idList, string from) => Array.TrueForAll(idList, id => m_commonResources.ContainsKey(id.m_id));

    public void registerCommonResource(IDownloadResource load)
    {
        ResPool pool = ResPool.getCommonPool();
        if (!pool.isExistsResourceContiner(load.downloadID))
        {
            // Only containers that are registered here are entered, so Release does not give back
            // a reference that somebody else took.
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
            // This runs for ids that were not kept too; they just do not add to the count.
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
        // The reference is given back first, so this class no longer holds the container when the
        // pool is asked to release it.
        container.decRefCounter(REF_NAME);
        ResPool.getCommonPool().fastRelease(container.name);
    }
}
