using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player takes prizes into the bag, or exchanges them: all that are named, or none.</summary>
public sealed class BoxItemRequest() : BoxRequest(CL_BOXGACHA_ITEM_COMMAND_REQUEST, SV_BOXGACHA_ITEM_COMMAND_RESULT)
{
    private const int MostKinds = 100;

    protected override BoxResult Take(ref MessageFields fields, Player player, PrizeBox? box)
    {
        bool trades = fields.Flag("exchanges them");
        List<(int Kind, int Count)> wanted = [];
        for (int count = fields.Short("count", MostKinds); count > 0; count--)
        {
            wanted.Add((fields.Number("kind"), fields.Number("pieces", 1)));
        }

        return box is null ? BoxResult.Unknown
            : trades && !box.Kind.Trades ? BoxResult.NotTradable
            : Move(player.Here, box, wanted, trades) ? BoxResult.Done : BoxResult.Failed;
    }

    protected override void Tell(Player player, PrizeBox box) => player.Send(SV_BOXGACHA_ITEM_COMMAND_NOTIFY, to => to
        .Number("result", (int)BoxResult.Done)
        .TextZ("box", box.Kind.Id));

    private static bool Move(Character me, PrizeBox box, List<(int Kind, int Count)> wanted, bool trades)
    {
        List<(Item Item, int Count)> pieces = [];
        foreach ((int kind, int count) in wanted)
        {
            int left = count;
            foreach (Item item in box.Waiting.Where(item => item.Kind.Id == kind))
            {
                int taken = Math.Min(left, item.Count);
                left -= taken;
                if (taken > 0)
                {
                    pieces.Add((item, taken));
                }
            }

            if (left > 0)
            {
                return false;
            }
        }

        Goods goods = trades
            ? Goods.Of(BoxTrade.Medal, pieces.Sum(static piece => piece.Count * BoxTrade.WorthOf(piece.Item.Kind)))
            : new() { Items = [.. pieces.Select(static piece => (piece.Item.Kind, piece.Count))] };
        if (pieces.Count == 0 || !me.Belongings.Grant(goods))
        {
            return false;
        }

        pieces.ForEach(static piece => piece.Item.Count -= piece.Count);
        box.Waiting.RemoveAll(static item => item.Count == 0);
        return true;
    }
}
