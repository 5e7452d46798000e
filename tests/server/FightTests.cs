/*
 * Checks fighting and movement of beasts, bosses, made-up players and characters in a LocalWorld
 * that stands still. A test places beings by At, starts a quarrel by Hurt or Strike, lets time
 * pass with Advance, and then looks at positions, targets and hit points. Direct changes to a
 * world with players in it are mostly made under world.Gate, while packets and Advance are used
 * outside it, save for the counting of blows. Positions are set by hand, so several tests first
 * check that the ground is really in the way.
 */
using Server;
using Xunit;
using static Wire.ProtocolIds;

namespace ServerTests;

public sealed class FightTests
{
    [Fact]
    public async Task A_beast_struck_from_too_far_away_begins_the_fight_when_it_has_come()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient tobin = await world.LogIn("tobin");
        await tobin.Enter("Tobin");
        Character me = world.Characters.Single();
        Monster beast = me.Zone.All.OfType<Monster>().MinBy(static one => one.MostHp)!;
        lock (world.Gate)
        {
            // At 650 units the beast is out of reach. Hurting it gives it a reason to fight back.
            me.At(new(beast.Position - new Vector3(0, 0, 650), 0));
            beast.Hurt(me, 1);
            (me.Target, me.Fights) = (beast, true);
            // Lets Engagement see a fight that has ended, so that Begin has to work from this
            // leftover state and not from a fresh one.
            me.State<Engagement>().Follow(me, fights: false); // it has walked away from the beast before
            me.Fights = false;
            Engagement.Begin(me, beast);
            Assert.False(me.Fights); // the client would end it at once
            // Stands in for the beast's walk: the player is put 60 units from it, and the fight
            // must then begin by itself within the three seconds below.
            me.At(new(beast.Position - new Vector3(0, 0, 60), 0));
        }
        world.Advance(TimeSpan.FromSeconds(3));
        Assert.True(me.Fights && me.Target == beast);
    }

    [Fact]
    public async Task Beasts_stand_beside_things_and_walk_around_them()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        Monster[] beasts = [.. world.Zones.SelectMany(static zone => zone.All).OfType<Monster>()];
        Assert.All(beasts, static beast => Assert.True(beast.Zone.Ground.IsFree(beast.Home), $"{beast.Kind.Key} at home in {beast.Zone.Key}"));
        // The condition is never true, so all 300 seconds are watched. The check after it makes
        // sure that at least one beast did move, as a world at rest would pass too.
        WatchFor(seconds: 300, until: static () => false);
        Assert.Contains(beasts, static beast => beast.Position != beast.Home);

        // The prey stands behind the ledge, and what lies between them reaches close to it.
        Monster puff = beasts.First(static beast => beast is { Kind.Key: "puff", Id: 2 });
        Being prey = new Villager(99, "prey", "Prey").At(new(new Vector3(6981, 0, 5736), 0));
        world.Meadow.Add(prey);
        // It may have wandered during the watch, and the blocked line below is measured from its
        // home.
        puff.At(new(puff.Home, 0));
        // If the straight line were clear, the puff could arrive without walking around anything
        // and the test would show nothing.
        Assert.False(world.Meadow.Ground.IsClear(puff.Home, prey.Position));
        puff.Hurt(prey, 1);
        // Ends as soon as the prey is hurt, which proves that the puff has found a way to it.
        WatchFor(seconds: 60, until: () => prey.Hp < prey.MostHp);
        Assert.True(prey.Hp < prey.MostHp, $"It stands {puff.Distance(prey)} away, at {puff.Position}.");
        // With the prey gone the puff has to go home; being nearer than its speed counts as there.
        world.Meadow.Remove(prey);
        WatchFor(seconds: 60, until: () => Vector3.Distance(puff.Position, puff.Home) < puff.Speed);
        Assert.InRange(Vector3.Distance(puff.Position, puff.Home), 0, puff.Speed);

        // Moves the world second by second up to the limit and checks after each that no beast
        // stands inside a thing, so a short cut through one is noticed on the way and not just at
        // the end.
        void WatchFor(int seconds, Func<bool> until)
        {
            for (int i = 0; i < seconds && !until(); i++)
            {
                world.Advance(TimeSpan.FromSeconds(1));
                Assert.All(beasts, static beast => Assert.True(IsOutside(beast), $"{beast.Kind.Key} at {beast.Position} in {beast.Zone.Key}"));
            }
        }

        // A way may touch the corner of a square.
        static bool IsOutside(Monster beast) => ((Vector3[])[new(1, 0, 1), new(-1, 0, 1), new(1, 0, -1), new(-1, 0, -1)])
            .Any(beside => beast.Zone.Ground.IsFree(beast.Position + beside));
    }

    [Fact]
    public async Task A_boss_neither_wanders_nor_stays_over_a_player()
    {
        const int near = 100;
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient tobin = await world.LogIn("tobin");
        await tobin.Enter("Tobin");
        Character me = world.Characters.Single();
        Monster drake = world.Zones.SelectMany(static zone => zone.All).OfType<Monster>().Single(static beast => beast.Kind.IsBoss);
        lock (world.Gate)
        {
            // Taken out of the old zone before being added to the boss's, so that the character is
            // not in two at once.
            me.Zone.Remove(me);
            drake.Zone.Add(me.At(new(drake.Home + new Vector3(0, 0, 2 * near), 0)));
        }
        // The player waits 200 units from the boss's home without striking. Coming within 100
        // units at any second means that the boss has wandered.
        for (int seconds = 0; seconds < 300; seconds++)
        {
            world.Advance(TimeSpan.FromSeconds(1));
            Assert.True(drake.Distance(me) > near, $"{drake.Distance(me)} units away after {seconds} s");
        }
        lock (world.Gate)
        {
            me.SetLevel(Character.HighestLevel);
            // Both now stand on the same spot. After the blow the boss has to step back to at
            // least 100 units, yet stay near enough to strike.
            me.At(new(drake.Position, 0));
            drake.Hurt(me, 1);
        }
        world.Advance(TimeSpan.FromSeconds(15));
        Assert.InRange(drake.Distance(me), near, Blows.Reach + drake.Radius);
    }

    [Fact]
    public async Task A_boss_comes_home_past_a_player_who_stands_in_its_way()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        Monster drake = world.Zones.SelectMany(static zone => zone.All).OfType<Monster>().Single(static beast => beast.Kind.IsBoss);
        // From this corner Toward gives the next point of a way around an obstacle, and the player
        // is placed exactly there.
        Vector3 corner = drake.Home + new Vector3(-420, 0, 60), way = drake.Zone.Ground.Toward(corner, drake.Home);
        Assert.NotEqual(drake.Home, way); // none leads straight
        var player = new Traveller(99, "Tobin", [way], []);
        drake.Zone.Add(player.At(new(way, 0)));
        // Target is set without a blow, so the boss looks at the player but has nobody to hate and
        // should go home.
        drake.At(new(corner, 0)).Target = player; // of a fight that is over, as it hates nobody
        world.Advance(TimeSpan.FromSeconds(60));
        Assert.InRange(Vector3.Distance(drake.Home, drake.Position), 0, 355); // in its territory, which is a square
    }

    [Fact]
    public async Task Made_up_players_walk_past_people_and_things()
    {
        const float room = 60; // nearer, names and bodies cover each other, and a click finds the wrong one
        // The walk is measured at 101 points, both ends included: one of 500 units is checked
        // every 5 units.
        const int parts = 100;
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        foreach ((string name, string key, string place, Vector3 way) in Table.Read("travellers", static row =>
            (row.Words("name").En, row.Text("zone"), row.Text("place"), new Vector3(row.Number("walk x"), 0, row.Number("walk z")))))
        {
            Zone zone = world.Zones.First(zone => zone.Key == key);
            Vector3 home = zone.Places[place].Position;
            Assert.True(zone.Ground.IsClear(home, home + way), $"{name} walks into something.");
            // Beasts are left out because they move, and whoever stands at the start is left out
            // because that is the walker's own place.
            Assert.All(zone.All.Where(one => one is not Monster && one.Position != home), one =>
                Assert.True(Enumerable.Range(0, parts + 1).Min(i => Vector3.Distance(one.Position, home + way * i / parts)) > room, $"{name} walks over {one.Name.En}."));
        }
    }

    [Fact]
    public async Task Nobody_strikes_another_player()
    {
        const int follow = 17;
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient tobin = await world.LogIn("tobin"), mira = await world.LogIn("mira");
        await tobin.Enter("Tobin");
        await mira.Enter("Mira");
        Character me = world.Characters.First(), other = world.Characters.Last();
        Monster beast = me.Zone.All.OfType<Monster>().First();
        lock (world.Gate)
        {
            // The blow sets the beast on the other player, so following the beast's target leads
            // from it to a person.
            beast.Hurt(other, 1);
            (me.Target, me.Fights) = (beast, true);
            new FightAction().Do(me, new(follow, 0, beast, beast.Id)); // on to whom the beast is after
            // Without the beast nobody else can hurt the other player, and standing on one spot
            // rules out distance as the reason for his full hit points.
            me.Zone.Remove(beast);
            other.At(new(me.Position, 0));
        }
        world.Advance(TimeSpan.FromSeconds(5));
        Assert.Equal((other, false, other.MostHp), (me.Target, me.Fights, other.Hp));
    }

    /// <summary>
    /// Each case names an attribute, the event that is counted, and whether 200 points in it should
    /// make that event more frequent or rarer.
    /// </summary>
    [Theory]
    [InlineData(4, "misses of the beast", true)]
    [InlineData(5, "own misses", false)]
    [InlineData(0, "criticals of the beast", false)]
    [InlineData(3, "curses", false)]
    public async Task Points_for_an_attribute_change_what_happens_in_a_fight(int attribute, string counted, bool rises)
    {
        const int tries = 400, points = 200;
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient tobin = await world.LogIn("tobin");
        await tobin.Enter("Tobin");
        Character me = world.Characters.Single();
        Monster beast = world.Meadow.All.OfType<Monster>().First();
        Skill poison = Skill.All.First(static skill => skill.Id == 902);
        lock (world.Gate)
        {
            // Gives a level high enough to have earned the 200 points. The beast gets the same
            // level, and both counts are made at it, so the points are the only thing that changes
            // between them.
            me.SetLevel(points / AttributePoints.ForLevel);
        }
        beast.Level = me.Level;

        int before = Count();
        await tobin.Send(CL_STAT_ALLOCATION_COMMAND_REQUEST, to => to.I32(1).I32(1).I32(attribute).I32(points).I32(points));
        // The second count must wait for this answer, or it could begin before the points are
        // spent.
        await tobin.Expect(SV_STAT_ALLOCATION_COMMAND_RESULT);
        int after = Count();
        // Chance plays a part, so a small change is not enough: of 400 tries, a rise must be more
        // than 40 and a fall more than 8.
        Assert.True(rises ? after > before + tries / 10 : after < before - tries / 50, $"{before} {counted}, then {after}");

        int Count()
        {
            // Held for all tries. A C# lock lets its own thread in again, so the curse case can
            // call Advance inside it.
            lock (world.Gate)
            {
                return Enumerable.Range(0, tries).Count(_ => Happens());
            }
        }

        bool Happens()
        {
            // Comes to 9000 / 3 * 6 / 5 = 3600 hit points; a blow that takes more is counted as a
            // critical. Hit points are refilled at each try, so no try depends on the one before.
            const int strength = 9000, plainHp = strength / 3 * 6 / 5;
            (me.MostHp, me.Hp, beast.MostHp, beast.Hp) = (100000, 100000, 100000, 100000);
            switch (counted)
            {
                case "own misses":
                    me.Strike(beast, strength, skill: null);
                    return beast.Hp == beast.MostHp;
                case "curses":
                    Buffs buffs = me.State<Buffs>();
                    int own = buffs.All.Count;
                    poison.Work(beast, me);
                    bool holds = buffs.All.Count > own;
                    // A curse that holds is waited out for its length and one second more, so that
                    // the next try starts without it and can be seen to add one.
                    world.Advance(TimeSpan.FromSeconds(holds ? poison.Seconds + 1 : 0));
                    return holds;
                default:
                    beast.Strike(me, strength, skill: null);
                    // Full hit points after the blow mean a miss; the case for criticals comes
                    // here too and compares the loss with 3600.
                    return counted.StartsWith("misses", StringComparison.Ordinal) ? me.Hp == me.MostHp : me.MostHp - me.Hp > plainHp;
            }
        }
    }
}
