namespace yxMobile;

/// <summary>The treasure box before the player, and how far the exchange with the server about it is.</summary>
public sealed class CTreasureInfo
{
    public const int STAT_DISABLE = 0, STAT_STANDBY = 1, STAT_WAIT_INFO = 2, STAT_OBTAIN_INFO = 3;
    public const int STAT_WAIT_RESULT = 4, STAT_RESULT = 5, STAT_ERROR = 6, STAT_MAX = 7;

    /// <summary>Of the items that pay for it.</summary>
    public const int STAT_UPDATE_STANDBY = 0, STAT_UPDATE_WAIT = 1, STAT_UPDATE_SUCCESS = 2, STAT_UPDATE_ERROR = 3, STAT_UPDATE_MAX = 4;

    /// <summary>A box that makes equipment better.</summary>
    public const int TREASURE_BOX_TYPE_FORGE = 1;
    public const int CL_COMMAND_TREASURE_BOX_OPEN = 1, CL_COMMAND_TREASURE_BOX_PAY_ITEM_FORGE = 2;
    public const int CL_COMMAND_TREASURE_BOX_PAY_ITEM_NUM = 3, CL_COMMAND_TREASURE_BOX_FORGE = 4;
    public const int OPEN_TIME_OUT_SEC = 15;

    public int m_status = STAT_STANDBY;
    private int m_updateStatus;
    public CTreasureInfoData m_data = new();

    // Null until the server answers.
    public CTreasureBoxCommandResult? m_cmdResult;
    public CTreasureBoxForgeResult? m_forgeResult;

    public AnswerWait Answer { get; } = new();

    public void init()
    {
        Answer.End();
        (m_cmdResult, m_forgeResult) = (null, null);
        (m_status, m_updateStatus) = (STAT_STANDBY, STAT_UPDATE_STANDBY);
    }

    [Spare]
    public void clearTreasureInfo() => m_data = new();

    public int getStatus() => m_status;

    public void setStatus(int st) => m_status = st is >= STAT_DISABLE and < STAT_MAX ? st : m_status;

    public int getUpdateStatus() => m_updateStatus;

    public void setUpdateStatus(int st) => m_updateStatus = st is >= STAT_UPDATE_STANDBY and < STAT_UPDATE_MAX ? st : getUpdateStatus();
}
