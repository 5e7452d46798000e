namespace yxMobile;

/// <summary>More pictures of an item, over its details: on both kinds of body, and that of its token. A button shows and hides them.</summary>
public sealed class ItemViewerPictures
{
    private const int PictureSize = 96, Man = 1, Woman = 2;

    private readonly Flow _plate;
    private readonly EquipThumbnail _man, _woman;
    private readonly NftIcon _nftIcon;
    private bool m_showExtraIcon;

    public ItemViewerPictures(Flow pane)
    {
        pane.Pinned(Pivot.TopRight).IconButton("Pictures", "glyph_image", size: Sizes.SmallButton).OnClick.Add(OnToggleNftIcon);
        _plate = pane.Pinned(Pivot.Centre).Row("Plate").On(Ground.Ink).Padded(Sizes.Wide, Sizes.Wide);
        _man = new(_plate, PictureSize);
        _woman = new(_plate, PictureSize);
        _nftIcon = NftIcon.Create(_plate, PictureSize);
        _plate.SetShown(false);
    }

    public void InfoUpdate(ItemDataSet item)
    {
        _man.setIconWithSex(item, isDressUp: false, Man, thumbnailDownload: false);
        _woman.setIconWithSex(item, isDressUp: false, Woman, thumbnailDownload: false);
        _nftIcon.SetNftItemId(item.stNftItemId, item.stNftImageUrl);
    }

    public void OnToggleNftIcon()
    {
        m_showExtraIcon = !m_showExtraIcon;
        _plate.SetShown(m_showExtraIcon);
    }
}
