using System.Collections;

namespace yxMobile;

/// <summary>Resources that ship with the program. They are read where they lie, or copied among the others.</summary>
public static partial class CacheLib
{
    private const string PackagedFolder = "cache/";

    /// <summary>Copies that are on their way.</summary>
    private static readonly List<CacheResourceInfo> ms_saveResourceToCacheList = [];

    /// <summary>Reads the list of them.</summary>
    /// <param name="cacheNames">What is in the cache already counts before.</param>
    public static IEnumerator loadPackagedCacheFileList(IReadOnlyDictionary<string, CacheFileInfo> cacheNames)
    {
        string list = Path.Join(App.ContentFolder, PackagedFolder + CacheFileListName);
        if (!IO_File.Exists(list))
        {
            yield break;
        }
        using var read = new UrlContent(UrlContent.FileScheme + list);
        read.Send();
        while (!read.IsDone)
        {
            yield return null;
        }
        try
        {
            ReadPackaged(IO_File.Lines(read.Bytes), cacheNames);
        }
        catch (Exception e) when (e is FormatException or OverflowException)
        {
            Log.Error($"The list of packaged resources is damaged: {e.Message}");
        }
    }

    /// <returns>False when it is in the cache already, or does not ship with the program.</returns>
    public static bool saveResourceToCache(string res_id)
    {
        string key = DirCut(res_id);
        if (ms_saveResourceToCacheList.Exists(copy => DirCut(copy.downloadID) == key))
        {
            return true;
        }
        if (m_cacheNames.Has(key) && isExist(res_id, "") || loadStreamingAsstesCache(res_id, "", null) is not { } load)
        {
            return false;
        }
        ms_saveResourceToCacheList.Add(load);
        return true;
    }

    private static void ReadPackaged(string[] lines, IReadOnlyDictionary<string, CacheFileInfo> cacheNames)
    {
        _ = Number(lines[0]);
        foreach (string line in lines.AsSpan(1))
        {
            string[] fields = line.Split(',');
            if (fields.Length < 4 || cacheNames.ContainsKey(fields[0]))
            {
                continue;
            }
            if (!m_resourcesCachesNames.TryAdd(fields[0], new(fields[0], PackagedFolder + fields[1], Number(fields[2]), fields[3], Now, Now)))
            {
                throw new FormatException($"{fields[0]} stands there twice.");
            }
        }
    }

    /// <summary>Stores the copies that are there.</summary>
    private static void CopyPackaged()
    {
        for (int i = ms_saveResourceToCacheList.Count - 1; i >= 0; i--)
        {
            CacheResourceInfo copy = ms_saveResourceToCacheList[i];
            DownloadState state = copy.state;
            if (state == DownloadState.Loading)
            {
                continue;
            }
            if (state == DownloadState.Complete)
            {
                cachingSub(copy.getbyte!, copy.getHashString(), DirCut(copy.downloadID));
            }
            copy.Unload(false, "CacheLib.saveResourceToCache");
            ms_saveResourceToCacheList.RemoveAt(i);
        }
    }
}
