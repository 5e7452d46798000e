namespace yxMobile;

/// <summary>Loads a picture from the web, through the cache, into a widget. It owns the texture.</summary>
public sealed class Gacha2CacheImage : Behaviour
{
    /// <summary>Loads in all.</summary>
    private const int RETRY_MAX = 3;

    public Picture? m_texture;

    /// <summary>Stands before the file's name in the cache.</summary>
    public string m_cacheHead = "GACHA2_IMAGE://";

    private WebPicture? m_imageCache;
    private State m_state;
    private int m_retryCount;

    public enum State
    {
        Unknown, Loading, Complete, Error
    }

    /// <summary>Hears how a load has ended.</summary>
    public Action<State>? Loaded { get; init; }

    public bool IsLoadedResource() => m_state == State.Complete;

    /// <param name="url">The folder, with its last slash.</param>
    public void LoadResource(string url, string fileName)
    {
        ReleaseResource();
        m_imageCache?.Cancel();
        m_imageCache = new(m_cacheHead + fileName, () => url + fileName) { Minutes = static () => Game.getGacha2BannerImageExpireMinutes() };
        m_imageCache.Load();
        (m_state, m_retryCount) = (State.Loading, 0);
    }

    public void CancelLoadResource()
    {
        if (m_state == State.Loading)
        {
            m_imageCache?.Cancel();
            m_state = State.Unknown;
        }
    }

    public void ReleaseResource()
    {
        if (m_state == State.Complete)
        {
            m_texture?.Texture = null;
            m_imageCache?.Release();
            m_state = State.Unknown;
        }
    }

    protected override void Frame()
    {
        if (m_state != State.Loading || m_imageCache is null)
        {
            return;
        }
        m_imageCache.Proceed();
        if (m_imageCache.Texture is { } texture)
        {
            m_texture?.Texture = texture;
            End(State.Complete);
        }
        else if (m_imageCache.IsFailed && ++m_retryCount < RETRY_MAX)
        {
            Log.Warning($"Gacha2CacheImage:Load error. retry({m_retryCount})");
            m_imageCache.LoadFromWeb(); // also after the cache has failed
        }
        else if (m_imageCache.IsFailed)
        {
            Log.Warning("Gacha2CacheImage:Load error.");
            End(State.Error);
        }
    }

    protected override void Destroyed()
    {
        m_imageCache?.Cancel();
        m_imageCache?.Release();
    }

    private void End(State state)
    {
        m_state = state;
        Loaded?.Invoke(state);
    }
}
