namespace yxMobile;

/// <summary>The rules as the server sends them, whether the window is open or not. A message replaces the table of its kind.</summary>
public sealed partial class CReinforceWindow
{
    /// <summary>The extra values that the last reinforcement added. The window empties it after it has shown them.</summary>
    public readonly List<ReinforceExtPrm> m_resultExtParamList = [];

    // By the id of the rarity
    private Dictionary<int, ReinforceSettingDataSet> m_reinforceSetting = [];
    private Dictionary<int, LimitBreakSettingDataSet> m_limitBreakSetting = [];
    private Dictionary<int, RareDataSet> m_rareTable = [];

    public void recvReinforceSettingNotify(BinaryAdapter body) => TakeSettings(body.ReadList(body.readInt32(), ReadOldSetting));

    public void recvReinforceSettingNotify2(BinaryAdapter body) =>
        TakeSettings(body.ReadList(body.readInt32(), static rows => rows.ReadBlock(ReadSetting)));

    public void recvLimitBreakSettingNotify(BinaryAdapter body) =>
        ReinforceRules.Replace(ref m_limitBreakSetting, body.ReadList(body.readInt32(), ReadLimitBreak), static row => row.m_rareId);

    public void recvRareTableNotify(BinaryAdapter body) =>
        ReinforceRules.Replace(ref m_rareTable, body.ReadList(body.readInt32(), ReadRarity), static row => row.m_rareId);

    public void recvReinforceExtraParamNotify(BinaryAdapter body)
    {
        if (body.ReadList(body.readInt32(), static all => all.ReadBlock(ReinforceExtPrm.Read)) is { Length: > 0 } extras)
        {
            m_resultExtParamList.Clear();
            m_resultExtParamList.AddRange(extras);
        }
    }

    public void recvReinforceRandomParamInfoNotify(BinaryAdapter body) =>
        m_reinforceRandomParemeterInfoDataSet = ReinforceRandomParameterInfoDataSet.From(body, "Reinforce");

    private static ReinforceSettingDataSet ReadOldSetting(BinaryAdapter body)
    {
        int rareId = body.readInt32(), lvMax = body.readInt8();
        long cost = body.readInt64();
        body.skipInt32();
        return new(
            rareId,
            lvMax,
            cost,
            m_bonusId: 0,
            m_materialExp: body.readInt16(),
            m_materialExpRate: body.readInt16(),
            m_gainRateDiffPart: body.readInt16(),
            m_randomBonusId: 0);
    }

    private static ReinforceSettingDataSet ReadSetting(BinaryAdapter body) => new(
        m_rareId: body.readInt32(),
        m_lvMax: body.readInt8(),
        m_cost: body.readInt64(),
        m_bonusId: body.readInt32(),
        m_materialExp: body.readInt16(),
        m_materialExpRate: body.readInt16(),
        m_gainRateDiffPart: body.readInt16(),
        m_randomBonusId: body.readInt32());

    private static LimitBreakSettingDataSet ReadLimitBreak(BinaryAdapter body) => new(
        m_rareId: body.readInt32(),
        m_lvMax: body.readInt8(),
        m_cost: body.readInt64(),
        m_costRate: body.readInt32(),
        m_items: body.ReadList(body.readInt8(), static items => new SupportItem(
            m_itemSrcId: items.readInt32(),
            m_itemNum: items.readInt8(),
            m_itemName: items.readString16S())) ?? [],
        m_bonusItemSrcId: body.readInt32(),
        m_bonusRate: body.readInt32());

    private static RareDataSet ReadRarity(BinaryAdapter body) => new(
        m_rareId: body.readInt32(),
        m_name: body.readString8S(),
        m_imageId: int.TryParse(body.readString16S(), out int image) ? image : NoImage);

    private void TakeSettings(ReinforceSettingDataSet[]? rows) => ReinforceRules.Replace(ref m_reinforceSetting, rows, static row => row.m_rareId);

    /// <summary>How equipment of one rarity is reinforced.</summary>
    /// <param name="m_lvMax">The highest level, once all limits are broken.</param>
    /// <param name="m_cost">In Korb, for each point of experience.</param>
    /// <param name="m_bonusId">Names a row of the effect rates; 0 for none.</param>
    /// <param name="m_materialExp">What a piece gives as a material.</param>
    /// <param name="m_materialExpRate">The weight of the rarity in what a material passes on of its own experience.</param>
    /// <param name="m_gainRateDiffPart">In 1/10000, for a material that is worn in another place.</param>
    /// <param name="m_randomBonusId">Names the extra values that it can get; 0 for none.</param>
    public sealed record ReinforceSettingDataSet(
        int m_rareId, int m_lvMax, long m_cost, int m_bonusId, int m_materialExp, int m_materialExpRate, int m_gainRateDiffPart, int m_randomBonusId);

    /// <summary>How the limits of one rarity are broken.</summary>
    /// <param name="m_lvMax">How many breaks there are.</param>
    /// <param name="m_cost">In Korb.</param>
    /// <param name="m_costRate">How much the cost grows with each level of the present limit, in 1/10000.</param>
    /// <param name="m_bonusItemSrcId">The kind of item that raises the chance.</param>
    /// <param name="m_bonusRate">How much each of those adds, in 1/10000.</param>
    public sealed record LimitBreakSettingDataSet(
        int m_rareId, int m_lvMax, long m_cost, int m_costRate, SupportItem[] m_items, int m_bonusItemSrcId, int m_bonusRate);

    /// <summary>So many of one kind, which a limit break uses up.</summary>
    /// <param name="m_itemName">For players who have none.</param>
    public sealed record SupportItem(int m_itemSrcId, int m_itemNum, string m_itemName);

    /// <param name="m_name">Such as "[SR]".</param>
    /// <param name="m_imageId">The number of its mark; -1 for what cannot be reinforced.</param>
    public sealed record RareDataSet(int m_rareId, string m_name, int m_imageId)
    {
        public enum eRarityGrade
        {
            NONE, N, R, SR, LR, SR_SETUP
        }

        public eRarityGrade GetRarityGrade() => m_name switch
        {
            "[N]" => eRarityGrade.N,
            "[R]" => eRarityGrade.R,
            "[SR]" => eRarityGrade.SR,
            "[LR]" => eRarityGrade.LR,
            _ => eRarityGrade.NONE,
        };
    }

    /// <summary>An extra value that reinforcement or refining has given.</summary>
    /// <param name="m_type">A key such as "STR".</param>
    public sealed record ReinforceExtPrm(string m_type, string m_typeName, int m_value)
    {
        internal static ReinforceExtPrm Read(BinaryAdapter body) => new(
            m_type: body.readSz2(),
            m_typeName: body.readSz2(),
            m_value: body.readInt32());
    }
}
