/*
 * Takes in what traders, item pools, the account's shop and the bank send. Most messages go
 * straight to their windows, while item pools are decoded here. TakePools stores an overview of
 * the pools, and TakePool one pool with its items and stock, built by ReadItems and ReadStock.
 * ReadPool and ReadPurchase read the fields common to both. Data is framed in chunks that must be
 * started and ended in the order of the message, and Replaces compares dates so that a late answer
 * does not push out a newer one.
 */
namespace yxMobile;

/// <summary>Traders, pools of items to buy from, the shop of the account, and the bank.</summary>
public sealed partial class RecvMessageMainGame
{
    private void ListenToShops(RecvMessage rm)
    {
        Pass(rm, SV_VENDOR_DATA_NOTIFY, static (game, bytes, length) => game.renewVendorDataFromByte(bytes, length));
        addProtocolFuncMap(rm, SV_VENDOR_COMMAND_RESULT, static (game, body) => game.m_vendorWindow.recvResult(body));
        Pass(rm, SV_VENDOR_PAYITEM_DATA_NOTIFY, static (game, bytes, length) => game.m_vendorWindow.renewVendorPayItemDataFromByte(bytes, length));
        addProtocolFuncMap(rm, SV_VENDOR_BUYITEM_DATA_NOTIFY, static (game, body) => game.m_vendorWindow.renewVendorBuyItemData(body));
        addProtocolFuncMap(rm, SV_VENDOR_COMMAND_RESULT2, static (game, body) => game.m_vendorWindow.recvMessage(body));
        addProtocolFuncMap(rm, SV_ITEM_POOL_INFO_LIST_NOTIFY, TakePools);
        addProtocolFuncMap(rm, SV_ITEM_POOL_INFO_DETAIL_NOTIFY, TakePool);
        addProtocolFuncMap(rm, SV_ITEM_POOL_INFO_DETAIL_RESULT,
            static (game, body) => game.m_oreSearchingWindow.recvOreSearchingPoolInfoDetailResult(body.readInt32()));
        addProtocolFuncMap(rm, SV_ITEM_POOL_INFO_DETAIL_BUY_RESULT,
            static (game, body) => game.m_oreSearchingWindow.recvOreSearchingBuyInfoDetailResult(body.readInt32()));
        // While the purchase window has no view, these lists are dropped.
        addProtocolFuncMap(rm, SV_BILLING_SHOP_ITEM_LIST_RESULT, static (game, body) => game.m_purchaseWindow.View?.recvBillingShopItemListResult(body));
        addProtocolFuncMap(rm, SV_BILLING_SHOP_ITEM_LIST_NOTIFY, static (game, body) => game.m_purchaseWindow.View?.recvBillingShopItemListNotify(body));
        addProtocolFuncMap(rm, SV_BANK_INFO_REQUEST_RESULT, static (game, body) => game.m_bankWindow.recvBankInfoRequestResult(body));
        addProtocolFuncMap(rm, SV_BANK_INFO_NOTIFY, static (game, body) => game.m_bankWindow.recvBankInfoNotify(body));
        addProtocolFuncMap(rm, SV_BANK_COMMAND_RESULT, static (game, body) => game.m_bankWindow.recvBankCommandResult(body));
    }

    /// <returns>NONE for a kind that the client cannot show.</returns>
    private static UIUtility.CurrencyType convertCostType(string costType) => costType switch
    {
        "mkorb" => UIUtility.CurrencyType.MKORB_TOTAL,
        "mkorb_paid" => UIUtility.CurrencyType.MKORB_PAID,
        "mkorb_free" => UIUtility.CurrencyType.MKORB_FREE,
        _ => UIUtility.CurrencyType.NONE,
    };

    private static void TakePools(GameDataSet game, BinaryAdapter body)
    {
        var pools = new ItemPoolInfoListData();
        BinaryAdapter.ChunkBlock head = body.chunkBlockStart();
        // Seconds limits the value to 0 through 4294967295: -5 becomes 0, and 5000000000 becomes
        // the upper limit.
        pools.m_getDate = Utilzq3d.FromUnixTime(Seconds(body));
        head.end();
        if (body.ReadList(body.readInt32(), ReadListedPool) is { } listed)
        {
            // A pool whose cost type convertCostType does not know has the currency NONE and is
            // left out, as its price could not be shown.
            pools.m_groupInfoList.AddRange(listed.Where(static pool => pool.m_currenyType != UIUtility.CurrencyType.NONE));
            game.setItemPoolInfoListData(pools);
        }
    }

    /// <summary>
    /// Each pool lies in a chunk of its own, and the chunk is passed to ReadPurchase because its
    /// remaining size tells whether the purchase fields are there.
    /// </summary>
    private static ItemPoolInfoListData.GroupInfoData ReadListedPool(BinaryAdapter body)
    {
        BinaryAdapter.ChunkBlock chunk = body.chunkBlockStart();
        var pool = new ItemPoolInfoListData.GroupInfoData();
        ReadPool(body, pool);
        ReadPurchase(body, chunk, pool);
        chunk.end();
        return pool;
    }

    /// <summary>Unix seconds that a date can hold.</summary>
    private static long Seconds(BinaryAdapter body) => Math.Clamp(body.readInt64(), 0, uint.MaxValue);

    private static void ReadPool(BinaryAdapter body, ItemPoolGroup pool)
    {
        pool.m_groupId = body.readSz2();
        pool.m_name = body.readSz2();
        pool.m_introduction = body.readSz2();
        pool.m_costType = body.readSz2();
        pool.m_cost = body.readInt64();
        // The told text is kept beside the currency derived from it, so "mkorb_paid" gives
        // MKORB_PAID and an unknown text gives NONE.
        pool.m_currenyType = convertCostType(pool.m_costType);
    }

    private static void ReadPurchase(BinaryAdapter body, BinaryAdapter.ChunkBlock chunk, ItemPoolGroup pool)
    {
        // The size left in the chunk is asked, not that of the whole body, where further data may
        // follow. Without these fields the pool keeps its initial values.
        if (chunk.leftDataSize >= 1)
        {
            pool.m_purchaseFlag = body.readInt8() == 1;
            pool.m_purchaseReason = (ItemPoolGroup.ItemPoolInfoPurchaseReason)body.readInt32();
        }
    }

    /// <summary>Answers may overtake each other: the newest one counts. One that lies in the future came before the clock was set back.</summary>
    private static bool Replaces(DateTime told, DateTime? known) =>
        known is not { } date || date < told || date > Utilzq3d.FromUnixTime(JavaSystem.wallTimeMillis() / 1000);

    /// <summary>
    /// Reads the details of one pool. The kind of answer in m_getType must be known before
    /// ReadStock, which uses it to interpret an empty stock list.
    /// </summary>
    private static void TakePool(GameDataSet game, BinaryAdapter body)
    {
        var pool = new ItemPoolInfoDetailData();
        BinaryAdapter.ChunkBlock head = body.chunkBlockStart();
        pool.m_getDate = Utilzq3d.FromUnixTime(Seconds(body));
        ReadPool(body, pool);
        pool.m_getType = body.readSz2();
        ReadPurchase(body, head, pool);
        head.end();
        // Items come before stock in the body, and if either fails, the pool is not stored and the
        // window is not told.
        if (!ReadItems(game, body, pool) || !ReadStock(game, body, pool))
        {
            return;
        }
        // With 100 known and 90 told, the known pool stays while the clock shows 120. If the clock
        // shows 95, the known date lies in the future and gives way. Equal dates change nothing.
        if (Replaces(pool.m_getDate, game.getItemPoolInfoDetailData(pool.m_groupId)?.m_getDate))
        {
            game.setItemPoolInfoDetailData(pool);
        }
        // An open window is refreshed even when the answer was too old to be stored.
        if (game.m_oreSearchingWindow.View is { } window)
        {
            game.m_oreSearchingWindow.recvOreSearchingPoolInfoDetailResult(1);
            window.InitData();
        }
    }

    /// <returns>False when the list is cut or an item cannot be read.</returns>
    private static bool ReadItems(GameDataSet game, BinaryAdapter body, ItemPoolInfoDetailData pool)
    {
        BinaryAdapter.ChunkBlock list = body.chunkBlockStart();
        ItemDataSet?[]? items = body.ReadList(body.readInt32(), entry => ReadPoolItem(game, entry));
        list.end();
        pool.m_itemList.AddRange(items?.OfType<ItemDataSet>() ?? []);
        // Unreadable items are null and drop out of the list, so 5 entries with one of them
        // unreadable give 4 and false. A cut list has no length and also gives false, while an
        // empty one gives 0 on both sides and true.
        return pool.m_itemList.Count == items?.Length;
    }

    private static ItemDataSet? ReadPoolItem(GameDataSet game, BinaryAdapter body)
    {
        BinaryAdapter.ChunkBlock chunk = body.chunkBlockStart();
        var item = new ItemDataSet();
        bool read = ItemDataSetUtil.readItemSrcDataSetBase(item, body, game.isUnbreakableEquipItem());
        // The chunk is ended even after a failed read, so that the list can go on with the next
        // item.
        chunk.end();
        return read ? item : null;
    }

    /// <returns>False when the list is cut.</returns>
    private static bool ReadStock(GameDataSet game, BinaryAdapter body, ItemPoolInfoDetailData pool)
    {
        BinaryAdapter.ChunkBlock list = body.chunkBlockStart();
        if (body.ReadList(body.readInt32(), ReadStockEntry) is not { } stocks)
        {
            return false;
        }
        list.end();
        // The last known stock is kept apart from the pool details, because an answer with just
        // items has to fall back on it.
        ItemPoolInfoStockData? last = game.getLastItemPoolInfoStockData(pool.m_groupId);
        if (stocks.Length == 0)
        {
            // An empty list means unchanged stock if just the items were asked for, and the pool
            // gets a copy of the last one, if any. For other kinds it means that there is no stock
            // data.
            pool.m_stockData = pool.m_getType == ItemPoolInfoDetailData.ItemListOnly ? last?.Clone() : null;
            return true;
        }
        pool.m_stockData = new() { m_groupId = pool.m_groupId, m_getDate = pool.m_getDate };
        foreach (ItemPoolInfoStockData.StockData stock in stocks)
        {
            // Stock is found by item number; if a number repeats, the later entry stays.
            pool.m_stockData.m_stockDataMap[stock.m_itemSrcId] = stock;
        }
        if (Replaces(pool.m_getDate, last?.m_getDate))
        {
            // A copy is remembered, so the pool and the last known stock do not share one object.
            // The pool itself keeps its own stock even when a newer one is already known.
            game.setLastItemPoolInfoStockData(pool.m_stockData.Clone());
        }
        return true;
    }

    private static ItemPoolInfoStockData.StockData ReadStockEntry(BinaryAdapter body)
    {
        BinaryAdapter.ChunkBlock chunk = body.chunkBlockStart();
        var stock = new ItemPoolInfoStockData.StockData();
        stock.m_itemSrcId = body.readInt32();
        stock.m_stock = body.readInt64();
        // This number is not used but must be consumed to reach the time of the next charge.
        body.skipInt32();
        long next = Seconds(body);
        // Zero means that no charge is due. A negative time counts as zero too, since Seconds
        // raises it to 0 first.
        stock.m_nextCharge = next != 0;
        stock.m_nextChargeDateTime = next == 0 ? DateTime.MinValue : Utilzq3d.FromUnixTime(next);
        chunk.end();
        return stock;
    }
}
