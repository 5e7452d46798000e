namespace ScreenShot;

/// <summary>One frame: up to eight pictures for a wide screen, and as many for a high one.</summary>
public sealed class FrameData(ZQResolutionSettings? resoSetting)
{
    /// <summary>Corners and sides.</summary>
    internal const int Places = 8;

    private const int Unset = -1;

    private readonly List<ImageStructure> m_imageList = [];

    public enum ImagePosition
    {
        None, TopRight, BottomRight, TopLeft, BottomLeft, Top, Bottom, Left, Right
    }

    public int Id { get; set; } = Unset;

    public string Name { get; set; } = "";

    public string FolderName { get; set; } = "";

    /// <summary>Milliseconds of the client's clock: when its pictures were asked for last.</summary>
    public long m_timeStamp { get; private set; } = 1;

    private bool IsVertical => resoSetting.Live() && resoSetting.IsPortrait;

    /// <param name="names">Those for a wide screen, then those for a high one, each in the order of the places.</param>
    public void RegisterName(IReadOnlyList<string> names)
    {
        for (int i = 0; i < Places; i++)
        {
            Add(names[i], names[Places + i], null, ImagePosition.TopRight + i);
        }
    }

    public void Add(string horizontalPath, string verticalPath, ServerPicture? cache, ImagePosition pos) =>
        m_imageList.Add(new(horizontalPath, verticalPath, pos) { Cache = cache });

    /// <summary>For the screen as it is held now.</summary>
    public IEnumerable<string> GetNames() => [.. m_imageList.Select(NameOf).Where(static name => name.Length > 0)];

    /// <summary>All its pictures are held or on their way.</summary>
    public bool ContainsCache() => m_imageList.TrueForAll(image => NameOf(image).Length == 0 || image.Cache is not null);

    public bool IsLoadedTexture() => m_imageList.TrueForAll(image => NameOf(image).Length == 0 || image.Cache?.Texture is not null);

    public bool IsError() => m_imageList.Exists(static image => image.Cache?.IsFailed == true);

    public void SetImageCache(string name, ServerPicture cache)
    {
        if (name.Length == 0)
        {
            return;
        }
        // One picture may serve several places: each gets its own entry, or the frame would never be complete.
        ImageStructure? place = m_imageList.Find(image => NameOf(image) == name && image.Cache is null) ?? m_imageList.Find(image => NameOf(image) == name);
        if (place is not null)
        {
            Release(place);
            place.Cache = cache;
        }
        Touch();
    }

    public void ReleaseAllImageCache() => m_imageList.ForEach(Release);

    public void ReloadAll()
    {
        m_imageList.ForEach(static image => image.Cache?.Load());
        Touch();
    }

    public Texture? GetTexture(ImagePosition pos) => m_imageList.Find(image => image.Position == pos && image.Cache is not null)?.Cache!.Texture;

    [Spare]
    public void Cleanup()
    {
        (Id, Name, m_timeStamp) = (Unset, "", 1);
        m_imageList.Clear();
    }

    private static void Release(ImageStructure image)
    {
        image.Cache?.Release();
        image.Cache = null;
    }

    private string NameOf(ImageStructure image) => image.Path(IsVertical);

    private void Touch() => m_timeStamp = JavaSystem.currentTimeMillisStatic();

    /// <summary>What stands at one place of the frame. An empty name stands for nothing.</summary>
    public sealed record ImageStructure(string HorizontalPath, string VerticalPath, ImagePosition Position)
    {
        public ServerPicture? Cache { get; set; }

        public string Path(bool isVertical) => isVertical ? VerticalPath : HorizontalPath;
    }
}
