namespace Server;

/// <summary>What a character has done today, for the menu and for the summary at the log-out.</summary>
public sealed class DayRecord
{
    private int _day;

    public int Kills { get; set; }

    /// <summary>Found, or received for quests. What was bought does not count.</summary>
    public int Items { get; set; }

    /// <summary>It begins anew with each day of the world.</summary>
    public static DayRecord Of(Character me)
    {
        DayRecord record = me.State<DayRecord>();
        int today = me.Zone.World.DayOf(me.Roster);
        if (record._day != today)
        {
            (record._day, record.Kills, record.Items) = (today, 0, 0);
        }
        return record;
    }
}
