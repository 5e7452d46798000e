namespace Server;

/// <summary>A tower for which parties can be looked for. Its foot stands in a zone.</summary>
public sealed record Tower(int Id, string Zone, int Level, Words Name, Words About)
{
    public static IReadOnlyList<Tower> All { get; } = Table.Read("towers", static row =>
        new Tower(row.Number("id"), row.Text("zone"), row.Number("level"), row.Words("name"), row.Words("about")));
}
