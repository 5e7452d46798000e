using System.Text;
using Server;
using Wire;
using Xunit;
using static Wire.ProtocolIds;

namespace ServerTests;

/// <summary>Two players find each other, by an invitation and by a recruitment.</summary>
public sealed class PartyTests
{
    private const int Invite = 1, Remove = 2, Accepts = 0, Declines = 1;
    private const int Company = 0x100000, Fighting = 0x110000, Follow = 17;

    [Fact]
    public async Task An_invitation_is_declined_then_accepted_and_the_party_talks_among_itself_until_the_leader_ends_it()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient tobin = await world.LogIn("tobin"), mira = await world.LogIn("mira"), third = await world.LogIn("third");
        int tobinId = await tobin.Enter("Tobin"), miraId = await mira.Enter("Mira");
        await third.Enter("Third");

        await Act(tobin, Invite, miraId);
        Assert.Equal("Tobin", new ByteReader(await mira.Expect(SV_PARTY_INVITE_REQUEST)).Text32());
        Assert.Contains("invited Mira", await Line(tobin));
        await mira.Send(CL_PARTY_INVITE_RESULT, static to => to.I32(Declines));
        Assert.Contains("Mira declined", await Line(tobin));

        await Act(tobin, Invite, miraId);
        await mira.Expect(SV_PARTY_INVITE_REQUEST);
        await mira.Send(CL_PARTY_INVITE_RESULT, static to => to.I32(Accepts));
        foreach (GameClient member in (GameClient[])[tobin, mira])
        {
            Assert.Equal($"2 {tobinId} {miraId} {tobinId}", Numbers(await member.Expect(SV_PARTYLIST_NOTIFY)));
            Assert.Equal(2, RoadSteps.Expand(await member.Expect(SV_PARTY_STATUS_NOTIFY10))[0]);
        }

        await tobin.Send(CL_CHAT_MESSAGE_REQUEST, static to => to.I32((int)ChatKind.Party).Text32("just us").U16(8));
        await tobin.Send(CL_CHAT_MESSAGE_REQUEST, static to => to.I32((int)ChatKind.Near).Text32("hello all").U16(8));
        Assert.Contains("just us", Encoding.UTF8.GetString(await mira.Expect(SV_CHAT_MESSAGE_NOTIFY)));
        Assert.Contains("hello all", Encoding.UTF8.GetString(await third.Expect(SV_CHAT_MESSAGE_NOTIFY)));

        await Act(mira, Remove, tobinId); // only the leader can
        await Act(tobin, Remove, miraId);
        Assert.Equal("0", Numbers(await mira.Expect(SV_PARTYLIST_NOTIFY)));
        Assert.Equal("0", Numbers(await tobin.Expect(SV_PARTYLIST_NOTIFY)));
        Assert.Contains("removed", await Line(mira));
    }

    [Fact]
    public async Task Who_is_blocked_reaches_nobody_and_keeps_no_others_from_it()
    {
        const int bow = 1, wave = 1, block = 1;
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient tobin = await world.LogIn("tobin"), mira = await world.LogIn("mira"), third = await world.LogIn("third");
        await tobin.Enter("Tobin");
        int miraId = await mira.Enter("Mira");
        await third.Enter("Third");
        await mira.Send(CL_BLOCKLIST_COMMAND_REQUEST, static to => to.I32(block).Text32("tobin"));
        await mira.Expect(SV_BLOCKLIST_COMMAND_RESULT);

        foreach ((GameClient from, string answer) in new[] { (tobin, "busy"), (third, "invited Mira"), (third, "busy") }) // nobody is told that they are blocked
        {
            await from.Send(CL_EMOTE_MESSAGE_REQUEST, to => to.I32(Being.Players).I32(miraId).I32(bow));
            await from.Send(CL_EMOTE_TARGET_MESSAGE_REQUEST, to => to.I32(Being.Players).I32(miraId).I32(wave));
            await Act(from, Invite, miraId);
            Assert.Contains(answer, await Line(from));
        }
        foreach (int message in (int[])[SV_EMOTE_MESSAGE_NOTIFY, SV_EMOTE_TARGET_MESSAGE_NOTIFY, SV_PARTY_INVITE_REQUEST])
        {
            Assert.Contains("Third", Encoding.UTF8.GetString(await mira.Expect(message))); // the first one that has come
        }
    }

    [Fact]
    public async Task Who_closes_the_game_on_the_way_to_another_zone_has_left_it()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient tobin = await world.LogIn("tobin"), mira = await world.LogIn("mira");
        await tobin.Enter("Tobin");
        int miraId = await mira.Enter("Mira");
        Character other = world.Characters.First(one => one.Id == miraId);
        lock (world.Gate)
        {
            Party.Join(world.Characters.First(static one => one.Name.En == "Tobin"), other);
            other.TravelTo(world.Zones[1], world.Zones[1].Start);
        }
        await mira.DisposeAsync();
        Task<string> told = LastOf(2);
        while (!told.IsCompleted)
        {
            world.Advance(TimeSpan.FromSeconds(1)); // the world notices it a moment later
            await Task.Delay(1, TestContext.Current.CancellationToken);
        }
        Assert.Contains("Mira has left the game", await told); // before that, that she has joined

        async Task<string> LastOf(int lines)
        {
            string last = "";
            for (int i = 0; i < lines; i++)
            {
                last = await Line(tobin);
            }
            return last;
        }
    }

    [Fact]
    public async Task A_companion_whose_player_stays_away_is_free_for_others_again()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient tobin = await world.LogIn("tobin");
        await tobin.Enter("Tobin");
        Traveller companion = world.Meadow.All.OfType<Traveller>().First();
        lock (world.Gate)
        {
            Assert.True(Party.Join(world.Characters.Single(), companion));
        }
        await tobin.DisposeAsync();
        await Until(() =>
        {
            world.Advance(TimeSpan.FromSeconds(1)); // the world notices it a moment later
            return !world.Characters.Any();
        });
        world.Advance(TimeSpan.FromSeconds(60));
        Assert.NotNull(Party.Of(companion));
        world.Advance(TimeSpan.FromSeconds(90));
        Assert.Null(Party.Of(companion));
    }

    [Fact]
    public async Task Who_is_cut_off_is_gone_for_the_others_within_seconds_and_comes_back_into_the_party()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient tobin = await world.LogIn("tobin"), mira = await world.LogIn("mira"), third = await world.LogIn("third");
        int miraId = await mira.Enter("Mira"), thirdId = await third.Enter("Third");
        await tobin.Enter("Tobin");
        Character me = world.Characters.First(static one => one.Name.En == "Tobin"), other = world.Characters.First(one => one.Id == miraId);
        lock (world.Gate)
        {
            Party.Join(me, other);
            world.Feature<Friendships>().Begin(me, other);
        }
        await Act(tobin, Invite, thirdId);
        Assert.Contains("Mira has joined", await Line(tobin));
        Assert.Contains("invited Third", await Line(tobin));

        await third.DisposeAsync();
        await mira.DisposeAsync();
        await Until(() =>
        {
            world.Advance(TimeSpan.FromSeconds(1)); // the world notices it a moment later
            return world.Characters.Count() == 1;
        });
        string[] lines = [await Line(tobin), await Line(tobin)];
        Assert.Contains(lines, static line => line.Contains("Third has gone, so your invitation has ended", StringComparison.Ordinal));
        Assert.Contains(lines, static line => line.Contains("Mira has left the game", StringComparison.Ordinal));
        await tobin.Send(CL_CHAT_MESSAGE_REQUEST, to => to.I32((int)ChatKind.Whisper).Text32("there?").I32(miraId).Text32("").Text32("").U16(8));
        Assert.Contains("not here now", Encoding.UTF8.GetString(await tobin.Expect(SV_TELL_CHAT_MESSAGE_NOTIFY)));

        await mira.OpenSocket();
        await mira.Inform(6400, 5800);
        await mira.Look();
        Assert.True(world.Characters.Contains(other) && Party.AreTogether(me, other));
    }

    [Fact]
    public async Task Players_who_both_ask_for_any_party_get_each_other()
    {
        const int anyParty = 5, noParty = 6;
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient tobin = await world.LogIn("tobin"), mira = await world.LogIn("mira"), third = await world.LogIn("third");
        int tobinId = await tobin.Enter("Tobin"), miraId = await mira.Enter("Mira"), thirdId = await third.Enter("Third");

        await Act(third, anyParty, thirdId);
        await third.Expect(SV_PARTYLIST_NOTIFY);
        await Act(third, noParty, thirdId);
        await Until(() => Of(thirdId).State<Membership>().SeeksUntil == 0); // each player has a line of his own, and theirs may be faster
        await Act(tobin, anyParty, tobinId);
        await tobin.Expect(SV_PARTYLIST_NOTIFY);
        await Act(mira, anyParty, miraId);
        await mira.Expect(SV_PARTYLIST_NOTIFY);
        Character Of(int id) => world.Characters.Single(one => one.Id == id);
        Assert.Equal((true, false), (Party.AreTogether(Of(miraId), Of(tobinId)), Party.AreTogether(Of(miraId), Of(thirdId))));
    }

    [Fact]
    public async Task A_recruitment_asks_for_its_password_and_takes_all_who_are_ready_to_its_goal()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient tobin = await world.LogIn("tobin"), mira = await world.LogIn("mira");
        await tobin.Enter("Tobin");
        await mira.Enter("Mira");
        Zone town = world.Zones[1];

        await tobin.Send(CL_PARTY_RECRUIT_START_REQUEST, to =>
            to.I32(1).I32(0).I32(town.Id).I32(0).I32(1).I32(6).I32(1).Text32("To the sea").Text32("").Text32("salt"));
        int id = RoadSteps.Second(await tobin.Expect(SV_PARTY_RECRUIT_START_RESPONSE));

        await mira.Send(CL_PARTY_RECRUIT_JOIN_REQUEST, to => to.I32(id).Text32("pepper"));
        Assert.Equal($"-3 {id}", Numbers(await mira.Expect(SV_PARTY_RECRUIT_JOIN_REQUEST_ANSWER)));
        await mira.Send(CL_PARTY_RECRUIT_JOIN_REQUEST, to => to.I32(id).Text32("salt"));
        await mira.Expect(SV_PARTY_RECRUIT_JOIN_RESPONSE);

        await tobin.Send(CL_PARTY_RECRUIT_STOP_REQUEST, to => to.I32(id));
        await tobin.Expect(SV_PARTY_RECRUIT_STOP_RESPONSE);
        await mira.Send(CL_PARTY_RECRUIT_LIST_REQUEST, to => to.I32(0).I32(0).I32(0).I32(0).Text32("").I32(0).I32(0).I32(0));
        Assert.Contains("To the sea", Encoding.UTF8.GetString(await mira.Expect(SV_PARTY_RECRUIT_LIST_NOTIFY)));

        await tobin.Send(CL_PARTY_RECRUIT_OWNER_READY_REQUEST, to => to.I32(id));
        Assert.Equal($"1 {id}", Numbers(await tobin.Expect(SV_PARTY_RECRUIT_OWNER_READY_RESPONSE))); // not yet
        await mira.Send(CL_PARTY_RECRUIT_MEMBER_READY_REQUEST, to => to.I32(id));
        await mira.Expect(SV_PARTY_RECRUIT_MEMBER_READY_RESPONSE);
        await tobin.Send(CL_PARTY_RECRUIT_MEMBER_READY_REQUEST, to => to.I32(id));
        await tobin.Send(CL_PARTY_RECRUIT_OWNER_READY_REQUEST, to => to.I32(id));
        Assert.Equal($"0 {id}", Numbers(await tobin.Expect(SV_PARTY_RECRUIT_OWNER_READY_RESPONSE)));
        world.Advance(TimeSpan.FromSeconds(Recruitment.Farewell + 1));
        foreach (GameClient member in (GameClient[])[tobin, mira])
        {
            await member.Expect(SV_PARTY_RECRUIT_LEAVE_NOTIFY);
            Assert.StartsWith("2 ", Numbers(await member.Expect(SV_PARTYLIST_NOTIFY)));
            await member.Expect(SV_ZONE_CHANGE_REQUEST);
        }
    }

    [Fact]
    public async Task What_a_monster_leaves_is_shared_or_told()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient tobin = await world.LogIn("tobin"), mira = await world.LogIn("mira");
        int tobinId = await tobin.Enter("Tobin");
        await mira.Enter("Mira");
        Character winner = world.Characters.First(one => one.Id == tobinId), other = world.Characters.First(one => one.Id != tobinId);
        lock (world.Gate)
        {
            Party.Join(winner, other);
            Monster beast = winner.Zone.All.OfType<Monster>().First(static one => one.Kind.Key == "puff");
            for (int i = 0; i < 20; i++) // each thing has its chance
            {
                world.Raise(feature => feature.Killed(winner, beast));
            }
        }
        Assert.Equal(winner.Belongings.Korb, other.Belongings.Korb);
        world.Advance(TimeSpan.FromSeconds(0.1)); // sends it
        string line = await Line(mira);
        while (!line.Contains("Tobin got: ", StringComparison.Ordinal))
        {
            line = await Line(mira);
        }
    }

    [Fact]
    public async Task A_companion_helps_in_a_fight_and_the_player_learns_from_it()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient tobin = await world.LogIn("tobin");
        await tobin.Enter("Tobin");
        Character me = world.Characters.Single();
        Traveller companion = me.Zone.All.OfType<Traveller>().First();
        Monster beast = me.Zone.All.OfType<Monster>().MinBy(static one => one.MostHp)!;
        lock (world.Gate)
        {
            Assert.True(Party.Join(me, companion) && !Party.Join(me, companion));
            me.At(new(beast.Position, 0));
            beast.Hurt(companion, 1);
            companion.Target = beast;
        }
        world.Advance(TimeSpan.FromSeconds(0.3));
        await tobin.Expect(SV_INSTRUCTION_INFO_NOTIFY); // the companion has begun
        await Act(tobin, Follow, companion.Id, Fighting);
        Assert.StartsWith($"{Follow} {Being.Monsters} {beast.Id} ", Numbers(await tobin.Expect(SV_CHANGE_TARGET_NOTIFY)));
        Assert.Equal(beast, me.Target);
        for (int seconds = 0; seconds < 60 && !beast.IsDead; seconds++)
        {
            lock (world.Gate)
            {
                me.Heal(me.MostHp);
            }
            world.Advance(TimeSpan.FromSeconds(1));
        }
        Assert.True(beast.IsDead && me.Exp == beast.Kind.Exp, $"{beast.Hp} HP left, {me.Exp} learned");
    }

    [Fact]
    public async Task Companions_stand_around_a_foe_and_beside_their_leader_and_leave_him_in_sight()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient tobin = await world.LogIn("tobin");
        await tobin.Enter("Tobin");
        Character me = world.Characters.Single();
        Traveller[] companions = [.. me.Zone.All.OfType<Traveller>().Take(3)];
        Monster beast = me.Zone.All.OfType<Monster>().MinBy(static one => one.MostHp)!;
        lock (world.Gate)
        {
            Assert.True(Array.TrueForAll(companions, one => Party.Join(me, one)));
            (beast.Hp, beast.MostHp) = (1_000_000, 1_000_000);
            beast.Stay(seconds: 600);
            me.At(new(beast.Position - new Vector3(0, 0, 90), 0));
            (me.Target, me.Fights) = (beast, true);
        }
        world.Advance(TimeSpan.FromSeconds(15));
        Assert.All(companions, one => Assert.True(one.Position.Z > me.Position.Z + 40 && one.Rest > 0, $"{one.Position - me.Position}"));
        AllHaveRoom("at the foe");

        lock (world.Gate)
        {
            (beast.Hp, me.Fights) = (0, false);
        }
        foreach ((float forward, int turn) in ((float, int)[])[(200, 0), (30, 180), (60, 0), (60, 90), (0, 45), (0, 180), (90, -120), (25, 20)])
        {
            lock (world.Gate)
            {
                (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(me.Angle + turn));
                me.At(new(me.Position + new Vector3(sin, 0, cos) * forward, me.Angle + turn));
            }
            world.Advance(TimeSpan.FromSeconds(5));
            AllHaveRoom($"after {forward} and {turn} degrees");
            Assert.All(companions, one => Assert.True(one.Distance(me) < 120 && one.Goal == one.Position, $"{one.Position - me.Position}"));
        }

        lock (world.Gate)
        {
            for (int i = 0; i < 81; i++) // people stand wherever there would be room beside him
            {
                me.Zone.Add(new Villager(5000 + i, "", "").At(new(me.Position + new Vector3(i / 9 - 4, 0, i % 9 - 4) * 36, 0)));
            }
            Array.ForEach(companions, one => one.At(new(me.Position + new Vector3(0, 0, 300), 0)));
        }
        world.Advance(TimeSpan.FromSeconds(5));
        AllHaveRoom("in a crowd");

        void AllHaveRoom(string when)
        {
            Being[] all = [me, beast, .. companions];
            Assert.All(all.Where(static one => !one.IsDead), one => Assert.All(all.Where(other => other != one && !other.IsDead), other =>
                Assert.True(one.Distance(other) >= one.Radius + other.Radius, $"{when} {one.Name.En} and {other.Name.En} are {one.Distance(other)} apart")));
        }
    }

    [Fact]
    public async Task A_companion_who_leads_strikes_too_and_none_fights_on_when_the_leader_is_far_away()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient tobin = await world.LogIn("tobin");
        await tobin.Enter("Tobin");
        Character me = world.Characters.Single();
        Traveller[] companions = [.. me.Zone.All.OfType<Traveller>().Take(2)];
        Monster beast = me.Zone.All.OfType<Monster>().MinBy(static one => one.MostHp)!;
        lock (world.Gate)
        {
            (beast.Hp, beast.MostHp) = (1_000_000, 1_000_000);
            Assert.True(Party.Join(companions[0], me));
            companions[0].At(new(beast.Position + new Vector3(200, 0, 0), 0));
            me.At(new(beast.Position + new Vector3(80, 0, 0), 270)); // in the way
            beast.Hurt(companions[0], 1);
        }
        world.Advance(TimeSpan.FromSeconds(10));
        Assert.True(companions[0].Rest > 0 && companions[0].Distance(me) > 2 * me.Radius, $"{companions[0].Position - me.Position}");

        lock (world.Gate)
        {
            Party.Of(me)!.Remove(companions[0]);
            Assert.True(Party.Join(me, companions[1]));
            companions[1].At(new(beast.Position + new Vector3(90, 0, 0), 0));
            beast.Hurt(companions[1], 1000);
            me.At(new(beast.Position + new Vector3(0, 0, -850), 0));
        }
        world.Advance(TimeSpan.FromSeconds(10));
        Assert.True(companions[1].Distance(me) < 300);
    }

    [Fact]
    public async Task A_player_hears_of_a_members_fight_when_it_begins_and_sees_who_is_out_of_reach()
    {
        const int memberAt = 36, memberSize = 2336, outOfReach = 218, x = 120;
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient tobin = await world.LogIn("tobin"), mira = await world.LogIn("mira");
        await tobin.Enter("Tobin");
        int miraId = await mira.Enter("Mira");
        Character other = world.Characters.First(one => one.Id == miraId);
        Monster[] beasts = [.. other.Zone.All.OfType<Monster>().Take(2)];
        lock (world.Gate)
        {
            Party.Join(world.Characters.First(one => one != other), other);
            other.Target = beasts[0]; // only looks at it
        }
        world.Advance(TimeSpan.FromSeconds(0.3));
        lock (world.Gate)
        {
            (other.Target, other.Fights) = (beasts[1], true);
        }
        world.Advance(TimeSpan.FromSeconds(0.3));
        Assert.Contains($"targetId={beasts[1].Id}", Encoding.UTF8.GetString(await tobin.Expect(SV_INSTRUCTION_INFO_NOTIFY)));

        Assert.Equal((0, true), await Seen());
        lock (world.Gate)
        {
            other.Zone.Remove(other);
            world.Zones[1].Add(other);
        }
        Assert.Equal((1, false), await Seen());

        async Task<(int OutOfReach, bool HasPlace)> Seen()
        {
            world.Advance(TimeSpan.FromSeconds(1));
            byte[] member = RoadSteps.Expand(await tobin.Expect(SV_PARTY_STATUS_NOTIFY10))[(memberAt + memberSize)..];
            return (member[outOfReach], RoadSteps.Number(member, x) != 0);
        }
    }

    [Fact]
    public async Task Players_who_arrive_or_wake_at_one_place_stand_side_by_side()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient tobin = await world.LogIn("tobin"), mira = await world.LogIn("mira"), third = await world.LogIn("third");
        await tobin.Enter("Tobin");
        await mira.Enter("Mira");
        await third.Enter("Third");
        Character[] all = [.. world.Characters];
        AllHaveRoom();
        lock (world.Gate)
        {
            Array.ForEach(all, static one => one.At(new(new(7000, 0, 7000), 90)));
            Array.ForEach(all, Revival.AtHome);
        }
        AllHaveRoom();

        void AllHaveRoom() => Assert.All(all, one => Assert.All(all.Where(other => other != one), other =>
            Assert.InRange(one.Distance(other), 2 * one.Radius, 4 * 50)));
    }

    [Fact]
    public async Task Who_is_invited_from_another_zone_comes_along_and_goes_home_again()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient tobin = await world.LogIn("tobin");
        await tobin.Enter("Tobin");
        Character me = world.Characters.Single();
        Traveller friend = world.Zones[1].All.OfType<Traveller>().First();
        lock (world.Gate)
        {
            me.SetLevel(Character.HighestLevel);
        }
        await Act(tobin, Invite, friend.Id);
        Assert.Contains($"invited {friend.Name.En}", await Line(tobin));
        world.Advance(TimeSpan.FromSeconds(2));
        Assert.Equal((me.Zone, me.MostMp), (friend.Zone, Character.Like(friend).Mp));
        lock (world.Gate)
        {
            Party.Of(me)!.Remove(friend);
        }
        Assert.Equal(world.Zones[1], friend.Zone);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Nobody_waits_for_a_character_that_is_deleted(bool withItsAccount)
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient tobin = await world.LogIn("tobin");
        int id = await tobin.Enter("Tobin");
        Character me = world.Characters.Single();
        Traveller friend = world.Zones[1].All.OfType<Traveller>().First(), recruit = me.Zone.All.OfType<Traveller>().First();
        Recruitments recruitments = world.Feature<Recruitments>();
        lock (world.Gate)
        {
            Assert.True(Party.Join(me, friend));
            recruitments.Join(recruitments.Begin(me, new(RecruitKind.Zone, world.Zones[1].Id, 1, 60, 0)), recruit);
        }
        if (withItsAccount)
        {
            world.Delete(new Account("tobin", ""));
        }
        else
        {
            await tobin.Send(CL_CHARACTER_DELETE_REQUEST, to => to.I32(id));
            await tobin.Expect(SV_CHARACTER_DELETE_RESULT);
        }
        Assert.Equal((null, world.Zones[1], null), (Party.Of(friend), friend.Zone, recruitments.Of(recruit)));
    }

    /// <summary>The next one of the game in the player's log.</summary>
    private static async Task<string> Line(GameClient client) => Encoding.UTF8.GetString(await client.Expect(SV_ALLWAYSMESSAGE_NOTIFY));

    private static Task Act(GameClient client, int action, int target, int group = Company) => client.Send(CL_ACTION_COMMAND_NOTIFY, to =>
        to.I32(group).I32(action).I32(0).I32(Being.Players).I32(target).Bytes(new byte[12 + 2 + 28 + 10 + 4]));

    private static async Task Until(Func<bool> done)
    {
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(TestContext.Current.CancellationToken);
        limit.CancelAfter(TimeSpan.FromSeconds(20));
        while (!done())
        {
            await Task.Delay(1, limit.Token);
        }
    }

    private static string Numbers(byte[] body) => string.Join(' ', Enumerable.Range(0, body.Length / 4).Select(i => RoadSteps.Number(body, 4 * i)));
}
