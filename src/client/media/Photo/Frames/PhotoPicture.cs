namespace ScreenShot;

/// <summary>A picture of a frame or a stamp that is being fetched or held. It stays on the device for a day. Main thread.</summary>
public abstract class PhotoPicture : IResourceManagerObserver
{
    private bool m_error;
    private Texture? m_texture;
    private string m_resourceId = "", m_hash = "";

    public bool isError() => m_error;

    /// <returns>Null until it is there.</returns>
    public Texture? getTexture() => m_texture;

    public void releaseTexture()
    {
        Scene.Destroy(m_texture);
        m_texture = null;
    }

    public void cancelLoad() => Resources.cancelDLFromObserver(this, ResourceManager.AllRequests);

    public void resourcesReady(long id, ResourceIdDataSet[]? idList, IDownloadResource?[]? datas)
    {
        if (idList is not { Length: > 0 } || datas is not [{ } picture, ..])
        {
            m_error = true;
            return;
        }
        if (picture.textureAtFullColor is { } texture)
        {
            (texture.Filter, texture.Wrap) = (TextureFilter.Bilinear, TextureWrap.Clamp);
            m_texture = texture;
        }
        m_hash = picture.getHashString();
        if (picture is not CacheResourceInfo && picture.getbyte is { } bytes)
        {
            CacheLib.cachingExpireCache(bytes, m_hash, m_resourceId,
                JavaSystem.Source.GetLocalNow().DateTime.AddMinutes(CacheLib.PictureMinutes), false);
        }
        picture.fastReleaseHintFlag = true;
    }

    public void requestDeleted(long id, ResourceIdDataSet[] idList)
    {
    }

    /// <param name="label">Who asks, for the log.</param>
    /// <returns>False when the request is refused.</returns>
    protected bool Request(string resourceId, string label)
    {
        m_error = false;
        m_resourceId = resourceId;
        m_hash = CacheLib.getExistResourcesCacheHash(resourceId) ?? CacheLib.getExistExpireCacheHash(resourceId) ?? "";
        byte[] hash = m_hash.Length == 2 * ResourceIdDataSet.HashSize && m_hash.All(char.IsAsciiHexDigit) ? Convert.FromHexString(m_hash)
            : new byte[ResourceIdDataSet.HashSize];
        m_error = !Resources.autoDLGetBytesFromResourceIds(
            [new(resourceId, hash, 0) { m_nocheckHash = true }], 1, label, ResourceManager.ADL_FLAG_EXT_BLOCK_SIZE, false, this);
        return !m_error;
    }

    /// <summary>Takes the copy off the device.</summary>
    protected void ReleaseFile()
    {
        if (m_hash.Length > 0 && CacheLib.isExist(m_resourceId, m_hash))
        {
            CacheLib.deleteExpireCache(m_resourceId, GetType().Name);
        }
    }
}
