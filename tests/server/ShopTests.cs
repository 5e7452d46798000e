using Server;
using Wire;
using Xunit;
using static Wire.ProtocolIds;

namespace ServerTests;

/// <summary>Whatever a client asks of a shop, money and goods change hands together or not at all.</summary>
public sealed class ShopTests
{
    private const int Grocer = 1, Buy = 6, Sell = 7, Berry = 401;

    [Fact]
    public async Task A_trade_is_done_whole_or_refused()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient client = await world.LogIn();
        int id = await client.Enter("Mira");
        Character me = world.Characters.Single(one => one.Id == id);
        string Held() => $"{me.Belongings.Korb} {me.Bag.CountOf(Catalogue.Find(Berry))}";
        long berries = me.Bag.All.First(static item => item.Kind.Id == Berry).Id, worn = me.Bag.OnBody.First().Id;

        Assert.Equal(-108, await Command(Buy, [Berry, 1])); // before it was told the prices
        await client.Send(CL_VENDOR_COMMAND_NOTIFY2, static to => to.I32(Grocer).I32(5).I32(0).I32(0));
        await client.Expect(SV_VENDOR_BUYITEM_DATA_NOTIFY);
        Assert.Equal((1, "480 7"), (await Command(Buy, [Berry, 2]), Held()));
        Assert.Equal((-11, "480 7"), (await Command(Buy, [Berry, 49]), Held()));
        Assert.Equal((1, "490 5"), (await Command(Sell, [2], berries), Held()));
        Assert.Equal((0, "490 5"), (await Command(Sell, [6], berries), Held()));
        Assert.Equal((0, "490 5"), (await Command(Sell, [1], worn), Held()));
        me.Bag.Capacity = me.Bag.All.Count;
        Assert.Equal((0, "490 5"), (await Command(Buy, [402, 1]), Held()));

        async Task<int> Command(int command, int[] numbers, params long[] ids)
        {
            await client.Send(CL_VENDOR_COMMAND_NOTIFY2, to =>
            {
                to.I32(Grocer).I32(command).I32(1).I32(numbers.Length);
                Array.ForEach(numbers, number => to.I32(number));
                to.I32(ids.Length);
                Array.ForEach(ids, id => to.I64(id));
                to.I32(0);
            });
            return new ByteReader(await client.Expect(SV_VENDOR_COMMAND_RESULT2)).I32();
        }
    }

    [Fact]
    public async Task The_bank_pays_out_what_was_earned_and_then_what_was_bought()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient client = await world.LogIn();
        int id = await client.Enter("Mira");
        Belongings mine = world.Characters.Single(one => one.Id == id).Belongings;
        (mine.Points.Korb, mine.Points.PaidKorb) = (100, 50);

        Assert.Equal((-11, 500, 0, 100, 50), await PayOut(151));
        Assert.Equal((1, 600, 20, 0, 30), await PayOut(120));

        async Task<(int Result, long Korb, long Paid, long Banked, long BankedPaid)> PayOut(long amount)
        {
            await client.Send(CL_BANK_COMMAND_REQUEST, to => to.I32(1).I64(amount).I32(-1));
            int result = new ByteReader(await client.Expect(SV_BANK_COMMAND_RESULT)).I32();
            return (result, mine.Korb, mine.PaidKorb, mine.Points.Korb, mine.Points.PaidKorb);
        }
    }

    [Fact]
    public async Task Nobody_sells_or_raffles_what_no_class_can_wear()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        ItemKind[] offered =
        [
            .. Enumerable.Range(Grocer, 7).SelectMany(id => world.Feature<Shops>().Find(id).Offers).Select(static offer => offer.Kind),
            .. GachaKind.All.SelectMany(static gacha => gacha.Prizes).Select(static prize => prize.Kind),
            .. BoxKind.All.SelectMany(static box => box.Prizes).Select(static prize => prize.Kind),
        ];
        Assert.DoesNotContain(offered, static kind => kind.Wear is not null && CharacterClass.All.All(job => (kind.Classes & (1 << job.Id)) == 0));
    }

    [Fact]
    public async Task A_repair_takes_money_or_the_kit_that_is_named()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient client = await world.LogIn();
        int id = await client.Enter("Mira");
        Character me = world.Characters.Single(one => one.Id == id);
        ItemKind kit = Catalogue.Find(463);
        Assert.True(me.Belongings.Grant(Goods.Of(kit)));
        long held = me.Bag.All.First(item => item.Kind == kit).Id;
        Item sword = me.Bag.OnBody.First(static item => item.Kind.Id == 101);

        Assert.Equal((0, true, 1), await Mend(with: 0));
        Assert.Equal((0, false, 0), await Mend(with: held));
        Assert.Equal((-1, false, 0), await Mend(with: held)); // it is gone

        async Task<(int Result, bool Paid, int Kits)> Mend(long with)
        {
            sword.Durability = 1;
            long before = me.Belongings.Korb;
            await client.Send(CL_REPAIR_ITEM_COMMAND_REQUEST2, to => to.U16(1).U16(1).I64(with).I32(0).U16(with == 0 ? 0 : 1).I64(sword.Id).I32(0).I32(0));
            var result = new ByteReader(await client.Expect(SV_REPAIR_ITEM_COMMAND_RESULT));
            result.Bytes(2 + 8); // one, and which
            return (result.I32(), me.Belongings.Korb < before, me.Bag.CountOf(kit));
        }
    }
}
