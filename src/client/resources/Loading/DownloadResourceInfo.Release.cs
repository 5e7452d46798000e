/*
 * Ends a load without waiting for what still runs. Unload frees a package that is ready and leaves
 * an unfinished request in one of three static tables; staticProceed looks through them and
 * releases what has come in the meantime. Both note the frame of the release. IsTaken reads the
 * tables and that note, and so holds back StartIfFree for the same id. dispose without unloadAsset
 * leaves the package alone and only drops requests.
 */
namespace yxMobile;

/// <summary>The end of a load, and what of it still runs then.</summary>
public partial class DownloadResourceInfo
{
    /// <summary>Frames after which nobody cares any more when an id was released.</summary>
    private const int RememberedFrames = 100;

    // What was given up while it ran, by id: its things are destroyed when they come
    private static readonly Dictionary<string, ResWWW> m_endWaitWWWQueue = [];
    private static readonly Dictionary<string, PackageRequest> m_endWaitBundleQueue = [];
    private static readonly Dictionary<string, AssetRequest> m_endWaitResourceQueue = [];

    /// <summary>The frame in which things of an id were last released.</summary>
    private static readonly Dictionary<string, int> m_resourcesLoadAsyncLastFrameInfo = [];

    /// <summary>
    /// Ids to drop after a loop over one of the tables. Forget empties it, so that the next table
    /// starts with none.
    /// </summary>
    private static readonly List<string> m_deleteAsyncOpList = [];

    /// <summary>Once a frame, by the registry.</summary>
    public static void staticProceed()
    {
        Finish(m_endWaitWWWQueue, static read => read.isDone, static read =>
        {
            read.openedPackage?.Unload(withObjects: true);
            read.Dispose();
        });
        Finish(m_endWaitBundleQueue, static opened => opened.IsDone, static opened => opened.Package?.Unload(withObjects: true));
        Finish(m_endWaitResourceQueue, static loaded => loaded.IsDone, static loaded => BuiltIn.Unload(loaded.Asset));
        foreach ((string id, int frame) in m_resourcesLoadAsyncLastFrameInfo)
        {
            // An id released in frame 50 is kept through frame 150 and collected in frame 151.
            // IsTaken looks back only one frame, so this frees no id too early.
            if (frame + RememberedFrames < Frame)
            {
                m_deleteAsyncOpList.Add(id);
            }
        }
        Forget(m_resourcesLoadAsyncLastFrameInfo);
    }

    public void Unload(bool unloadAllLoadedObjects, string from)
    {
        // When freeing the package throws, the error is logged and the requests are let go all the
        // same.
        try
        {
            ReleasePackage(unloadAllLoadedObjects);
        }
        catch (Exception e)
        {
            Utilzq3d.logException(e, this);
        }
        // A load that still waits has no request by which LetGo could tell, so it is marked here,
        // and StartIfFree never starts it.
        m_disposed |= m_startWaiting;
        LetGo(fileToo: true);
    }

    public void dispose(bool unloadAsset, string from)
    {
        if (unloadAsset)
        {
            Unload(false, from);
        }
        else
        {
            LetGo(fileToo: false);
        }
    }

    public override string ToString() => $"Load of {m_name_ID}";

    private static void Finish<T>(Dictionary<string, T> left, Func<T, bool> isDone, Action<T> release)
    {
        foreach ((string id, T request) in left)
        {
            if (isDone(request))
            {
                release(request);
                NoteRelease(id);
                m_deleteAsyncOpList.Add(id);
            }
        }
        Forget(left);
    }

    private static void Forget<T>(Dictionary<string, T> table)
    {
        foreach (string id in m_deleteAsyncOpList)
        {
            table.Remove(id);
        }
        m_deleteAsyncOpList.Clear();
    }

    /// <summary>
    /// A release in frame 10 makes IsTaken true in frames 10 and 11; a new load of the id can start
    /// from frame 12.
    /// </summary>
    private static void NoteRelease(string id) => m_resourcesLoadAsyncLastFrameInfo[id] = Frame;

    /// <summary>Something of this id still runs, or was released in this frame or the one before.</summary>
    private static bool IsTaken(string id) =>
        m_endWaitWWWQueue.ContainsKey(id) || m_endWaitBundleQueue.ContainsKey(id) || m_endWaitResourceQueue.ContainsKey(id)
        || m_resourcesLoadAsyncLastFrameInfo.GetValueOrDefault(id, -1) + 1 >= Frame;

    private void ReleasePackage(bool withObjects)
    {
        AssetPackage? ready = m_assetBundle;
        if (ready is null && isAssetBundle)
        {
            if (m_www is { } read)
            {
                if (!read.isDone)
                {
                    // From here on the table owns the read. With m_www null, LetGo cannot dispose
                    // it while it runs.
                    m_endWaitWWWQueue[m_name_ID] = read;
                    (m_www, m_disposed) = (null, true);
                    return;
                }
                ready = read.openedPackage;
            }
            else if ((m_bundleFromBin ?? m_streamingAssetsReq) is { } opened)
            {
                if (!opened.IsDone)
                {
                    // The field keeps the request for now: LetGo sees it, sets m_disposed and then
                    // clears it.
                    m_endWaitBundleQueue[m_name_ID] = opened;
                    return;
                }
                ready = opened.Package;
            }
        }
        if (ready is not null)
        {
            ready.Unload(withObjects);
            m_assetBundle = null;
            NoteRelease(m_name_ID);
        }
    }

    private void LetGo(bool fileToo)
    {
        m_disposed |= m_www is not null || m_bundleFromBin is not null || m_resourcesReq is not null || fileToo && m_streamingAssetsReq is not null;
        m_www?.Dispose();
        if (fileToo && m_resourcesReq is { } loading)
        {
            m_endWaitResourceQueue[m_name_ID] = loading; // the next frame releases it, or a later one
        }
        (m_www, m_bundleFromBin, m_resourcesReq) = (null, null, null);
        if (fileToo)
        {
            // Without fileToo this request stays, so a package from an own file still reports
            // Complete.
            m_streamingAssetsReq = null;
        }
    }
}
