namespace Server;

/// <summary>A row of "classes.csv": one of the classes that a character can take up.</summary>
/// <param name="Level">The highest level that a character must have had in any class.</param>
/// <param name="Better">The points that each attribute should have at the highest level, from strength to dexterity.</param>
/// <param name="Details">For the page of the class; <paramref name="About"/> is one line.</param>
public sealed record CharacterClass(int Id, int Level, int[] Better, Words Name, Words About, Words Details)
{
    public static IReadOnlyList<CharacterClass> All { get; } = Table.Read("classes", static row => new CharacterClass(
        row.Number("id"), row.Number("level"), Weights(row), row.Words("name"), row.Words("about"), row.Words("details")));

    /// <summary>A class without a row of its own counts as the first.</summary>
    public static CharacterClass Of(int id) => All.FirstOrDefault(one => one.Id == id) ?? All[0];

    private static int[] Weights(Row row) =>
        row.Numbers("better") is { Length: AttributePoints.Count } weights ? weights : throw row.Bad("better", "needs a number for each attribute");
}
