namespace Server;

/// <summary>One third of a title: a row of "titles.csv". A character owns it once its deeds are done.</summary>
/// <param name="Category">0 left, 1 centre, 2 right. Ids are unique within one.</param>
public sealed record TitlePart(int Id, int Category, Words Name, Words About, Deed[] Deeds) : IEntry<TitlePart, string>
{
    public const int Categories = 3;

    private static readonly string[] s_categories = ["left", "centre", "right"];

    /// <summary>The first of each category is no word at all.</summary>
    public static IReadOnlyList<TitlePart> All { get; } =
    [
        .. Enumerable.Range(0, Categories).Select(static category => new TitlePart(0, category, "", "", [])),
        .. Table.Read("titles", static row => new TitlePart(
            row.Number("id"),
            Array.IndexOf(s_categories, row.Text("part")) is >= 0 and var category ? category : throw row.Bad("part", "is none"),
            row.Words("name"),
            row.Words("about"),
            Deed.Read(row, "deeds"))),
    ];

    string IEntry<TitlePart, string>.Id => $"{s_categories[Category]} {Id}";

    public bool IsOwnedBy(Character character) => Array.TrueForAll(Deeds, deed => deed.IsDoneBy(character));
}
