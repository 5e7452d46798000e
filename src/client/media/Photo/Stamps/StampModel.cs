namespace ScreenShot;

/// <summary>The stamps that the server offers, and the pictures of those that were used last. It outlives the photo mode's view.</summary>
public sealed class StampModel
{
    /// <summary>Pictures that are held at the same time.</summary>
    public const int CACHE_MAX = 10;

    private readonly List<StampData> m_stampDatas = [];

    /// <summary>Asks for the list. Until the answer comes, the old one stays.</summary>
    public static void Init() => Requests.clientScreenShotStampDataRequest();

    /// <summary>Takes the server's list. A damaged one changes nothing.</summary>
    public void MakeData(BinaryAdapter binAdp)
    {
        if (binAdp.ReadList(binAdp.readInt32(), static body => new StampData
        {
            Id = body.readInt32(),
            Name = body.readStringS(),
            FileName = body.readStringS(),
        }) is { } stamps)
        {
            m_stampDatas.Clear();
            m_stampDatas.AddRange(stamps);
        }
    }

    public int CountData() => m_stampDatas.Count;

    public StampData? GetData(int index) => index >= 0 && index < m_stampDatas.Count ? m_stampDatas[index] : null;

    public StampData? GetDataForID(int id) => m_stampDatas.Find(stamp => stamp.Id == id);

    public int CacheCount() => m_stampDatas.Count(static stamp => stamp.ImageCache is not null);

    /// <summary>The one that was used longest ago and is not on the screen.</summary>
    public StampData? OldCacheData() =>
        m_stampDatas.Where(static stamp => stamp is { ImageCache: not null, IsNowView: false }).MinBy(static stamp => stamp.TimeStamp);

    public void StartLoad(StampData? data)
    {
        if (data is null or { ImageCache: not null })
        {
            return;
        }
        if (CacheCount() >= CACHE_MAX && OldCacheData() is { } old)
        {
            old.ImageCache!.Release();
            old.ImageCache = null;
        }
        data.ImageCache = new($"screenShot/stamp/{data.FileName}");
        data.ImageCache.Load();
        data.TimeStamp = JavaSystem.currentTimeMillisStatic();
    }

    public static void Reload(StampData? data)
    {
        if (data?.ImageCache is { } picture)
        {
            picture.Load();
            data.TimeStamp = JavaSystem.currentTimeMillisStatic();
        }
    }

    public static bool IsError(StampData? data) => data?.ImageCache?.IsFailed != false;

    public static bool GetTexture(StampData? data, out Texture? picture)
    {
        picture = data?.ImageCache?.Texture;
        return data?.ImageCache is not null;
    }

    public static void SetIsNowView(StampData? data, bool value) => data?.IsNowView = value;
}
