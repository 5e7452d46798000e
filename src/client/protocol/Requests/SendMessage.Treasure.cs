namespace yxMobile;

/// <summary>Treasure boxes.</summary>
public sealed partial class SendMessage
{
    /// <param name="cmd">2 and 4 begin a new exchange, which gets the next number.</param>
    public bool clientTreasureBoxRequest(int cmd, string treasureId, int param1, int param2, int param3)
    {
        if (Begin(CL_TREASURE_BOX_COMMAND_REQUEST) is not { Open: true } request)
        {
            return false;
        }
        if (cmd is 2 or 4)
        {
            Game.m_TreasureBoxSeqNo = Math.Max(1, unchecked(Game.m_TreasureBoxSeqNo + 1));
        }
        return request.Int32(cmd).Int32(Game.m_TreasureBoxSeqNo).Text(treasureId).Int32(param1).Int32(param2).Int32(param3).Send();
    }
}
