/*
 * Keeps the switches that decide which features are offered, as plain values that setters
 * overwrite and other code reads. The switches start as false, so a feature counts as off until
 * its setter is called with true. setParamAccountBuffLimitSizeType stands apart, as it turns its
 * switch into a size at once.
 */
namespace yxMobile;

/// <summary>What the server lets players do. It tells with each entry into a zone.</summary>
public sealed partial class GameDataSet
{
    public bool m_enablePartyRecruit { get; private set; }
    public bool m_enablePartyInviteTrackingQuest { get; private set; }
    public bool m_enableSkillTree { get; private set; }
    private bool m_enableStatAllocation;
    private bool m_enableItemIconDetail;

    private bool m_enableChatBalloonUI;

    /// <summary>The guide shows.</summary>
    public bool m_enableZozavurView { get; private set; }

    // Draws of items
    public bool enableBoxGacha { get; private set; }
    private bool m_enableItemGachaDressUp, m_enableItemGachaSpecial, m_enableItemGachaLottery, m_enableItemGachaRareLottery;

    /// <summary>Repairs follow the newer prices.</summary>
    public int m_repairCostNew { get; private set; }

    public void setEnableBoxGacha(bool enable) => enableBoxGacha = enable;

    /// <summary>
    /// Keeps the number as it comes, not a yes or no; it is 0 until set.
    /// </summary>
    public void setRepairCostNew(int type) => m_repairCostNew = type;

    /// <summary>
    /// Only the resulting size is kept, 32 for true and 9 for false, not the switch itself.
    /// </summary>
    public void setParamAccountBuffLimitSizeType(bool more) => PARAM_ACCOUNT_BUFF_LIMIT_SIZE = more ? 32 : 9;

    public bool isEnableChatBalloonUI() => m_enableChatBalloonUI;

    public void setEnableChatBalloonUI(bool enable) => m_enableChatBalloonUI = enable;

    public bool isEnablePartyRecruit() => m_enablePartyRecruit;

    public void setEnablePartyRecruit(bool enable) => m_enablePartyRecruit = enable;
}
