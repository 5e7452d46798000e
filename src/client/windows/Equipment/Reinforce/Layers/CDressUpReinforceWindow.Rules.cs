namespace yxMobile;

/// <summary>What the rules say of a garment.</summary>
public sealed partial class CDressUpReinforceWindow
{
    private const int Unknown = -1;

    public ReinforceSettingDataSet? getReinforceSettingDataSet(int rank) => m_reinforceSetting.GetValueOrDefault(rank);

    /// <returns>For other things than garments and their fibres, the row of the rarity.</returns>
    public ReinforceSettingDataSet? getReinforceSettingDataSet(ItemDataSet item) =>
        getReinforceSettingDataSet(item.isDressUpFlag() || item.isUniversalFiber() ? item.nDressUpRank : item.nRareId);

    /// <returns>-1 without rules, as for the two costs that follow.</returns>
    public int getReinforceSettingMaxLv(ItemDataSet item) => getReinforceSettingDataSet(item.nDressUpRank)?.m_levelMax ?? Unknown;

    /// <returns>Kx for each point of experience.</returns>
    public long getReinforceSettingCost(ItemDataSet baseItem) => getReinforceSettingDataSet(baseItem.nDressUpRank)?.m_costKx ?? Unknown;

    [Spare]
    public long getSettingCost(ItemDataSet? baseItem) => baseItem is null ? Unknown : getReinforceSettingCost(baseItem);

    /// <returns>What the garment can bear.</returns>
    [Spare]
    public int getReinforceSettingMainCost(ItemDataSet item) => getReinforceSettingDataSet(item.nDressUpRank)?.m_slotCost ?? 0;

    /// <returns>What it takes when it is sewn onto another one.</returns>
    [Spare]
    public int getReinforceSettingSubCost(ItemDataSet item) => getReinforceSettingDataSet(item) is { } row
        ? Math.Max(0, row.m_baseCost - row.m_costDown * Math.Max(1, item.nDressUpReinforceLv))
        : 0;

    public string getReinforceSettingRarity(ItemDataSet baseItem) => getReinforceSettingDataSet(baseItem.nDressUpRank)?.m_rareName ?? "";

    /// <returns>The experience that one piece of the material gives; -1 for a material without rules.</returns>
    public int getReinforceSettingExp(ItemDataSet? baseItem, ItemDataSet material)
    {
        if (getReinforceSettingDataSet(material) is not { } given)
        {
            return Unknown;
        }

        return baseItem is null || given.m_gainRate == ReinforceRules.WholeRate || getReinforceSettingDataSet(baseItem.nDressUpRank) is not { } own
            ? given.m_exp
            : ReinforceRules.MaterialExp(given.m_exp, own.m_expRate, given.m_expRate, material.nDressUpReinforceExp,
                baseItem.nSrcEquipPointBit == material.nSrcEquipPointBit, given.m_gainRate);
    }
}
