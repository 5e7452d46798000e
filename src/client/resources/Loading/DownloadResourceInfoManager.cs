namespace yxMobile;

/// <summary>
/// Knows every resource that is loaded or being loaded: each id once, however many use it. It frees what nobody has held for a second. Main
/// thread.
/// </summary>
public sealed partial class DownloadResourceInfoManager
{
    /// <summary>Copies of one id that are out of date and still in use.</summary>
    private const int MostAside = 100;

    private static DownloadResourceInfoManager? s_instance;

    /// <summary>By resource id, or by the name under which a load was set aside.</summary>
    private readonly Dictionary<string, IDownloadResource> m_infoMap = [];

    /// <summary>Those of them that nobody holds.</summary>
    private readonly Dictionary<string, IDownloadResource> m_deleteResources = [];

    private int m_frameCounter;

    /// <summary>Counts the passes. Before the first one no load starts.</summary>
    public int FrameCounter => m_frameCounter;

    public int NumInfo => m_infoMap.Count;

    public static DownloadResourceInfoManager getInstance() => s_instance ??= new();

    /// <returns>Null outside of 0 to <see cref="NumInfo"/>.</returns>
    [Spare]
    public IDownloadResource? getDownloadResourceInfoFromIndex(int index) => (uint)index < NumInfo ? m_infoMap.Values.ElementAt(index) : null;

    /// <summary>What is loaded, or else in the cache with that hash, with a hold for the owner.</summary>
    /// <returns>Null when it is neither.</returns>
    public IDownloadResource? findDownloadResourceInfo(string resourceId, string hashString, string owner)
    {
        if (m_infoMap.TryGetValue(resourceId, out IDownloadResource? known))
        {
            known.incRefCounter(owner);
            return known;
        }
        return CacheLib.isExist(resourceId, hashString) && CacheLib.load(resourceId, hashString, null) is { } cached ? Track(resourceId, cached, owner) : null;
    }

    /// <summary>The same, or a new load of the bytes.</summary>
    /// <param name="hashString">The MD5 that the bytes are known to have.</param>
    public IDownloadResource createDownloadResourceInfo(string resourceId, byte[] data, string hashString, string owner) =>
        findDownloadResourceInfo(resourceId, hashString, owner)
            ?? Track(resourceId, new DownloadResourceInfo(data, resourceId,
            CacheLib.isEmptyHash(hashString) ? null : Convert.FromHexString(hashString)), owner);

    /// <summary>A load tells that nobody holds it any more.</summary>
    public void addDeleteLink(IDownloadResource load)
    {
        if (load.refCounter == 0 && m_infoMap.TryGetValue(load.deleteDownloadID, out IDownloadResource? known) && ReferenceEquals(known, load))
        {
            m_deleteResources.TryAdd(load.deleteDownloadID, load);
        }
    }

    public void removeDeleteLink(IDownloadResource load)
    {
        if (m_deleteResources.TryGetValue(load.deleteDownloadID, out IDownloadResource? known) && ReferenceEquals(known, load))
        {
            m_deleteResources.Remove(load.deleteDownloadID);
        }
    }

    /// <summary>The load turned out to be out of date: whoever holds it keeps it, but nobody finds it under its id any more.</summary>
    /// <returns>False when there is none.</returns>
    public bool setIgnoreDownloadResourceInfo(string resourceId)
    {
        if (!m_infoMap.Remove(resourceId, out IDownloadResource? load))
        {
            return false;
        }
        bool unheld = m_deleteResources.Remove(resourceId);
        for (int n = 1; n <= MostAside; n++)
        {
            string aside = $"{resourceId}_ignore_{n}";
            if (m_infoMap.TryAdd(aside, load))
            {
                load.setDeleteDownloadID(aside);
                if (unheld)
                {
                    m_deleteResources[aside] = load;
                }
                break;
            }
        }
        return true;
    }

    private IDownloadResource Track(string resourceId, IDownloadResource load, string owner)
    {
        load.manager = this;
        if (load.downloadID != resourceId) // the cache cuts folders off
        {
            load.setDeleteDownloadID(resourceId);
        }
        load.incRefCounter(owner);
        return m_infoMap[resourceId] = load;
    }
}
