using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player enters a shop, buys or sells.</summary>
public sealed class ShopCommand : IGameRequest
{
    private const int MostEntries = 500, MostAtOnce = 99_999;

    private enum Command
    {
        ShowGoods = 5, Buy = 6, Sell = 7, Trade = 9
    }

    private enum Result
    {
        Failed = 0, Done = 1, TooLittleKorb = -11, TooLittleFreeKorb = -12, TooLittlePaidKorb = -13, TooLittleKx = -14, NotOnSale = -108
    }

    public int Id => CL_VENDOR_COMMAND_NOTIFY2;

    public void Answer(ref MessageFields fields, Player player)
    {
        Character me = player.Here;
        Shop shop = player.World.Feature<Shops>().Find(fields.Number("shop"));
        var command = (Command)fields.Number("command", (int)Command.ShowGoods, (int)Command.Trade);
        List<(int[] Numbers, long[] Ids)> entries = ReadEntries(ref fields);
        fields.Number("person");
        switch (command)
        {
            case Command.ShowGoods:
                me.State<ToldPrices>().Tell(shop);
                player.Send(SV_VENDOR_BUYITEM_DATA_NOTIFY, to => GoodsList.Write(to, shop));
                break;
            case Command.Buy or Command.Trade when (shop.Money == ShopMoney.Medals) == (command == Command.Trade) && entries is [([int kind, int count], [])]:
                Tell(me, command, Buy(me, shop, kind, count));
                break;
            case Command.Sell when shop.Money != ShopMoney.Medals && entries.TrueForAll(static entry => entry is { Numbers.Length: 1, Ids.Length: 1 }):
                Tell(me, command, Sales.Sell(me, [.. entries.Select(static entry => (entry.Ids[0], entry.Numbers[0]))]) ? Result.Done : Result.Failed);
                break;
            default:
                throw Fields.Bad("command");
        }
    }

    private static List<(int[] Numbers, long[] Ids)> ReadEntries(ref MessageFields fields)
    {
        List<(int[] Numbers, long[] Ids)> entries = [];
        for (int left = fields.Number("entries", 0, MostEntries); left > 0; left--)
        {
            int[] numbers = new int[fields.Number("numbers", 0, 3)];
            foreach (ref int number in numbers.AsSpan())
            {
                number = fields.Number("number");
            }
            long[] ids = new long[fields.Number("ids", 0, 1)];
            foreach (ref long id in ids.AsSpan())
            {
                id = fields.Long("id");
            }
            entries.Add((numbers, ids));
        }
        return entries;
    }

    private static Result Buy(Character me, Shop shop, int kind, int count)
    {
        if (count is < 1 or > MostAtOnce)
        {
            throw Fields.Bad("count");
        }
        if (me.State<ToldPrices>().Find(shop, kind) is not { } offer)
        {
            return Result.NotOnSale;
        }
        Goods price = shop.Cost((long)offer.Price * count);
        return me.Belongings.Exchange(price, Goods.Of(offer.Kind, count * offer.Lot)) ? Result.Done
            : me.Belongings.Holds(price) ? Result.Failed
            : shop.Money switch
            {
                ShopMoney.FreeKorb => Result.TooLittleFreeKorb,
                ShopMoney.PaidKorb => Result.TooLittlePaidKorb,
                ShopMoney.Kx => Result.TooLittleKx,
                _ => Result.TooLittleKorb,
            };
    }

    private static void Tell(Character me, Command command, Result result) => me.Player!.Send(SV_VENDOR_COMMAND_RESULT2, to => to
        .Number("result", (int)result)
        .Purse(me.Belongings)
        .Kx(me.Belongings.Points)
        .Number("command", (int)command)
        .TextZ("unused", ""));
}
