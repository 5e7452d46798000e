namespace ScreenShot;

/// <summary>The frames that the server offers, and the pictures of the last few that were used. It outlives the photo mode's view.</summary>
public sealed class FrameModel
{
    /// <summary>Frames whose pictures are held at the same time.</summary>
    public const int CACHE_MAX = 3;

    private readonly List<FrameData> m_frameDatas = [];
    private ZQResolutionSettings? m_resoSetting;

    /// <summary>Asks for the list. Until the answer comes, the old one stays.</summary>
    public void Init(ZQResolutionSettings? resoSetting)
    {
        m_resoSetting = resoSetting;
        Requests.clientScreenShotFrameDataRequest();
    }

    /// <summary>Takes the server's list. A damaged one changes nothing.</summary>
    public void MakeData(BinaryAdapter binAdp)
    {
        if (binAdp.ReadList(binAdp.readInt32(), Read) is { } frames)
        {
            m_frameDatas.Clear();
            m_frameDatas.AddRange(frames);
        }
    }

    public int CountData() => m_frameDatas.Count;

    public FrameData? GetDataFromIndex(int index) => index >= 0 && index < m_frameDatas.Count ? m_frameDatas[index] : null;

    public FrameData? GetDataFromId(int id) => m_frameDatas.Find(frame => frame.Id == id);

    public bool GetFrameData(int id, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out FrameData? frame) => (frame = GetDataFromId(id)) is not null;

    public void StartLoad(int id)
    {
        if (GetDataFromId(id) is not { } frame || frame.ContainsCache())
        {
            return;
        }
        if (CountCache() >= CACHE_MAX)
        {
            OldCacheData()?.ReleaseAllImageCache();
        }
        foreach (string name in frame.GetNames())
        {
            var picture = new ServerPicture($"screenShot/frame/{frame.FolderName}/{name}");
            picture.Load();
            frame.SetImageCache(name, picture);
        }
    }

    public void Release(int id)
    {
        if (GetDataFromId(id) is { } frame && frame.ContainsCache())
        {
            frame.ReleaseAllImageCache();
        }
    }

    public void Reload(int id)
    {
        if (GetDataFromId(id) is { } frame && frame.ContainsCache())
        {
            frame.ReloadAll();
        }
    }

    public bool IsLoaded(int id) => GetDataFromId(id) is { } frame && frame.ContainsCache() && frame.IsLoadedTexture();

    public bool IsError(int id) => GetDataFromId(id) is { } frame && frame.ContainsCache() && frame.IsError();

    public int CountCache() => m_frameDatas.Count(static frame => frame.ContainsCache());

    /// <summary>The one that was used longest ago.</summary>
    public FrameData? OldCacheData() => m_frameDatas.Where(static frame => frame.ContainsCache()).MinBy(static frame => frame.m_timeStamp);

    private FrameData Read(BinaryAdapter body)
    {
        var frame = new FrameData(m_resoSetting)
        {
            Id = body.readInt32(),
            Name = body.readStringS(),
            FolderName = body.readStringS(),
        };
        string[] names = new string[2 * FrameData.Places];
        for (int i = 0; i < names.Length; i++)
        {
            names[i] = body.readStringS();
        }
        frame.RegisterName(names);
        return frame;
    }
}
