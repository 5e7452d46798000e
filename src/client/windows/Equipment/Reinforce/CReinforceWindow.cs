namespace yxMobile;

/// <summary>Makes an item stronger.</summary>
public sealed partial class CReinforceWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_REINFORCE_WINDOW, "CReinforceWindow")
{
    /// <summary>From this mark of rarity on, selling an item gets a warning.</summary>
    public const int RARE_WARNING_INDEX = 1;

    /// <returns>The number of the rarity's mark; -1 for an unknown rarity.</returns>
    public int getRareImageId(int rareId) => NotBuilt.Yet<int>();

    /// <returns>The highest reinforcement level once all limits are broken; -1 when the rarity has no such setting.</returns>
    public int getLimitBreakSettingMaxLv(ItemDataSet item)
    {
        NotBuilt.Yet();
        return -1;
    }

    public int getReinforceSettingMaxLv(ItemDataSet item) => NotBuilt.Yet<int>();

    public void recvEffectRate(BinaryAdapter body) => NotBuilt.Yet();

    public void recvLimitBreakCommandResult(BinaryAdapter body) => NotBuilt.Yet();

    public void recvLimitBreakSettingNotify(BinaryAdapter body) => NotBuilt.Yet();

    public void recvRareTableNotify(BinaryAdapter body) => NotBuilt.Yet();

    public void recvReinforceBonusTableNotify(BinaryAdapter body) => NotBuilt.Yet();

    public void recvReinforceCommandResult(BinaryAdapter body) => NotBuilt.Yet();

    public void recvReinforceExpTableNotify(BinaryAdapter body) => NotBuilt.Yet();

    public void recvReinforceExtraParamNotify(BinaryAdapter body) => NotBuilt.Yet();

    public void recvReinforceRandomParamInfoNotify(BinaryAdapter body) => NotBuilt.Yet();

    public void recvReinforceSettingNotify(BinaryAdapter body) => NotBuilt.Yet();

    public void recvReinforceSettingNotify2(BinaryAdapter body) => NotBuilt.Yet();

    public ReinforceSettingDataSet? getReinforceSettingDataSet(int rareId) => NotBuilt.Yet<ReinforceSettingDataSet?>();

    /// <summary>How items of one rarity are reinforced.</summary>
    public sealed partial class ReinforceSettingDataSet
    {
        public int m_bonusId;
    }
}
