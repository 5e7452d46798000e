namespace Server;

/// <summary>A way from one zone into another: a row of "gates.csv". Zones are named by their keys.</summary>
/// <param name="At">The name of its place on the map.</param>
/// <param name="Sign">Of a place where the player chooses among several ways; else null.</param>
public sealed record Gate(int Id, string From, string To, string At, Words? Sign)
{
    public static IReadOnlyList<Gate> All { get; } = Table.Read("gates", static row =>
        new Gate(row.Number("id"), row.Text("zone"), row.Text("to"), row.Text("at"), row.Text("sign").Length > 0 ? row.Words("sign") : (Words?)null));

    /// <summary>The middle of the cell that takes whoever walks into it.</summary>
    public Place In(Zone zone) => zone.Places[At];
}
