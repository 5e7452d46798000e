namespace yxMobile;

/// <summary>What the list of pools and the detail of one both tell of a pool of items to buy from.</summary>
public abstract class ItemPoolGroup
{
    public string m_groupId = "", m_name = "", m_introduction = "";

    /// <summary>As the server names the money, and as the client does; NONE for a kind that it does not know.</summary>
    public string m_costType = "";
    public UIUtility.CurrencyType m_currenyType;
    public long m_cost;

    /// <summary>The player can buy, or why not.</summary>
    public bool m_purchaseFlag = true;
    public ItemPoolInfoPurchaseReason m_purchaseReason;

    public enum ItemPoolInfoPurchaseReason
    {
        None, NoStock
    }
}
