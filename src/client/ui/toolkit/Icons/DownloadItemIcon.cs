namespace yxMobile;

/// <summary>The picture of an item in a slot: an icon of the atlas, or a thumbnail from the server, which may come later.</summary>
public sealed class DownloadItemIcon : Behaviour
{
    private const int NoIcon = (int)GuiImageIndex.IMAGE_NO.IMAGE_NONE, Thumbnail = (int)GuiImageIndex.IMAGE_NO.IMAGE_USE_THUMBNAIL;
    private const int Inset = 8;
    private const string AddItemSprite = "glyph_plus";

    private readonly Picture _thumbnail;
    private (int Item, int SexBit, int SexLimitBit, int Icon, string Resource)? _shown;
    private bool _isAsked;

    private DownloadItemIcon(ItemSlot slot)
    {
        Slot = slot;
        Widget ground = slot.Node.Get<Widget>()!;
        _thumbnail = slot.Node.Add("Thumbnail").Picture(null, slot.Icon.Depth).At(0, 0, ground.Width - Inset, ground.Height - Inset);
        _thumbnail.Node.Active = false;
    }

    public ItemSlot Slot { get; }

    private static ThumbnailImage Thumbnails => Game.m_thumbnailImage;

    public static DownloadItemIcon On(ItemSlot slot) => slot.Node.Add(new DownloadItemIcon(slot) { Enabled = false });

    /// <summary>Until a thumbnail has come, a pale icon stands for it.</summary>
    /// <param name="sexBit">1 or 2: on whose body a thumbnail shows it.</param>
    /// <param name="limitSexBit">Who can wear it.</param>
    public void SetItemSrcId(int itemSrcId, int sexBit, int limitSexBit, int iconNo, string ugcResourceName)
    {
        (int, int, int, int, string) wanted = (itemSrcId, sexBit, limitSexBit, iconNo, ugcResourceName);
        if (_shown == wanted)
        {
            return;
        }

        _shown = wanted;
        _isAsked = false;
        _thumbnail.Node.Active = false;
        Enabled = iconNo == Thumbnail;
        Slot.Icon.Node.Active = iconNo != NoIcon;
        Slot.Icon.Alpha = Enabled ? Tones.Pale : 1;
        if (iconNo != NoIcon)
        {
            Slot.Icon.SpriteName = GuiImage.getItemIconSpriteName(Enabled ? (int)GuiImageIndex.IMAGE_NO.MENU_ICON_SMARTITEM : iconNo);
        }
    }

    /// <param name="isItem">False shows the sign for "add one" in place of the icon.</param>
    public void SetAddItemMode(bool isItem)
    {
        if (isItem)
        {
            return;
        }

        (_shown, Enabled, _thumbnail.Node.Active) = (null, false, false);
        Slot.Icon.Node.Active = true;
        (Slot.Icon.SpriteName, Slot.Icon.Alpha) = (AddItemSprite, 1);
    }

    /// <summary>Nothing in the slot.</summary>
    public void Hide()
    {
        (_shown, Enabled, _thumbnail.Node.Active, Slot.Icon.Node.Active) = (null, false, false, false);
    }

    /// <summary>Runs only while a thumbnail is on its way.</summary>
    protected override void Frame()
    {
        (int item, int sex, int limit, _, string resource) = _shown!.Value;
        _isAsked = _isAsked || Thumbnails.downloadRequest(item, sex, limit, resource);
        if (Thumbnails.getImageData(item, sex, limit)?.texture is { } texture && texture.Live())
        {
            _thumbnail.Texture = texture;
            _thumbnail.Node.Active = true;
            Slot.Icon.Node.Active = false;
            Enabled = false;
        }
    }
}
