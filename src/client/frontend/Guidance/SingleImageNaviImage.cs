namespace yxMobile;

/// <summary>The pictures of guidances, by their ids. They stay for the life of the program, and on the device for a day.</summary>
public sealed class SingleImageNaviImage
{
    public const int DRESSUP = 1000;

    private readonly Dictionary<int, ImageCache> m_imageList = [];

    public void startLoad(int naviId)
    {
        if (!m_imageList.ContainsKey(naviId))
        {
            (m_imageList[naviId] = new($"singleImageNavi/{naviId}")).load();
        }
    }

    public void reload(int naviId) => m_imageList.GetValueOrDefault(naviId)?.load();

    /// <summary>Also true for one that was never asked for.</summary>
    public bool isError(int naviId) => m_imageList.GetValueOrDefault(naviId)?.m_error != false;

    public bool isLoaded(int naviId) => m_imageList.GetValueOrDefault(naviId)?.m_texture is not null;

    public bool getTexture(int naviId, out Texture? texture)
    {
        texture = m_imageList.GetValueOrDefault(naviId)?.m_texture;
        return m_imageList.ContainsKey(naviId);
    }

    private sealed class ImageCache(string m_loadImagePath) : IResourceManagerObserver
    {
        public bool m_error { get; private set; }

        public Texture? m_texture { get; private set; }

        public void load()
        {
            string? known = CacheLib.getExistResourcesCacheHash(m_loadImagePath) ?? CacheLib.getExistExpireCacheHash(m_loadImagePath);
            byte[] hash = known?.Length == 2 * ResourceIdDataSet.HashSize && known.All(char.IsAsciiHexDigit) ? Convert.FromHexString(known)
                : new byte[ResourceIdDataSet.HashSize];
            m_error = false;
            if (!Resources.autoDLGetBytesFromResourceIds(
                [new(m_loadImagePath, hash, 0) { m_nocheckHash = true }], 1, "DressupNaviImage", ResourceManager.ADL_FLAG_EXT_BLOCK_SIZE, false, this))
            {
                m_error = true;
            }
        }

        public void resourcesReady(long id, ResourceIdDataSet[]? idList, IDownloadResource?[]? datas)
        {
            if (datas is not [{ textureAtFullColor: { } texture } picture, ..])
            {
                m_error = true;
                return;
            }
            texture.Filter = TextureFilter.Bilinear;
            m_texture = texture;
            if (picture is not CacheResourceInfo && picture.getbyte is { } bytes)
            {
                CacheLib.cachingExpireCache(bytes, picture.getHashString(), m_loadImagePath, DateTime.Now.AddMinutes(CacheLib.PictureMinutes), false);
            }
            picture.fastReleaseHintFlag = true;
        }

        public void requestDeleted(long id, ResourceIdDataSet[] idList)
        {
        }
    }
}
