/*
 * Sorts panels and widgets only when their lists are read: joining, moving or a new depth just
 * sets a flag, which Sorted and SortedWidgets clear. Widgets enter and leave a panel's list
 * through Widget.FindHome, which FindHomes runs for them after the tree changed. Both lists are
 * handed out live, so turning panels or widgets on or off while walking one breaks the walk.
 */
namespace Widgets;

/// <summary>Which panels there are, which widgets each has, and in what order all are drawn.</summary>
public sealed partial class Panel
{
    private static readonly List<Panel> s_on = [];
    private static readonly List<Widget> s_homeless = [], s_found = [];
    /// <summary>
    /// A SortingOrder of 1 with Depth 0 lies over a null one with Depth 50; the tree settles ties.
    /// </summary>
    private static readonly Comparison<Panel> s_panelOrder = static (a, b) =>
        (a.SortingOrder ?? 0) != (b.SortingOrder ?? 0) ? (a.SortingOrder ?? 0).CompareTo(b.SortingOrder ?? 0)
        : a.Depth != b.Depth ? a.Depth.CompareTo(b.Depth) : TreeOrder.Compare(a.Node, b.Node);
    private static readonly Comparison<Widget> s_widgetOrder = static (a, b) =>
        a.Depth != b.Depth ? a.Depth.CompareTo(b.Depth) : a.TreeOrder.CompareTo(b.TreeOrder);
    private static bool s_orderIsOld;

    private List<Widget> _widgets = [];
    private bool _orderIsOld;

    /// <summary>All that are on, in drawing order.</summary>
    public static IReadOnlyList<Panel> All => Sorted();

    /// <returns>Above 0 when a is drawn over b.</returns>
    internal static int Compare(Panel a, Panel b) => s_panelOrder(a, b);

    /// <summary>The widgets that are on, in drawing order.</summary>
    public IReadOnlyList<Widget> Widgets => SortedWidgets();

    internal static List<Panel> Sorted()
    {
        if (s_orderIsOld)
        {
            s_orderIsOld = false;
            s_on.Sort(s_panelOrder);
        }
        return s_on;
    }

    /// <summary>Asks every widget again which panel is its own.</summary>
    internal static void FindHomes()
    {
        // Gathered first, because FindHome calls Leave and Join, which change the very lists that
        // are walked here.
        s_found.Clear();
        s_found.AddRange(s_homeless);
        s_homeless.Clear();
        foreach (Panel panel in s_on)
        {
            s_found.AddRange(panel._widgets);
        }
        foreach (Widget widget in s_found)
        {
            widget.FindHome();
        }
        s_found.Clear();
    }

    internal List<Widget> SortedWidgets()
    {
        if (_orderIsOld)
        {
            _orderIsOld = false;
            int next = 0;
            // Sort may swap equal items, so widgets of the same depth need fresh numbers from the
            // tree.
            NumberBelow(Node, ref next);
            _widgets.Sort(s_widgetOrder);
        }
        return _widgets;
    }

    internal void Join(Widget widget)
    {
        _widgets.Add(widget);
        _orderIsOld = true;
    }

    /// <summary>The others keep their order.</summary>
    internal void Leave(Widget widget) => _widgets.Remove(widget);

    internal void OrderIsOld() => _orderIsOld = true;

    protected override void TurnedOn()
    {
        base.TurnedOn();
        s_on.Add(this);
        s_orderIsOld = true;
    }

    protected override void TurnedOff()
    {
        base.TurnedOff();
        s_on.Remove(this);
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        // FindHomes walks only the panels in s_on; without this list the widgets left here would
        // not be asked again.
        s_homeless.AddRange(_widgets);
    }

    protected override void Copied()
    {
        base.Copied();
        _widgets = [];
        _orderIsOld = false;
    }

    private protected override void Rehang()
    {
        base.Rehang();
        s_orderIsOld = true;
    }

    private protected override void OrderChanged() => s_orderIsOld = true;

    /// <summary>
    /// Numbers a node's widgets before those further down: two here get 0 and 1, the first child's
    /// go on from 2. A child with a panel is left out with all below it, as that panel numbers its
    /// own.
    /// </summary>
    private void NumberBelow(Node node, ref int next)
    {
        int first = s_found.Count;
        node.Collect(s_found);
        for (int i = first; i < s_found.Count; i++)
        {
            s_found[i].TreeOrder = next++;
        }
        s_found.RemoveRange(first, s_found.Count - first);
        foreach (Node child in node.Children)
        {
            if (child.ActiveInScene && child.Get<Panel>() is null)
            {
                NumberBelow(child, ref next);
            }
        }
    }
}
