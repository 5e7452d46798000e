namespace Server;

/// <summary>The title that a character wears.</summary>
public sealed class WornTitle
{
    /// <summary>One of each category.</summary>
    public TitlePart[] Parts { get; } = [.. TitlePart.All.Where(static part => part.Id == 0)];

    /// <summary>Parts that the player has been told of.</summary>
    public HashSet<TitlePart> Known { get; } = [.. TitlePart.All.Where(static part => part.Deeds.Length == 0)];

    /// <summary>English puts spaces between the words.</summary>
    public Words Text => new(
        string.Concat(Parts.Select(static part => part.Name.Ja)),
        string.Join(' ', Parts.Select(static part => part.Name.En).Where(static word => word.Length > 0)),
        string.Concat(Parts.Select(static part => part.Name.Tw)));
}
