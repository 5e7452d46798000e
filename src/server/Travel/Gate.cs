namespace Server;

/// <summary>A way from one zone into another: a row of "gates.csv". Zones are named by their keys.</summary>
public sealed record Gate(int Id, string From, string To)
{
    public static IReadOnlyList<Gate> All { get; } = Table.Read("gates", static row => new Gate(row.Number("id"), row.Text("zone"), row.Text("to")));

    /// <summary>The middle of the cell that takes whoever walks into it.</summary>
    public Place In(Zone zone) => zone.Places[$"gate_{To}"];
}
