using System.Diagnostics.CodeAnalysis;

namespace yxMobile;

/// <summary>One picture of the web. While the device has a fresh copy, that one is taken. Main thread.</summary>
/// <param name="id">Of the copy.</param>
/// <param name="address">Asked for each load.</param>
[SuppressMessage("Design", "CA1001", Justification = "Each load ends by itself.")]
public sealed class WebPicture(string id, Func<string> address)
{
    private Util.WWWConnect? _web;
    private CacheResourceInfo? _copy;

    /// <summary>Hears of a copy from the device, with its id and hash: the web may have a newer picture.</summary>
    public Action<string, string>? OnStored { get; init; }

    /// <summary>How long the device keeps a copy.</summary>
    public required Func<int> Minutes { get; init; }

    /// <summary>The last load brought nothing.</summary>
    public bool IsFailed { get; private set; }

    /// <summary>Null until it has come.</summary>
    public Texture? Texture { get; private set; }

    public void Load()
    {
        Cancel();
        IsFailed = false;
        _copy = CacheLib.isExist(id, null) ? CacheLib.load(id, null, null) : null;
        if (_copy is null)
        {
            LoadFromWeb();
        }
    }

    /// <summary>Also when there is a copy, which may be damaged.</summary>
    public void LoadFromWeb()
    {
        Cancel();
        IsFailed = false;
        _web = new();
        _web.httpRequestAccess(address());
    }

    /// <summary>Takes what has come. Once a frame.</summary>
    public void Proceed()
    {
        if (_copy is { state: not (DownloadState.None or DownloadState.Loading) } copy)
        {
            if (Take(copy.state == DownloadState.Complete ? copy.getbyte : null))
            {
                OnStored?.Invoke(id, copy.getHashString());
            }
        }
        else if (_web is { } web && (web.httpRequestError() is not null || web.httpRequestState()))
        {
            byte[]? bytes = web.httpRequestError() is null ? web.httpResponseData() : null;
            if (Take(bytes))
            {
                CacheLib.cachingExpireCache(bytes, Util.MD5ToStringS(Util.makeHash(bytes)), id,
                    JavaSystem.Source.GetLocalNow().DateTime.AddMinutes(Minutes()), false);
            }
        }
    }

    /// <summary>A load that runs has failed then.</summary>
    public void Cancel()
    {
        IsFailed |= _web is not null || _copy is not null;
        _web?.Dispose();
        _copy?.dispose(unloadAsset: false, nameof(WebPicture));
        (_web, _copy) = (null, null);
    }

    public void Release()
    {
        Scene.Destroy(Texture);
        Texture = null;
    }

    /// <summary>Ends the load with what came.</summary>
    private bool Take([NotNullWhen(true)] byte[]? bytes)
    {
        Cancel();
        Texture = bytes is null ? null : Texture.DecodeLater(bytes);
        Texture?.Filter = TextureFilter.Trilinear; // most show smaller than they are
        IsFailed = Texture is null;
        return bytes is not null && !IsFailed;
    }
}
