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

    /// <summary>Each that one can sign up for, by one player whose party grows and by two: all have it when its monsters are beaten, by whomever.</summary>
    [Theory]
    [InlineData(Boars, 1)]
    [InlineData(Boars, 2)]
    [InlineData(Hollow, 1)]
    [InlineData(Hollow, 2)]
    public async Task A_challenge_is_won_when_what_it_names_is_beaten(int id, int players)
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient mira = await world.LogIn("mira"), tom = await world.LogIn("tom");
        (GameClient Client, int Id)[] all = [(mira, await mira.Enter("Mira")), (tom, await tom.Enter("Tom"))];
        foreach ((GameClient client, _) in all[..players])
        {
            await Join(client, id);
        }
        world.Advance(TimeSpan.FromSeconds(13));
        foreach ((GameClient client, int character) in all[..players])
        {
            await client.Expect(SV_ZONE_CHANGE_REQUEST);
            await client.EnterZone(character);
            await client.Expect(SV_ONMAP_BLOCK_END);
        }

        Aim aim = Challenge.All.Single(one => one.Id == id).Aim;
        Character hero = world.Characters.Single(static one => one.Name.En == "Mira");
        Being companion = Party.Of(hero)!.Members[^1];
        for (int beaten = 0; beaten < aim.Count; beaten++)
        {
            Assert.DoesNotContain(id, await Won(mira));
            Monster prey = hero.Zone.All.OfType<Monster>().First(beast => beast.Kind == aim.Monster && !beast.IsDead);
            companion.Strike(prey, 20 * prey.MostHp, Skill.KnownTo(prey).First()); // a plain blow can miss
            world.Advance(TimeSpan.FromSeconds(20)); // it comes back
        }
        foreach ((GameClient client, _) in all[..players])
        {
            Assert.Equal([id], await Won(client));
        }
    }

    private static async Task<List<int>> Won(GameClient by)
    {
        await by.Send(CL_PARTY_MATCHING_AREA_LIST_REQUEST, static to => to.I32(0));
        var list = new ByteReader(await by.Expect(SV_PARTY_MATCHING_AREA_LIST_RESULT));
        list.I32();
        List<int> won = [];
        for (int left = list.U16(); left > 0; left--)
        {
            int id = list.I32();
            list.Text16();
            list.U16();
            list.I32();
            list.Text16();
            bool isOpen = list.U8() != 0, isWon = list.U8() != 0;
            if (isOpen && isWon)
            {
                won.Add(id);
            }
        }
        return won;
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
