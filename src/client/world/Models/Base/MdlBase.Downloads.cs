/*
 * Asks the resource manager for a model's file list and packages, and takes the answers through
 * its callbacks. The id given with a request comes back with the answer: its type bits pick the
 * handler, its low half names the model or texture. hashLoaded only stores the list, from which
 * loadProceed starts the download; ModelArrived registers the packages and moves m_task on to the
 * configuration. Request raises ms_currentLoadingRequestNum, which all models share, and
 * requestDeleted lowers it.
 */
namespace zq3d;

/// <summary>Packages from the server. The resource manager may answer before the request returns.</summary>
public partial class MdlBase
{
    // A request id is one of these types with the model's or texture's id in its low half.
    public const long DL_REQ_ID_MODEL = 1L << 32, DL_REQ_ID_TEXTURE = 2L << 32, DL_REQ_ID_HASH = 3L << 32;
    /// <summary>
    /// For model 20005 the id is (1L &lt;&lt; 32) | 20005: the type filter leaves DL_REQ_ID_MODEL,
    /// the value filter 20005.
    /// </summary>
    public const long DL_REQ_ID_VALUE_FILTER = uint.MaxValue, DL_REQ_ID_TYPE_FILTER = 15L << 32;

    /// <summary>
    /// Set once the package is here, delivered or already loaded; resourcesReady then ignores a
    /// further delivery of it.
    /// </summary>
    private bool m_downloaded;

    /// <summary>The files of the model, as the server named them.</summary>
    private ResourceIdDataSet[]? m_loadedResourceIdSet;

    private ResPool.ResourceContainer? m_modelRes;

    /// <summary>The packages after the first.</summary>
    private List<ResPool.ResourceContainer>? m_optModelList;

    public virtual void resourcesReady(long id, ResourceIdDataSet[] idList, IDownloadResource?[]? datas)
    {
        if (datas is null)
        {
            return;
        }
        if (idList.Length == 0)
        {
            Fail("the delivery is empty");
            return;
        }
        int value = (int)(id & DL_REQ_ID_VALUE_FILTER);
        // A package for another model id, left from an earlier use of this object, matches no case
        // and is dropped.
        switch (id & DL_REQ_ID_TYPE_FILTER)
        {
            case DL_REQ_ID_MODEL when value == m_modelId && !m_downloaded:
                ModelArrived(datas);
                break;
            case DL_REQ_ID_TEXTURE:
                TextureArrived(value, datas.FirstOrDefault());
                break;
        }
    }

    public virtual void requestDeleted(long id, ResourceIdDataSet[] idList)
    {
        // Hash requests are left out because RequestFileList does not count them.
        if ((id & DL_REQ_ID_TYPE_FILTER) is DL_REQ_ID_MODEL or DL_REQ_ID_TEXTURE)
        {
            ms_currentLoadingRequestNum -= idList.Length;
        }
    }

    public virtual void hashLoaded(long id, ResourceIdDataSet[]? idList)
    {
        if (idList is null or [])
        {
            Fail("the server does not know it");
        }
        else
        {
            m_loadedResourceIdSet = idList;
        }
    }

    private void RequestFileList()
    {
        // Both fields are set before the call: an answer that comes during it would otherwise be
        // wiped out.
        m_task = TASK_LOAD_HASH;
        m_loadedResourceIdSet = null;
        if (!Resources.startLoadModelHash(DL_REQ_ID_HASH | (uint)m_modelId, m_modelId, this))
        {
            Fail("its files cannot be asked for");
        }
    }

    /// <summary>Another model of the kind has brought the package: it need not be read again.</summary>
    private bool TakeLoadedPackage(string file)
    {
        m_downloaded = resPool.isExistsResourceContiner(file);
        if (m_downloaded)
        {
            Replace(ref m_modelRes, resPool.getResourceContiner(file, REF_NAME));
        }
        return m_downloaded;
    }

    private bool DownloadModel(ResourceIdDataSet[] files)
    {
        // Set before Request, since ModelArrived may run inside it and move the task on. The cast
        // to uint keeps a negative id from spreading its sign into the type bits.
        m_task = TASK_DOWNLOAD_DATA;
        return Request(files, DL_REQ_ID_MODEL | (uint)m_modelId) || Fail("the download was refused");
    }

    private bool Request(ResourceIdDataSet[] files, long requestId)
    {
        ms_currentLoadingRequestNum += files.Length;
        if (Resources.autoDLGetBytesFromResourceIds(files, requestId, "", adlFlags: 0, m_delayMode, this))
        {
            return true;
        }
        ms_currentLoadingRequestNum -= files.Length;
        return false;
    }

    private void ModelArrived(IDownloadResource?[] datas)
    {
        // Only the first package is required; a later one that is missing or cannot be registered
        // is skipped.
        if (Register(datas.FirstOrDefault()) is not { } package)
        {
            Fail("its package is missing or damaged");
            return;
        }
        Replace(ref m_modelRes, package);
        for (int i = 1; i < datas.Length; i++)
        {
            if (Register(datas[i]) is { } further)
            {
                (m_optModelList ??= []).Add(further);
            }
        }
        m_task = TASK_LOAD_MTXT;
        m_downloaded = true;
    }

    private ResPool.ResourceContainer? Register(IDownloadResource? data) =>
        data is null ? null : PoolLookup.Register(data, ResPool.PoolType.NORMAL, REF_NAME);

    /// <summary>Gives the old hold back.</summary>
    protected void Replace(ref ResPool.ResourceContainer? held, ResPool.ResourceContainer? next)
    {
        // Adds no hold on next, so the caller must pass a container that it already holds, or
        // null.
        held?.decRefCounter(REF_NAME);
        held = next;
    }

    private void CancelRequests()
    {
        Resources.cancelDLFromObserver(this, ResourceManager.AllRequests);
        // The file list is asked for by a call of its own, so it is cancelled by one too.
        if (m_task == TASK_LOAD_HASH)
        {
            Resources.cacelLoadModelHash(this, ResourceManager.AllRequests);
        }
    }

    private void ReleasePackages()
    {
        // This hold is in the object pool, the others are in the resource pool. Clearing the
        // fields keeps a second call from giving anything back twice.
        if (m_figurePrefabRes is not null)
        {
            pool.release(m_figurePrefabRes, REF_NAME);
            m_figurePrefabRes = null;
        }
        Replace(ref m_modelRes, null);
        foreach (ResPool.ResourceContainer further in m_optModelList ?? [])
        {
            further.decRefCounter(REF_NAME);
        }
        m_optModelList = null;
        m_loadedResourceIdSet = null;
    }
}
