namespace yxMobile;

/// <summary>Writes files, and makes room for them.</summary>
public static partial class CacheLib
{
    /// <summary>Kinds that are never deleted to make room: they are needed at every start.</summary>
    private static readonly string[] s_protected = ["CM", "FL", "SE", "BA", "ME", "SN", "ZD", "MC", "MV"];

    private static void cachingSub(byte[] bytes, string hashString, string key)
    {
        if (FileOf(key) is not { } path)
        {
            Log.Warning("Cache: a resource is not kept, because no file may have its name.");
            return;
        }
        MakeRoom(m_cacheNames, pathWithoutSeparator, bytes.Length, s_protected, MatchFiles);
        if (Try(() => IO_File.WriteAllBytes(path, bytes)))
        {
            m_cacheNames[key] = new(key, key, bytes.Length, hashString, Now, Now);
        }
        saveCacheFileList();
    }

    private static void cachingSubExpireCache(byte[] bytes, string hashString, string res_id, string hashName, DateTime expireDate)
    {
        MakeRoom(m_expireCacheNames, expireCachePathWithoutSeparator, bytes.Length, [], MatchExpiringFiles);
        if (Try(() => IO_File.WriteAllBytes(expireCachePath + hashName, bytes)))
        {
            m_expireCacheNames[hashName] = new(res_id, res_id, bytes.Length, hashString, expireDate, Now);
        }
        saveExpireCacheFileList();
    }

    /// <summary>Deletes what nobody used for the longest time.</summary>
    /// <param name="size">Bytes that are to come.</param>
    /// <param name="match">Brings the list in line with the files, when it tells of what is not there.</param>
    private static void MakeRoom(CacheList list, string folder, long size, string[] protectedKinds, Action match)
    {
        if (list.Total + size <= cacheSizeLimit)
        {
            return;
        }
        bool changed = false;
        foreach (FileInfo file in cachesSortedByTime(folder))
        {
            if (Array.Exists(protectedKinds, kind => file.Name.StartsWith(kind, StringComparison.Ordinal)))
            {
                changed = true;
            }
            else if (list.Has(file.Name) && IO_File.TryDelete(file.FullName))
            {
                list.Remove(file.Name);
                changed = true;
                if (list.Total + size < cacheSizeLimit)
                {
                    return;
                }
            }
        }
        if (!changed)
        {
            match();
        }
    }

    /// <returns>The least recently used first.</returns>
    private static FileInfo[] cachesSortedByTime(string folder)
    {
        FileInfo[] files = [];
        Try(() => files = [.. new DirectoryInfo(folder).EnumerateFiles().OrderBy(static f => f.LastAccessTimeUtc)]);
        return files;
    }
}
