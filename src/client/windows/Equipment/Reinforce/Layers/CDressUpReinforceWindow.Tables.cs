namespace yxMobile;

/// <summary>The rules as the server sends them, whether the window is open or not. A message replaces the table of its kind.</summary>
public sealed partial class CDressUpReinforceWindow
{
    /// <summary>By the rank of the garment.</summary>
    private Dictionary<int, ReinforceSettingDataSet> m_reinforceSetting = [];

    public void recvReinforceSettingNotify(BinaryAdapter body) => TakeSettings(body.ReadList(body.readInt32(), static rows => ReadSetting(rows, isOld: true)));

    public void recvReinforceSettingNotify2(BinaryAdapter body) => TakeSettings(body.ReadList(body.readInt32(), ReadBlock));

    public void recvDressUpReinforceRandomParamInfoNotify(BinaryAdapter body) =>
        m_reinforceRandomParemeterInfoDataSet = ReinforceRandomParameterInfoDataSet.From(body, "DressUpReinforce");

    /// <summary>Later servers have added fields at the end, which older ones leave out.</summary>
    private static ReinforceSettingDataSet ReadBlock(BinaryAdapter body)
    {
        BinaryAdapter.ChunkBlock block = body.chunkBlockStart();
        ReinforceSettingDataSet row = ReadSetting(body, isOld: false) with { m_rareName = body.readSz2() };
        row = row with { m_randomBonusId = block.leftDataSize > 0 ? body.readInt32() : 0 };
        row = row with { m_bonusId = block.leftDataSize > 0 ? body.readInt32() : 0 };
        block.end();
        return row;
    }

    private static ReinforceSettingDataSet ReadSetting(BinaryAdapter body, bool isOld)
    {
        int rank = body.readInt32(), slotCost = body.readInt32(), baseCost = body.readInt32(), costDown = body.readInt32(), levelMax = body.readInt8();
        long costKx = body.readInt64();
        if (isOld)
        {
            body.skipInt32();
        }

        return new(
            rank,
            slotCost,
            baseCost,
            costDown,
            levelMax,
            costKx,
            m_exp: body.readInt16(),
            m_expRate: body.readInt16(),
            m_gainRate: body.readInt16());
    }

    private void TakeSettings(ReinforceSettingDataSet[]? rows) => ReinforceRules.Replace(ref m_reinforceSetting, rows, static row => row.m_rank);

    /// <summary>How garments of one rank are reinforced.</summary>
    /// <param name="m_slotCost">What a garment can bear.</param>
    /// <param name="m_baseCost">What it costs when it is sewn onto another one, at the first level.</param>
    /// <param name="m_costDown">How much that falls with each level.</param>
    /// <param name="m_costKx">For each point of experience.</param>
    /// <param name="m_exp">What a garment gives as a material.</param>
    /// <param name="m_expRate">The weight of the rank in what a material passes on of its own experience.</param>
    /// <param name="m_gainRate">In 1/10000, for a material that is worn in another place.</param>
    public sealed record ReinforceSettingDataSet(
        int m_rank, int m_slotCost, int m_baseCost, int m_costDown, int m_levelMax, long m_costKx, int m_exp, int m_expRate, int m_gainRate)
    {
        /// <summary>Such as "[SR]"; older servers leave it out.</summary>
        public string m_rareName { get; init; } = "";

        /// <summary>Names the extra values that it can get; 0 for none.</summary>
        public int m_randomBonusId { get; init; }

        /// <summary>Names a row of the effect rates; 0 for none.</summary>
        public int m_bonusId { get; init; }
    }
}
