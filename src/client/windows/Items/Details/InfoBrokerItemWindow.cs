/*
 * Fills the detail pane for items that are not equipment: icon, name, held count, waiting time and
 * story. The constructor builds the widgets once, and InfoUpdate overwrites them for each item.
 */
namespace yxMobile;

/// <summary>The details of an item that is no equipment.</summary>
public class InfoBrokerItemWindow : InfoBrokerRightWindowBase
{
    private const int IconSize = 88, Second = 1000;

    private readonly EquipThumbnail m_iconThumbnail;
    private readonly Label m_nameLabel, m_itemFlavorText, m_downTime, m_usedCount;
    private readonly Button m_infoButton;

    public InfoBrokerItemWindow(Flow panes) : base(panes, "Item")
    {
        widget.Gap = new(Sizes.Base);
        Flow head = widget.Row("Head", Sizes.Wide);
        m_iconThumbnail = new(head, IconSize);
        m_nameLabel = head.Paragraph("ItemName", style: TextStyle.Title);
        m_infoButton = head.IconButton("Info", "glyph_information", size: Sizes.SmallButton);
        m_infoButton.OnClick.Add(() => OnClickInfoAction?.Invoke());
        widget.Line();
        m_usedCount = widget.Value("Held", Texts.BAG_HELD);
        m_downTime = widget.Value("Wait", Texts.BAG_WAIT);
        Story = widget.Column("Story").On(Ground.Well).Grow();
        m_itemFlavorText = Story.Paragraph("Text");
    }

    /// <summary>Without one the pane has no info button.</summary>
    public Action? OnClickInfoAction { get; set; }

    protected Flow Story { get; }

    public virtual void InfoUpdate(ItemDataSet item)
    {
        // The item whose stock is counted can differ from the one displayed. It serves only the
        // held count below, while name, icon and text come from the item itself.
        ItemDataSet counted = HealEntries.CountedFor(Game, item);
        m_nameLabel.Text = item.getName();
        m_iconThumbnail.setIcon(item, isDressUp: false, thumbnailDownload: false);
        m_infoButton.SetShown(OnClickInfoAction is not null);
        m_itemFlavorText.Text = FormatTextCodeToUICode.ConvertToUICode(item.getComment(ItemDataSet.COMMENT_FLAG_NONE));
        // Below 1000 a fixed text stands in for the number. Above, the division drops the rest, so
        // 90500 shows 90.
        m_downTime.Text = item.nDownTime < Second ? Texts.MES_INDEX_SP_02528 : $"{item.nDownTime / Second}{Texts.MES_INDEX_SP_01497}";
        // Stackable items show the player's holding of the counted item, others the number in
        // their own record.
        m_usedCount.Text = counted.isStackable() ? Game.getHaveItemText(counted) : $"{item.nItemNum}";
    }
}
