using System.Text;
using Server;
using Wire;
using Xunit;
using static Wire.ProtocolIds;

namespace ServerTests;

public sealed class QuestsTests
{
    [Fact]
    public async Task Everybody_has_words_for_their_quests_and_each_can_be_done()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient client = await world.LogIn();
        await client.EnterZone(await client.Create("Mira"));
        await client.Expect(SV_ONMAP_BLOCK_END);
        lock (world.Gate)
        {
            Character me = world.Characters.Single();
            me.SetLevel(Quest.All.Max(static quest => quest.Level));
            Villager[] people = [.. world.Zones.SelectMany(static zone => zone.All).OfType<Villager>()];
            Villager Find(string key) => people.Single(person => person.Key == key);
            foreach (Quest quest in Quest.All)
            {
                Says(quest.Giver, $"quest-{quest.Id}");
                Quests.Take(me, quest);
                Assert.False(Quests.Report(me, quest) && quest.Aims.Count > 0, $"{quest.Id} is done without its aims.");
                foreach (Aim aim in quest.Aims.Where(static aim => aim.Kind == AimKind.Talk))
                {
                    Says(aim.Key, $"quest-{quest.Id}-{aim.Key}");
                    world.Raise(feature => feature.Talked(me, Find(aim.Key)));
                }
                me.Belongings.Grant(new() { Items = [.. quest.Aims.Where(static aim => aim.Item is not null).Select(static aim => (aim.Item!, aim.Count))] });
                foreach ((Aim aim, int index) in quest.Aims.Select(static (aim, index) => (aim, index)).Where(static one => one.aim.Kind is AimKind.Hunt or AimKind.Visit))
                {
                    me.State<QuestLog>().Taken[quest][index] = aim.Count;
                }
                Says(quest.Reporter, $"quest-{quest.Id}-done");
                Assert.True(Quests.Report(me, quest), $"{quest.Id} cannot be reported.");
                Assert.Equal(!quest.IsOnce, Quests.CanTake(me, quest));
            }
            Assert.All(Chapter.All, chapter => Assert.NotEmpty(chapter.Quests));

            void Says(string person, string talk)
            {
                Assert.Equal(talk, Quests.TalkOf(me, Find(person)));
                Assert.NotNull(TalkBook.OfWorld.StartOf(talk));
            }
        }
    }

    [Fact]
    public async Task Feathers_count_while_they_are_in_the_bag_and_nobody_tracks_or_warps_for_what_is_not_open()
    {
        const int pillows = 301, wolves = 305, feather = 501, impossible = 100, warp = 3, toGiver = 1;
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient client = await world.LogIn();
        await client.EnterZone(await client.Create("Mira"));
        await client.Expect(SV_ONMAP_BLOCK_END);
        Character me = world.Characters.Single();
        Quest quest = Quest.Find(pillows);
        lock (world.Gate)
        {
            Quests.Take(me, quest);
        }
        await Tells("2/5", () => me.Belongings.Grant(Goods.Of(Catalogue.Find(feather), 2)));
        await Tells("Return to", () => me.Belongings.Grant(Goods.Of(Catalogue.Find(feather), 3)));
        await Tells("4/5", () => me.Belongings.Spend(Goods.Of(Catalogue.Find(feather))));

        Assert.Equal((0, pillows), await Track(pillows));
        Assert.Equal((impossible, 0), await Track(wolves));
        Assert.Equal(0, await WarpToGiver(pillows)); // it has no such way
        Assert.Equal(0, await WarpToGiver(wolves));
        lock (world.Gate)
        {
            me.SetLevel(10);
        }
        Assert.Equal(1, await WarpToGiver(wolves));

        async Task Tells(string progress, Func<bool> change)
        {
            lock (world.Gate)
            {
                Assert.True(change());
                world.Advance(TimeSpan.FromSeconds(1));
            }
            while (!Encoding.UTF8.GetString(await client.Expect(SV_TRACKING_QUEST_PROGRESS_INFO_NOTIFY)).Contains(progress))
            {
            }
        }

        async Task<(int Result, int Quest)> Track(int id)
        {
            await client.Send(CL_TRACKING_QUEST_REQUEST, to => to.I32(id));
            var answer = new ByteReader(await client.Expect(SV_TRACKING_QUEST_RESULT));
            return (answer.I32(), answer.I32());
        }

        async Task<int> WarpToGiver(int id)
        {
            await client.Send(CL_QUEST_COMMAND_NOTIFY, to => to.I32(warp).I32(id).I32(toGiver));
            return new ByteReader(await client.Expect(SV_QUEST_COMMAND_RESULT)).I32();
        }
    }
}
