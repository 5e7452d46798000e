namespace yxMobile;

/// <summary>One picture that the game server hands out, and its copy on the device, which shows at once the next time. Main thread.</summary>
/// <param name="path">Its resource id.</param>
public sealed class ServerPicture(string path) : IResourceManagerObserver
{
    private const int RequestId = 1;

    /// <summary>Hears of a copy from the device, with the path and the hash: the server may have a newer picture.</summary>
    public Action<string, string>? OnStored { get; init; }

    /// <summary>How long the device keeps a copy.</summary>
    public Func<int> Minutes { get; init; } = static () => CacheLib.PictureMinutes;

    public TextureFilter Filter { get; init; } = TextureFilter.Bilinear;

    public bool IsLoading { get; private set; }

    /// <summary>The last load brought nothing.</summary>
    public bool IsFailed { get; private set; }

    /// <summary>Null until it has come. While it is loaded again, the one before stays.</summary>
    public Texture? Texture { get; private set; }

    public void Load()
    {
        Cancel();
        (IsLoading, IsFailed) = (true, false);
        ResourceIdDataSet[] picture = [new(path, new byte[ResourceIdDataSet.HashSize], 0, nocheckHash: true)];
        if (!Resources.autoDLGetBytesFromResourceIds(picture, RequestId, nameof(ServerPicture), ResourceManager.ADL_FLAG_EXT_BLOCK_SIZE, false, this))
        {
            (IsLoading, IsFailed) = (false, true);
        }
    }

    public void Cancel()
    {
        if (IsLoading)
        {
            IsLoading = false;
            Resources.cancelDLFromObserver(this, ResourceManager.AllRequests);
        }
    }

    /// <summary>Nobody shows it any more. The device forgets it too.</summary>
    public void Release()
    {
        Cancel();
        CacheLib.deleteExpireCache(path, nameof(ServerPicture));
        Scene.Destroy(Texture);
        Texture = null;
    }

    public void resourcesReady(long id, ResourceIdDataSet[] idList, IDownloadResource?[] datas)
    {
        IsLoading = false;
        if (datas is not [{ } file, ..] || file.textureAtFullColor is not { } texture)
        {
            IsFailed = true;
            return;
        }
        texture.Filter = Filter;
        Texture = texture;
        if (file is CacheResourceInfo)
        {
            OnStored?.Invoke(path, file.getHashString());
        }
        else if (file.getbyte is { } bytes)
        {
            CacheLib.cachingExpireCache(bytes, file.getHashString(), path, JavaSystem.Source.GetLocalNow().DateTime.AddMinutes(Minutes()), false);
        }
        file.fastReleaseHintFlag = true;
    }

    /// <summary>All requests may be dropped before they are answered, as on the way into another zone.</summary>
    public void requestDeleted(long id, ResourceIdDataSet[] idList)
    {
        IsFailed |= IsLoading;
        IsLoading = false;
    }
}
