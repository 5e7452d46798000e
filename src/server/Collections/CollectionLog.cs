namespace Server;

/// <summary>What a character has collected.</summary>
public sealed class CollectionLog
{
    public HashSet<Piece> Found { get; } = [];

    /// <summary>Those whose reward was taken.</summary>
    public HashSet<Collection> Rewarded { get; } = [];
}
