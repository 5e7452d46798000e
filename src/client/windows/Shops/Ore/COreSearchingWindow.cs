/*
 * Ties the ore search to its own control mode as an exclusive layer, and holds an open flag and
 * the reference to its window.
 */
namespace yxMobile;

/// <summary>Searches for ore.</summary>
public sealed partial class COreSearchingWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_ORE_SEARCHING_WINDOW, "COreSearchingWindow")
{
    public bool m_bOpenFlag;

    /// <summary>Null while it is closed.</summary>
    public OreSearchingWindowControl? m_oreSearchingWindowControl;

    public void recvOreSearchingPoolInfoDetailResult(int result) => NotBuilt.Yet();

    public void recvOreSearchingBuyInfoDetailResult(int result) => NotBuilt.Yet();
}
