namespace yxMobile;

/// <summary>The treasure box that the player opens.</summary>
public sealed partial class GameDataSet
{
    public readonly CTreasureInfo m_treasureInfo = new();

    /// <summary>Of the running exchange with the server; answers to others are dropped.</summary>
    public int m_TreasureBoxSeqNo = 1;

    /// <summary>Nothing happens while another box is open.</summary>
    /// <param name="cid">The box's id as a thing in the world.</param>
    public void openTreasureBox(int cid)
    {
        if (m_treasureInfo.getStatus() != CTreasureInfo.STAT_STANDBY)
        {
            return;
        }
        Requests.clientTreasureBoxRequest(CTreasureInfo.CL_COMMAND_TREASURE_BOX_OPEN, "", cid, 0, 0);
        m_treasureInfo.init();
        m_treasureInfo.Answer.Begin(late: m_treasureInfo.init, CTreasureInfo.OPEN_TIME_OUT_SEC);
        m_treasureInfo.setStatus(CTreasureInfo.STAT_WAIT_INFO);
        m_gameMenu.m_menuNavi.registerResultDisciplineStart(cid);
    }
}
