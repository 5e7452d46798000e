namespace yxMobile;

/// <summary>What can be repaired, with which kits, and at what cost.</summary>
public sealed partial class GameDataSet
{
    private readonly Dictionary<int, RepairCostDataSet> m_repairCostDataSet = [];

    /// <summary>By the bonus id of a rarity: percent of the base cost, for each reinforcement level from 1.</summary>
    private Dictionary<int, int[]> m_repairCostRate = [], m_repairCostRate_dressup = [];

    private RepairKitDataSet[]? m_repairKitDataSetList;

    /// <summary>It has lost durability, or the garment on it has.</summary>
    [Spare]
    public bool isRepairEnableItem(ItemDataSet? item) => item is not null
        && (HasLost(item.nDurability, item.nDurabilityMax) || (item.isDressUpFlagTarget() && HasLost(item.nDurability2, item.nDurabilityMax2)));

    [Spare]
    public bool isRepairEnableItemExist() => ItemsWhere(isRepairEnableItem).Any();

    /// <summary>Items that can be repaired: all equipment.</summary>
    [Spare]
    public bool isRepairbleItem(ItemDataSet? item) => item?.isCategoryEquip() == true;

    /// <summary>It dates from before items wore.</summary>
    [Spare]
    public bool isExchangeEnableItem(ItemDataSet? item) => item?.nDurability == ITEM_DURABILITY_LEGACY;

    public RepairCostDataSet? GetRepairCostData(int repairId) => m_repairCostDataSet.GetValueOrDefault(repairId);

    /// <param name="lv">The reinforcement level; one above the server's table costs as its last.</param>
    /// <returns>0 for an unknown repair id.</returns>
    public int getRepairCostData2(int repairId, int rareId, int lv, bool isDressUp)
    {
        if (GetRepairCostData(repairId) is not { } cost)
        {
            return 0;
        }
        int baseCost = isDressUp ? cost.costMiniKx : cost.costMiniKorb;
        int? bonusId = isDressUp
            ? m_dressUpReinforceWindow.getReinforceSettingDataSet(rareId)?.m_bonusId
            : m_reinforceWindow.getReinforceSettingDataSet(rareId)?.m_bonusId;
        int[]? rates = bonusId is { } id ? (isDressUp ? m_repairCostRate_dressup : m_repairCostRate).GetValueOrDefault(id) : null;
        return lv < 1 || rates is not { Length: > 0 }
            ? baseCost
            : int.CreateSaturating((long)baseCost * rates[Math.Min(lv, rates.Length) - 1] / 100);
    }

    [Spare]
    public RepairKitRate[]? getRepairCostRateTable(int repairKitItemSrcId) =>
        m_repairKitDataSetList?.FirstOrDefault(kit => kit.m_itemSrcId == repairKitItemSrcId)?.m_repairKitRateList;

    /// <param name="repairKits">Gets, at the position of each kit, the own item of that kind.</param>
    [Spare]
    public void makeRepairKitList(ItemDataSet?[] repairKits)
    {
        for (int i = 0; i < m_repairKitDataSetList?.Length && i < repairKits.Length; i++)
        {
            repairKits[i] = findItemDataSet(m_repairKitDataSetList[i].m_itemSrcId);
        }
    }

    public void recvRepairItemCommandResult(byte[] bytes, int length)
    {
        if (length > 0 && m_repairWindow.isOpenLayer())
        {
            m_repairWindow.m_repairWindow?.RecvRepairItemCommandResult(bytes, length);
        }
    }

    public void recvRepairItemCostRatePointFromByte(byte[] bytes, int length)
    {
        if (length > 0 && ReadRepairList(new BinaryAdapter(bytes, start: 0, length), ReadRepairKit) is { } kits)
        {
            m_repairKitDataSetList = kits;
        }
    }

    public void recvRepairItemCostData(BinaryAdapter body)
    {
        if (ReadRepairBlocks(body, ReadRepairCost) is { Length: > 0 } costs)
        {
            m_repairCostDataSet.Clear();
            Array.ForEach(costs, cost => m_repairCostDataSet[cost.repairId] = cost);
        }
        if (body.leftSize() > 0) // older servers send no rates
        {
            m_repairCostRate = ReadRepairRates(body) ?? m_repairCostRate;
            m_repairCostRate_dressup = ReadRepairRates(body) ?? m_repairCostRate_dressup;
        }
    }

    public void recvRepairItemLeftKit(BinaryAdapter body)
    {
        if (ReadRepairBlocks(body, ReadKitItem) is { } kits)
        {
            m_repairWindow.recvRepairItemLeftKit([.. kits]);
        }
    }

    private static bool HasLost(int durability, int max) => durability >= 0 && durability < max;

    private static RepairKitDataSet ReadRepairKit(BinaryAdapter body) => new(
        m_itemSrcId: body.readInt32(),
        m_name: body.readString8S(),
        m_isRepairDUItemKit: body.readInt8() == 1,
        m_repairKitRateList: ReadRepairList(body, static rate => new RepairKitRate(m_rank: rate.readInt8(), m_cost: rate.readInt8())) ?? []);

    private static RepairCostDataSet ReadRepairCost(BinaryAdapter body) => new(
        repairId: body.readInt16(),
        costMiniKorb: body.readInt32(),
        costMiniKx: body.readInt32());

    private static Dictionary<int, int[]>? ReadRepairRates(BinaryAdapter body) =>
        ReadRepairBlocks(body, static row => (BonusId: row.readInt32(), Rates: ReadRepairBlocks(row, static rate => rate.readInt32()) ?? []))
            ?.DistinctBy(static row => row.BonusId)
            .ToDictionary();

    private static ItemDataSet ReadKitItem(BinaryAdapter body) => new()
    {
        nItemSrcId = body.readInt32(),
        stName = body.readSz2(),
        stComment = body.readSz2(),
        nCategory = body.readInt8(),
        nBuyPrice = body.readInt64(),
        nSellPrice = body.readInt64(),
        nMaxStackCnt = body.readInt16(),
        nStackCnt = body.readInt16(),
        nFlag = body.readInt32(),
        nUseBuffIcon = body.readInt32(),
        nUseFlagBit = body.readInt32(),
        nEquipLimitClassBit = body.readInt16(),
        nUseLimitLevel = body.readInt8(),
        nUseLimitSexBit = body.readInt8(),
    };

    /// <summary>Entries behind a count of 16 bits.</summary>
    /// <returns>Null when the message ends within them.</returns>
    private static T[]? ReadRepairList<T>(BinaryAdapter body, Func<BinaryAdapter, T> read) => body.ReadList(body.readInt16(), read);

    /// <summary>The same for entries that each have their byte count in front.</summary>
    private static T[]? ReadRepairBlocks<T>(BinaryAdapter body, Func<BinaryAdapter, T> read) => ReadRepairList(body, _ =>
    {
        BinaryAdapter.ChunkBlock block = body.chunkBlockStart();
        T entry = read(body);
        block.end();
        return entry;
    });

    /// <summary>The base cost of a repair: of equipment in Korb, of a garment in Kx.</summary>
    public sealed record RepairCostDataSet(int repairId, int costMiniKorb, int costMiniKx);
}
