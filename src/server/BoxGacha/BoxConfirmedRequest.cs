/*
 * Marks a draw as seen by passing its id to the box, and names the box in the notice.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player has seen what was drawn.</summary>
public sealed class BoxConfirmedRequest() : BoxRequest(CL_BOXGACHA_RESULT_CONFIRMED_REQUEST, SV_BOXGACHA_RESULT_CONFIRMED_RESULT)
{
    protected override BoxResult Take(ref MessageFields fields, Player player, PrizeBox? box)
    {
        string draw = fields.Text("draw");
        // An unknown box and a draw that Confirm turns down get different results.
        return box is null ? BoxResult.Unknown : box.Confirm(draw) ? BoxResult.Done : BoxResult.Failed;
    }

    protected override void Tell(Player player, PrizeBox box) => player.Send(SV_BOXGACHA_RESULT_CONFIRMED_NOTIFY, to => to
        .Number("result", (int)BoxResult.Done)
        .TextZ("box", box.Kind.Id));
}
