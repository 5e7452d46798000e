/*
 * Draws from a box, or repeats the prizes of the draw still unconfirmed. Take tells the two apart
 * by the draw id, and both end in the same notice, built from box.Unconfirmed.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player draws, or asks again for the prizes of a draw whose answer was lost.</summary>
public sealed class BoxPlayRequest() : BoxRequest(CL_BOXGACHA_PLAY_REQUEST, SV_BOXGACHA_PLAY_RESULT)
{
    protected override BoxResult Take(ref MessageFields fields, Player player, PrizeBox? box)
    {
        string draw = fields.Text("unfinished draw");
        int count = fields.Byte("draws");
        // An empty id pays and draws anew, which Play refuses while a draw is unconfirmed. A
        // matching id costs nothing.
        return box is null ? BoxResult.Unknown
            : draw.Length == 0 ? box.Play(player.Here, count)
            : box.Unconfirmed?.Id == draw ? BoxResult.Done
            : BoxResult.DrawFailed;
    }

    /// <summary>
    /// Unconfirmed is set here, since Done comes only from a Play that has just filled it or from a
    /// matching id.
    /// </summary>
    protected override void Tell(Player player, PrizeBox box) => player.Send(SV_BOXGACHA_PLAY_NOTIFY, to => to
        .Number("result", (int)BoxResult.Done)
        .TextZ("box", box.Kind.Id)
        .TextZ("draw", box.Unconfirmed!.Id)
        .Byte("prizes", box.Unconfirmed.Prizes.Length)
        .Each("prizes", box.Unconfirmed.Prizes, static (to, prize) => to.Block("prize", block => block
            .Number("kind", prize.Id)
            .Byte("rarity", (int)prize.Rarity)
            .TextZ("name", prize.Name)
            .Flag("looks the same on all", true)))
        .Kx(player.Here.Belongings.Points)
        .Banked(player.Here.Belongings.Points));
}
