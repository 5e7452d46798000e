using Server;
using Wire;
using Xunit;
using static Wire.ProtocolIds;

namespace ServerTests;

/// <summary>Players who wait for the same challenge set out together; nobody is taken along against their will.</summary>
public sealed class MatchTests
{
    private const int Boars = 1, Hollow = 2, Closed = 3;

    [Fact]
    public async Task Who_waits_for_the_same_sets_out_together()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient mira = await world.LogIn("mira"), tom = await world.LogIn("tom"), ida = await world.LogIn("ida");
        foreach ((GameClient client, string name) in new[] { (mira, "Mira"), (tom, "Tom"), (ida, "Ida") })
        {
            await client.Enter(name);
        }

        Assert.Equal(-1, await Join(mira, Closed));
        Assert.Equal(0, await Join(mira, Hollow));
        Assert.Equal(0, await Join(tom, Boars)); // and then thinks again
        Assert.Equal(0, await Join(tom, Hollow));
        Assert.Equal(0, await Join(ida, Hollow));
        Assert.Equal(0, await Withdraw(ida));
        Assert.Equal(-1, await Withdraw(ida));
        world.Advance(TimeSpan.FromSeconds(13));

        await mira.Expect(SV_ZONE_CHANGE_REQUEST);
        await tom.Expect(SV_ZONE_CHANGE_REQUEST);
        Character still = Assert.Single(world.Meadow.Characters, static one => one.Name.En == "Ida");
        Assert.Null(Party.Of(still));
    }

    private static async Task<int> Join(GameClient by, int challenge)
    {
        await by.Send(CL_PARTY_MATCHING_JOIN_REQUEST, to => to.I32(0).I32(challenge));
        return new ByteReader(await by.Expect(SV_PARTY_MATCHING_JOIN_RESULT)).I32();
    }

    private static async Task<int> Withdraw(GameClient by)
    {
        await by.Send(CL_PARTY_MATCHING_WITHDRAW_REQUEST);
        return new ByteReader(await by.Expect(SV_PARTY_MATCHING_WITHDRAW_RESULT)).I32();
    }
}
