namespace Server;

/// <summary>How often a character has led the way into towers today. Who comes along is not counted, as the leader pays.</summary>
public sealed class TowerVisits
{
    public const int Most = 5;

    /// <summary>The first challenge is free. The client lists each one up to the last number.</summary>
    public static readonly (int From, int To, long Fee)[] Fees = [(1, 1, 0), (2, 3, 50), (4, Most, 150)];

    private int _day;

    public int Count { get; set; }

    public long NextFee => Fees.Last(fee => fee.From <= Count + 1).Fee;

    /// <summary>They begin anew with each day of the world.</summary>
    public static TowerVisits Of(Character me)
    {
        TowerVisits visits = me.State<TowerVisits>();
        int today = me.Zone.World.DayOf(me.Roster);
        (visits._day, visits.Count) = (today, visits._day == today ? visits.Count : 0);
        return visits;
    }
}
