/*
 * Lays out cells from a list of column widths and one height for all rows, and passes each place
 * to drawCell. initialize sets both; before it there are no rows, so nothing is drawn. drawContent
 * first tells the size of the whole grid through viewRect and then moves the cells by
 * scrollPosition.
 */
namespace debugTools;

/// <summary>A debug menu whose cells its owner draws. Their sizes are not scaled.</summary>
[Spare]
public class DebugGridGUI : DebugMenu
{
    /// <summary>Gets the row, the column and the place.</summary>
    public Action<int, int, RectF>? drawCellFunc { private get; set; }

    public Row rowParam { get; private set; } = new(1, 0);

    public Column colParam { get; private set; } = new([0]);

    public void initialize(int[] cell_width_array, int row_num, int row_height) => (colParam, rowParam) = (new(cell_width_array), new(row_num, row_height));

    public override void drawContent(int win_id)
    {
        viewRect = viewRect with { Width = colParam.calcColumnWidth(), Height = contentOffset.Y + rowParam.rowHeight * rowParam.rowNum };
        for (int r = 0; r < rowParam.rowNum; r++)
        {
            float left = (int)contentOffset.X, top = contentOffset.Y + rowParam.rowHeight * r - scrollPosition.Y;
            // A row that starts above the content is left out whole. With rows of 20 and a scroll
            // position of 30, rows 0 and 1 are skipped and row 2 stands 10 below the upper edge.
            for (int c = 0; c < colParam.colNum && top >= contentOffset.Y; c++)
            {
                // A lambda captures the variable and not its value, so each cell gets copies of
                // its own.
                int row = r, column = c;
                var cell = new RectF(left - scrollPosition.X, top, colParam.columnWidth![c], rowParam.rowHeight);
                DebugMenuSystem.Attempt(() => drawCell(row, column, cell));
                left += cell.Width;
            }
        }
    }

    public virtual void drawCell(int row, int column, RectF rect) => drawCellFunc?.Invoke(row, column, rect);

    public sealed record Row(int rowNum, int rowHeight);

    public sealed record Column(int[]? columnWidth)
    {
        /// <summary>
        /// Without an array there are no columns, and the inner loop never reads columnWidth.
        /// </summary>
        public int colNum => columnWidth?.Length ?? 0;

        public int calcColumnWidth() => columnWidth?.Sum() ?? 0;
    }
}
