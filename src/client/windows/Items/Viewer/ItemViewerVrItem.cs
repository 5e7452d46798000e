/*
 * Lays out one row once and refills it through SetItemData, which writes icon, name and stock from
 * the given item.
 */
namespace yxMobile;

/// <summary>A row of the item viewer: the item, and how many of it the world has.</summary>
public sealed class ItemViewerVrItem
{
    private const int IconSize = 56;

    private readonly EquipThumbnail m_itemIcon;
    private readonly Label m_name, m_itemLeft;

    public ItemViewerVrItem(Flow row)
    {
        row.Padded(Sizes.Small, 0);
        m_itemIcon = new(row, IconSize);
        m_name = row.Text("Name").Grow();
        m_itemLeft = row.Text("Stock", style: TextStyle.Tiny, tone: Tone.Second);
    }

    public void SetItemData(ItemDataSet item)
    {
        m_itemIcon.setIcon(item, isDressUp: false, thumbnailDownload: false);
        m_name.Text = item.getName();
        // The tone is reset first, so a colour from an earlier item does not stay when no callback
        // of EquipNG runs.
        m_name.Toned(Tone.Main);
        if (item.isCategoryEquip())
        {
            item.EquipNG(Game.m_myStatus,
                () => m_name.Toned(Tone.Good), () => m_name.Toned(Tone.Title), () => m_name.Toned(Tone.Bad));
        }

        // The dashes hold the three lines until stock figures have been set on the item.
        m_itemLeft.Text = !item.isWorldManaged ? "no managed"
            : !item.isWorldManageInfoEnabled ? "--\n--\n--"
            : $"{item.worldStockNum}\n{item.worldQuantityMax}\n{item.worldGenerateMax}";
    }
}
