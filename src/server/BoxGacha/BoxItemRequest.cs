/*
 * Moves waiting prizes from a box into the bag, or turns them into medals. Move first picks the
 * pieces without touching the box, then grants the goods, and only then reduces the stacks, so a
 * refusal at any point leaves the box as it was.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player takes prizes into the bag, or exchanges them: all that are named, or none. The notice tells of a refusal too.</summary>
public sealed class BoxItemRequest : IGameRequest
{
    private const int MostKinds = 100;

    public int Id => CL_BOXGACHA_ITEM_COMMAND_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        string id = fields.Text("box");
        bool trades = fields.Flag("exchanges them");
        List<(int Kind, int Count)> wanted = [];
        for (int count = fields.Short("count", MostKinds); count > 0; count--)
        {
            wanted.Add((fields.Number("kind"), fields.Number("pieces", 1)));
        }

        PrizeBox? box = player.Roster.State<BoxShelf>().Find(id);
        BoxResult result = box is null ? BoxResult.Unknown
            : trades && !box.Kind.Trades ? BoxResult.NotTradable
            : Move(player.Here, box, wanted, trades) ? BoxResult.Done : BoxResult.Failed;
        // This message says Done in every case; the outcome is in the notice after it.
        player.Send(SV_BOXGACHA_ITEM_COMMAND_RESULT, static to => to.Number("result", (int)BoxResult.Done));
        player.Send(SV_BOXGACHA_ITEM_COMMAND_NOTIFY, to => to
            .Number("result", (int)result)
            .TextZ("box", id));
    }

    private static bool Move(Character me, PrizeBox box, List<(int Kind, int Count)> wanted, bool trades)
    {
        List<(Item Item, int Count)> pieces = [];
        foreach (IGrouping<int, int> some in wanted.GroupBy(static one => one.Kind, static one => one.Count)) // a kind may be named twice
        {
            // Added up as long, since several large counts of one kind could exceed an int.
            long left = some.Sum(static count => (long)count);
            foreach (Item item in box.Waiting.Where(item => item.Kind.Id == some.Key))
            {
                // One kind may lie in several stacks: 5 wanted from stacks of 3 and 4 takes 3,
                // then 2.
                int taken = (int)Math.Min(left, item.Count);
                left -= taken;
                if (taken > 0)
                {
                    pieces.Add((item, taken));
                }
            }

            // Too few pieces of a single kind refuse the whole request.
            if (left > 0)
            {
                return false;
            }
        }

        Goods goods = trades
            ? Goods.Of(BoxTrade.Medal, pieces.Sum(static piece => piece.Count * BoxTrade.WorthOf(piece.Item.Kind)))
            : new() { Items = [.. pieces.Select(static piece => (piece.Item.Kind, piece.Count))] };
        // An empty request is refused before anything is granted.
        if (pieces.Count == 0 || !me.Belongings.Grant(goods))
        {
            return false;
        }

        pieces.ForEach(static piece => piece.Item.Count -= piece.Count);
        // Used-up stacks have to go, as they would otherwise stay in the list with a count of 0.
        box.Waiting.RemoveAll(static item => item.Count == 0);
        return true;
    }
}
