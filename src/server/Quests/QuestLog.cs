namespace Server;

/// <summary>What a character has taken on, and what it has done.</summary>
public sealed class QuestLog
{
    /// <summary>How often each aim has been met, by the quest. What is to be brought is counted in the bag; here stands what the player was told.</summary>
    public Dictionary<Quest, int[]> Taken { get; } = [];

    /// <summary>In this order; a quest that can be repeated stands there once.</summary>
    public List<Quest> Done { get; } = [];

    /// <summary>The quest that the player wants to be led to; null leaves it to <see cref="Quests.Followed"/>.</summary>
    public Quest? Tracked { get; set; }

    /// <summary>The player has switched the arrow off. It comes back when the next quest begins or ends.</summary>
    public bool HidesArrow { get; set; }

    /// <summary>Chapters whose reward was fetched.</summary>
    public HashSet<int> Rewarded { get; } = [];

    /// <summary>The player has been told that the quest can be reported.</summary>
    public HashSet<Quest> Announced { get; } = [];
}
