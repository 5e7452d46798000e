/*
 * Asks the gacha manager for a picture by path, polls until it comes, and sizes the widget to it.
 * SetImagePath only marks a reload; the next Frame gives up the former request, makes the new one
 * and keeps polling while m_loading is set. When the texture is there, Show sets it and
 * OnUpdateTexture is called. Release pairs each accepted request with a cancelImage, on reload and
 * when the banner is destroyed.
 */
namespace yxMobile;

/// <summary>A banner: loads its picture, and fits it into its room.</summary>
public sealed class GachaBannerControl : Behaviour
{
    /// <summary>Chooses the picture, each time the banner is shown.</summary>
    public Action<GachaBannerControl>? OnEnableGachaBannerControl { get; init; }

    /// <summary>Hears that the picture has come.</summary>
    public Action<GachaBannerControl>? OnUpdateTexture { get; init; }

    public required Picture m_uiTexture { get; init; }

    public required Node m_loadingIndicator { get; init; }

    /// <summary>"MainBanner", "SmallBanner", or one that its owner fills otherwise.</summary>
    public string m_typeName = "";
    public string m_gachaId = "";
    public TextureFilter m_filterMode = TextureFilter.Bilinear;

    /// <summary>The widget becomes as large as the picture.</summary>
    public bool m_snap;

    /// <summary>
    /// The first is the path that is wanted, the second the one the manager has accepted; the
    /// second is empty while nothing is requested.
    /// </summary>
    private string m_imagePath = "", m_requestedImagePath = "";
    private bool m_reload = true, m_loading = true;
    /// <summary>
    /// The room that Fit has to keep to. Create sets it; the 1 keeps the division in Fit from
    /// meeting zero.
    /// </summary>
    private int m_initTexW = 1, m_initTexH = 1;
    private Texture? m_texture;

    public Texture? Shown => m_texture;

    public static GachaBannerControl Create(Flow flow, string typeName, int width, int height,
        Action<GachaBannerControl>? shown = null, Action<GachaBannerControl>? loaded = null)
    {
        Picture picture = flow.Picture(typeName, null, width, height);
        return picture.Node.Add(new GachaBannerControl
        {
            m_uiTexture = picture,
            m_loadingIndicator = picture.Node.Waiting(depth: flow.Depth + 1).Node,
            m_typeName = typeName,
            OnEnableGachaBannerControl = shown,
            OnUpdateTexture = loaded,
            m_initTexW = width,
            m_initTexH = height,
        });
    }

    /// <summary>
    /// The same path given again is loaded again as well. The old picture goes at once, the old
    /// request in the next frame.
    /// </summary>
    public void SetImagePath(string imagePath)
    {
        (m_imagePath, m_reload) = (imagePath, true);
        m_uiTexture.Texture = null;
    }

    protected override void TurnedOn() => OnEnableGachaBannerControl?.Invoke(this);

    protected override void Frame()
    {
        if (m_reload)
        {
            // This empties m_requestedImagePath, without which the new path would not be requested
            // below.
            Release(Gachas);
            (m_reload, m_loading) = (false, true);
        }
        m_loadingIndicator.Active = m_loading;
        if (!m_loading)
        {
            return;
        }
        if (m_requestedImagePath.Length == 0)
        {
            // With an empty path or a refused request m_loading becomes false, and nothing more is
            // tried until SetImagePath is called.
            bool asked = m_imagePath.Length > 0 && Gachas.requestImage(m_imagePath, m_filterMode, reload: false);
            (m_requestedImagePath, m_loading) = (asked ? m_imagePath : "", asked);
            if (!asked)
            {
                return;
            }
        }
        if (Gachas.getImage(m_requestedImagePath) is { } texture)
        {
            Show(texture);
            m_loadingIndicator.Active = m_loading = false;
            // Called after Show, so the listener finds the texture and the final size in place.
            OnUpdateTexture?.Invoke(this);
        }
        else
        {
            // Any state but LOADING ends the polling, and the indicator goes off in the next
            // frame.
            m_loading = Gachas.getImageLoadState(m_requestedImagePath) == GachaImageCache.LoadState.LOADING;
        }
    }

    protected override void Destroyed()
    {
        (m_uiTexture.Texture, m_texture) = (null, null);
        Release(Gachas);
        m_reload = m_loading = false;
    }

    /// <summary>The largest size with the picture's sides that fits into a room.</summary>
    public static (int Width, int Height) Fit(int width, int height, int roomWidth, int roomHeight)
    {
        // The side that exceeds its room more sets the scale. A 400 x 200 picture in a 100 x 100
        // room gives 4 and 2, so it becomes 100 x 50. Smaller pictures are enlarged, and fractions
        // are cut off.
        float across = (float)width / roomWidth, down = (float)height / roomHeight;
        return across > down ? (roomWidth, (int)(height / across)) : ((int)(width / down), roomHeight);
    }

    private void Show(Texture texture)
    {
        m_uiTexture.Texture = m_texture = texture;
        (int width, int height) = m_snap ? (texture.Width, texture.Height) : Fit(texture.Width, texture.Height, m_initTexW, m_initTexH);
        m_uiTexture.SetSize(width, height);
    }

    private void Release(ItemGachaManager gachas)
    {
        // The path stays set after the picture has come, so a finished request is given back too.
        if (m_requestedImagePath.Length > 0)
        {
            gachas.cancelImage(m_requestedImagePath);
            m_requestedImagePath = "";
        }
    }
}
