using System.Text;
using Server;
using Xunit;
using static Wire.ProtocolIds;

namespace ServerTests;

/// <summary>What a player tries out by a command of the chat touches nobody else.</summary>
public sealed class TriedInChatTests
{
    [Fact]
    public async Task A_crowd_stands_only_before_the_player_who_has_asked_for_it()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient tobin = await world.LogIn("tobin"), mira = await world.LogIn("mira");
        await tobin.Enter("Tobin");
        await mira.Enter("Mira");
        await tobin.Say("!crowd 100");
        Assert.Contains("Guest 1", Encoding.UTF8.GetString(await tobin.Look()));
        string seen = Encoding.UTF8.GetString(await mira.Look());
        Assert.Contains("Elm the Lampkeeper", seen);
        Assert.DoesNotContain("Guest", seen);
        await mira.Send(CL_PLSEARCH_REQUEST, static to => to.Text32("").I32(0).I32(256));
        string found = Encoding.UTF8.GetString(await mira.Expect(SV_PLSEARCH_RESULT2));
        Assert.Contains("Tobin", found);
        Assert.DoesNotContain("Guest", found);
    }

    [Fact]
    public async Task Each_crowd_has_ids_of_its_own_and_goes_with_its_player()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient tobin = await world.LogIn("tobin"), mira = await world.LogIn("mira");
        int tobinId = await tobin.Enter("Tobin");
        await mira.Enter("Mira");
        foreach (GameClient client in (GameClient[])[tobin, mira])
        {
            await client.Say("!crowd 20");
            await client.Look(); // the command has run
        }
        lock (world.Gate)
        {
            Assert.Equal(40, Guests().Select(static one => one.Id).Distinct().Count());
            world.Characters.Single(one => one.Id == tobinId).Player!.Leave();
            Assert.All(Guests(), static one => Assert.Equal("Mira", one.ShownTo!.Name.En));
            Assert.Equal(20, Guests().Length);
        }

        Traveller[] Guests() => [.. world.Meadow.All.OfType<Traveller>().Where(static one => one.ShownTo is not null)];
    }

    [Fact]
    public async Task A_day_that_a_player_skips_is_over_for_that_account_alone()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient tobin = await world.LogIn("tobin"), mira = await world.LogIn("mira");
        int tobinId = await tobin.Enter("Tobin"), miraId = await mira.Enter("Mira");
        await tobin.Say("!nextday");
        await tobin.Look(); // the command has run
        Assert.Equal((world.Day + 1, world.Day), (DayOf(tobinId), DayOf(miraId)));

        int DayOf(int id) => world.DayOf(world.Characters.Single(one => one.Id == id).Roster);
    }

    [Fact]
    public async Task Luck_at_the_forge_is_that_of_the_player_who_has_decided_it()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient tobin = await world.LogIn("tobin"), mira = await world.LogIn("mira");
        int tobinId = await tobin.Enter("Tobin"), miraId = await mira.Enter("Mira");
        await tobin.Say("!luck bad");
        await tobin.Look(); // the command has run
        lock (world.Gate)
        {
            Assert.Equal((false, true), (Favours(tobinId), Favours(miraId)));
        }

        bool Favours(int id) => world.Characters.Single(one => one.Id == id) is var one && one.State<Luck>().Favours(one, chance: 10000);
    }
}
