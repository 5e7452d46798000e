/*
 * Checks the static tables of deeds against a started world, then has one character earn, claim
 * and wear what they promise. Deeds are counted directly on the server under world.Gate, while
 * rewards and titles are asked for through the client, so the answers come from the real request
 * handlers. Both of those handlers are wrapped in local functions that return just the result
 * code.
 */
using Server;
using Wire;
using Xunit;
using static Wire.ProtocolIds;

namespace ServerTests;

/// <summary>Achievements, titles, the book and collections: all can be earned, and each reward comes once.</summary>
public sealed class RecordsTests
{
    [Fact]
    public async Task Everything_that_is_asked_for_exists_in_the_world()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        Being[] all = [.. world.Zones.SelectMany(static zone => zone.All)];
        // Gathers the deeds of four tables into one array, so that one rule for each kind covers
        // them all.
        Deed[] deeds = [.. Achievement.All.Select(static one => one.Deed), .. TitlePart.All.SelectMany(static part => part.Deeds),
            .. BookPage.All.SelectMany(static page => page.Proofs), .. Piece.All.SelectMany(static piece => piece.Deeds)];
        // Each kind looks up its Key where such a thing lives: beasts, villagers and chests among
        // the beings, drops among the monster kinds. The remaining kinds have no key to look up
        // and are held to the highest level by their Count.
        Assert.All(deeds, deed => Assert.True(deed.Kind switch
        {
            DeedKind.Hunt => deed.Key == Deeds.AnyMonster || all.OfType<Monster>().Any(beast => beast.Kind.Key == deed.Key),
            DeedKind.Talk => all.OfType<Villager>().Any(villager => villager.Key == deed.Key),
            DeedKind.Visit => world.Zones.Any(zone => zone.Key == deed.Key),
            DeedKind.Chest => all.OfType<TreasureChest>().Any(chest => $"{chest.Id}" == deed.Key),
            DeedKind.Quest => Quest.All.Any(quest => $"{quest.Id}" == deed.Key),
            DeedKind.Find => MonsterKind.All.Any(kind => Drops.Leaves(kind, Catalogue.Find(int.Parse(deed.Key)))),
            _ => deed.Count <= Character.HighestLevel,
        }, $"Nobody can do {deed}."));
        Assert.All(Piece.All, static piece => Assert.NotNull(Packages.Look($"{Piece.PictureFolder}{piece.Id}")));
        Assert.All(BookPage.All, static page => Assert.Contains(Book.Chapters, chapter => chapter.Pages.Contains(page)));
    }

    [Fact]
    public async Task Deeds_earn_rewards_and_words_for_a_title_once()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient client = await world.LogIn();
        await client.EnterZone(await client.Create("Mira"));
        await client.Expect(SV_ONMAP_BLOCK_END);
        Character me = world.Characters.Single();
        Achievement feathers = Achievement.Find(1);
        // Counts the reward item beforehand, because the character may already own some.
        int berries = Count();
        Assert.Equal(-2, await Reward());
        lock (world.Gate)
        {
            Deeds.Count(me, DeedKind.Hunt, "puff", 3);
        }
        // A tuple is evaluated from left to right, so the first request earns the reward and the
        // second is refused with -2, the same code as for a deed not yet done.
        Assert.Equal((0, -2), (await Reward(), await Reward()));
        Assert.Equal(berries + 3, Count());

        Achievement exercise = Achievement.Find(11);
        lock (world.Gate)
        {
            Deeds.Count(me, DeedKind.Hunt, Deeds.AnyMonster, exercise.Deed.Count);
        }
        Assert.Equal((0, -2), (await Reward(exercise.Id), await Reward(exercise.Id)));
        lock (world.Gate)
        {
            world.SkipDay();
            world.Advance(TimeSpan.FromSeconds(1));
            // The exercise belongs to the day and starts over, while the feathers stay reached for
            // good.
            Assert.Equal((false, true), (Achievements.IsReached(me, exercise), Achievements.IsReached(me, feathers)));
            Deeds.Count(me, DeedKind.Hunt, Deeds.AnyMonster, exercise.Deed.Count);
        }
        // The exercise pays again on the new day, but the feathers, the default id, were paid once
        // and stay refused.
        Assert.Equal((0, -2), (await Reward(exercise.Id), await Reward()));

        lock (world.Gate)
        {
            for (int day = 0; day < 2; day++) // both are over before a reward is taken
            {
                world.SkipDay();
                world.Advance(TimeSpan.FromSeconds(1));
                Deeds.Count(me, DeedKind.Hunt, Deeds.AnyMonster, exercise.Deed.Count);
            }
            world.SkipDay();
            world.Advance(TimeSpan.FromSeconds(1));
        }
        // Two days were completed and then ended before a claim, so two rewards are waiting and
        // the third request finds nothing. The last SkipDay makes sure that neither of them is the
        // current day's.
        Assert.Equal((0, 0, -2), (await Reward(exercise.Id), await Reward(exercise.Id), await Reward(exercise.Id)));

        Assert.Equal(0, await Wear(left: 4, centre: 0, right: 0)); // not earned
        Assert.Equal(0, await Wear(left: 1, centre: 1, right: 1)); // too long
        Assert.Equal("", me.Title.En);
        // Unlike the reward, this answer uses 1 for success and 0 for refusal. Position 0 leaves a
        // part empty, and the two parts form the title in both languages.
        Assert.Equal(1, await Wear(left: 2, centre: 0, right: 1));
        Assert.Equal(("Fluffy Novice", "ふわふわ見習い"), (me.Title.En, me.Title.Ja));

        int Count() => me.Bag.CountOf(feathers.Reward.Items[0].Kind);

        async Task<int> Reward(int id = 1)
        {
            await client.Send(CL_ACHIEVEMENT_REWARD_REQUEST, to => to.I32(id));
            return new ByteReader(await client.Expect(SV_ACHIEVEMENT_REWARD_RESULT)).I32();
        }

        async Task<int> Wear(int left, int centre, int right)
        {
            await client.Send(CL_DESIGNATION_CHANGE_REQUEST, to => to.U16(left).U16(centre).U16(right));
            return new ByteReader(await client.Expect(SV_DESIGNATION_CHANGE_RESULT_NOTIFY)).U8();
        }
    }
}
