namespace Server;

/// <summary>A place of the world map: a row of "waystones.csv". Its warp leads to the start of its zone.</summary>
public sealed record Waystone(int Id, string Zone, int X, int Y, int Z, bool IsKnownToAll)
{
    public static IReadOnlyList<Waystone> All { get; } = Table.Read("waystones", static row =>
        new Waystone(row.Number("id"), row.Text("zone"), row.Number("x"), row.Number("y"), row.Number("z"), row.Flag("known")));

    public bool IsKnownTo(Character character) => IsKnownToAll || character.State<Explored>().Blocks.ContainsKey(Zone);
}
