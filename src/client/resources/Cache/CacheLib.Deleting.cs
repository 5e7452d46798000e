/*
 * Removes cached files together with their entries in the lists, one by one or by whole folder.
 * The two reset methods compare a number with the last one carried out, empty the cache when it
 * differs, then keep the new number in memory and in a file. Deletion is best effort: a file that
 * resists stays on the disk while its entry goes.
 */
namespace yxMobile;

/// <summary>Deletes files, one or all. The servers number the times when all clients must; each number counts once.</summary>
public static partial class CacheLib
{
    /// <summary>Counts each time that it is told.</summary>
    private const string Always = "-1";

    private static string m_nowAllCacheResetNumber = "";
    private static string m_nowExpireCacheResetNumber = "";

    /// <param name="from">Who asks.</param>
    public static void delete(string res_id, string from)
    {
        string key = DirCut(res_id);
        // Without a path no file is deleted, but the entries below are still removed.
        if (FileOf(key) is { } path)
        {
            IO_File.TryDelete(path);
        }
        // The |= operator has no short circuit, so Remove runs even when IsChanged is already
        // true, and a name that was not listed does not mark the list as changed.
        m_cacheNames.IsChanged |= m_cacheNames.Remove(key);
        m_resourcesCachesNames.Remove(key);
    }

    /// <param name="from">Who asks.</param>
    public static void deleteExpireCache(string res_id, string from)
    {
        string name = HashName(res_id);
        IO_File.TryDelete(expireCachePath + name);
        m_expireCacheNames.IsChanged |= m_expireCacheNames.Remove(name);
    }

    /// <summary>Resources and films.</summary>
    /// <param name="delete_directory">Also the folders with everything in them.</param>
    public static void deleteAll(bool delete_directory)
    {
        Empty(pathWithoutSeparator, delete_directory);
        Empty(pathWithoutSeparatorMovie, delete_directory);
        m_cacheNames.Clear();
    }

    public static void deleteExpireCacheAll()
    {
        Empty(expireCachePathWithoutSeparator, false);
        m_expireCacheNames.Clear();
        // Written at once, so that the disk holds an empty list and not the names of files just
        // deleted.
        saveExpireCacheFileList();
    }

    public static void deleteAllOldPath(bool delete_directory) => Empty(oldPathWithoutSeparator, delete_directory);

    /// <summary>Deletes all language packs. What cannot be deleted stays.</summary>
    public static void removeLocalizeCacheAll() => Empty(pathWithoutSeparatorLocalize, true);

    /// <summary>
    /// With "7" stored, "7" and "" give false, while "8", "6" and "-1" give true: numbers are
    /// compared for being different, not for being higher.
    /// </summary>
    public static bool checkAllCacheResetNumber(string number) => number.Length > 0 && (number == Always || number != m_nowAllCacheResetNumber);

    public static void allCacheReset(string number)
    {
        if (!checkAllCacheResetNumber(number))
        {
            return;
        }
        StartAnew();
        m_allReseted = true;
        // "-1" is not remembered. With "7" stored it resets, and "7" is written again.
        m_nowAllCacheResetNumber = number == Always ? m_nowAllCacheResetNumber : number;
        Try(static () => IO_File.Write(path + AllCacheResetFileName, m_nowAllCacheResetNumber));
    }

    /// <summary>
    /// Here "-1" is a number like the others and counts once.
    /// </summary>
    public static bool checkExpireCacheResetNumber(string number) => number.Length > 0 && number != m_nowExpireCacheResetNumber;

    public static void expireCacheReset(string number)
    {
        if (!checkExpireCacheResetNumber(number))
        {
            return;
        }
        deleteExpireCacheAll();
        m_nowExpireCacheResetNumber = number;
        // Must come after the deletion, which empties the folder that this file lies in.
        Try(static () => IO_File.Write(expireCachePath + ExpireCacheResetFileName, m_nowExpireCacheResetNumber));
    }

    /// <summary>All files in a folder and below.</summary>
    private static IEnumerable<string> getFilesFromDirectories(string baseDirectory) =>
        Directory.EnumerateFiles(baseDirectory, "*",
            new EnumerationOptions { RecurseSubdirectories = true, IgnoreInaccessible = true, AttributesToSkip = FileAttributes.ReparsePoint });

    /// <summary>What cannot be deleted stays.</summary>
    private static void Empty(string folder, bool folderToo)
    {
        if (!IO_Directory.Exists(folder))
        {
            return;
        }
        Try(() =>
        {
            // ToArray ends the walk before the first deletion, so the folder does not change while
            // it is being read.
            foreach (string file in getFilesFromDirectories(folder).ToArray())
            {
                IO_File.TryDelete(file);
            }
            if (folderToo)
            {
                IO_Directory.Delete(folder, recursive: true);
            }
        });
    }
}
