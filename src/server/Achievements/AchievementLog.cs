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
}
