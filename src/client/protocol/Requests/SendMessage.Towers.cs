/*
 * Sends tower requests, each built in one chain from Begin to Send; towerId is written first and
 * npcId last, the reverse of the parameter order, so a swap still compiles but changes the
 * message.
 */
namespace yxMobile;

/// <summary>Towers.</summary>
public sealed partial class SendMessage
{
    public bool clientCMTowerInfoRequest(int npcId, int towerId) => Begin(CL_CM_TOWER_INFO_REQUEST).Int32(towerId).Int32(npcId).Send();

    public bool clientCMTowerBuyInfoRequest(int npcId, int towerId) => Begin(CL_CM_TOWER_BUY_INFO_REQUEST).Int32(towerId).Int32(npcId).Send();

    public bool clientCMTowerEnterInfoRequest(int npcId, int towerId) => Begin(CL_CM_TOWER_ENTER_INFO_REQUEST).Int32(towerId).Int32(npcId).Send();

    public bool clientCMTowerEnterRequest(int npcId, int towerId, int memberNum) =>
        Begin(CL_CM_TOWER_ENTER_REQUEST).Int32(towerId).Int32(0).Int32(memberNum).Int32(npcId).Send();
}
