/*
 * Reposition in Arranger hands Place the filtered and sorted children. Place either rounds each
 * position to the nearest cell or numbers the children line by line and shifts the whole block by
 * the pivot. Both ways end in MoveTo, which alone decides between gliding and jumping.
 */
namespace Widgets;

/// <summary>Arranges its children in cells of one size.</summary>
public class Grid : Arranger
{
    private const float Strength = 15;

    public GridOrder Order { get; set; }

    /// <summary>Cells in a row (a column when <see cref="Order"/> goes down); 0 for one endless line.</summary>
    public int PerLine { get; set; }

    public float CellWidth { get; set; } = 200;
    public float CellHeight { get; set; } = 200;

    /// <summary>Children glide to their cells.</summary>
    public bool Animate { get; set; }

    protected override void Place(List<Node> children)
    {
        if (Order == GridOrder.SnapToCells)
        {
            foreach (Node child in children)
            {
                Vector3 place = child.LocalPosition;
                MoveTo(child, new(Snap(place.X, CellWidth), Snap(place.Y, CellHeight), place.Z));
            }
            return;
        }
        int perLine = PerLine > 0 ? PerLine : int.MaxValue;
        bool across = Order == GridOrder.Across;
        int longest = Math.Min(children.Count, perLine) - 1, lines = (children.Count - 1) / perLine;
        Vector2 pivot = Pivot.Offset(), last = across ? new(longest, lines) : new(lines, longest);
        // In cells: five children, PerLine 2, going across with a pivot offset of (0.5, 0.5) give
        // last (1, 2) and shift (0.5, 1), so the first child sits half a cell left and one cell
        // up.
        var shift = new Vector2(last.X * pivot.X, last.Y * (1 - pivot.Y));
        for (int i = 0; i < children.Count; i++)
        {
            int column = across ? i % perLine : i / perLine, row = across ? i / perLine : i % perLine;
            MoveTo(children[i], new((column - shift.X) * CellWidth, (shift.Y - row) * CellHeight, children[i].LocalPosition.Z));
        }
    }

    protected void MoveTo(Node child, Vector3 place)
    {
        if (Animate && HasBeenSeen)
        {
            SpringMove.Begin(child, place, Strength);
            return;
        }
        // A spring still under way would pull the child off its new place.
        if (child.Get<SpringMove>() is { } spring)
        {
            spring.Enabled = false;
        }
        child.LocalPosition = place;
    }

    /// <summary>
    /// A cell size of 0 or less leaves the coordinate alone and avoids a division by zero.
    /// </summary>
    private static float Snap(float place, float cell) => cell > 0 ? MathF.Round(place / cell) * cell : place;
}
