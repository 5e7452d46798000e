/*
 * Fetches what a tower may yield, and on purchase the exact chances, and hands both to the view.
 * The base layer asks for the finds through SendRequest, and recvTowerInfoResult builds a new
 * TowerInfoData that becomes CurrentTowerInfo only once it has been read whole. SendPurchase needs
 * that object, and the chances that recvTowerBuyInfoNotify brings are filed in it by item.
 * setTowerId has to come before a request, since both requests send the two ids it stores.
 */
namespace yxMobile;

/// <summary>What may be found in a tower: the server tells the finds, and the chances to who has paid for them.</summary>
public sealed class CCMTowerInfoWindow()
    : FindsLayer<InfoBrokerWindowControl>(GameDataSet.CTRLMODE_CM_TOWER_INFO_WINDOW, "CMTowerInfoWindow", InfoBrokerWindowControl.Path)
{
    private int m_towerId, m_npcId;

    /// <summary>Null until the server has answered.</summary>
    public TowerInfoData? CurrentTowerInfo { get; private set; }

    public void setTowerId(int npcId, int towerId) => (m_npcId, m_towerId) = (npcId, towerId);

    public void recvTowerInfoResult(BinaryAdapter body)
    {
        if (body.readInt32() != FindsLayer.NET_RESULT_OK)
        {
            TakeResult(FindsLayer.NET_RESULT_NG);
            return;
        }

        body.skipInt32();
        body.skipInt32(); // towerId
        BinaryAdapter.ChunkBlock head = body.chunkBlockStart();
        // The arguments are evaluated as they are written, so the fee is read before the name, and
        // swapping them would misread the message.
        var tower = new TowerInfoData(fee: body.readInt64(), name: body.readSz2());
        head.end();
        // ReadFind also files each rate in words in the new tower. When the list cannot be read,
        // that half-filled tower is dropped with it and CurrentTowerInfo is left alone.
        if (body.ReadList(body.readInt16(), entry => ReadFind(entry, tower)) is not { } finds)
        {
            TakeResult(FindsLayer.NET_RESULT_NG);
            return;
        }

        tower.m_dropItemList.AddRange(finds);
        CurrentTowerInfo = tower;
        TakeResult(FindsLayer.NET_RESULT_OK);
        View?.InitData();
    }

    /// <summary>Success is told by the notice that follows.</summary>
    public void recvTowerBuyInfoResult(BinaryAdapter body) => TakeResult(body.readInt32() switch
    {
        var answer and (FindsLayer.Processing or FindsLayer.NET_RESULT_NOT_ENOUGH_MONEY or FindsLayer.NET_RESULT_BUSY) => answer,
        _ => FindsLayer.NET_RESULT_NG,
    });

    public void recvTowerBuyInfoNotify(BinaryAdapter body)
    {
        body.skipInt64();
        BinaryAdapter.ChunkBlock head = body.chunkBlockStart();
        head.end();
        PaidInfoData[]? chances = body.ReadList(body.readInt16(), ReadChance);
        // The old chances go first, so a list that cannot be read leaves the map empty rather than
        // outdated. With no tower loaded, the chances are read but kept nowhere.
        CurrentTowerInfo?.m_paidInfoMap.Clear();
        foreach (PaidInfoData chance in chances ?? [])
        {
            // When an item comes twice, the later chance replaces the earlier one.
            CurrentTowerInfo?.m_paidInfoMap[chance.m_itemSrcId] = chance;
        }

        TakeResult(chances is null ? FindsLayer.NET_RESULT_NG : FindsLayer.NET_RESULT_OK);
        if (chances is not null && CurrentTowerInfo is not null)
        {
            View?.ShowChances();
        }
    }

    protected override bool SendRequest()
    {
        // Forgetting the last tower keeps its finds from passing for the new one's, and holds back
        // a purchase until the answer is there.
        CurrentTowerInfo = null;
        return Requests.clientCMTowerInfoRequest(m_npcId, m_towerId);
    }

    protected override bool SendPurchase() => CurrentTowerInfo is not null && Requests.clientCMTowerBuyInfoRequest(m_npcId, m_towerId);

    private static ItemDataSet ReadFind(BinaryAdapter body, TowerInfoData tower)
    {
        BinaryAdapter.ChunkBlock record = body.chunkBlockStart();
        (ItemDataSet item, string dropRate) = VendorGoods.ReadFind(body, record);
        record.end();
        // The wording is kept by kind of item beside the list, so finds of the same kind share the
        // last one read.
        tower.AddDropRateName(item.nItemSrcId, dropRate);
        return item;
    }

    private static PaidInfoData ReadChance(BinaryAdapter body)
    {
        BinaryAdapter.ChunkBlock record = body.chunkBlockStart();
        int itemSrcId = body.readInt32();
        long rate = body.readInt64();
        var status = (ItemStatus)body.readInt8();
        // Stock is read before QuantityMax, in the order of the arguments.
        var chance = new PaidInfoData(itemSrcId, rate, status, Stock: body.readInt64(), QuantityMax: body.readInt64());
        record.end();
        return chance;
    }

    /// <summary>Whether the world has only so many of an item.</summary>
    public enum ItemStatus
    {
        /// <summary>
        /// The numbers run -1, 0, 1 and are cast straight from the byte in the message, so their
        /// order must stay.
        /// </summary>
        Error = -1, NotManaged, WorldManaged
    }

    /// <summary>One tower with its finds.</summary>
    public sealed class TowerInfoData(long fee, string name)
    {
        /// <summary>By kind of item: what the player has paid for.</summary>
        public readonly Dictionary<int, PaidInfoData> m_paidInfoMap = [];

        private readonly Dictionary<int, string> m_dropRateNameMap = [];

        public string m_towerName => name;

        /// <summary>What the secrets cost.</summary>
        public long m_infoFee => fee;

        public List<ItemDataSet> m_dropItemList { get; } = [];

        public void AddDropRateName(int itemSrcId, string rate) => m_dropRateNameMap[itemSrcId] = rate;

        /// <returns>How often it is found, in words; null when nobody knows.</returns>
        public string? GetDropRateName(int itemSrcId) => m_dropRateNameMap.GetValueOrDefault(itemSrcId);
    }

    /// <summary>The chances of one find.</summary>
    /// <param name="m_dropRate">In billionths.</param>
    public sealed record PaidInfoData(int m_itemSrcId, long m_dropRate, ItemStatus m_status, long Stock, long QuantityMax)
    {
        /// <summary>
        /// Being a double, it keeps the division from dropping the fraction: a rate of 25000000
        /// gives 0.025 and is shown as 2.5, and a rate of 1 still shows as 0.0000001.
        /// </summary>
        private const double Whole = 1000000000;

        /// <summary>In per cent.</summary>
        public string dropRateS => $"{m_dropRate / Whole * 100:0.#########}";
    }
}
