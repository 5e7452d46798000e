/*
 * Asks the server to warp the player or to cancel a warp, choosing the message id from the
 * arguments: a korb of 1 or more wins over isEventWarp, which counts only without payment.
 */
namespace yxMobile;

/// <summary>Ways out of the zone.</summary>
public sealed partial class SendMessage
{
    /// <summary>
    /// Passes korb 0 and no event, so the longer overload picks CL_AREAWARP_REQUEST.
    /// </summary>
    public void clientAreaWarpRequest(int areaWarpId, int x, int y, int z, int flag) => clientAreaWarpRequest(areaWarpId, x, y, z, flag, 0, false);

    /// <param name="korb">What the player pays for it; 0 for nothing.</param>
    public void clientAreaWarpRequest(int areaWarpId, int x, int y, int z, int flag, long korb, bool isEventWarp) =>
        Begin(korb >= 1 ? CL_AREA_WARP_WITH_KORB_REQUEST : isEventWarp ? CL_AREA_WARP_FOR_EVENT_REQUEST : CL_AREAWARP_REQUEST)
            .Int32(areaWarpId).Int32(x).Int32(BootOption.getDefaultTcpMode() ? 0 : y).Int32(z).Int32(flag)
            .Time(currentClientTime).Int32(FrameDuration).Int32(FrameCount).Byte(Game.getJumpCounter()).Send();

    public void clientAreaWarpCancelRequest(int areaWarpId) => Begin(CL_AREAWARP_CANCEL_REQUEST).Int32(areaWarpId).Send();
}
