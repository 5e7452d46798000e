namespace dozUtil;

/// <summary>Music from the servers.</summary>
public sealed partial class MusicManager
{
    /// <summary>The name of the resource whose music a number has now; empty for none.</summary>
    public string getPlayingResID(int idx) => Find(idx)?.m_audioClip?.Name ?? "";

    /// <summary>A number takes the music of a package, which stays on the device.</summary>
    /// <returns>False when there is no such number.</returns>
    public bool loadResource(int idx, IDownloadResource res)
    {
        if (Find(idx) is not { } entry)
        {
            return false;
        }
        if (res.assetBundle is { } package)
        {
            Store(res, res.downloadID);
            entry.Take(package.AssetNames.Count > 0 ? package.Load<SoundClip>(package.AssetNames[0]) : null);
        }
        return true;
    }

    /// <summary>A number takes the first clip, if there is any.</summary>
    public bool loadResource(int idx, object[] resources)
    {
        if (Find(idx) is not { } entry)
        {
            return false;
        }
        if (resources.OfType<SoundClip>().FirstOrDefault() is { } clip)
        {
            entry.Take(clip);
        }
        return true;
    }

    public void clearResource(int idx) => Find(idx)?.Clear();

    /// <summary>Keeps a package of sounds for all zones. The first number with this music takes it.</summary>
    /// <returns>False when it is no package.</returns>
    public bool setCommonSound(string id, IDownloadResource res)
    {
        if (SoundManager.Instance.setCommonSound(id, res) is not { } things)
        {
            return false;
        }
        int music = Array.IndexOf(SoundData.m_musicTable, id);
        if (music >= 0)
        {
            loadResource(music, things);
        }
        return true;
    }

    /// <summary>Lets go of what came from the servers.</summary>
    public void destroy()
    {
        foreach (BGMDataSet entry in m_bgmDataSet)
        {
            entry.Clear();
        }
    }

    internal static void Store(IDownloadResource res, string id)
    {
        if (res is not CacheResourceInfo && res.getbyte is { } bytes)
        {
            CacheLib.caching(bytes, res.getHashString(), id, direct: true);
        }
    }

    private BGMDataSet? Find(int idx) => (uint)idx < (uint)m_bgmDataSet.Length ? m_bgmDataSet[idx] : null;
}
