namespace Server;

/// <summary>Where a character has been.</summary>
public sealed class Explored
{
    /// <summary>For each zone that it has entered, by its key: the blocks of the map whose fog has lifted.</summary>
    public Dictionary<string, HashSet<int>> Blocks { get; } = [];
}
