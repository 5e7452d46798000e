namespace yxMobile;

/// <summary>A prize in a list: its icon and what the window about it needs to know.</summary>
public abstract class GachaItemElement(DownloadItemIcon icon) : GachaElement
{
    public string m_itemName { get; private set; } = "";

    public string m_description { get; private set; } = "";

    /// <summary>What the gacha sells it as.</summary>
    public int m_id { get; private set; }

    public GachaItemLook Look { get; private set; }

    private protected void Keep(string itemName, string description, int id, GachaItemLook look)
    {
        (m_itemName, m_description, m_id, Look) = (itemName, description, id, look);
        look.ShowOn(icon);
    }
}
