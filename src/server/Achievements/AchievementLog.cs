namespace Server;

/// <summary>How a character stands with its achievements.</summary>
public sealed class AchievementLog
{
    /// <summary>Reached; the player has been told.</summary>
    public HashSet<Achievement> Reached { get; } = [];

    public HashSet<Achievement> Rewarded { get; } = [];

    /// <summary>The day of the world for which the daily ones count.</summary>
    public int Day { get; set; }

    /// <summary>How often the deed of a daily one had been done when that day began.</summary>
    public Dictionary<Achievement, int> Before { get; } = [];

    /// <summary>How many rewards for earlier days the player has not taken yet, by the daily one.</summary>
    public Dictionary<Achievement, int> Late { get; } = [];

    /// <summary>A reward is taken: for an earlier day first.</summary>
    public void Take(Achievement one)
    {
        if (Late.GetValueOrDefault(one) is > 0 and var days)
        {
            Late[one] = days - 1;
        }
        else
        {
            Rewarded.Add(one);
        }
    }
}
