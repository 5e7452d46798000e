namespace Server;

/// <summary>How often a character has done each thing.</summary>
public sealed class DeedLog
{
    public Dictionary<(DeedKind Kind, string Key), int> Counts { get; } = [];
}
