/*
 * Shows the prizes that wait in a box. Take reads the message before BoxRequest sends the result,
 * and Tell then sends the medals and the list of prizes.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player looks at the prizes that wait: their list, and what they can be exchanged for.</summary>
public sealed class BoxStorageRequest() : BoxRequest(CL_BOXGACHA_RECEIVE_BOX_INFO_REQUEST, SV_BOXGACHA_RECEIVE_BOX_INFO_RESULT)
{
    /// <summary>
    /// Carries the number from Take to Tell, which gets no message fields. The next Answer on this
    /// object overwrites it.
    /// </summary>
    private int _request;

    protected override BoxResult Take(ref MessageFields fields, Player player, PrizeBox? box)
    {
        _request = fields.Number("request");
        fields.Number("what of it");
        fields.Byte("needs all");
        fields.Byte("unused");
        return base.Take(ref fields, player, box);
    }

    protected override void Tell(Player player, PrizeBox box)
    {
        ItemKind medal = BoxTrade.Medal;
        // A box that does not trade sends count 0 and an empty list, so both conditions must stay
        // alike.
        player.Send(SV_BOXGACHA_RECEIVE_BOX_INFO_NOTIFY, to => to
            .Number("result", (int)BoxResult.Done)
            .TextZ("box", box.Kind.Id)
            .Byte("count", box.Kind.Trades ? 1 : 0)
            .Each("medals", box.Kind.Trades ? [medal] : Array.Empty<ItemKind>(), (to, kind) => to.Block("medal", block => block
                .Number("kind", kind.Id)
                .TextZ("name", kind.Name)
                .Number("amount", player.Here.Bag.CountOf(kind))
                .TextZ("use", "default")
                .Number("stack", kind.Stack)
                .Number("rarity", (int)kind.Rarity)
                .Flag("looks the same on all", true))));
        BoxShelf shelf = player.Roster.State<BoxShelf>();
        // Must come before TellAll: it empties the bag of the box shown last and puts this one's
        // prizes in.
        shelf.Show(box);
        shelf.Shown.TellAll(player, _request);
    }
}
