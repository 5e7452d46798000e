namespace Server;

/// <summary>How far a character is with its books.</summary>
public sealed class BookLog
{
    /// <summary>The proofs of each page that its player has been told of, as bits.</summary>
    public Dictionary<BookPage, int> Told { get; } = [];

    /// <summary>Pages whose reward was taken.</summary>
    public HashSet<BookPage> Accepted { get; } = [];
}
