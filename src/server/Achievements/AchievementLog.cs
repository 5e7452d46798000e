namespace Server;

/// <summary>How a character stands with its achievements.</summary>
public sealed class AchievementLog
{
    /// <summary>Reached; the player has been told.</summary>
    public HashSet<Achievement> Reached { get; } = [];

    public HashSet<Achievement> Rewarded { get; } = [];
}
