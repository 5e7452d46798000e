namespace yxMobile;

/// <summary>The picture of an event, which the list of characters names.</summary>
public sealed class EventBanner : Component
{
    private const int Height = 90;

    private readonly Gacha2CacheImage m_image;
    private readonly Component m_loading, m_noImage;

    private EventBanner(Flow content)
    {
        Picture picture = content.Picture("Image", null, CharacterSelectBannerControl.Width - 2 * Sizes.Small, Height);
        m_image = picture.Node.Add(new Gacha2CacheImage { m_texture = picture, Loaded = CallbackLoadComplete });
        m_loading = content.Put(content.Node.Waiting(depth: content.Depth));
        m_noImage = content.Glyph("NoImage", "glyph_image", Tone.Disabled, Sizes.TouchLeast);
    }

    public bool isEnable { get; private set; }

    public bool isCompletedLoad { get; private set; }

    public static EventBanner AddTo(Flow parent, Action click)
    {
        Flow content = parent.Pile("EventBanner").On(Ground.Plate).Padded(Sizes.Small, Sizes.Small).Holding(Pivot.Centre);
        content.Clickable().OnClick.Add(click);
        return content.Node.Add(new EventBanner(content));
    }

    /// <param name="imgUrl">Empty hides the banner.</param>
    public void SetBannerUrl(string imgUrl)
    {
        isEnable = imgUrl.Length > 0;
        this.SetShown(isEnable);
        if (!isEnable)
        {
            return;
        }
        isCompletedLoad = false;
        m_loading.SetShown(true);
        m_noImage.SetShown(false);
        int name = imgUrl.LastIndexOf('/') + 1;
        m_image.LoadResource(imgUrl[..name], imgUrl[name..]);
    }

    public void CallbackLoadComplete(Gacha2CacheImage.State result)
    {
        isCompletedLoad = true;
        m_loading.SetShown(false);
        m_noImage.SetShown(result == Gacha2CacheImage.State.Error);
    }
}
