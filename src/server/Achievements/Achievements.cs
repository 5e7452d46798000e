using static Wire.ProtocolIds;

namespace Server;

/// <summary>Tells players how far their achievements are.</summary>
public sealed class Achievements : IFeature
{
    private const int ReachedNotice = 0xB000;

    // States of an achievement
    private const int Active = 1, Reached = 2, Finished = 3;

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
                .Short("items", one.Reward.Items.Length)
                .Each("item", one.Reward.Items, static (part, item) => part.Text("name", item.Kind.Name).Short("count", item.Count))
                .Short("points", one.Points)
                .Byte("state", log.Rewarded.Contains(one) ? Finished : one.Deed.IsDoneBy(me) ? Reached : Active)
                .Short("goal", one.Deed.Count)
                .Short("done", one.Deed.DoneBy(me))));
    }

    public void Entered(Character character) => SendList(character);

    public void Did(Character character)
    {
        HashSet<Achievement> reached = character.State<AchievementLog>().Reached;
        foreach (Achievement one in Achievement.All.Where(one => one.Deed.IsDoneBy(character) && reached.Add(one)))
        {
            character.Player!.Send(SV_NOTICE_EVENT_NOTIFY, to => to.Number("event", ReachedNotice).Long("achievement", one.Id).Text16("title", one.Title));
        }
        SendList(character);
    }
}
