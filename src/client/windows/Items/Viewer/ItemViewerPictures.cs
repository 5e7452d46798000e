namespace yxMobile;

/// <summary>More pictures of an item, over its details: on both kinds of body, and that of its token. A button shows and hides them.</summary>
public sealed class ItemViewerPictures
{
    private const int PictureSize = 64, Man = 1, Woman = 2, AboveOwner = 10;

    private readonly Panel _panel;
    private readonly Flow _plate;
    private readonly EquipThumbnail _man, _woman;
    private readonly NftIcon _nftIcon;
    private bool m_showExtraIcon;

    /// <param name="story">They lie over it.</param>
    public ItemViewerPictures(Flow pane, Flow story)
    {
        pane.Pinned(Pivot.TopRight).IconButton("Pictures", "glyph_image", size: Sizes.SmallButton).OnClick.Add(OnToggleNftIcon);
        Flow over = story.Pinned(Pivot.Centre);
        _panel = over.Node.Add<Panel>();
        _plate = over.Row("Plate").On(Ground.Ink).Padded(Sizes.Wide, Sizes.Small);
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
        _panel.Depth = _panel.Node.Parent!.GetAbove<Panel>()!.Depth + AboveOwner;
        _plate.SetShown(m_showExtraIcon);
    }
}
