namespace yxMobile;

/// <summary>The treasure box before the player, and how far the talk with the server about it is.</summary>
public sealed partial class CTreasureInfo
{
    public const int STAT_DISABLE = 0, STAT_STANDBY = 1, STAT_WAIT_INFO = 2, STAT_OBTAIN_INFO = 3, STAT_WAIT_RESULT = 4, STAT_RESULT = 5, STAT_ERROR = 6;

    /// <summary>Of the items that pay for it.</summary>
    public const int STAT_UPDATE_STANDBY = 0, STAT_UPDATE_WAIT = 1, STAT_UPDATE_SUCCESS = 2, STAT_UPDATE_ERROR = 3;

    /// <summary>A box that makes equipment better.</summary>
    public const int TREASURE_BOX_TYPE_FORGE = 1;

    public int m_status, m_updateStatus;
    public CTreasureInfoData m_data = new();
    public CTreasureBoxCommandResult? m_cmdResult;
    public CTreasureBoxForgeResult? m_forgeResult;

    public void setStatus(int st) => m_status = st is >= STAT_DISABLE and <= STAT_ERROR ? st : m_status;

    public void setUpdateStatus(int st) => m_updateStatus = st is >= STAT_UPDATE_STANDBY and <= STAT_UPDATE_ERROR ? st : m_updateStatus;

    public void init() => NotBuilt.Yet();
}
