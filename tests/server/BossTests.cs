/*
 * Plays a boss fight in the hollow with two logged-in clients, moving the world's time forward by
 * Advance. It goes through the choice of target, a breath that one player escapes, the change of
 * target when the first player leaves, and the reward. Each part builds on the hate and positions
 * left by the one before.
 */
using Server;
using Xunit;
using static Wire.ProtocolIds;

namespace ServerTests;

/// <summary>Two players against the drake of the hollow.</summary>
public sealed class BossTests
{
    [Fact]
    public async Task It_follows_its_hate_its_breath_can_be_dodged_and_it_leaves_treasure()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        Zone hollow = world.Zones.Single(static zone => zone.Key == "hollow");
        Monster drake = hollow.All.OfType<Monster>().Single(static beast => beast.Kind.IsBoss);
        await using GameClient first = await world.LogIn("tobin"), second = await world.LogIn("mira");
        Character tank = await Enter(first, "Tank"), archer = await Enter(second, "Archer");

        // The archer strikes first but does less harm, so the tank can only become the target by
        // the greater amount.
        drake.Hurt(archer, 10);
        drake.Hurt(tank, 50);
        // Goes on until the drake begins a skill, but for at most 100 steps, so that a drake that
        // never casts fails the test instead of hanging it.
        for (int step = 0; step < 100 && drake.State<Casting>().Skill is null; step++)
        {
            world.Advance(TimeSpan.FromSeconds(LocalWorld.StepSeconds));
        }
        Assert.Same(tank, drake.Target);
        await second.Expect(SV_SKILLRANGE_EFFECT_NOTIFY);

        // The skill is already under way; the archer leaves its reach before it lands, and the
        // tank stays.
        archer.Position += new Vector3(500, 0, 0);
        int before = tank.Hp;
        world.Advance(TimeSpan.FromSeconds(3.7));
        Assert.Equal((true, archer.MostHp), (tank.Hp < before, archer.Hp));

        tank.Player!.Leave();
        world.Advance(TimeSpan.FromSeconds(0.2));
        Assert.Same(archer, drake.Target);
        archer.Strike(drake, 6 * drake.MostHp, Skill.KnownTo(archer).First());
        Assert.Contains(archer.Bag.All, static item => item.Kind.Rarity == Rarity.Legend);
        Assert.True(archer.Belongings.Points.Kx > 0);

        async Task<Character> Enter(GameClient client, string name)
        {
            int id = await client.Create(name);
            await client.EnterZone(id);
            await client.Expect(SV_ONMAP_BLOCK_END);
            Character me = world.Characters.Single(one => one.Name.En == name);
            // Moves the character straight into the hollow, 80 from the drake, instead of
            // travelling there.
            me.Zone.Remove(me);
            hollow.Add(me.At(new(drake.Position + new Vector3(80, 0, 0), 0)));
            me.SetLevel(15);
            return me;
        }
    }
}
