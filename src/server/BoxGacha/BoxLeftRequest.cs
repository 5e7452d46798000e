/*
 * Reports how much is left in a box: BoxRequest finds it by name, sends the result, and calls Tell
 * only when the box exists.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>How much is left changes with every draw.</summary>
public sealed class BoxLeftRequest() : BoxRequest(CL_BOXGACHA_LEFT_INFO_REQUEST, SV_BOXGACHA_LEFT_INFO_RESULT)
{
    protected override void Tell(Player player, PrizeBox box) => player.Send(SV_BOXGACHA_LEFT_INFO_NOTIFY, to => to
        .Number("result", (int)BoxResult.Done)
        .TextZ("box", box.Kind.Id)
        .Number("draws left", box.Left)
        .Number("prizes that wait", box.Prizes()));
}
