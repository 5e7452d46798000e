using System.Security.Cryptography;

namespace yxMobile;

/// <summary>The files and the lists tell the same. A program that was killed may have written a file and not the list.</summary>
public static partial class CacheLib
{
    /// <summary>Makes the list of resources anew from the files.</summary>
    /// <returns>Bytes.</returns>
    public static long calcTotalSize()
    {
        m_cacheNames.Clear();
        MatchFiles();
        return totalSize;
    }

    /// <summary>A file that the list did not know is hashed: with an empty hash it would pass for every version.</summary>
    private static void MatchFiles()
    {
        Dictionary<string, long> found = [];
        foreach (FileInfo file in FilesIn(pathWithoutSeparator))
        {
            if (IsFileName(file.Name) && !IsFilm(file.Name))
            {
                found[file.Name] = file.Length;
            }
        }
        foreach (FileInfo film in FilesIn(pathWithoutSeparatorMovie))
        {
            string key = Path.GetFileNameWithoutExtension(film.Name);
            if (film.Extension == FilmExtension && IsFilm(key) && IsFileName(key))
            {
                found[key] = film.Length;
            }
        }
        foreach (string key in m_cacheNames.Files.Keys.Except(found.Keys).ToArray())
        {
            m_cacheNames.Remove(key);
            m_cacheNames.IsChanged = true;
        }
        foreach ((string key, long size) in found)
        {
            if (!m_cacheNames.TryGet(key, out CacheFileInfo? file) || file.m_fileSize != size)
            {
                m_cacheNames.Remove(key);
                Try(() => m_cacheNames[key] = new(key, key, size, HashOfFile(FileOf(key)!), Now, Now));
                m_cacheNames.IsChanged = true;
            }
        }
    }

    private static string HashOfFile(string path)
    {
        using FileStream file = File.OpenRead(path);
        return Convert.ToHexString(MD5.HashData(file));
    }

    /// <summary>Of a file that the list did not know nobody knows when it expires: it goes.</summary>
    private static void MatchExpiringFiles()
    {
        HashSet<string> found = [];
        foreach (FileInfo file in FilesIn(expireCachePathWithoutSeparator))
        {
            if (m_expireCacheNames.Has(file.Name))
            {
                found.Add(file.Name);
            }
            else if (IsHashName(file.Name))
            {
                IO_File.TryDelete(file.FullName);
            }
        }
        foreach (string name in m_expireCacheNames.Files.Keys.Except(found).ToArray())
        {
            m_expireCacheNames.Remove(name);
            m_expireCacheNames.IsChanged = true;
        }
    }

    /// <summary>
    /// Without those that were never finished. Old ones of these are deleted; young ones may belong to a second game that runs beside this
    /// one.
    /// </summary>
    private static List<FileInfo> FilesIn(string folder)
    {
        List<FileInfo> files = [];
        Try(() =>
        {
            foreach (FileInfo file in new DirectoryInfo(folder).EnumerateFiles())
            {
                if (!file.Name.EndsWith(IO_File.Unfinished, StringComparison.Ordinal))
                {
                    files.Add(file);
                }
                else if (file.LastWriteTimeUtc < DateTime.UtcNow.AddMinutes(-1))
                {
                    IO_File.TryDelete(file.FullName);
                }
            }
        });
        return files;
    }
}
