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
        int id = await client.Create("Mira");
        await client.EnterZone(id);
        await client.Look();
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
}
