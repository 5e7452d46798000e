using System.Diagnostics.CodeAnalysis;

namespace yxMobile;

/// <summary>Pictures that are fetched one at a time, in the order in which they were asked for, and kept until they are deleted. Main thread.</summary>
/// <typeparam name="T">What one of them shows.</typeparam>
public abstract class SingleImages<T> : IResourceManagerObserver where T : struct
{
    private const int DLREQID_COMMON_IMG = 1048578;

    private readonly Dictionary<long, wrap.Image> m_thumbnailData = [];

    /// <summary>Asked for and not answered with a picture. One that failed stays here: it is not asked for again.</summary>
    private readonly HashSet<long> m_requestHash = [];

    private readonly List<T> m_stackData = [];

    /// <summary>One is on its way.</summary>
    private bool m_statFlag;

    /// <summary>Its answer has come, with a picture or without.</summary>
    private bool _isAnswered;

    /// <summary>Minutes that one stays on the device.</summary>
    protected abstract int ExpireMinutes { get; }

    /// <summary>Frees all pictures and forgets all wishes.</summary>
    public void delete()
    {
        foreach (wrap.Image image in m_thumbnailData.Values)
        {
            image.dispose();
        }
        m_thumbnailData.Clear();
        m_stackData.Clear();
        m_requestHash.Clear();
        m_statFlag = false;
        BuiltIn.ReleaseUnused();
    }

    /// <summary>Drops the wishes that are not among the keys. What is on its way comes all the same.</summary>
    [Spare]
    public void cancelDownloadExcludeIdList(IReadOnlyDictionary<long, long> keys) => m_stackData.RemoveAll(wish => !keys.ContainsKey(KeyOf(wish)));

    public void resourcesReady(long id, ResourceIdDataSet[] idList, IDownloadResource?[] datas)
    {
        _isAnswered = true;
        if (datas is not [{ getbyte: { } bytes } file, ..] || !parseItemId(file.downloadID, out T shown))
        {
            return;
        }
        long key = KeyOf(shown);
        if (!m_thumbnailData.ContainsKey(key) && wrap.Image.createImage(bytes, file.downloadID) is { } image)
        {
            image.setFilterMode(TextureFilter.Trilinear); // they are shown in many sizes
            m_thumbnailData[key] = image;
            if (file is not CacheResourceInfo)
            {
                CacheLib.cachingExpireCache(bytes, file.getHashString(), file.downloadID,
                    JavaSystem.Source.GetLocalNow().DateTime.AddMinutes(ExpireMinutes), false);
            }
            file.fastReleaseHintFlag = true;
        }
        m_requestHash.Remove(key);
    }

    /// <summary>After the answer; or in its place, when all requests are dropped on the way into another zone. Then the picture can be asked for again.</summary>
    public void requestDeleted(long id, ResourceIdDataSet[] idList)
    {
        if (!_isAnswered && idList is [var picture, ..] && parseItemId(picture.m_id, out T shown))
        {
            m_requestHash.Remove(KeyOf(shown));
        }
        m_statFlag = false;
        stackDownloadRequest();
    }

    protected abstract long KeyOf(T shown);

    /// <returns>The resource id.</returns>
    protected abstract string ResourceOf(T shown);

    protected abstract bool parseItemId(string resourceId, [MaybeNullWhen(false)] out T shown);

    protected bool Has(T shown) => m_thumbnailData.ContainsKey(KeyOf(shown));

    /// <summary>A wish that waits does not count.</summary>
    protected bool IsRequested(T shown) => Has(shown) || m_requestHash.Contains(KeyOf(shown));

    protected wrap.Image? Find(T shown) => m_thumbnailData.GetValueOrDefault(KeyOf(shown));

    [Spare]
    protected void Delete(T shown)
    {
        if (m_thumbnailData.Remove(KeyOf(shown), out wrap.Image? image))
        {
            image.dispose();
        }
    }

    /// <returns>False when too much is asked for already. Then the wish is not kept.</returns>
    protected bool Request(T shown)
    {
        if (IsRequested(shown))
        {
            return true;
        }
        long key = KeyOf(shown);
        if (m_statFlag)
        {
            if (!m_stackData.Exists(wish => KeyOf(wish) == key))
            {
                m_stackData.Add(shown);
            }
            return true;
        }
        if (!Resources.checkLeftQueue())
        {
            return false;
        }
        (m_statFlag, _isAnswered) = (true, false);
        m_requestHash.Add(key); // the answer may come at once
        ResourceIdDataSet[] picture = [new(ResourceOf(shown), new byte[16], 1, nocheckHash: true)];
        if (Resources.autoDLGetBytesFromResourceIds(picture, DLREQID_COMMON_IMG, "", ResourceManager.ADL_FLAG_NONE, false, this))
        {
            return true;
        }
        m_requestHash.Remove(key);
        m_statFlag = false;
        return false;
    }

    /// <summary>Asks for the first wish whose picture is not there.</summary>
    private void stackDownloadRequest()
    {
        while (m_stackData.Count > 0)
        {
            T next = m_stackData[0];
            m_stackData.RemoveAt(0);
            if (!Has(next))
            {
                Request(next);
                return;
            }
        }
    }
}
