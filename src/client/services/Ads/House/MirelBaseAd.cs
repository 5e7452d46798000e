using System.Collections;

namespace MirelAds;

/// <summary>An ad of the house and the files that it needs. Main thread.</summary>
public abstract class MirelBaseAd
{
    private const int DownloadsAtOnce = 2;

    protected MirelAdSrcData? m_srcData;

    private readonly ResponseInfo m_responseInfo = new();
    private string m_videoFilePath = "";

    /// <summary>Empty for an ad without a film.</summary>
    public string VideoFilePath => m_videoFilePath;

    protected static string MOVIE_BASE_PATH => CacheLib.pathWithoutSeparatorMovie;

    public ResponseInfo GetResponseInfo() => m_responseInfo;

    /// <param name="onLoaded">Gets null when all is there.</param>
    protected void Load(string adSrcJson, Action<LoadAdError?> onLoaded)
    {
        m_srcData = MirelAdSrcData.Parse(adSrcJson);
        if (m_srcData is null)
        {
            onLoaded(new("Parse error."));
        }
        else
        {
            TbxMainThreadDispatcher.Instance.Run(Fetch(m_srcData, onLoaded));
        }
    }

    /// <summary>Its files leave the cache.</summary>
    protected void Dispose()
    {
        m_srcData?.Dispose();
        m_srcData = null;
    }

    private IEnumerator Fetch(MirelAdSrcData data, Action<LoadAdError?> onLoaded)
    {
        MirelAdSrcData.ResourceData[] files =
            [.. data.m_resourceList.Where(static r => r.m_type is MirelAdSrcData.ResourceType.Video or MirelAdSrcData.ResourceType.MainIcon)];
        float waited = 0;
        for (; StartNext(files) && waited < AdNetwork.Patience; waited += FrameTime.RealDelta)
        {
            yield return null;
        }
        MirelAdSrcData.ResourceData? film = data.GetResourceData(MirelAdSrcData.ResourceType.Video, 0);
        bool isComplete = Array.TrueForAll(files, static f => f is { isDone: true, isError: false });
        if (!isComplete || (film is not null && !CacheLib.isExist(film.m_id, ""))) // a full disk keeps no film
        {
            Dispose(); // nobody will show it
            onLoaded(new("Resource download failed."));
            yield break;
        }
        m_videoFilePath = film is null ? "" : $"{MOVIE_BASE_PATH}/{film.m_cachedResourceId}";
        onLoaded(null);
    }

    /// <summary>A few at a time, in their order.</summary>
    /// <returns>False when all have ended.</returns>
    private static bool StartNext(MirelAdSrcData.ResourceData[] files)
    {
        int pending = 0;
        foreach (MirelAdSrcData.ResourceData file in files)
        {
            if (file.isDone)
            {
                continue;
            }
            if (pending == DownloadsAtOnce)
            {
                break;
            }
            file.downloading();
            pending++;
        }
        return pending > 0;
    }
}
