namespace yxMobile;

/// <summary>What refining equipment and refining garments share: the server's rules, and what the last refining has changed.</summary>
public abstract class RefineLayer(int type, string typeName) : ForgeLayer<RefineWindowControl>(type, typeName)
{
    /// <summary>A material of the same kind as the base item comes before all others.</summary>
    protected const int SameItemExp = 99999999;

    /// <summary>The extra values of the item after the last refining, and before it. The window empties both once it has shown them.</summary>
    public readonly List<CReinforceWindow.ReinforceExtPrm> m_resultExtParamList = [];
    public readonly List<ItemDataSet.DispEquipReinforceExtParam> m_resultBeforeExtParamList = [];

    /// <summary>By rarity: the fee for each level from 1.</summary>
    private Dictionary<int, long[]> m_refineCostTable = [];

    protected int[]? m_reinforceExpTable { get; private set; }

    /// <returns>For each level from 1 the experience that the materials must have, for the item that was asked for last; null before that.</returns>
    public int[]? getReinforceExpTable() => m_reinforceExpTable;

    /// <param name="rareNameId">An <see cref="ItemDataSet.RareNameId"/>.</param>
    /// <returns>0 for an unknown rarity; a level above the server's table costs as its last.</returns>
    public long getRefineCost(int rareNameId, int reinforceLv) =>
        m_refineCostTable.GetValueOrDefault(rareNameId) is { Length: > 0 } fees ? fees[Math.Clamp(reinforceLv, 1, fees.Length) - 1] : 0;

    /// <summary>By which the materials are sorted.</summary>
    public abstract int getReinforceSettingExp(ItemDataSet? baseItem, ItemDataSet material);

    public void recvReinforceRefineResult(BinaryAdapter body)
    {
        m_resultExtParamList.Clear();
        m_resultBeforeExtParamList.Clear();
        int result = body.readInt32();
        m_resultExtParamList.AddRange(body.ReadList(body.readInt32(), static all => all.ReadBlock(CReinforceWindow.ReinforceExtPrm.Read)) ?? []);
        if (body.leftSize() > 0)
        {
            m_resultBeforeExtParamList.AddRange(body.ReadList(body.readInt32(), static all => all.ReadBlock(ReadBefore)) ?? []);
        }

        View?.RefineCommandResult(result);
    }

    protected void TakeCosts(BinaryAdapter body)
    {
        (int Rarity, long[] Fees)[]? rows = body.ReadList(body.readInt32(), static row =>
            (row.readInt32(), row.ReadList(row.readInt32(), static fees => fees.ReadBlock(static fee => fee.readInt64())) ?? []));
        if (rows is not null)
        {
            m_refineCostTable = ReinforceRules.ToTable(rows, static row => row.Rarity, static row => row.Fees);
        }
    }

    /// <summary>The window waits for it to show the materials.</summary>
    protected void TakeExpTable(BinaryAdapter body)
    {
        m_reinforceExpTable = ReinforceRules.ReadLevels(body, m_reinforceExpTable);
        View?.TakeLevels();
    }

    protected RefineWindowControl? Open(ReinforceWindowControl.Mode mode)
    {
        RefineWindowControl? view = RefineWindowControl.CreateWindow();
        view?.SetBackButtonCallback(Back);
        view?.SetCloseButtonCallback(closeLayer);
        view?.Init(mode);
        return view;
    }

    private static ItemDataSet.DispEquipReinforceExtParam ReadBefore(BinaryAdapter body) => new()
    {
        m_statusId = body.readInt32(),
        m_type = body.readSz2(),
        m_typeName = body.readSz2(),
        m_value = body.readInt32(),
    };
}
