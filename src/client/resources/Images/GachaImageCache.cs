namespace yxMobile;

/// <summary>
/// Pictures of draws, by the paths that the server gives. One is loaded at a time; those that nobody uses go. A picture out of the device's
/// cache shows at once, and the server is asked whether it is still the right one. Main thread.
/// </summary>
public sealed class GachaImageCache
{
    private readonly Dictionary<string, ImageCache> m_caches = [];
    private readonly List<ImageCache> m_requestList = [];
    private readonly List<string> m_deleteList = [];
    private ImageCache? m_currentLoading;

    public enum LoadState
    {
        NOT_FOUND, LOADING, TEXTURED, ERROR
    }

    /// <summary>Takes a use of the picture, and loads it if need be.</summary>
    /// <param name="reload">Also when it is there.</param>
    /// <param name="preload">It is only brought to the device.</param>
    /// <returns>False for an empty path.</returns>
    public bool loadImage(string imagePath, TextureFilter filterMode, bool reload, bool preload)
    {
        if (imagePath.Length == 0)
        {
            return false;
        }
        if (!m_caches.TryGetValue(imagePath, out ImageCache? image))
        {
            m_caches[imagePath] = image = new(imagePath, filterMode);
        }
        else if (reload || getLoadState(imagePath) == LoadState.ERROR) // a load that was broken off or has failed begins anew
        {
            image.Picture.Cancel();
            image.m_loadWait = true;
        }
        image.m_refCount = Math.Max(image.m_refCount, 0) + 1;
        image.m_autoReleaseCnt += preload ? 1 : 0;
        if (image.m_loadWait)
        {
            if (!m_requestList.Contains(image))
            {
                m_requestList.Add(image);
            }
            loadProceed();
        }
        return true;
    }

    /// <summary>Gives a use back. A download that runs ends for all who wait for it.</summary>
    public void cancelImage(string imagePath)
    {
        if (!m_caches.TryGetValue(imagePath, out ImageCache? image))
        {
            return;
        }
        image.m_refCount--;
        if (image.Picture.IsFailed)
        {
            return;
        }
        if (!image.m_loadWait)
        {
            image.Picture.Cancel();
        }
        else if (image.m_refCount <= 0)
        {
            m_requestList.Remove(image);
            m_currentLoading = m_currentLoading == image ? null : m_currentLoading;
        }
    }

    public LoadState getLoadState(string imagePath) => !m_caches.TryGetValue(imagePath, out ImageCache? image) ? LoadState.NOT_FOUND
        : image.Picture.Texture.Live() ? LoadState.TEXTURED
        : image.Picture.IsLoading || image.m_loadWait ? LoadState.LOADING
        : LoadState.ERROR;

    public Texture? findTexture(string imagePath) => m_caches.GetValueOrDefault(imagePath)?.Picture.Texture;

    /// <summary>Once a frame.</summary>
    public void proceed()
    {
        loadProceed();
        foreach ((string path, ImageCache image) in m_caches)
        {
            if (image.m_refCount <= 0 || image.Picture.Texture.Live() && image.m_autoReleaseCnt >= image.m_refCount)
            {
                Scene.DestroyNow(image.Picture.Texture);
                m_deleteList.Add(path);
            }
        }
        foreach (string path in m_deleteList)
        {
            m_caches.Remove(path);
        }
        m_deleteList.Clear();
    }

    /// <summary>Forgets everything. Whoever shows a picture keeps it.</summary>
    [Spare]
    public void clearAllCache()
    {
        foreach (ImageCache image in m_caches.Values)
        {
            image.Picture.Cancel();
        }
        m_caches.Clear();
        m_requestList.Clear();
        m_currentLoading = null;
    }

    private void loadProceed()
    {
        if (m_currentLoading is { Picture.IsLoading: true })
        {
            return;
        }
        m_currentLoading = null;
        if (m_requestList.Count > 0)
        {
            ImageCache next = m_requestList[0];
            m_requestList.RemoveAt(0);
            if (next.m_refCount > 0)
            {
                m_currentLoading = next;
                next.m_loadWait = false;
                next.Picture.Load();
            }
        }
    }

    private sealed class ImageCache(string path, TextureFilter filter)
    {
        /// <summary>It waits for its turn.</summary>
        public bool m_loadWait = true;

        /// <summary>Number of uses, and how many of them only bring it to the device.</summary>
        public int m_refCount, m_autoReleaseCnt;

        public ServerPicture Picture { get; } = new(path)
        {
            Filter = filter,
            Minutes = static () => Game.getGachaImageExpireMinutes(),
            OnStored = static (path, hash) => Requests.gachaImageHashRequest(path, hash),
        };
    }
}
