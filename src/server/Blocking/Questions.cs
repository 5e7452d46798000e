namespace Server;

/// <summary>Who has asked a player something lately. Each question covers the field until it is answered, so nobody can ask without end.</summary>
[NotKept]
public sealed class Questions
{
    private const int Most = 3;
    private const double Seconds = 60;

    private readonly List<(string Account, double Time)> _asked = [];

    /// <summary>Counts as a question when it is allowed. Made-up players ask only when they are told to.</summary>
    /// <returns>False for an account that is blocked or has asked too often.</returns>
    public static bool MayAsk(Being by, Being target)
    {
        if (by is not Character || target is not Character)
        {
            return true;
        }
        double now = by.Zone.World.Time;
        List<(string Account, double Time)> asked = target.State<Questions>()._asked;
        asked.RemoveAll(one => one.Time < now - Seconds);
        bool may = !BlockedAccounts.Has(target, by) && asked.Count(one => one.Account == by.AccountId) < Most;
        if (may)
        {
            asked.Add((by.AccountId, now));
        }
        return may;
    }
}
