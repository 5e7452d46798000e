/*
 * Fetches pictures through the content manager and keeps them by path, each with its filter and
 * the key of its request. loadImage sends a request and notes the time, getContent takes the
 * answer, and proceed breaks off requests that take too long. The state is not stored:
 * getLoadState works it out from the texture and the request key.
 */
namespace yxMobile;

/// <summary>Pictures that the game server hands out by their paths. Main thread.</summary>
[Spare]
public sealed class DownloadImageCache : IGetContentManagerObserver
{
    /// <summary>Milliseconds that an answer may take.</summary>
    private const int m_loadTimeoutTime = 30000;

    private const int ImageRequest = 1;

    private readonly Dictionary<string, ImageCache> m_caches = [];

    /// <summary>When each path was asked for, in milliseconds.</summary>
    private readonly Dictionary<string, long> m_processTimes = [];

    public enum LoadState
    {
        NOT_FOUND, LOADING, TEXTURED, ERROR
    }

    /// <param name="reload">Also when it is there.</param>
    /// <returns>False when it cannot be asked for now.</returns>
    public bool loadImage(string imagePath, TextureFilter filterMode, bool reload)
    {
        bool known = m_caches.TryGetValue(imagePath, out ImageCache? image);
        // A path that failed counts as known too, so it is asked for again only with reload.
        if (known && !reload)
        {
            return true;
        }
        if (image is { m_requestKey: not 0 })
        {
            Contents.cancelContent(image.m_requestKey);
            image.m_requestKey = 0;
        }
        int key = Contents.getContent(imagePath, ImageRequest, 0, 0, this);
        if (key == 0)
        {
            return false;
        }
        // The entry is made after the request was accepted, so a new path that was refused stays
        // NOT_FOUND.
        image ??= m_caches[imagePath] = new(filterMode);
        (image.m_requestKey, image.isError) = (key, false);
        m_processTimes[imagePath] = JavaSystem.currentTimeMillisStatic();
        return true;
    }

    /// <summary>
    /// The texture is tested first, so during a reload the old picture still reads TEXTURED. A
    /// first answer that is neither PNG nor JPEG leaves no texture and no key, hence ERROR.
    /// </summary>
    public LoadState getLoadState(string imagePath) => !m_caches.TryGetValue(imagePath, out ImageCache? image) ? LoadState.NOT_FOUND
        : image.getTexture.Live() ? LoadState.TEXTURED
        : image.m_requestKey != 0 ? LoadState.LOADING
        : LoadState.ERROR;

    public Texture? findTexture(string imagePath) => m_caches.GetValueOrDefault(imagePath)?.getTexture;

    /// <summary>Once a frame.</summary>
    public void proceed()
    {
        long now = JavaSystem.currentTimeMillisStatic();
        foreach ((string path, long asked) in m_processTimes)
        {
            // A request made at 1000 is still waited for at 30999 and broken off at 31000.
            if (now - asked < m_loadTimeoutTime)
            {
                continue;
            }
            // Dictionary allows Remove inside its own foreach in modern .NET; adding an entry here
            // would throw.
            m_processTimes.Remove(path);
            if (m_caches.TryGetValue(path, out ImageCache? image) && image.m_requestKey != 0)
            {
                Contents.cancelContent(image.m_requestKey);
                (image.m_requestKey, image.isError) = (0, true);
            }
        }
    }

    public void clearAllCache()
    {
        m_caches.Clear();
        m_processTimes.Clear();
    }

    public void getContent(int key, int resultCode, int type, int id, int param, string uri, int mimeType, byte[]? data)
    {
        m_processTimes.Remove(uri);
        // An answer that comes after clearAllCache finds no entry and is dropped.
        if (!m_caches.TryGetValue(uri, out ImageCache? image))
        {
            return;
        }
        image.m_requestKey = 0;
        image.isError = resultCode != 0;
        if (!image.isError && data is not null && (GetContentManager.MimeType)mimeType is GetContentManager.MimeType.Png or GetContentManager.MimeType.Jpeg)
        {
            Texture made = Texture.DecodeLater(data) ?? new(1, 1);
            (made.Name, made.Filter) = (uri, image.Filter);
            image.getTexture = made;
        }
    }

    private sealed class ImageCache(TextureFilter filter)
    {
        /// <summary>0 when nothing is on its way.</summary>
        public int m_requestKey;

        public bool isError { get; set; }

        public Texture? getTexture { get; set; }

        public TextureFilter Filter => filter;
    }
}
