/*
 * Tells observers about their requests once each id in them is settled, that is, usable or failed
 * for good. observersDownloadCheck walks through a copy of the queue, and observerCheckOne makes
 * the calls: resourcesReady first, then requestDeleted. Requests in delay mode are spread over
 * several passes to keep each pass short; the others are told as soon as they are settled.
 */
namespace yxMobile;

/// <summary>Hands over requests of which everything is there, or failed.</summary>
public sealed partial class ResourceManager
{
    // Milliseconds
    private const int m_observerProcLimitTime = 1000;
    internal const int PauseAfterLongPass = 1000;
    private int m_observerProcWaitTime;

    /// <summary>An observer that asks for more while it is told something must not be told in between.</summary>
    private bool m_observerChecking;

    /// <summary>
    /// A copy of the queue, since observers may add or remove requests while they are told. A pass
    /// started by an observer empties this list as well, which is why the loop goes by index.
    /// </summary>
    private readonly List<ObserverRequestQueue> m_checkedRequests = [];

    /// <param name="passed">Milliseconds since the last pass; 0 for one that lets nobody wait.</param>
    private void observersDownloadCheck(int passed)
    {
        bool free = m_observerProcWaitTime < 1 || passed == 0;
        m_observerProcWaitTime = free ? 0 : m_observerProcWaitTime - passed;
        long start = JavaSystem.currentTimeMillisStatic();
        bool any = false;
        m_checkedRequests.Clear();
        m_checkedRequests.AddRange(m_observerRequestQueue);
        for (int i = 0; i < m_checkedRequests.Count; i++)
        {
            ObserverRequestQueue request = m_checkedRequests[i];
            // After one request was told, a delayed one still gets its turn only within the
            // millisecond in which the pass began. If it began at 5000 and the first observer took
            // 3, the next delayed request waits.
            bool due = !request.DelayMode || free && (!any || JavaSystem.currentTimeMillisStatic() == start);
            // An observer told earlier in this pass may have removed the request, so Removed is
            // looked at again here.
            if (due && !request.Removed && observerCheckOne(request))
            {
                removeObserverRequestQueue(request);
                any = true;
            }
        }
        m_checkedRequests.Clear(); // keeps nobody alive
        m_observerProcWaitTime = JavaSystem.currentTimeMillisStatic() - start > m_observerProcLimitTime ? PauseAfterLongPass : 0;
    }

    /// <returns>True when the observer was told.</returns>
    private bool observerCheckOne(ObserverRequestQueue request)
    {
        if (m_observerChecking || !IsSettled(request))
        {
            return false;
        }
        m_observerChecking = true;
        try
        {
            request.Observer.resourcesReady(request.Number, request.Ids, Array.ConvertAll(request.Ids, Usable));
            // If the observer removed the request during resourcesReady, it does not hear of it
            // again.
            if (!request.Removed)
            {
                request.Observer.requestDeleted(request.Number, request.Ids);
            }
            return true;
        }
        catch (Exception e)
        {
            Utilzq3d.logException(e, $"Resources for {request.Observer}, request {request.Number}");
            // The request stays in the queue.
            return false;
        }
        finally
        {
            // Without this, one failing observer would block all later deliveries.
            m_observerChecking = false;
        }
    }

    /// <summary>
    /// A request without ids is settled at once.
    /// </summary>
    private bool IsSettled(ObserverRequestQueue request)
    {
        foreach (ResourceIdDataSet id in request.Ids)
        {
            if (!IsSettled(id))
            {
                return false;
            }
        }
        return true;
    }

    /// <summary>
    /// An id that is not in the map, or has nothing loaded and no error, is not settled. A cached
    /// file counts only when its loading is completed.
    /// </summary>
    private bool IsSettled(ResourceIdDataSet id) => m_requestResourceMap.TryGetValue(id.m_id, out RequestResourceData? resource)
        && (resource.m_error || resource.m_dlRes?.state switch
        {
            DownloadState.Error => resource.m_dlRes is not CacheResourceInfo, // that one will be fetched
            DownloadState.Complete => resource.m_dlRes is not CacheResourceInfo { loadCompleted: false },
            _ => false
        });

    /// <summary>
    /// The indexer throws for an unknown id, so this may only run after IsSettled has found each id
    /// in the map.
    /// </summary>
    private IDownloadResource? Usable(ResourceIdDataSet id) =>
        m_requestResourceMap[id.m_id] is { m_error: false, m_dlRes: { state: DownloadState.Complete } load } ? load : null;
}
