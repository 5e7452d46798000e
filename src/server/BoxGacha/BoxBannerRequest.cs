/*
 * Picks the first box on the player's shelf that still has draws left and hasn't ended, and sends
 * its summary after a plain result.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The box whose banner stands in the main menu.</summary>
public sealed class BoxBannerRequest : IGameRequest
{
    public int Id => CL_BOXGACHA_BANNER_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        PrizeBox? box = player.Roster.State<BoxShelf>().All.FirstOrDefault(static box => box.Left > 0 && DateTimeOffset.UtcNow < box.Ends);
        player.Send(SV_BOXGACHA_BANNER_RESULT, static to => to.Number("result", (int)BoxResult.Done));
        // With no such box the notice still goes out, with count 0 and no entries; count and list
        // must agree.
        player.Send(SV_BOXGACHA_BANNER_NOTIFY, to => to
            .Number("result", (int)BoxResult.Done)
            .Byte("count", box is null ? 0 : 1)
            .Each("boxes", box is null ? [] : new[] { box }, static (to, box) => to.Block("box", block => block.Summary(box))));
    }
}
