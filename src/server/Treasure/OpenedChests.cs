namespace Server;

/// <summary>The chests that a character has emptied.</summary>
public sealed class OpenedChests
{
    public HashSet<int> Ids { get; } = [];

    /// <summary>Those that were empty when the character came into its zone: its player does not see them any more.</summary>
    [NotKept]
    public HashSet<int> Gone { get; } = [];

    /// <summary>Those whose player has seen the treasure, and sees an empty chest from then on.</summary>
    [NotKept]
    public HashSet<int> Bare { get; } = [];
}
