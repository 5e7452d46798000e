namespace yxMobile;

/// <summary>What a repair costs by the server's tables. It shows the price; the server charges its own.</summary>
public static class RepairCost
{
    private const int IdsOfGrade = 1000;

    private static readonly string[] s_dressUpGrades = ["", "[N]", "[R]", "[SR]", "[LR]"];

    /// <returns>In Kx for dress-up items, else in Korb; 0 when it is not known.</returns>
    public static long Of(ItemDataSet item) => Share(UnitOf(item), item.nDurability, item.nDurabilityMax);

    /// <summary>Whole units of what is missing; a piece that never wears costs nothing.</summary>
    public static long Share(long unit, int durability, int most) => most > 0 && durability >= 0 ? unit * Math.Max(most - durability, 0) / most : 0;

    /// <returns>0 for a grade that has no prices.</returns>
    public static int LegacyKey(int grade, int limitLevel) => grade < 1 ? 0 : grade * IdsOfGrade + limitLevel;

    private static long UnitOf(ItemDataSet item)
    {
        bool isDressUp = item.isDressUpFlag();
        int id = item.nRepairCostBaseId != 0 ? item.nRepairCostBaseId + item.nRepairLimitLevel : LegacyKey(GradeOf(item, isDressUp), item.nRepairLimitLevel);
        if (item.nRepairCostBaseId != 0 && Game.m_repairCostNew == 1)
        {
            return isDressUp
                ? Game.getRepairCostData2(id, item.nDressUpRank, item.nDressUpReinforceLv, isDressUp)
                : Game.getRepairCostData2(id, item.nRareId, item.nReinforceLv, isDressUp);
        }

        return Game.GetRepairCostData(id) is not { } cost ? 0 : isDressUp ? cost.costMiniKx : cost.costMiniKorb;
    }

    private static int GradeOf(ItemDataSet item, bool isDressUp) => isDressUp
        ? Math.Max(Array.IndexOf(s_dressUpGrades, Game.m_dressUpReinforceWindow.getReinforceSettingRarity(item)), 0)
        : Game.m_reinforceWindow.GetRareDataSet(item.nRareId)?.GetRarityGrade() is { } grade ? (int)grade : 0;
}
