/*
 * Sends requests about towers, strong enemies, world events and treasure boxes. Nearly all just
 * write their arguments and send. The treasure request also keeps a running number in
 * Game.m_TreasureBoxSeqNo, which ties the steps of one exchange together.
 */
namespace yxMobile;

/// <summary>Towers, mighty enemies, events and treasure in the world.</summary>
public sealed partial class SendMessage
{
    /// <summary>
    /// The tower goes before the npc in the message, the reverse of the parameters, as in the other
    /// tower requests.
    /// </summary>
    public bool clientCMTowerInfoRequest(int npcId, int towerId) => Begin(CL_CM_TOWER_INFO_REQUEST).Int32(towerId).Int32(npcId).Send();

    public bool clientCMTowerBuyInfoRequest(int npcId, int towerId) => Begin(CL_CM_TOWER_BUY_INFO_REQUEST).Int32(towerId).Int32(npcId).Send();

    public bool clientCMTowerEnterInfoRequest(int npcId, int towerId) => Begin(CL_CM_TOWER_ENTER_INFO_REQUEST).Int32(towerId).Int32(npcId).Send();

    public bool clientCMTowerEnterRequest(int npcId, int towerId, int memberNum) =>
        Begin(CL_CM_TOWER_ENTER_REQUEST).Int32(towerId).Int32(0).Int32(memberNum).Int32(npcId).Send();

    [Spare]
    public void clientBossChallengeCommandNotify(int command) => Begin(CL_BOSS_CHALLENGE_COMMAND_NOTIFY).Byte(command).Send();

    [Spare]
    public void clientBossReqCoopCommandNotify(int command, int reqCoopCharaId) =>
        Begin(CL_BOSS_REQ_COOP_COMMAND_NOTIFY).Byte(command).Int32(reqCoopCharaId).Send();

    [Spare]
    public void clientWorldEventParticipationNotify() => Begin(CL_WORLD_EVENT_PARTICIPATION_NOTIFY).Send();

    [Spare]
    public void clientWorldEventParticipationNotify(int command) => Begin(CL_WORLD_EVENT_PARTICIPATION_NOTIFY).Byte(command).Send();

    /// <param name="cmd">2 and 4 begin a new exchange, which gets the next number.</param>
    public bool clientTreasureBoxRequest(int cmd, string treasureId, int param1, int param2, int param3)
    {
        // Checked before the number is touched, so that a request that is not open uses none up.
        if (Begin(CL_TREASURE_BOX_COMMAND_REQUEST) is not { Open: true } request)
        {
            return false;
        }
        if (cmd is 2 or 4)
        {
            // Stays at 1 or above: after int.MaxValue the sum wraps to a negative value and Max
            // makes it 1.
            Game.m_TreasureBoxSeqNo = Math.Max(1, unchecked(Game.m_TreasureBoxSeqNo + 1));
        }
        // Commands other than 2 and 4 repeat the current number, and so belong to the exchange
        // begun last.
        return request.Int32(cmd).Int32(Game.m_TreasureBoxSeqNo).Text(treasureId).Int32(param1).Int32(param2).Int32(param3).Send();
    }
}
