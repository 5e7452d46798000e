/*
 * Adds a trade line and the extra pictures to the inherited item details; InfoUpdate runs the base
 * first, then sets the trade text by whether the item is presentable, and updates the pictures.
 */
namespace yxMobile;

/// <summary>The item viewer's details of anything that cannot be worn.</summary>
public sealed class ItemViewerInfo_Item : InfoBrokerItemWindow
{
    private readonly Label m_TradeText;
    private readonly ItemViewerPictures _pictures;

    public ItemViewerInfo_Item(Flow panes) : base(panes)
    {
        m_TradeText = widget.Value("Trade", Texts.MES_INDEX_SP_00749);
        _pictures = new(widget, Story);
    }

    public override void InfoUpdate(ItemDataSet item)
    {
        base.InfoUpdate(item);
        m_TradeText.Text = item.isPresentable() ? Texts.MES_INDEX_SP_00750 : Texts.MES_INDEX_SP_00751;
        _pictures.InfoUpdate(item);
    }
}
