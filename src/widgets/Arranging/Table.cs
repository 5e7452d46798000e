/*
 * Place first lets Measure collect each child's bounds and the largest width and height per column
 * and row, padding included. It then walks the children in the same order, moving right by column
 * widths and down by row heights from a corner set by the pivot. The lists are refilled on each
 * layout and share the children's indices.
 */
namespace Widgets;

/// <summary>Arranges its children in rows and columns that are as large as what they hold.</summary>
public class Table : Arranger
{
    private readonly List<Bounds> _sizes = [];
    private readonly List<float> _widths = [], _heights = [];

    /// <summary>0 for one endless row.</summary>
    public int Columns { get; set; }

    /// <summary>Around each cell.</summary>
    public Vector2 Padding { get; set; }

    protected override void Place(List<Node> children)
    {
        int columns = Columns > 0 ? Columns : Math.Max(children.Count, 1);
        Measure(children, columns);
        Vector2 pivot = Pivot.Offset();
        float top = _heights.Sum() * (1 - pivot.Y), left = -_widths.Sum() * pivot.X, x = left;
        for (int i = 0; i < children.Count; i++)
        {
            Bounds size = _sizes[i];
            // A child without bounds stays where it is but still uses up its cell.
            if (!size.IsEmpty)
            {
                Vector3 place = children[i].LocalPosition;
                // The bounds already include the child's position, so the difference moves its
                // edge: at X 30 with Min.X 10, x 0 and padding 5 it goes to 25, its left edge to
                // 5.
                children[i].LocalPosition = new(place.X + x + Padding.X - size.Min.X, place.Y + top - Padding.Y - size.Max.Y, place.Z);
            }
            x += _widths[i % columns];
            if (i % columns == columns - 1)
            {
                x = left;
                top -= _heights[i / columns];
            }
        }
    }

    private void Measure(List<Node> children, int columns)
    {
        _sizes.Clear();
        _widths.Clear();
        _heights.Clear();
        Matrix4x4 toTable = Node.WorldToLocal;
        for (int i = 0; i < children.Count; i++)
        {
            Bounds bounds = Bounds.Empty;
            WidgetBounds.Add(children[i], toTable, ref bounds);
            _sizes.Add(bounds);
            int column = i % columns, row = i / columns;
            // Children come row by row, so a new column or row is just the next index.
            if (column == _widths.Count)
            {
                _widths.Add(0);
            }
            if (row == _heights.Count)
            {
                _heights.Add(0);
            }
            _widths[column] = Math.Max(_widths[column], bounds.Size.X + 2 * Padding.X);
            _heights[row] = Math.Max(_heights[row], bounds.Size.Y + 2 * Padding.Y);
        }
    }
}
