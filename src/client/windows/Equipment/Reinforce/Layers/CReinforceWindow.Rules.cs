namespace yxMobile;

/// <summary>What the rules say of an item. What they do not know is -1, or null.</summary>
public sealed partial class CReinforceWindow
{
    private const int NoImage = -1, Unknown = -1;

    public ReinforceSettingDataSet? getReinforceSettingDataSet(int rareId) => m_reinforceSetting.GetValueOrDefault(rareId);

    public LimitBreakSettingDataSet? getLimitBreakSettingDataSet(int rareId) => m_limitBreakSetting.GetValueOrDefault(rareId);

    public RareDataSet? GetRareDataSet(int rareId) => m_rareTable.GetValueOrDefault(rareId);

    /// <returns>The number of the rarity's mark.</returns>
    public int getRareImageId(int rareId) => GetRareDataSet(rareId)?.m_imageId ?? NoImage;

    /// <returns>The highest level at present: each limit that is not broken yet costs one.</returns>
    public int getReinforceSettingMaxLv(ItemDataSet item) => RulesOf(item) is var (reinforcing, limits)
        ? reinforcing.m_lvMax + item.nLimitBreakLv - limits.m_lvMax
        : Unknown;

    /// <returns>The highest level once all limits are broken.</returns>
    public int getLimitBreakSettingMaxLv(ItemDataSet item) => RulesOf(item)?.Reinforcing.m_lvMax ?? Unknown;

    /// <returns>Korb for each point of experience.</returns>
    public long getReinforceSettingCost(ItemDataSet baseItem) => getReinforceSettingDataSet(baseItem.nRareId)?.m_cost ?? Unknown;

    /// <returns>Korb for the next limit.</returns>
    public long getLimitBreakSettingCost(ItemDataSet item) => RulesOf(item) is var (_, limits)
        ? limits.m_cost + limits.m_cost * limits.m_costRate * getReinforceSettingMaxLv(item) / ReinforceRules.WholeRate
        : Unknown;

    /// <returns>The experience that one piece of the material gives; 0 for a material without rules.</returns>
    public int getReinforceSettingExp(ItemDataSet? baseItem, ItemDataSet material)
    {
        if (getReinforceSettingDataSet(material.nRareId) is not { } given)
        {
            return 0;
        }

        return baseItem is null || given.m_gainRateDiffPart == ReinforceRules.WholeRate || getReinforceSettingDataSet(baseItem.nRareId) is not { } own
            ? given.m_materialExp
            : ReinforceRules.MaterialExp(given.m_materialExp, own.m_materialExpRate, given.m_materialExpRate, material.nReinforceExp,
                baseItem.nSrcEquipPointBit == material.nSrcEquipPointBit, given.m_gainRateDiffPart);
    }

    private (ReinforceSettingDataSet Reinforcing, LimitBreakSettingDataSet Limits)? RulesOf(ItemDataSet item) =>
        getReinforceSettingDataSet(item.nRareId) is { } reinforcing && getLimitBreakSettingDataSet(item.nRareId) is { } limits ? (reinforcing, limits) : null;
}
