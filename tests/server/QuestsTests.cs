using Server;
using Xunit;

namespace ServerTests;

public sealed class QuestsTests
{
    [Fact]
    public async Task Everybody_has_words_for_their_quests_and_each_can_be_done()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient client = await world.LogIn();
        await client.EnterZone(await client.Create("Mira"));
        await client.Expect(Wire.ProtocolIds.SV_ONMAP_BLOCK_END);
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
}
