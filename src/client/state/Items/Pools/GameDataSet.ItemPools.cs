/*
 * Keeps the list of pools, the stock and the details for the rest of the game to look up. Stock
 * and details are stored by the group id that they carry, so a newer message replaces only the
 * entry of its own pool, and a new list leaves both maps untouched.
 */
namespace yxMobile;

/// <summary>Pools of items to buy from, as the server told of them last.</summary>
public sealed partial class GameDataSet
{
    public ItemPoolInfoListData? m_itemPoolInfoListData { get; private set; }

    public void setItemPoolInfoListData(ItemPoolInfoListData pools) => m_itemPoolInfoListData = pools;

    /// <summary>The pool that the search for ore draws from.</summary>
    private string m_itemPoolInfoGroupId_KorbOre = "m_korb_ore_var1";

    // By pool
    private readonly Dictionary<string, ItemPoolInfoStockData> m_lastItemPoolInfoStockDataMap = [];
    private readonly Dictionary<string, ItemPoolInfoDetailData> m_itemPoolInfoDetailDataMap = [];

    public string itemPoolInfoGroupId_KorbOre
    {
        get => m_itemPoolInfoGroupId_KorbOre;
        set => m_itemPoolInfoGroupId_KorbOre = value;
    }

    /// <summary>
    /// Null for a pool whose stock has not been stored; otherwise the stored object itself, so
    /// changes to it show here too.
    /// </summary>
    public ItemPoolInfoStockData? getLastItemPoolInfoStockData(string groupId) => m_lastItemPoolInfoStockDataMap.GetValueOrDefault(groupId);

    public void setLastItemPoolInfoStockData(ItemPoolInfoStockData stockData) => m_lastItemPoolInfoStockDataMap[stockData.m_groupId] = stockData;

    public ItemPoolInfoDetailData? getItemPoolInfoDetailData(string groupId) => m_itemPoolInfoDetailDataMap.GetValueOrDefault(groupId);

    public void setItemPoolInfoDetailData(ItemPoolInfoDetailData detailData) => m_itemPoolInfoDetailDataMap[detailData.m_groupId] = detailData;
}
