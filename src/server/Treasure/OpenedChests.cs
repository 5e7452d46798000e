namespace Server;

/// <summary>The chests that a character has emptied.</summary>
public sealed class OpenedChests
{
    public HashSet<int> Ids { get; } = [];
}
