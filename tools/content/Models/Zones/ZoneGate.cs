namespace ContentBuilder.Models.Zones;

/// <summary>A way out of a zone: a cell beyond its walls, with an arch before it.</summary>
/// <param name="To">The key of the zone that it leads to.</param>
/// <param name="X">The middle of the cell.</param>
/// <param name="Turn">Degrees: the way in which one leaves.</param>
public sealed record ZoneGate(string To, double X, double Z, double Turn)
{
    /// <summary>So many metres back into the zone from the middle of the cell.</summary>
    public (double X, double Z) Before(double metres) =>
        (X - Math.Sin(double.DegreesToRadians(Turn)) * metres, Z - Math.Cos(double.DegreesToRadians(Turn)) * metres);
}
