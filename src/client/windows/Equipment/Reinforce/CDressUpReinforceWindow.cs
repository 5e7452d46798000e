/*
 * Receives the messages about reinforcing garments and offers lookups by item or by rarity; each
 * method here goes straight to NotBuilt.Yet without using its argument.
 */
namespace yxMobile;

/// <summary>Makes a garment stronger.</summary>
public sealed partial class CDressUpReinforceWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_DRESSUP_REFINE_WINDOW, "DressUpReinforceWindow")
{
    public void recvDressUpReinforceRandomParamInfoNotify(BinaryAdapter body) => NotBuilt.Yet();

    public int getReinforceSettingMaxLv(ItemDataSet item) => NotBuilt.Yet<int>();

    public void recvEffectRate(BinaryAdapter body) => NotBuilt.Yet();

    public void recvReinforceBonusTableNotify(BinaryAdapter body) => NotBuilt.Yet();

    public void recvReinforceCommandResult(BinaryAdapter body) => NotBuilt.Yet();

    public void recvReinforceExpTableNotify(BinaryAdapter body) => NotBuilt.Yet();

    public void recvReinforceSettingNotify(BinaryAdapter body) => NotBuilt.Yet();

    public void recvReinforceSettingNotify2(BinaryAdapter body) => NotBuilt.Yet();

    /// <summary>
    /// The list of extra values passes nDressUpRank here, not nRareId, and takes null to mean that
    /// the garment has no set of bonuses.
    /// </summary>
    public ReinforceSettingDataSet? getReinforceSettingDataSet(int rareId) => NotBuilt.Yet<ReinforceSettingDataSet?>();

    /// <summary>How items of one rarity are reinforced.</summary>
    public sealed partial class ReinforceSettingDataSet
    {
        public int m_bonusId;
    }
}
