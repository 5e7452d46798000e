using Server;
using Xunit;
using static Wire.ProtocolIds;

namespace ServerTests;

/// <summary>A character at the end of its growth.</summary>
public sealed class StrongestTests
{
    private const int SwordOfDawn = 116, Strength = 0;

    [Fact]
    public async Task Who_has_grown_strong_and_looks_for_a_party_hears_all_of_a_zone()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient tobin = await world.LogIn();
        int id = await tobin.Enter("Tobin");
        Character me = world.Characters.Single();
        lock (world.Gate)
        {
            me.SetLevel(Character.HighestLevel);
            me.Belongings.Grant(Goods.Of(Catalogue.Find(SwordOfDawn)));
            me.Bag.Wear(me.Bag.All[^1], on: true);
            ChatCommands.TryRun(me, "!master");
            Item sword = me.Bag.OnBody.First(static item => item.Kind.Id == SwordOfDawn);
            sword.State<Forging>().Learn(ForgeRule.Of(sword.Kind)!, exp: 1 << 24, me.Zone.Random); // earlier versions of the command gave that much
        }
        int points = AttributePoints.TotalOf(me);
        await tobin.Send(CL_STAT_ALLOCATION_COMMAND_REQUEST, to => to.I32(1).I32(1).I32(Strength).I32(points).I32(points));
        await tobin.Expect(SV_STAT_ALLOCATION_COMMAND_RESULT);
        Assert.InRange(me.Attack, ushort.MaxValue + 1, int.MaxValue); // more than a listing has room for
        world.Feature<Recruitments>().Begin(me, new(RecruitKind.Zone, world.Meadow.Id, 1, Character.HighestLevel, 0));

        await tobin.EnterZone(id);
        await tobin.Expect(SV_AREAWARPDATA_NOTIFY2);
    }

    [Fact]
    public async Task A_feature_that_fails_keeps_no_other_from_its_turn_and_is_reported_once()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        int told = 0;
        world.Raise(_ =>
        {
            if (++told == 1)
            {
                throw new InvalidOperationException("It is broken.");
            }
        });
        Assert.InRange(told, 2, int.MaxValue);
        Assert.Equal("It is broken.", Assert.Throws<AggregateException>(() => world.Advance(TimeSpan.Zero)).InnerException!.Message);
        world.Advance(TimeSpan.FromSeconds(1));
    }
}
