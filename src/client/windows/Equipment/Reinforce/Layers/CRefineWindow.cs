/*
 * Hands the server's refining tables to the base class, keeps the bonus table itself, and ranks
 * materials by the rarity rules of the reinforcing window.
 */
namespace yxMobile;

/// <summary>Gives equipment other extra values.</summary>
public sealed class CRefineWindow() : RefineLayer(GameDataSet.CTRLMODE_REFINE_WINDOW, "CRefineWindow")
{
    private int[]? m_reinforceBonusTable;

    public void recvReinforceRefineSettingNotify(BinaryAdapter body) => TakeCosts(body);

    public void recvReinforceExpTableNotify(BinaryAdapter body) => TakeExpTable(body);

    public void recvReinforceBonusTableNotify(BinaryAdapter body)
    {
        m_reinforceBonusTable = ReinforceRules.ReadLevels(body, m_reinforceBonusTable);
        // With no window open the table is only stored.
        if (m_reinforceBonusTable is not null)
        {
            View?.SetReinforceBonusTable(m_reinforceBonusTable);
        }
    }

    /// <summary>
    /// Without a base item the ids cannot match, so the rarity's row decides, or 0 if there is
    /// none.
    /// </summary>
    public override int getReinforceSettingExp(ItemDataSet? baseItem, ItemDataSet material) => material.nItemSrcId == baseItem?.nItemSrcId
        ? SameItemExp
        : Game.m_reinforceWindow.getReinforceSettingDataSet(material.nRareId)?.m_materialExp ?? 0;

    protected override RefineWindowControl? Open(int param) => Open(ReinforceWindowControl.Mode.REFINE);
}
