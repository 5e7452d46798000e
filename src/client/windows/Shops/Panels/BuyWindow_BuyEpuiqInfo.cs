/*
 * Shows the details of one item of a shop, with a preview of it on a character if it is equipment.
 * The constructor lays out the pane once, and InfoUpdate writes it anew for each item. The
 * preview's renderer starts with the first piece of equipment and is afterwards only hidden and
 * shown. Clicks go to the two action properties, and DestroyRelease gives the renderer back.
 */
namespace yxMobile;

/// <summary>A piece of a shop's equipment in full, with the classes that may wear it and a button to buy it.</summary>
[Spare]
public sealed class BuyWindow_BuyEpuiqInfo : InfoBrokerRightWindowBase
{
    private const int IconSize = 72, PreviewWidth = 130, PreviewHeight = 200;
    private const Tone m_UpColor = Tone.Good, m_WarningColor = Tone.Title, m_DownColor = Tone.Bad;

    private readonly EquipThumbnail m_iconThumbnail;
    private readonly Label m_NameLabel, m_UseLv, m_JobName, m_Price, m_UsedCount;
    private readonly MarkAneNameList m_MarkAneName;
    private readonly ItemParamInfo m_ItemParamInfo;
    private readonly CharaRenderWindow m_charaRenderWindow;
    /// <summary>
    /// Becomes true with the first equipment shown. It keeps initialize to a single call and keeps
    /// InfoUpdate from touching a renderer that has not started.
    /// </summary>
    private bool m_charaRenderWindowInitilized;

    public BuyWindow_BuyEpuiqInfo(Flow panes) : base(panes, "Goods")
    {
        Flow head = widget.Row("Head", Sizes.Wide);
        m_iconThumbnail = new(head, IconSize);
        Flow names = head.Column("Names", Sizes.Hair).Grow();
        m_NameLabel = names.Text("GoodsName", style: TextStyle.Title);
        m_JobName = names.Text("JobNames", style: TextStyle.Small, tone: Tone.Second);
        // The property is read at the click, so the action may be set or changed after the pane is
        // built; without one the click does nothing.
        head.IconButton("GoodsInfo", "glyph_information", size: Sizes.SmallButton).OnClick.Add(() => OnClickInfoAction?.Invoke());
        m_UseLv = widget.Value("Level", Texts.MES_INDEX_SP_00721);
        m_UsedCount = widget.Value("Held", Texts.BAG_HELD);
        m_MarkAneName = new(widget);
        Flow middle = widget.Row("Middle", Sizes.Wide);
        m_ItemParamInfo = new(middle.Column("Values").Grow().High(PreviewHeight));
        Flow room = middle.Column("Preview").Wide(PreviewWidth).High(PreviewHeight);
        m_charaRenderWindow = CharaRenderWindow.Create(room.Node, CharaRenderWindow.ZoomType.Shop);
        m_charaRenderWindow.setPostion(room.Node, PreviewWidth - Sizes.SmallButton, 0);
        Flow foot = widget.Row("Foot", Sizes.Wide);
        m_Price = foot.Text("Price", style: TextStyle.Title).Grow();
        foot.Button("BuyGoods", Texts.SHOP_BUY, ButtonKind.Yes).OnClick.Add(() => OnClickBuyAction?.Invoke());
    }

    public Action? OnClickInfoAction { get; set; }

    public Action? OnClickBuyAction { get; set; }

    public void InfoUpdate(ItemDataSet item)
    {
        m_NameLabel.Text = item.getName();
        // Takes off the colour that the item before may have left, since only equipment is
        // coloured below.
        m_NameLabel.Toned(Tone.Main);
        if (item.isCategoryEquip())
        {
            // EquipNG is given the player's status, and the callback it calls picks the colour of
            // the name.
            item.EquipNG(Game.m_myStatus, () => m_NameLabel.Toned(m_UpColor), () => m_NameLabel.Toned(m_WarningColor), () => m_NameLabel.Toned(m_DownColor));
        }

        m_iconThumbnail.setIcon(item, isDressUp: false, thumbnailDownload: false);
        m_UseLv.Text = $"{item.nEquipLimitLevel}";
        m_JobName.Text = item.getItemClassString(item.nEquipLimitClassBit);
        m_MarkAneName.ItemInit(item);
        m_ItemParamInfo.ItemInit(item);
        m_Price.Text = UIUtility.GetNumberInsertCommma(item.nBuyPrice);
        // Equipment is tested first and shows its plain number. Usable or stackable items take the
        // game's own text for what is held, and the rest are padded to three places, so 7 becomes
        // two spaces and a 7.
        m_UsedCount.Text = item.isCategoryEquip() ? $"{item.nItemNum}"
            : item.isCategoryUse() || item.isStackable() ? Game.getHaveItemText(item)
            : $"{item.nItemNum,3}";
        if (item.isCategoryEquip())
        {
            ShowPreview(item);
        }
        else if (m_charaRenderWindowInitilized)
        {
            m_charaRenderWindow.dispEnable = false;
        }
    }

    public override void DestroyRelease() => m_charaRenderWindow.release();

    private void ShowPreview(ItemDataSet item)
    {
        if (!m_charaRenderWindowInitilized)
        {
            m_charaRenderWindowInitilized = true;
            m_charaRenderWindow.initialize(defaultDistance: 0, onChangedZoom: null);
        }

        // Needed each time, because an item that is not equipment may have hidden the preview in
        // between.
        m_charaRenderWindow.dispEnable = true;
        m_charaRenderWindow.setViewModel(item);
    }
}
