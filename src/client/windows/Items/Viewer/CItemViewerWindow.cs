namespace yxMobile;

/// <summary>A game master's look at items: a box that the server fills, and how many of them the world still has.</summary>
public sealed class CItemViewerWindow()
    : WindowLayer<ItemViewerWindowControl>(GameDataSet.CTRLMODE_ITEM_VIEWER_WINDOW, "ItemViewerWindow"), ISyncItemManagerObserver
{
    private const SyncItemManager.ItemListType Box = SyncItemManager.ItemListType.ITEM_LIST_ITEMVIEWERBOX;

    private readonly List<ItemDataSet> m_itemList = [];

    /// <summary>By kind of item. It grows for as long as the game runs.</summary>
    private readonly Dictionary<int, StockInfo> m_stockInfoMap = [];
    private int m_itemListMax;

    protected override bool ToleratesSecondOpen => true;

    public void cleanup() => closeLayer();

    [Spare]
    public void exit() => closeLayer();

    /// <summary>A part of the list changes nothing: the rest is on its way.</summary>
    public void onSyncItemListUpdate(SyncItemManager.ItemListType itemListType, int reqNo)
    {
        if (itemListType != Box || Game.m_syncItemManager.getSyncItemDataList(Box) is not { } box || box.getItemListNum() != box.getItemListAllNum())
        {
            return;
        }

        m_itemList.Clear();
        m_itemList.AddRange(Enumerable.Range(0, box.getItemListNum()).Select(box.getItemDataSet).OfType<ItemDataSet>());
        m_itemListMax = box.getItemListMaxNum();
        Show();
    }

    /// <summary>The manager has asked for the list by itself.</summary>
    public void onSyncItemListReload(SyncItemManager.ItemListType itemListType)
    {
    }

    public void onSyncItemListDetailLoad(SyncItemManager.ItemListType itemListType, long[] loadIds)
    {
    }

    public void recvStockInfoNotify(BinaryAdapter body)
    {
        const int leastEntry = 4;
        for (int left = body.readCount(leastEntry); left > 0; left--)
        {
            BinaryAdapter.ChunkBlock entry = body.chunkBlockStart();
            int itemSrcId = body.readInt32();
            long stockNum = body.readInt64();
            long quantityMax = body.readInt64();
            long generateMax = body.readInt64();
            m_stockInfoMap[itemSrcId] = new(stockNum, quantityMax, generateMax);
            entry.end();
        }

        Show();
    }

    public void applyStockInfo()
    {
        foreach (ItemDataSet item in m_itemList)
        {
            if (item.isWorldManaged && m_stockInfoMap.TryGetValue(item.nItemSrcId, out StockInfo stock))
            {
                item.setWorldManageInfo(stock.stockNum, stock.quantityMax, stock.generateMax);
            }
        }
    }

    protected override ItemViewerWindowControl? Open(int param)
    {
        ItemViewerWindowControl? view = ItemViewerWindowControl.CreateWindow();
        view?.Closed = closeLayer;
        view?.InitData(m_itemList, m_itemListMax);
        return view;
    }

    private void Show()
    {
        applyStockInfo();
        View?.SetItemList(m_itemList, m_itemListMax);
    }

    /// <summary>Of one kind of item in the whole world: how many there are, and how many there may be.</summary>
    private readonly record struct StockInfo(long stockNum, long quantityMax, long generateMax);
}
