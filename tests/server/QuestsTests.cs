/*
 * Checks the quest data and the quest rules against a LocalWorld whose time moves only when a test
 * advances it. The tests that need a player log in, create Mira and wait for SV_ONMAP_BLOCK_END
 * before they look up her Character. Direct changes to server state are made while holding
 * world.Gate. Since C# allows no await inside a lock, the helpers change and advance the world
 * under the gate and read the client's answer after releasing it. One test needs no world and only
 * sums up rewards from the static tables.
 */
using System.Text;
using Server;
using Wire;
using Xunit;
using static Wire.ProtocolIds;

namespace ServerTests;

public sealed class QuestsTests
{
    /// <summary>
    /// Plays the story by doing only what Tracking points at, one action for each turn of the loop.
    /// A gap in the chain, such as a level the story does not supply or a step without a target,
    /// shows up as a quest that is missing or outside the story.
    /// </summary>
    [Fact]
    public async Task The_arrow_leads_a_new_player_through_the_story_and_no_level_is_missing_on_the_way()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient client = await world.LogIn();
        await client.EnterZone(await client.Create("Mira"));
        await client.Expect(SV_ONMAP_BLOCK_END);
        lock (world.Gate)
        {
            Character me = world.Characters.Single();
            // Chapter 0 marks quests outside the story; the third test goes through those.
            Quest[] story = [.. Quest.All.Where(static quest => quest.Chapter > 0)];
            // The loop ends once the story quests are all in Done. The limit of 400 steps turns an
            // arrow that leads in circles into a failed assertion instead of a test that never
            // ends.
            for (int steps = 0; story.Except(me.State<QuestLog>().Done).Any(); steps++)
            {
                Quest? quest = Quests.Followed(me);
                string step = quest is null ? "" : $"level {me.Level}, {me.Zone.Key}: {quest.Title.En}";
                // The pattern also fails on null, so past this line quest is known to be set and
                // to belong to the story.
                Assert.True(steps < 400 && quest is { Chapter: > 0 }, $"The story stops at {step}");
                Assert.True(!quest.IsForParties || quest.Level >= 9, $"{quest.Id} wants a party before the menu has it.");
                Tracking way = Tracking.Of(me, quest);
                // The target is worked out anew for each step, so a hunt for several beasts takes
                // several turns, one kill each.
                switch (way.Target)
                {
                    case Villager villager:
                        TalkTo(villager);
                        break;
                    // The kill is announced to the features directly, without a fight, so neither
                    // combat strength nor time plays a part here.
                    case Monster beast:
                        world.Raise(feature => feature.Killed(me, beast));
                        break;
                    default:
                        // When the target is neither villager nor monster, the way leads through a
                        // gate. It is recognised by standing exactly where the arrow points; First
                        // throws if no gate without a Sign does.
                        Gate gate = Gate.All.First(gate => gate.From == me.Zone.Key && gate.Sign is null && gate.In(me.Zone).Position == way.Place.Position);
                        // The character leaves the old zone before joining the new one, and
                        // Entered is raised by hand because no client asks for this move.
                        me.Zone.Remove(me);
                        world.Zones.First(zone => zone.Key == gate.To).Add(me);
                        world.Raise(feature => feature.Entered(me));
                        break;
                }
            }
            Assert.Equal("inn-after-203", Talks.GreetingOf(me, new Villager(1, "inn", "")));
            Assert.True(DayRecord.Of(me) is { Kills: > 20, Items: > 20 });

            void TalkTo(Villager villager)
            {
                // The talk is looked up before Talked is raised, because that event can fulfil a
                // talk aim and so change which talk the villager has next.
                TalkCommand first = TalkBook.OfWorld.Find(TalkBook.OfWorld.StartOf(Quests.TalkOf(me, villager)!)!.Value)!;
                world.Raise(feature => feature.Talked(me, villager));
                // Stands in for a client that clicks through the talk: of the commands found, only
                // taking a quest and reporting one have an effect here.
                foreach (TalkCommand command in TalkBook.OfWorld.From(first))
                {
                    if (command.Kind == TalkCommand.Quest)
                    {
                        Quests.Take(me, Quest.Find(command.Numbers[0]));
                    }
                    else if (command.Argument.StartsWith("report ", StringComparison.Ordinal))
                    {
                        // The word "report" is cut off and the rest becomes the arguments, so
                        // "report 104" runs the script with just "104".
                        new ReportScript().Run(me, command.Argument.Split(' ')[1..]);
                    }
                }
            }
        }
    }

    /// <summary>Guilds, room in the bag and outfits cost mini KX too, but less than another character.</summary>
    [Fact]
    public void Who_plays_the_story_earns_the_mini_KX_for_another_character()
    {
        // The last chapter's reward is left out of the sum, so the price has to be covered without
        // it.
        long earned = Chapter.All.SkipLast(1).Sum(static chapter => chapter.Reward.Kx) + Achievement.All.Sum(static one => one.Reward.Kx);
        Assert.True(earned >= BuySlot.Price, $"{earned} of {BuySlot.Price}");
    }

    /// <summary>
    /// Takes each quest outside the story from its giver to its reporter and checks on the way that
    /// the right talk is offered and exists in the talk book.
    /// </summary>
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
            // The highest level that a quest asks for opens them all, so a refusal further down
            // cannot come from the level.
            me.SetLevel(Quest.All.Max(static quest => quest.Level));
            Villager[] people = [.. world.Zones.SelectMany(static zone => zone.All).OfType<Villager>()];
            // Single throws when a key is missing or given to two villagers, so this also checks
            // that the people quests name are unique.
            Villager Find(string key) => people.Single(person => person.Key == key);
            foreach (Quest quest in Quest.All.Where(static quest => quest.Chapter == 0))
            {
                Says(quest.Giver, $"quest-{quest.Id}");
                Quests.Take(me, quest);
                // A report must be refused while aims are open; the count exempts a quest that has
                // none.
                Assert.False(Quests.Report(me, quest) && quest.Aims.Count > 0, $"{quest.Id} is done without its aims.");
                foreach (Aim aim in quest.Aims.Where(static aim => aim.Kind == AimKind.Talk))
                {
                    Says(aim.Key, $"quest-{quest.Id}-{aim.Key}");
                    world.Raise(feature => feature.Talked(me, Find(aim.Key)));
                }
                // Items are really put into the bag, since such aims are judged by what the
                // character carries.
                me.Belongings.Grant(new() { Items = [.. quest.Aims.Where(static aim => aim.Item is not null).Select(static aim => (aim.Item!, aim.Count))] });
                // The index is attached before filtering, because Taken holds one count for each
                // aim in the quest's own order. With a talk aim first and a hunt second, the hunt
                // must write to index 1, not 0.
                foreach ((Aim aim, int index) in quest.Aims.Select(static (aim, index) => (aim, index)).Where(static one => one.aim.Kind is AimKind.Hunt or AimKind.Visit))
                {
                    me.State<QuestLog>().Taken[quest][index] = aim.Count;
                }
                Says(quest.Reporter, $"quest-{quest.Id}-done");
                Assert.True(Quests.Report(me, quest), $"{quest.Id} cannot be reported.");
                // A quest for one time only is closed after the report, and a repeatable one can
                // be taken again at once.
                Assert.Equal(!quest.IsOnce, Quests.CanTake(me, quest));
            }

            // Checks both halves of a talk: the quest rules choose this key for the person, and
            // the talk book has a start for it.
            void Says(string person, string talk)
            {
                Assert.Equal(talk, Quests.TalkOf(me, Find(person)));
                Assert.NotNull(TalkBook.OfWorld.StartOf(talk));
            }
        }
    }

    [Fact]
    public async Task The_road_map_opens_the_next_chapter_with_the_reward_and_the_command_finishes_only_what_comes_before()
    {
        const int lastOfFirstChapter = 104, lastOfStory = 203;
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient client = await world.LogIn();
        await client.EnterZone(await client.Create("Mira"));
        await client.Expect(SV_ONMAP_BLOCK_END);
        Character me = world.Characters.Single();
        var command = new QuestChatCommand();
        QuestLog log = me.State<QuestLog>();

        // The first run finishes what comes before quest 104 and leaves 104 itself open. The
        // second run with the same number finishes it. Both maps still show one chapter, as the
        // next opens only with the claimed reward.
        Assert.Equal(1, await Chapters(() => command.Run(me, $"{lastOfFirstChapter}")));
        Assert.DoesNotContain(Quest.Find(lastOfFirstChapter), log.Done);
        Assert.Equal(1, await Chapters(() => command.Run(me, $"{lastOfFirstChapter}")));
        Assert.Contains(Quest.Find(lastOfFirstChapter), log.Done);
        await client.Send(CL_QUEST_CHAPTER_REWARD_REQUEST, static to => to.I32(1));
        // Nothing is changed here; time only has to move on so that the map with the second
        // chapter arrives.
        Assert.Equal(2, await Chapters(static () => { }));
        lock (world.Gate)
        {
            command.Run(me, $"{lastOfStory}");
        }
        Assert.DoesNotContain(Quest.Find(lastOfStory), log.Done);

        // Advancing the world by a tenth of a second makes it send the road map. The second number
        // in that message is the count of chapters; the first is read only to get past it.
        async Task<int> Chapters(Action change)
        {
            lock (world.Gate)
            {
                change();
                world.Advance(TimeSpan.FromSeconds(0.1));
            }
            var map = new ByteReader(await client.Expect(SV_QUEST_ROADMAP_NOTIFY));
            map.I32();
            return map.I32();
        }
    }

    [Fact]
    public async Task Feathers_count_while_they_are_in_the_bag_and_nobody_tracks_or_warps_for_what_is_not_open()
    {
        // The first three are quest and item ids, impossible is a result code, and the last two
        // are values sent in the warp command.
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
            me.State<QuestLog>().Tracked = quest;
        }
        // The bag holds 2, then 2 + 3 = 5, then 5 - 1 = 4 feathers. The last step shows that a
        // fulfilled aim opens again when a feather is spent.
        await Tells("2/5", () => me.Belongings.Grant(Goods.Of(Catalogue.Find(feather), 2)));
        await Tells("Report to", () => me.Belongings.Grant(Goods.Of(Catalogue.Find(feather), 3)));
        await Tells("4/5", () => me.Belongings.Spend(Goods.Of(Catalogue.Find(feather))));

        Assert.Equal((0, pillows), await Track(pillows));
        // The wolves quest is out of reach at the new character's level, so the answer carries the
        // code and 0 in place of the quest id.
        Assert.Equal((impossible, 0), await Track(wolves));
        Assert.Contains("Reach level 9", await Details(wolves));
        Assert.Equal(0, await WarpToGiver(pillows)); // it has no such way
        Assert.Equal(0, await WarpToGiver(wolves));
        lock (world.Gate)
        {
            me.SetLevel(10);
        }
        // The same request that was refused before succeeds now, and only the level has changed in
        // between.
        Assert.Equal(1, await WarpToGiver(wolves));
        Assert.DoesNotContain("Reach level", await Details(wolves));

        async Task<string> Details(int id)
        {
            await client.Send(CL_QUEST_DETAIL_REQUEST, to => to.I32(id).I32(0));
            return Encoding.UTF8.GetString(await client.Expect(SV_QUEST_DETAIL_RESULT));
        }

        async Task Tells(string progress, Func<bool> change)
        {
            lock (world.Gate)
            {
                Assert.True(change());
                world.Advance(TimeSpan.FromSeconds(1));
            }
            // Skips progress messages from earlier changes until the awaited text turns up. The
            // loop has no limit of its own, so a text that never comes ends only when Expect gives
            // up.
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
