using System.Buffers.Binary;
using Server;
using Xunit;
using static Wire.ProtocolIds;

namespace ServerTests;

/// <summary>No hair fits under a hood, and each message that tells somebody's looks has to say so by itself.</summary>
public sealed class HoodTests
{
    private const int Hood = 352, TextureAndWeapon = 6;

    [Fact]
    public async Task Whoever_sees_somebody_in_a_hood_sees_no_hair()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient tobin = await world.LogIn("tobin"), mira = await world.LogIn("mira");
        await tobin.Enter("Tobin");
        int id = await mira.Enter("Mira");
        lock (world.Gate)
        {
            Character other = world.Characters.First(one => one.Id == id);
            other.Belongings.Grant(new Goods { Items = [(Catalogue.Find(Hood), 1)] });
            other.Bag.Wear(other.Bag.All[^1], on: true);
            Party.Join(world.Characters.First(one => one.Id != id), other);
        }
        world.Advance(TimeSpan.FromSeconds(1)); // the members' values are told each second

        Assert.Equal(1, HeadFlag(RoadSteps.Expand(await tobin.Expect(SV_PARTY_STATUS_NOTIFY10)), TextureAndWeapon));
        Assert.Equal(1, HeadFlag(await tobin.Look(), TextureAndWeapon));
        await tobin.Send(CL_GET_PCSTATUS_NOTIFY12, to => to.I32(id));
        Assert.Equal(1, HeadFlag(await tobin.Expect(SV_GET_PCSTATUS_RESULT12)));
        await mira.Send(CL_CHARACTER_LIST_REQUEST3, static to => to.U8(0));
        Assert.Equal(1, HeadFlag(await mira.Expect(SV_CHARACTER_LIST_NOTIFY3)));
    }

    [Fact]
    public void Hair_fits_under_other_hats() =>
        Assert.Equal([Hood], Catalogue.All.Where(static kind => kind.Wear is { HeadFlag: not 0 }).Select(static kind => kind.Id));

    /// <param name="between">Bytes from the model to the flag.</param>
    private static int HeadFlag(byte[] message, int between = 0)
    {
        byte[] onHead = [4, 0, 0, 0, 0];
        BinaryPrimitives.WriteInt32BigEndian(onHead.AsSpan(1), Catalogue.Find(Hood).Wear!.Model);
        int at = message.AsSpan().IndexOf(onHead);
        Assert.True(at >= 0, "The hood is missing.");
        return message[at + onHead.Length + between];
    }
}
