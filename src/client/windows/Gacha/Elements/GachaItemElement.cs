namespace yxMobile;

/// <summary>A prize in a list: its icon and what the window about it needs to know.</summary>
public abstract class GachaItemElement : GachaElement
{
    public string m_itemName = "", m_description = "";

    /// <summary>What the gacha sells it as.</summary>
    public int m_id;

    // Which icon shows it
    public int m_itemSrcId, m_sexBit, m_sexLimitBit, m_iconNo;
    public bool m_isCategoryEquip;
    public DownloadItemIcon? m_downloadItemIcon;

    private protected void Keep(string itemName, string description, int id, int itemSrcId, int sexBit, int sexLimitBit, int iconNo, bool isCategoryEquip)
    {
        (m_itemName, m_description, m_id) = (itemName, description, id);
        (m_itemSrcId, m_sexBit, m_sexLimitBit, m_iconNo, m_isCategoryEquip) = (itemSrcId, sexBit, sexLimitBit, iconNo, isCategoryEquip);
        m_downloadItemIcon?.SetItemSrcId(itemSrcId, sexBit, sexLimitBit, iconNo, "");
    }
}
