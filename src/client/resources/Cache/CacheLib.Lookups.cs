/*
 * Answers whether a resource is in the cache, how large it is, and begins to load it. Each lookup
 * tries the queue of files still to be written first, then the list of resources; what is not
 * listed there may be found among the expiring files or those that ship with the program. Films
 * are special, as their file counts even without an entry. The questions are not free of effects:
 * they can drop list entries and delete expired files. Ask isExist with the wanted hash before
 * load, which does not compare it for listed files.
 */
namespace yxMobile;

/// <summary>What is there. What waits to be written counts; a waiting file of another version is given up.</summary>
public static partial class CacheLib
{
    /// <param name="hashString">MD5 of the wanted version; empty for any.</param>
    public static bool isExist(string res_id, string? hashString)
    {
        string key = DirCut(res_id);
        if (Waiting(key, expires: false, hashString) is not null)
        {
            return true;
        }
        if (!m_cacheNames.TryGet(key, out CacheFileInfo? file))
        {
            // A film without an entry counts by its file alone, whatever hash is wanted. Other
            // kinds are looked for among the expiring files, then among the shipped ones.
            return IsFilm(key) ? FileOf(key) is { } film && IO_File.Exists(film)
                : isExistExpireCache(res_id, hashString) || isExistResourcesCache(res_id, hashString);
        }
        // For player-made resources the hash is not compared; the file only has to be there.
        if (IO_File.Exists(FileOf(key)!) && (key.StartsWith(PlayerMadeKind, StringComparison.Ordinal) || IsSameHash(file.m_hashString, hashString)))
        {
            return true;
        }
        // Only the entry goes; the file itself is not deleted here.
        m_cacheNames.Remove(key);
        return false;
    }

    public static bool isExistExpireCache(string res_id, string? hashString)
    {
        string name = HashName(res_id);
        if (Waiting(name, expires: true, hashString) is not null)
        {
            return true;
        }
        if (!m_expireCacheNames.TryGet(name, out CacheFileInfo? file))
        {
            return false;
        }
        // A file whose time is exactly Now still counts. An expired one loses file and entry,
        // while a missing file or another hash, further down, costs only the entry.
        if (file.m_expireDate < Now)
        {
            deleteExpireCache(res_id, "isExistExpireCache");
            return false;
        }
        if (IO_File.Exists(expireCachePath + name) && IsSameHash(file.m_hashString, hashString))
        {
            return true;
        }
        m_expireCacheNames.Remove(name);
        return false;
    }

    /// <summary>It ships with the program.</summary>
    public static bool isExistResourcesCache(string res_id, string? hashString) =>
        m_resourcesCachesNames.TryGetValue(DirCut(res_id), out CacheFileInfo? file) && IsSameHash(file.m_hashString, hashString);

    /// <returns>Bytes; 0 when that version is not there. What expires does not count.</returns>
    public static long getFileSize(string res_id, string? hashString)
    {
        string key = DirCut(res_id);
        if (Waiting(key, expires: false, hashString) is { } waiting)
        {
            return waiting.m_bytes.Length;
        }
        if (FileOf(key) is not { } path)
        {
            return 0;
        }
        if (m_cacheNames.TryGet(key, out CacheFileInfo? file) && IO_File.Exists(path))
        {
            // The size is measured on the disk and not taken from the list.
            return IsSameHash(file.m_hashString, hashString) ? IO_File.getFileSize(path) : 0;
        }
        // Reached when no listed file is there. Only films go on: a shipped one gives its recorded
        // size, otherwise the file is measured.
        return !IsFilm(key) ? 0 : isExistResourcesCache(res_id, hashString) ? m_resourcesCachesNames[key].m_fileSize : IO_File.getFileSize(path);
    }

    /// <returns>Null when there is none, expired or not.</returns>
    [Spare]
    public static string? getExistExpireCacheHash(string res_id)
    {
        string name = HashName(res_id);
        // Looks in the queue directly, without comparing versions. A waiting file wins over the
        // list, since it is the newer one.
        return m_cachingQueue.Find(w => w.m_hashName == name)?.m_hashString
            ?? (m_expireCacheNames.TryGet(name, out CacheFileInfo? file) ? file.m_hashString : null);
    }

    /// <returns>Null when there is none.</returns>
    public static string? getExistResourcesCacheHash(string res_id) => m_resourcesCachesNames.GetValueOrDefault(DirCut(res_id))?.m_hashString;

    /// <summary>Begins to load what <see cref="isExist"/> has found.</summary>
    /// <returns>Null when there is nothing.</returns>
    public static CacheResourceInfo? load(string res_id, string? hashString, LoadCallback? func)
    {
        string key = DirCut(res_id);
        if (Waiting(key, expires: false, hashString) is { } waiting)
        {
            // Served from the bytes in memory, as the file may not be written yet.
            return new(waiting.m_bytes, waiting.m_res_id, false) { callback = func };
        }
        if (!m_cacheNames.TryGet(key, out CacheFileInfo? file) && !IsFilm(key))
        {
            // The same order as in isExist, so that both settle on the same copy.
            return isExistExpireCache(res_id, hashString) ? loadExpireCache(res_id, hashString, func)
                : isExistResourcesCache(res_id, hashString) ? loadStreamingAsstesCache(res_id, hashString, func)
                : null;
        }
        // The wanted hash is not compared here; the stored one is passed on. A film without an
        // entry needs its file on the disk and passes an empty hash.
        return FileOf(key) is { } path && (file is not null || IO_File.Exists(path)) ? Read(key, path, false, file?.m_hashString, func) : null;
    }

    /// <summary>The same for what expires, whatever its time.</summary>
    public static CacheResourceInfo? loadExpireCache(string res_id, string? hashString, LoadCallback? func)
    {
        string name = HashName(res_id);
        // When any version of this name waits, the queue alone decides: if the waiting one does
        // not fit, the result is null and the file on the disk is not used instead.
        if (m_cachingQueue.Exists(w => w.m_hashName == name))
        {
            return Waiting(name, expires: true, hashString) is { } waiting ? new(waiting.m_bytes, res_id, true) { callback = func } : null;
        }
        // Neither expiry nor wanted hash is checked, so an expired file still listed is loaded.
        return m_expireCacheNames.TryGet(name, out CacheFileInfo? file) ? Read(res_id, expireCachePath + name, true, file.m_hashString, func) : null;
    }

    /// <summary>The same for the assets that ship with the program.</summary>
    public static CacheResourceInfo? loadStreamingAsstesCache(string res_id, string? hashString, LoadCallback? func)
    {
        string key = DirCut(res_id);
        // The pattern "is var file" always matches; it only names the entry for use in the result.
        return isExistResourcesCache(key, hashString) && m_resourcesCachesNames[key] is var file
            ? new(res_id, $"{UrlContent.FileScheme}{App.ContentFolder}/{file.m_path}", DownloadResourceInfo.Type.WWW,
            stored: file.m_hashString)
            { callback = func }
            : null;
    }

    private static CacheResourceInfo Read(string id, string path, bool anyVersion, string? stored, LoadCallback? func)
    {
        // Wrapped in Try because a failure here spoils only the order of ageing and must not stop
        // the load.
        Try(() => File.SetLastAccessTimeUtc(path, JavaSystem.Source.GetUtcNow().UtcDateTime)); // many disks do not note it, and the oldest go first
        return new(id, UrlContent.FileScheme + path, DownloadResourceInfo.Type.WWW, anyVersion, stored ?? "") { callback = func };
    }
}
