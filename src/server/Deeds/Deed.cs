namespace Server;

/// <summary>Something to do so and so often: for an achievement, a title, a page of the book or a piece of a collection.</summary>
/// <param name="Key">A monster, an item, a person, a zone: whatever the kind asks for.</param>
public sealed record Deed(DeedKind Kind, string Key, int Count)
{
    /// <summary>Entries as "hunt puff 5", "quest 101" or "level 10", parted by "|". All of them are to be done.</summary>
    public static Deed[] Read(Row row, string column) => [.. row.List(column).Select(entry => Parse(entry) ?? throw row.Bad(column, $"has \"{entry}\", which nobody can do"))];

    /// <returns>Null when the words name nothing that is counted.</returns>
    public static Deed? Parse(string words) => words.Split(' ') switch
    {
        [var level, var count] when Kinds(level) == DeedKind.Level && Number(count) is { } most => new(DeedKind.Level, "", most),
        [var kind, var key] when Kinds(kind) is { } one and not DeedKind.Level => new(one, key, 1),
        [var kind, var key, var count] when Kinds(kind) is { } one and not DeedKind.Level && Number(count) is { } often => new(one, key, often),
        _ => null,
    };

    /// <returns>Never more than <see cref="Count"/>.</returns>
    public int DoneBy(Character character) => Math.Min(Count, AllOf(character));

    /// <returns>How often the character has done it so far.</returns>
    public int AllOf(Character character) => character.State<DeedLog>().Counts.GetValueOrDefault((Kind, Key));

    public bool IsDoneBy(Character character) => DoneBy(character) == Count;

    private static DeedKind? Kinds(string word) => Enum.TryParse(word, ignoreCase: true, out DeedKind kind) && Enum.IsDefined(kind) ? kind : null;

    private static int? Number(string word) => int.TryParse(word, out int number) && number > 0 ? number : null;
}
