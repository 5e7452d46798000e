namespace yxMobile;

/// <summary>Requests come and go.</summary>
public sealed partial class ResourceManager
{
    /// <summary>In the order of arrival.</summary>
    private readonly List<ObserverRequestQueue> m_observerRequestQueue = [];

    /// <summary>Asks for resources. What is loaded already is handed over before this returns.</summary>
    /// <param name="setRequestId">The observer gets it back.</param>
    /// <param name="message">Not used.</param>
    /// <param name="adlFlags">ADL_FLAG bits.</param>
    /// <param name="delayMode">It may wait while others are served.</param>
    /// <returns>False when there is nothing to ask for, or too much is asked for already.</returns>
    public bool autoDLGetBytesFromResourceIds(ResourceIdDataSet[]? resourceIds, long setRequestId, string message, int adlFlags,
        bool delayMode, IResourceManagerObserver? obs)
    {
        if (resourceIds is null or [] || obs is null || !checkLeftQueue())
        {
            return false;
        }
        var request = new ObserverRequestQueue(obs, setRequestId, Array.ConvertAll(resourceIds, static id => id.Copy()), delayMode);
        m_observerRequestQueue.Add(request);
        foreach (ResourceIdDataSet id in resourceIds)
        {
            Ask(id, adlFlags, delayMode).Requests.Add(request);
        }
        if (observerCheckOne(request))
        {
            removeObserverRequestQueue(request);
        }
        else
        {
            startDownload();
        }
        return true;
    }

    /// <param name="setRequestId">-1 for all of the observer's requests.</param>
    public bool cancelDLFromObserver(IResourceManagerObserver? obs, int setRequestId)
    {
        ObserverRequestQueue[] cancelled = [.. m_observerRequestQueue.Where(r => ReferenceEquals(r.Observer, obs)
            && (setRequestId == AllRequests || r.Number == setRequestId)).Reverse()];
        foreach (ObserverRequestQueue request in cancelled)
        {
            if (!request.Removed) // whoever is told may cancel more
            {
                removeObserverRequestQueue(request);
                request.Observer.requestDeleted(request.Number, request.Ids);
            }
        }
        return cancelled.Length > 0;
    }

    /// <summary>Drops everything that is asked for.</summary>
    public void clearQueue()
    {
        while (requestQueueSize() > 0)
        {
            ObserverRequestQueue request = m_observerRequestQueue[0];
            m_observerRequestQueue.RemoveAt(0);
            request.Removed = true;
            Guard.Run(request, "requestDeleted", static r => r.Observer.requestDeleted(r.Number, r.Ids));
        }
        ForgetResources();
    }

    /// <summary>Whether exactly this request waits.</summary>
    [Spare]
    public bool isDownloading(ResourceIdDataSet[] ids, int setRequestId, IResourceManagerObserver obs) => m_observerRequestQueue.Exists(r =>
        ReferenceEquals(r.Observer, obs) && r.Number == setRequestId && r.Ids.Select(static id => id.m_id).SequenceEqual(ids.Select(static id => id.m_id)));

    /// <summary>How many of them must still be fetched.</summary>
    public int countNeedDownloadResource(ResourceIdDataSet[]? ids)
    {
        int count = 0;
        foreach (ResourceIdDataSet id in ids ?? [])
        {
            if (m_requestResourceMap.TryGetValue(id.m_id, out RequestResourceData? resource))
            {
                count += resource.m_dlRes is CacheResourceInfo or { state: DownloadState.Complete } ? 0 : 1;
            }
            else if (!CacheLib.isExist(id.m_id, id.getHashString()))
            {
                CacheLib.delete(id.m_id, "countNeedDownloadResource");
                count++;
            }
        }
        return count;
    }

    public int requestQueueSize() => m_observerRequestQueue.Count;

    /// <summary>There is room for another request.</summary>
    public bool checkLeftQueue() => requestQueueSize() < m_maxQueue;

    public int getMaxQueue() => m_maxQueue;

    public void setMaxQueue(int max) => m_maxQueue = max;

    public bool findRequestId(long id) => m_observerRequestQueue.Exists(r => r.Number == id);

    /// <summary>Null when the request has ended.</summary>
    public ResourceIdDataSet[]? getRequestListFromRequestId(long id) => m_observerRequestQueue.Find(r => r.Number == id)?.Ids;

    private RequestResourceData Ask(ResourceIdDataSet id, int adlFlags, bool delayMode)
    {
        if (m_requestResourceMap.TryGetValue(id.m_id, out RequestResourceData? resource))
        {
            resource.m_delayMode &= delayMode;
            if (!updateResourceIds(resource, id))
            {
                return resource;
            }
        }
        else
        {
            int flags = id.m_id.StartsWith(CacheLib.FilmKind, StringComparison.Ordinal) ? adlFlags & ADL_FLAG_DL_SAVE_PARTS : adlFlags;
            m_requestResourceMap[id.m_id] = resource = new(id.Copy(), flags, delayMode);
            setDownloadResource(resource, m_registry.findDownloadResourceInfo(id.m_id, id.getHashString(), Owner));
        }
        if (resource.m_dlRes is null)
        {
            addDownloadRequest(resource.Id, resource.m_adlFlags);
        }
        return resource;
    }

    /// <summary>Somebody asks again for what others wait for already, and may want another version.</summary>
    /// <returns>False when nothing must be fetched for it.</returns>
    private bool updateResourceIds(RequestResourceData resource, ResourceIdDataSet id)
    {
        if (!resource.Id.m_nocheckHash && !id.m_nocheckHash)
        {
            return true;
        }
        if (!resource.Id.emptyHash() && resource.Id.compareHash(id.m_hash))
        {
            return false;
        }
        resource.Id.copyData(id);
        if (resource.m_dlRes is null || resource.AnyVersion)
        {
            return false;
        }
        DropStale(resource, "updateResourceIds");
        resource.m_error = resource.m_completed = false;
        return true;
    }

    /// <summary>The request has ended. What nobody else waits for is given up.</summary>
    private void removeObserverRequestQueue(ObserverRequestQueue request)
    {
        if (request.Removed)
        {
            return;
        }
        request.Removed = true;
        m_observerRequestQueue.Remove(request);
        foreach (ResourceIdDataSet id in request.Ids)
        {
            if (!m_requestResourceMap.TryGetValue(id.m_id, out RequestResourceData? resource))
            {
                continue;
            }
            resource.Requests.Remove(request);
            if (resource.Requests.Count == 0)
            {
                removeDownloadRequest(id.m_id);
                m_multiStreamList.Remove(resource);
                resource.release();
                m_requestResourceMap.Remove(id.m_id);
            }
        }
    }

    /// <param name="Ids">As they were asked for.</param>
    private sealed record ObserverRequestQueue(IResourceManagerObserver Observer, long Number, ResourceIdDataSet[] Ids, bool DelayMode)
    {
        /// <summary>It has left the queue, perhaps while it was told something.</summary>
        public bool Removed { get; set; }
    }
}
