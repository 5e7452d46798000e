using System.Collections;

namespace yxMobile;

/// <summary>Gets the cache ready, across several frames.</summary>
public static partial class CacheLib
{
    private static bool m_firstInit = true;

    /// <summary>What was shipped must be read anew: the files that stood before it are gone.</summary>
    private static bool m_allReseted;

    /// <summary>Where the cache was made ready.</summary>
    private static string? s_folder;

    /// <summary>The cache can be used.</summary>
    public static bool isInitialized => !m_firstInit && s_folder == App.DataFolder;

    /// <summary>Once in the program's life.</summary>
    public static IEnumerator initialize()
    {
        if (!isInitialized)
        {
            m_firstInit = true;
            s_folder = App.DataFolder;
            m_cachingQueue.Clear();
            m_writePartsList.Clear();
            App.Quitting -= WriteAll;
            App.Quitting += WriteAll;
        }
        if (m_firstInit && IO_File.Exists(oldPath + VersionFileName))
        {
            deleteAllOldPath(false);
        }
        m_firstInit |= !IO_Directory.Exists(pathWithoutSeparator);
        MakeFolders();
        if (!IsCurrent())
        {
            m_firstInit = true;
            StartAnew();
        }
        if (!m_firstInit)
        {
            yield break;
        }
        m_nowAllCacheResetNumber = ReadNumber(path + AllCacheResetFileName);
        m_nowExpireCacheResetNumber = ReadNumber(expireCachePath + ExpireCacheResetFileName);
        if (!loadCacheFileList())
        {
            calcTotalSize();
            saveCacheFileList();
        }
        if (loadExpireCacheFileList())
        {
            saveExpireCacheFileList();
        }
        else
        {
            deleteExpireCacheAll();
        }
        yield return LoadPackaged();
        m_firstInit = false;
    }

    /// <summary>After the scene was loaded anew.</summary>
    public static IEnumerator reInitialize()
    {
        if (m_allReseted)
        {
            m_allReseted = false;
            yield return LoadPackaged();
        }
    }

    private static IEnumerator LoadPackaged()
    {
        m_resourcesCachesNames.Clear();
        yield return loadPackagedCacheFileList(m_cacheNames.Files);
        yield return null;
        BuiltIn.ReleaseUnused();
    }

    private static void MakeFolders()
    {
        foreach (string folder in (string[])[pathWithoutSeparator, pathWithoutSeparatorMovie, expireCachePathWithoutSeparator])
        {
            Try(() => IO_Directory.CreateDirectory(folder));
        }
    }

    /// <summary>A file that only cannot be read now is no reason to delete all others.</summary>
    private static bool IsCurrent()
    {
        string file = path + VersionFileName;
        bool current = IO_File.Exists(file);
        return current && (!Try(() => current = IO_File.ReadAllLines(file)[0] == Version) || current);
    }

    /// <summary>Deletes all files, and begins with empty lists.</summary>
    private static void StartAnew()
    {
        deleteAll(true);
        MakeFolders();
        m_expireCacheNames.Clear();
        saveCacheFileList();
        saveExpireCacheFileList();
        Try(static () => IO_File.Write(path + VersionFileName, Version));
    }

    /// <returns>The first line; empty when there is none.</returns>
    private static string ReadNumber(string path)
    {
        string line = "";
        if (IO_File.Exists(path))
        {
            Try(() => line = IO_File.ReadAllLines(path)[0]);
        }
        return line;
    }
}
