namespace yxMobile;

/// <summary>Files wait their turn: at most one is written in a second, so that no frame notices. When the program ends, all are.</summary>
public static partial class CacheLib
{
    /// <summary>Milliseconds between two files.</summary>
    private const int Pause = 1000;

    /// <summary>Oldest first.</summary>
    private static readonly List<CachingQueueData> m_cachingQueue = [];

    // Milliseconds: when the last one was written, and how long that took
    private static long m_lastCachingTime;
    private static long m_lastCachingProcTime;

    public static bool hasCachingQueue() => m_cachingQueue.Count > 0;

    /// <summary>Stores a resource.</summary>
    /// <param name="hashString">MD5 of the bytes.</param>
    /// <param name="direct">Now, not when its turn comes.</param>
    public static void caching(byte[] bytes, string hashString, string res_id, bool direct) =>
        Store(new(bytes, DirCut(res_id), hashString, "", Now), direct);

    /// <summary>Stores something for a while.</summary>
    /// <param name="expireDate">Local time.</param>
    public static void cachingExpireCache(byte[] bytes, string hashString, string res_id, DateTime expireDate, bool direct) =>
        Store(new(bytes, res_id, hashString, HashName(res_id), expireDate), direct);

    /// <summary>Once a frame.</summary>
    /// <param name="lastUnloadProcTime">Milliseconds to wait longer.</param>
    /// <returns>True when a file was written and that took time.</returns>
    public static bool cachingProceed(long lastUnloadProcTime)
    {
        CopyPackaged();
        proceedWritePartsList();
        long now = JavaSystem.currentTimeMillisStatic();
        if (m_lastCachingTime == 0 || now < m_lastCachingTime) // the player may set the clock back
        {
            m_lastCachingTime = now;
            return false;
        }
        if (now - lastUnloadProcTime - m_lastCachingTime < Pause)
        {
            return false;
        }
        m_lastCachingProcTime = 0;
        if (m_cachingQueue.Count > 0)
        {
            WriteOldest();
            m_lastCachingTime = JavaSystem.currentTimeMillisStatic();
            m_lastCachingProcTime = m_lastCachingTime - now;
        }
        SaveChangedLists();
        return m_lastCachingProcTime > 0;
    }

    /// <summary>The program ends.</summary>
    private static void WriteAll()
    {
        while (m_cachingQueue.Count > 0)
        {
            WriteOldest();
        }
        SaveChangedLists();
    }

    private static void WriteOldest()
    {
        CachingQueueData oldest = m_cachingQueue[0];
        m_cachingQueue.RemoveAt(0);
        Write(oldest);
    }

    private static void Store(CachingQueueData file, bool direct)
    {
        if (direct)
        {
            Write(file);
        }
        else
        {
            m_cachingQueue.Add(file);
        }
    }

    private static void Write(CachingQueueData file)
    {
        if (file.m_hashName.Length == 0)
        {
            cachingSub(file.m_bytes, file.m_hashString, file.m_res_id);
        }
        else
        {
            cachingSubExpireCache(file.m_bytes, file.m_hashString, file.m_res_id, file.m_hashName, file.m_expireDate);
        }
    }

    private static void SaveChangedLists()
    {
        if (m_cacheNames.IsChanged)
        {
            saveCacheFileList();
        }
        if (m_expireCacheNames.IsChanged)
        {
            saveExpireCacheFileList();
        }
    }

    /// <summary>What waits to be written under a name. Another version is given up.</summary>
    private static CachingQueueData? Waiting(string name, bool expires, string? hashString)
    {
        int at = m_cachingQueue.FindIndex(w => expires ? w.m_hashName == name : w.m_hashName.Length == 0 && w.m_res_id == name);
        if (at < 0)
        {
            return null;
        }
        CachingQueueData waiting = m_cachingQueue[at];
        if (IsSameHash(waiting.m_hashString, hashString))
        {
            return waiting;
        }
        m_cachingQueue.RemoveAt(at);
        return null;
    }

    /// <param name="m_res_id">The key of a resource, the full id of what expires.</param>
    /// <param name="m_hashName">The file name of what expires; empty for a resource.</param>
    private sealed record CachingQueueData(byte[] m_bytes, string m_res_id, string m_hashString, string m_hashName, DateTime m_expireDate);
}
