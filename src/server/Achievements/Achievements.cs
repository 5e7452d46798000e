using static Wire.ProtocolIds;

namespace Server;

/// <summary>Tells players how far their achievements are.</summary>
public sealed class Achievements : IFeature
{
    private const int ReachedNotice = 0xB000;

    // States of an achievement
    private const int Active = 1, Reached = 2, Finished = 3;

    /// <returns>How far the character is; never more than the goal.</returns>
    public static int Progress(Character me, Achievement one) =>
        Math.Min(one.Deed.Count, one.Deed.AllOf(me) - me.State<AchievementLog>().Before.GetValueOrDefault(one));

    public static bool IsReached(Character me, Achievement one) => Progress(me, one) == one.Deed.Count;

    /// <summary>The player can take a reward. That for a day stays when the day is over.</summary>
    public static bool HasReward(Character me, Achievement one) => me.State<AchievementLog>().Late.GetValueOrDefault(one) > 0 || HasNewReward(me, one);

    public static void SendList(Character me)
    {
        AchievementLog log = me.State<AchievementLog>();
        me.Player!.Send(SV_ACHIEVEMENT_LIST_NOTIFY, to => to
            .Short("count", Achievement.All.Count)
            .Each("achievement", Achievement.All, (entry, one) => entry
                .Number("id", one.Id)
                .Text("title", one.Title)
                .Number("category", one.Category)
                .Text("about", one.About)
                .Text("hint", one.Hint)
                .Short("items", one.Reward.Listed.Length)
                .Each("item", one.Reward.Listed, static (part, item) => part.Text("name", item.Name).Short("count", item.Count))
                .Short("points", one.Points)
                .Byte("state", HasReward(me, one) ? Reached : log.Rewarded.Contains(one) ? Finished : Active)
                .Short("goal", one.Deed.Count)
                .Short("done", HasReward(me, one) ? one.Deed.Count : Progress(me, one))));
    }

    public void Entered(Character character)
    {
        BeginDay(character);
        SendList(character);
    }

    public void Step(LocalWorld world, float seconds)
    {
        foreach (Character character in world.Characters)
        {
            if (BeginDay(character))
            {
                SendList(character);
            }
        }
    }

    public void Did(Character character)
    {
        HashSet<Achievement> reached = character.State<AchievementLog>().Reached;
        foreach (Achievement one in Achievement.All.Where(one => IsReached(character, one) && reached.Add(one)))
        {
            character.Player!.Send(SV_NOTICE_EVENT_NOTIFY, to => to.Number("event", ReachedNotice).Long("achievement", one.Id).Text16("title", one.Title));
        }
        SendList(character);
    }

    private static bool HasNewReward(Character me, Achievement one) => IsReached(me, one) && !me.State<AchievementLog>().Rewarded.Contains(one);

    /// <returns>False when that was done today.</returns>
    private bool BeginDay(Character me)
    {
        AchievementLog log = me.State<AchievementLog>();
        int today = me.Zone.World.DayOf(me.Roster);
        if (log.Day == today)
        {
            return false;
        }
        log.Day = today;
        foreach (Achievement one in Achievement.All.Where(static one => one.IsDaily))
        {
            if (HasNewReward(me, one))
            {
                log.Late[one] = log.Late.GetValueOrDefault(one) + 1;
            }
            log.Before[one] = one.Deed.AllOf(me);
            log.Reached.Remove(one);
            log.Rewarded.Remove(one);
        }
        return true;
    }
}
