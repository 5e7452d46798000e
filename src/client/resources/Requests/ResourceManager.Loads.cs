/*
 * Decides whether a load can be handed over. downloadResourceInfoProceed collects the unfinished
 * resources and gives them to Check, which completes them, fails them or, for a copy from the
 * cache, has them fetched again through FetchAgain. DropStale clears the copy from the resource,
 * cache, registry and download list, in readiness for a new download. Arrived files enter through
 * createDownloadResourceInfo, and setDownloadResource compares versions as soon as a load is
 * assigned.
 */
namespace yxMobile;

/// <summary>Checks what was loaded. A copy that is old or damaged goes, and the resource is fetched again.</summary>
public sealed partial class ResourceManager
{
    // Milliseconds
    private const int m_downloadResourceProcLimitTime = 1000;
    /// <summary>
    /// Milliseconds until the next pass; a pass runs only when this is not above 0.
    /// </summary>
    private int m_downloadResourceProcWaitTime;

    /// <summary>
    /// Filled and emptied within one pass. Check can invoke a callback and change download state,
    /// so the resource map is not being enumerated meanwhile.
    /// </summary>
    private readonly List<RequestResourceData> m_checkedResources = [];

    /// <param name="passed">Milliseconds since the last frame.</param>
    private void downloadResourceInfoProceed(int passed)
    {
        if (m_downloadResourceProcWaitTime > 0)
        {
            m_downloadResourceProcWaitTime -= passed;
            return;
        }
        long start = JavaSystem.currentTimeMillisStatic();
        int count = 0;
        m_checkedResources.Clear();
        foreach (RequestResourceData resource in m_requestResourceMap.Values)
        {
            if (resource is { m_error: false, m_completed: false, m_dlRes: not null })
            {
                m_checkedResources.Add(resource);
            }
        }
        foreach (RequestResourceData resource in m_checkedResources)
        {
            // Only resources in delay mode are put off, and only after at least one load was
            // finished in this pass. So even a slow pass gets something done, and the others are
            // checked however late it is.
            bool late = count > 0 && JavaSystem.currentTimeMillisStatic() - start > m_downloadResourceProcLimitTime;
            if ((!resource.m_delayMode || !late) && Check(resource))
            {
                count++;
            }
        }
        m_checkedResources.Clear(); // keeps nothing alive
        // A pass of more than 1000 ms earns a longer pause. After a shorter one, 1 is left, which
        // the next call merely counts down.
        m_downloadResourceProcWaitTime = JavaSystem.currentTimeMillisStatic() - start > m_downloadResourceProcLimitTime ? PauseAfterLongPass : 1;
    }

    /// <returns>True when the load had come to its end.</returns>
    private bool Check(RequestResourceData resource)
    {
        IDownloadResource load = resource.m_dlRes!;
        DownloadState state = load.state;
        // A failed copy from the cache can still be replaced by the server's file; a failure of
        // any other load is final for the resource.
        if (state == DownloadState.Error)
        {
            if (load is CacheResourceInfo)
            {
                FetchAgain(resource, "downloadResourceInfoProceed hash 0");
            }
            else
            {
                resource.Fail();
            }
            return false;
        }
        if (state != DownloadState.Complete || load.loadCompleted)
        {
            return false;
        }
        if (load is CacheResourceInfo cached)
        {
            load.loadCompleted = true;
            cached.callback?.Invoke(cached);
            // The hash only matters when none of the three exemptions applies. The callback has
            // run by now, so it also sees copies that are dropped below.
            bool wanted = resource.Id.m_nocheckHash || resource.AnyVersion || resource.IsPlayerMade || load.compareHash(resource.Id.m_hash);
            // A broken bundle is kept when any version will do; otherwise it is fetched again. A
            // copy that is not wanted is dropped without the bundle check.
            if (!wanted || !IsWhole(cached) && !resource.AnyVersion)
            {
                FetchAgain(resource, wanted ? "downloadResourceInfoProceed broken" : "downloadResourceInfoProceed hash 1");
                return true;
            }
        }
        else if (load is DownloadResourceInfo { isAssetBundle: true } package && !package.DownloadAssetBundleCheck("ResourceManager.proceed(dlRes)"))
        {
            resource.Fail();
            return true;
        }
        load.loadCompleted = true;
        resource.m_completed = true;
        return true;
    }

    /// <summary>
    /// Only asset bundles are examined; anything else counts as whole.
    /// </summary>
    private static bool IsWhole(CacheResourceInfo load) =>
        !load.isAssetBundle || load.DownloadAssetBundleCheck("ResourceManager.proceed(cacheRes)") && load.assetBundle is not null;

    private void FetchAgain(RequestResourceData resource, string from)
    {
        // Must come first: addDownloadRequest ignores an id that is still listed.
        DropStale(resource, from);
        if (Connection.getState() == IRMQState.IRMQ_STATE_UP)
        {
            addDownloadRequest(resource.Id, resource.m_adlFlags);
        }
        else
        {
            resource.m_error = true;
        }
    }

    /// <summary>Nobody shall find this copy any more. Who uses it keeps it.</summary>
    private void DropStale(RequestResourceData resource, string from)
    {
        string id = resource.Id.m_id;
        resource.release();
        CacheLib.deleteExpireCache(id, from);
        CacheLib.delete(id, from);
        // If the registry cannot release the entry at once, it is marked to be ignored, so that
        // later searches pass it over.
        if (!m_registry.fastReleaseDownloadResourceInfo(id))
        {
            m_registry.setIgnoreDownloadResourceInfo(id);
        }
        removeDownloadRequest(id); // one that is done would keep it from being fetched
    }

    /// <summary>Takes a load unless it is of another version.</summary>
    private void setDownloadResource(RequestResourceData resource, IDownloadResource? load)
    {
        // Assigned before the comparison, because DropStale releases what the resource holds.
        // Callers must expect m_dlRes to be null afterwards. A load that is not complete yet is
        // kept without comparing.
        resource.m_dlRes = load;
        if (load is not null && !resource.Id.m_nocheckHash && !resource.AnyVersion && !resource.IsPlayerMade
            && load.state == DownloadState.Complete && !load.compareHash(resource.Id.m_hash))
        {
            DropStale(resource, "setDownloadResource");
        }
    }

    /// <summary>A file has arrived and is what the server says. That counts more than what the request knew.</summary>
    private void createDownloadResourceInfo(string id, byte[] data, byte[] hash)
    {
        // The file is dropped when nobody asks for it any more or the resource has a load already.
        if (!m_requestResourceMap.TryGetValue(id, out RequestResourceData? resource) || resource.m_dlRes is not null)
        {
            return;
        }
        string hashString = Util.MD5ToStringS(hash);
        // Must precede setDownloadResource, which would otherwise compare the new file with the
        // hash of the request and could reject it.
        resource.Id.m_hash = hash;
        setDownloadResource(resource, m_registry.createDownloadResourceInfo(id, data, hashString, Owner));
        if (resource.m_dlRes is null) // an old copy was still in use
        {
            // The first call may have returned the old copy, which was then dropped and released
            // or ignored, so a second call can create the load from the new data. If that fails
            // too, the resource fails.
            setDownloadResource(resource, m_registry.createDownloadResourceInfo(id, data, hashString, Owner));
        }
        if (resource.m_dlRes is null or { state: DownloadState.Error })
        {
            resource.Fail();
        }
        else if (resource.m_dlRes is not CacheResourceInfo && (resource.m_adlFlags & ADL_FLAG_DL_SAVE) != 0)
        {
            CacheLib.caching(data, hashString, id, false);
        }
    }
}
