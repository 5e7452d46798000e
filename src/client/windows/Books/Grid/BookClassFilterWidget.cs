/*
 * A clickable row of the class filter that pairs a label with a class bit mask. The filter window
 * creates the rows, links them once all exist, and reads the mask back when one is clicked; focus
 * only changes the row's ground.
 */
namespace yxMobile;

/// <summary>One class that can be chosen.</summary>
public sealed class BookClassFilterWidget : Behaviour
{
    private const int Width = 320;

    private readonly Flow _row;

    private BookClassFilterWidget(Flow row, int classFilter) => (_row, this.classFilter) = (row, classFilter);

    /// <summary>Bits of its classes.</summary>
    public int classFilter { get; }

    public bool focus
    {
        set => _row.Ground = value ? Ground.Chosen : Ground.Row;
    }

    public void OnFocusNavigate(bool isFocus) => focus = isFocus;

    /// <summary>Up and down go round the classes; the buttons stand beside.</summary>
    internal void Link(Node above, Node below, Node buttons)
    {
        // The node must already carry a key navigation. Left is not set here, only up, down and
        // right.
        ZQUIKeyNavigation way = Node.Get<ZQUIKeyNavigation>()!;
        (way.onUp, way.onDown, way.onRight) = (above, below, buttons);
    }

    internal static BookClassFilterWidget Create(Flow column, int classFilter, string name, Action click)
    {
        Flow row = column.Row($"Class{classFilter}").On(Ground.Row).Wide(Width).High(Sizes.ShortRow);
        row.Text("Name", name);
        row.Clickable().OnClick.Add(click);
        return row.Node.Add(new BookClassFilterWidget(row, classFilter));
    }
}
