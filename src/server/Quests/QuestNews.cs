/*
 * Builds the messages that keep a client's view of its quests in step with the QuestLog. Nothing
 * is remembered here: the log, Quests and Tracking are read afresh for each message, so a caller
 * must change the log first. The character needs a Player, which it lacks after Meadow.Leave.
 * Changed, Progressed, Met and Finished bundle what one kind of event makes stale, and they all
 * end up in SendProgress, which fills the field display and adds the path to a followed quest.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>Tells a client about its quests.</summary>
internal static class QuestNews
{
    private const int AimReached = 0x5002, QuestDone = 0x5001;

    // States of a quest, in the note and on the road map
    private const int NotTaken = 0, Active = 1, Satisfied = 2, Locked = 0, Open = 1, OnTheWay = 2, Cleared = 3;

    // The reward of a chapter
    private const int NotEarned = 1, Claimable = 2, Claimed = 3;

    // Lines on the field display
    private const int AboutMonsters = 3, AboutQuest = 5, AboutTracked = 6;

    public static void Arrived(Character me)
    {
        SendTaken(me);
        SendList(me);
        SendRoadMap(me);
        SendProgress(me);
    }

    /// <summary>Quests were taken or given up, or can be taken now.</summary>
    public static void Changed(Character me)
    {
        SendTaken(me);
        SendRoadMap(me);
        Progressed(me);
    }

    /// <summary>People have other things to say, and the arrow may point elsewhere.</summary>
    public static void Progressed(Character me)
    {
        Talks.Tell(me);
        StatusImage.Send(me);
        SendProgress(me);
    }

    /// <summary>A line in the log, for a quest that the field display does not show.</summary>
    public static void Counted(Character me, Quest quest, Aim aim, int done)
    {
        const int progress = 2;
        if (quest != Quests.Next(me))
        {
            me.Player!.Send(SV_INSTRUCTION_INFO_NOTIFY, to => to
                .Number("kind", progress)
                .Text("line", $"{quest.Title.In(to.Language)}: {aim.In(to.Language, done)}")
                .Text("values", ""));
        }
    }

    /// <summary>
    /// The road map has no mark for a quest whose aims are met, so it is not sent again; the "met"
    /// flag in SendTaken does change.
    /// </summary>
    public static void Met(Character me, Quest quest)
    {
        SendTaken(me);
        Progressed(me);
        Notice(me, AimReached, quest);
    }

    /// <summary>
    /// The quest must already stand in Done, or the road map shows it as unfinished and the end of
    /// its chapter goes unnoticed.
    /// </summary>
    public static void Finished(Character me, Quest quest)
    {
        Changed(me);
        Notice(me, QuestDone, quest);
        me.Player!.Inform(QuestText.Finished(quest, me.Player.Language));
        // Chapter 0 is ruled out first, since First throws when no chapter has the id.
        bool endsChapter = quest.Chapter > 0 && Chapter.All.First(chapter => chapter.Id == quest.Chapter).Quests.All(me.State<QuestLog>().Done.Contains);
        me.Player!.Send(SV_QUEST_COMPLETE_NOTIFY, to => to.Number("quest", quest.Id).Flag("story", quest.Chapter > 0).Flag("ends its chapter", endsChapter));
    }

    /// <summary>All quests that the character has taken or can see; the client lists them in this order.</summary>
    public static void SendList(Character me)
    {
        QuestLog log = me.State<QuestLog>();
        Quest? followed = Quests.Next(me);
        // A taken quest passes both filters. Others drop out when they count once and are done, or
        // when the quest before them is not done; the level is not tested here. The quest from
        // Quests.Next comes first, then the taken ones. LINQ sorts are stable, so the rest keep
        // the order by Id that All has.
        Quest[] quests = [.. Quest.All.Where(quest => log.Taken.ContainsKey(quest) || !(quest.IsOnce && log.Done.Contains(quest)))
            .Where(quest => log.Taken.ContainsKey(quest) || quest.After == 0 || log.Done.Contains(Quest.Find(quest.After)))
            .OrderByDescending(quest => quest == followed).ThenByDescending(log.Taken.ContainsKey)];
        me.Player!.Send(SV_ADVENTURE_NOTE_QUEST_INFO_RESULT4, to => to
            .Number("quests", quests.Length)
            .Number("unused", 0)
            .Each("quest", quests, (entry, quest) => entry
                .Number("quest", quest.Id)
                .Text8("title", quest.Title)
                .Byte("state", !log.Taken.ContainsKey(quest) ? NotTaken : Quests.IsMet(me, quest) ? Satisfied : Active)
                .Flag("for parties", quest.IsForParties)
                .Byte("least level", quest.Level)
                .Byte("highest level", Character.HighestLevel)
                .Byte("needed level", quest.Level)
                .Text8("needed quest", "")
                .Text("details", QuestText.Of(me, quest, entry.Language))
                .Number("state flags", quest.Flags)
                .Flag("can begin", Quests.MayBegin(me, quest))
                .Number("flags", 0)));
    }

    public static void SendDone(Character me)
    {
        List<Quest> done = me.State<QuestLog>().Done;
        const int completed = 2;
        // Bit 2 is added to the flags on the way out: a story quest with 1 | 8 = 9 is sent as 11.
        me.Player!.Send(SV_FINISHEDQUEST_NOTIFY2, to => to
            .Short("quests", done.Count)
            .Each("quest", done, static (entry, quest) => entry
                .Number("quest", quest.Id)
                .Text8("title", quest.Title)
                .Number("state flags", quest.Flags | completed)
                .Short("unused", 0)
                .Short("unused", 0)));
    }

    /// <param name="works">False when the player asked for a quest that is not open to them.</param>
    public static void SendTracking(Character me, bool works)
    {
        const int impossible = 100;
        Quest? quest = me.State<QuestLog>().Tracked;
        Tracking way = quest is null ? default : Tracking.Of(me, quest);
        // A refusal changes the result alone; the other fields still tell of the quest that is
        // tracked. With none tracked, the ids go out as 0 and the title is empty.
        me.Player!.Send(SV_TRACKING_QUEST_RESULT, to => to
            .Number("result", works ? way.Result : impossible)
            .Number("quest", quest?.Id ?? 0)
            .Number("group", way.Target?.Group ?? 0)
            .Number("being", way.Target?.Id ?? 0)
            .Number("x", (int)way.Place.Position.X)
            .Number("z", (int)way.Place.Position.Z)
            .Text16("title", quest?.Title ?? ""));
        StatusImage.Send(me);
        SendProgress(me);
    }

    /// <summary>The client opens the last chapter that it is told of, so it hears of one when the reward of the one before has been fetched.</summary>
    public static void SendRoadMap(Character me)
    {
        QuestLog log = me.State<QuestLog>();
        // TakeWhile ends at the first chapter whose predecessor has an unfetched reward. With
        // chapters 1 to 4 and the rewards of 1 and 2 fetched, the client hears of 1, 2 and 3.
        Chapter[] reached = [.. Chapter.All.TakeWhile((_, index) => index == 0 || log.Rewarded.Contains(Chapter.All[index - 1].Id))];
        me.Player!.Send(SV_QUEST_ROADMAP_NOTIFY, to => to
            .Number("version", 1)
            .List("chapters", reached, (entry, chapter) => entry
                .Number("chapter", chapter.Id)
                .Text16("before its name", chapter.Before)
                .Text16("name", chapter.Name)
                .Byte("reward", log.Rewarded.Contains(chapter.Id) ? Claimed : chapter.Quests.All(log.Done.Contains) ? Claimable : NotEarned)
                .Short("background", 0)
                .Each("eye", chapter.Eye, static (part, number) => part.Number("place", number))
                .Each("turn", chapter.Turn, static (part, number) => part.Number("degrees", number))
                .List("quests", [.. chapter.Quests], (part, quest) => WriteMarker(part, me, quest)))
            .Number("next quest", 0));
    }

    private static void WriteMarker(MessageWriter to, Character me, Quest quest)
    {
        const int money = 0, equipment = 1, things = 2;
        QuestLog log = me.State<QuestLog>();
        // Money stands first even when Korb is 0. The gifts then add their kinds once, in the
        // order of the gifts: two things to wear and one that cannot be worn make [0, 1, 2].
        int[] prizes = [money, .. quest.Reward.Items.Select(static gift => gift.Kind.Wear is null ? things : equipment).Distinct()];
        // "follows" names a predecessor only within the same chapter; one from another chapter
        // goes out as 0, like none. For "status", Done is tested before Taken, so a quest that
        // stands in both shows as Cleared.
        to.Number("quest", quest.Id)
            .Number("follows", quest.After != 0 && Quest.Find(quest.After).Chapter == quest.Chapter ? quest.After : 0)
            .Byte("status", log.Done.Contains(quest) ? Cleared : log.Taken.ContainsKey(quest) ? OnTheWay : Quests.MayBegin(me, quest) ? Open : Locked)
            .Number("x", quest.Place.X)
            .Number("y", quest.Place.Y)
            .Byte("prizes", prizes.Length)
            .Each("prize", prizes, static (part, prize) => part.Short("kind", prize))
            .Number("boss", quest.IsBoss ? 1 : 0)
            .Text8("title", quest.Title);
    }

    private static void SendTaken(Character me)
    {
        // The whole list goes out, so a quest that was given up is simply missing from it.
        Quest[] taken = [.. me.State<QuestLog>().Taken.Keys];
        me.Player!.Send(SV_ACTIVEQUEST_NOTIFY, to => to
            .Short("quests", taken.Length)
            .Flag("only changes", false)
            .Each("quest", taken, (entry, quest) => entry
                .Number("quest", quest.Id)
                .Text8("title", quest.Title)
                .Flag("met", Quests.IsMet(me, quest))
                .Number("state flags", quest.Flags)));
    }

    /// <summary>The client finds its own way around walls, so the two ends do.</summary>
    private static void SendPath(Character me, Quest tracked)
    {
        Tracking way = Tracking.Of(me, tracked);
        // A default place means that there is nowhere to lead to; without this test the path would
        // run to the point 0, 0.
        if (way.Place != default)
        {
            System.Numerics.Vector3[] points = [me.Position, way.Place.Position];
            me.Player!.Send(SV_TRACKING_QUEST_NAVI_PATH_NOTIFY, to => to
                .Number("quest", tracked.Id)
                .Number("unused", 0)
                .List("points", points, static (entry, point) => entry.Number("x", (int)point.X).Number("z", (int)point.Z)));
        }
    }

    private static void SendProgress(Character me)
    {
        // A tower climb takes over the display: quest 0, one line and no path, whatever the player
        // tracks.
        if (TowerClimb.Of(me) is { } climb)
        {
            me.Player!.Send(SV_TRACKING_QUEST_PROGRESS_INFO_NOTIFY, to => to
                .Number("quest", 0)
                .Short("lines", 1)
                .Text8("line", climb.AimIn(to.Language))
                .Text8("heading", climb.TitleIn(to.Language))
                .Byte("kind", AboutMonsters));
            return;
        }
        // Next gives the quest to show, Followed the one to lead to. When only Next has one, it
        // goes out as AboutQuest and no path is sent. When Next has none, there are no lines, the
        // heading is empty and the kind is 0.
        Quest? quest = Quests.Next(me), tracked = Quests.Followed(me);
        me.Player!.Send(SV_TRACKING_QUEST_PROGRESS_INFO_NOTIFY, to =>
        {
            string[] lines = quest is null ? [] : [QuestText.NextStep(me, quest, to.Language)];
            to.Number("quest", quest?.Id ?? 0)
                .Short("lines", lines.Length)
                .Each("line", lines, static (entry, line) => entry.Text8("line", line))
                .Text8("heading", quest?.Title ?? "")
                .Byte("kind", quest is null ? 0 : tracked is null ? AboutQuest : AboutTracked);
        });
        if (tracked is not null)
        {
            SendPath(me, tracked);
        }
    }

    /// <summary>
    /// The id is written with Long here but with Number in the other messages, so this must not be
    /// made to match them.
    /// </summary>
    private static void Notice(Character me, int notice, Quest quest) => me.Player!.Send(SV_NOTICE_EVENT_NOTIFY, to => to
        .Number("event", notice)
        .Long("quest", quest.Id)
        .Text16("values", ""));
}
