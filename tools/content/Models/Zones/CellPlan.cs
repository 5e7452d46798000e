namespace ContentBuilder.Models.Zones;

/// <summary>A zone's cells drawn in letters, north at the top. The middles of the cells lie at whole multiples of their side.</summary>
/// <param name="topZ">Of the first row. The middle column lies at x = 0.</param>
public sealed class CellPlan(double topZ, params string[] rows)
{
    public const char Outside = '#';

    public char At(double x, double z)
    {
        int row = (int)Math.Round((topZ - z) / ZonePlan.Cell), column = (int)Math.Round(x / ZonePlan.Cell) + rows[0].Length / 2;
        return (uint)row < rows.Length && (uint)column < rows[row].Length ? rows[row][column] : Outside;
    }

    /// <summary>The middles of the cells with one of these letters.</summary>
    public (double X, double Z)[] Find(string letters) => [.. rows.SelectMany((line, row) => Enumerable.Range(0, line.Length)
        .Where(column => letters.Contains(line[column]))
        .Select(column => ((column - line.Length / 2) * ZonePlan.Cell, topZ - row * ZonePlan.Cell)))];
}
