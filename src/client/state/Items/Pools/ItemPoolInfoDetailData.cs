namespace yxMobile;

/// <summary>One pool with its items.</summary>
public sealed class ItemPoolInfoDetailData : ItemPoolGroup
{
    /// <summary>The stock is the one that was told last.</summary>
    public const string ItemListOnly = "item_list";

    /// <summary>When the server made it, in local time.</summary>
    public DateTime m_getDate;
    public string m_getType = "";
    public readonly List<ItemDataSet> m_itemList = [];
    public ItemPoolInfoStockData? m_stockData;
}
