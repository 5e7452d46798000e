/*
 * Fills one row with an item's icon, name and count; ShopDialog_SellConfirm makes one for each
 * Sold entry and calls SetParam right after.
 */
namespace yxMobile;

/// <summary>A line of the question about a sale.</summary>
public sealed class SellItemListItem
{
    private const int IconSize = 40;

    private readonly EquipThumbnail m_icon;
    private readonly Label m_name, m_count;

    public SellItemListItem(Flow row)
    {
        m_icon = new(row, IconSize);
        m_name = row.Text("Name").Grow();
        m_count = row.Text("Count", tone: Tone.Second);
    }

    public void SetParam(ShopDialog_SellConfirm.Sold sold)
    {
        m_icon.setIcon(sold.Item, sold.Item.isDressUpFlag(), thumbnailDownload: false);
        m_name.Text = sold.Item.getName();
        // Groups thousands and keeps a zero visible: 1234 gives "1,234" and 0 gives "0", followed
        // by the unit.
        m_count.Text = $"{sold.Count:#,0}{Texts.MES_INDEX_UI_ITEM_LIST_PLAYER_HAVE_UNIT}";
    }
}
