namespace Server;

/// <summary>Gives quests, counts what is done for them, and rewards them. <see cref="QuestNews"/> tells the client.</summary>
public sealed class Quests : IFeature
{
    // Signs over the heads of people
    private const int StoryWaits = 1, QuestWaits = 2, GoesOn = 3, CanReport = 4;

    /// <returns>How far an aim is.</returns>
    public static int Count(Character me, Quest quest, int aim) =>
        quest.Aims[aim] is { Item: { } item } ? me.Bag.All.Where(held => held.Kind == item && !held.IsWorn && !held.IsLocked).Sum(static held => held.Count)
            : me.State<QuestLog>().Taken[quest][aim];

    public static bool CanTake(Character me, Quest quest)
    {
        QuestLog log = me.State<QuestLog>();
        return !log.Taken.ContainsKey(quest) && !(quest.IsOnce && log.Done.Contains(quest)) && MayBegin(me, quest);
    }

    /// <summary>The highest level of any class counts: a change of class takes nothing away.</summary>
    public static bool MayBegin(Character me, Quest quest) =>
        me.State<Jobs>().HighestLevel(me) >= quest.Level && (quest.After == 0 || me.State<QuestLog>().Done.Contains(Quest.Find(quest.After)));

    public static bool IsMet(Character me, Quest quest) =>
        me.State<QuestLog>().Taken.ContainsKey(quest) && Enumerable.Range(0, quest.Aims.Count).All(aim => Count(me, quest, aim) >= quest.Aims[aim].Count);

    /// <summary>The quest to which the arrow leads; null when the player wants none.</summary>
    public static Quest? Followed(Character me) => me.State<QuestLog>().HidesArrow ? null : Next(me);

    /// <summary>
    /// The quest on the field display: the one that the player has chosen, else the next of the story. While that waits for a level, and after its end,
    /// another one takes its place.
    /// </summary>
    public static Quest? Next(Character me)
    {
        QuestLog log = me.State<QuestLog>();
        return log.Tracked
            ?? Quest.All.FirstOrDefault(quest => quest.Chapter > 0 && (log.Taken.ContainsKey(quest) || CanTake(me, quest)))
            ?? log.Taken.Keys.MaxBy(static quest => quest.Level)
            ?? Quest.All.Where(quest => CanTake(me, quest)).MaxBy(static quest => quest.Level);
    }

    /// <summary>What a person has to say about quests now: reports come first, then new quests.</summary>
    /// <returns>The name of the talk; null when they talk of other things.</returns>
    public static string? TalkOf(Character me, Villager villager)
    {
        QuestLog log = me.State<QuestLog>();
        return log.Taken.Keys.FirstOrDefault(quest => quest.Reporter == villager.Key && IsMet(me, quest)) is { } met ? $"quest-{met.Id}-done"
            : log.Taken.Keys.FirstOrDefault(quest => MissingTalk(me, quest, villager) >= 0) is { } asked ? $"quest-{asked.Id}-{villager.Key}"
            : OfferOf(me, villager) is { } offered ? $"quest-{offered.Id}"
            : null;
    }

    /// <returns>The client's number of the sign over the person's head; 0 for none.</returns>
    public static int MarkOf(Character me, Villager villager)
    {
        IEnumerable<Quest> taken = me.State<QuestLog>().Taken.Keys;
        return taken.Any(quest => quest.Reporter == villager.Key && IsMet(me, quest)) ? CanReport
            : taken.Any(quest => MissingTalk(me, quest, villager) >= 0) ? StoryWaits
            : OfferOf(me, villager) is { } offered ? offered.Chapter > 0 ? StoryWaits : QuestWaits
            : taken.Any(quest => quest.Reporter == villager.Key) ? GoesOn
            : 0;
    }

    public static void Take(Character me, Quest quest)
    {
        if (CanTake(me, quest))
        {
            Begin(me, quest);
        }
    }

    /// <returns>False when the bag is too full for the reward, or the quest is not met.</returns>
    public static bool Report(Character me, Quest quest)
    {
        Goods price = new() { Items = [.. quest.Aims.Where(static aim => aim.Item is not null).Select(static aim => (aim.Item!, aim.Count))] };
        if (!IsMet(me, quest) || !me.Belongings.Exchange(price, quest.Reward))
        {
            return false;
        }
        QuestLog log = me.State<QuestLog>();
        Forget(log, quest);
        log.HidesArrow = false;
        log.Done.Remove(quest);
        log.Done.Add(quest);
        DayRecord.Of(me).Items += quest.Reward.Items.Sum(static gift => gift.Count);
        me.Learn(quest.Exp);
        QuestNews.Finished(me, quest);
        Deeds.Count(me, DeedKind.Quest, quest.Id);
        return true;
    }

    /// <returns>False for a quest that was not taken.</returns>
    public static bool GiveUp(Character me, Quest quest)
    {
        bool had = Forget(me.State<QuestLog>(), quest);
        QuestNews.Changed(me);
        return had;
    }

    public void Entered(Character character)
    {
        Advance(character, AimKind.Visit, character.Zone.Key);
        QuestNews.Arrived(character);
    }

    public void Killed(Being by, Being victim)
    {
        if (by is Character me && victim is Monster beast)
        {
            Advance(me, AimKind.Hunt, beast.Kind.Key);
        }
    }

    public void Talked(Character character, Villager villager) => Advance(character, AimKind.Talk, villager.Key);

    public void LevelChanged(Character character)
    {
        if (character.Player is not null)
        {
            QuestNews.Changed(character);
        }
    }

    /// <summary>Things that come into the bag or leave it count at once.</summary>
    public void Step(LocalWorld world, float seconds)
    {
        foreach (Character me in world.Characters)
        {
            QuestLog log = me.State<QuestLog>();
            bool counted = false;
            foreach ((Quest quest, int[] told) in log.Taken)
            {
                for (int i = 0; i < told.Length; i++)
                {
                    if (quest.Aims[i].Item is not null && Math.Min(Count(me, quest, i), quest.Aims[i].Count) is var now && told[i] != now)
                    {
                        told[i] = now;
                        counted = true;
                    }
                }
                if (!IsMet(me, quest))
                {
                    log.Announced.Remove(quest);
                }
                else if (log.Announced.Add(quest))
                {
                    QuestNews.Met(me, quest);
                    Talks.Start(me, $"quest-{quest.Id}-met"); // few have one
                }
            }
            if (counted)
            {
                QuestNews.Changed(me);
            }
        }
    }

    /// <summary>Whatever it needs.</summary>
    internal static void Begin(Character me, Quest quest)
    {
        QuestLog log = me.State<QuestLog>();
        log.Taken[quest] = new int[quest.Aims.Count];
        log.HidesArrow = false;
        QuestNews.Changed(me);
    }

    /// <returns>False for a quest that was not taken.</returns>
    internal static bool Forget(QuestLog log, Quest quest)
    {
        log.Tracked = log.Tracked == quest ? null : log.Tracked;
        log.Announced.Remove(quest);
        return log.Taken.Remove(quest);
    }

    /// <summary>The story comes first.</summary>
    private static Quest? OfferOf(Character me, Villager villager) =>
        Quest.All.Where(quest => quest.Giver == villager.Key && CanTake(me, quest)).MinBy(static quest => quest.Chapter == 0);

    private static int MissingTalk(Character me, Quest quest, Villager villager) =>
        quest.Aims.FindIndex(aim => aim.Kind == AimKind.Talk && aim.Key == villager.Key) is >= 0 and var aim && Count(me, quest, aim) == 0 ? aim : -1;

    private static void Advance(Character me, AimKind kind, string key)
    {
        bool counted = false;
        foreach ((Quest quest, int[] counts) in me.State<QuestLog>().Taken)
        {
            for (int i = 0; i < counts.Length; i++)
            {
                if (quest.Aims[i].Kind == kind && quest.Aims[i].Key == key && counts[i] < quest.Aims[i].Count)
                {
                    counts[i]++;
                    counted = true;
                    if (me.Player is not null)
                    {
                        QuestNews.Counted(me, quest, quest.Aims[i], counts[i]);
                    }
                }
            }
        }
        if (counted && me.Player is not null)
        {
            QuestNews.Progressed(me);
        }
    }
}
