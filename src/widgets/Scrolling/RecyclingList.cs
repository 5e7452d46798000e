namespace Widgets;

/// <summary>Shows any number of items with a few rows: a row that leaves one end of the view comes back at the other and shows another item.</summary>
/// <remarks>
/// It stands on the node whose children are the rows, below a scroll view that moves along one axis. For no row to be missing, the
/// panel's <see cref="Panel.BaseClip"/> must have its centre at 0 and the rows their pivot at the top (left); <see cref="ListBounds"/>
/// on the same node then does the rest. An owner fills it so: <see cref="DestroyAllChild"/>, <see cref="SetupItemBegin"/>, as many
/// rows as that answers, <see cref="SetupItemEnd"/>.
/// </remarks>
public partial class RecyclingList : Behaviour
{
    private readonly List<Node> _rows = [];

    private ScrollView? _view;
    private bool _startsOver;

    /// <summary>Height of a row, or width of a column.</summary>
    public int ItemSize { get; set; } = 100;

    /// <summary>Rows far outside the view are switched off.</summary>
    public bool Culls { get; set; } = true;

    /// <summary>Leaves inactive children out of the rows.</summary>
    public bool HideInactive { get; set; }

    /// <summary>Items to which a row may move. Equal values mean any.</summary>
    public int MinIndex { get; set; }

    public int MaxIndex { get; set; }

    /// <summary>Fills a row: its node, its place among the rows, the item. Without one, the <see cref="ListRow"/> is told.</summary>
    public Action<Node, int, int>? OnInitializeItem { get; set; }

    public int ItemNum { get; private set; } = 10;

    /// <summary>The item at the top (left) edge of the view.</summary>
    public int ItemTopIndex { get; private set; }

    /// <summary>Moves the rows across the direction of the list.</summary>
    public Vector2 ChildPositionOffset { get; set; }

    public bool IsHorizontal => GetScrollView() is { Moves: Axes.Horizontal };

    /// <summary>Null when none above moves along exactly one axis.</summary>
    public ScrollView? GetScrollView()
    {
        if (!_view.Live())
        {
            _view = Node.GetAbove<Panel>()?.Node.Get<ScrollView>() is { Moves: Axes.Horizontal or Axes.Vertical } view ? view : null;
        }
        return _view;
    }

    /// <returns>How many rows to make.</returns>
    public int SetupItemBegin(int num, int size, out bool scroll)
    {
        scroll = false;
        if (GetScrollView() is not { } view || size <= 0)
        {
            return 0;
        }
        float length = IsHorizontal ? view.Panel.ViewSize.X : view.Panel.ViewSize.Y;
        scroll = length < num * size;
        int count = scroll ? (int)((length + size - 1) / size) + 2 : (int)(length / size);
        view.DisableDragMove = !scroll;
        view.Reset();
        _startsOver = true;
        ItemSize = size;
        return Math.Min(count, num);
    }

    public void SetupItemEnd(int num, int size, bool scroll)
    {
        if (GetScrollView() is not { } view)
        {
            return;
        }
        ItemNum = num;
        ItemTopIndex = 0;
        MinIndex = 0;
        MaxIndex = num - 1;
        ResetScrollBounds();
        if (_startsOver)
        {
            _startsOver = false;
            view.Reset(); // now that the length is known
        }
        SortBasedOnScrollMovement();
        view.UpdateBars();
    }

    /// <summary>Without the rows; they are destroyed with all else below the node.</summary>
    public void DestroyAllChild()
    {
        _rows.Clear();
        for (int i = Node.Children.Count - 1; i >= 0; i--)
        {
            Node child = Node.Children[i];
            child.Active = false;
            child.SetParent(null);
            Scene.Destroy(child);
        }
    }

    /// <summary>The row nearest to the place of an item. It shows that item only when it is near the view.</summary>
    public Node? GetItem(int index)
    {
        if (index < 0)
        {
            return null;
        }
        Node? best = null;
        float nearest = float.MaxValue;
        foreach (Node row in _rows)
        {
            float away = Math.Abs(IsHorizontal ? row.LocalPosition.X - index * ItemSize : row.LocalPosition.Y + index * ItemSize);
            if (away < nearest)
            {
                (best, nearest) = (row, away);
            }
        }
        return best;
    }

    public Node? GetViewInTopItem() => GetItem(ItemTopIndex);

    /// <summary>Scrolls by the item's share of the list, so that the last items stand at the lower end.</summary>
    public void ScrollTo(int index)
    {
        if (index >= 0 && index < ItemNum && GetScrollView() is { } view)
        {
            float share = index / (float)ItemNum;
            view.SetAmount(IsHorizontal ? share : 0, IsHorizontal ? 0 : share, bars: false);
        }
    }

    public virtual void ResetScrollBounds() => Node.Get<ListBounds>()?.Reset();

    /// <summary>The length of all items, at least as much as the view shows less 2, so that a list that fits does not scroll.</summary>
    public Vector2 CalcScrollBounds()
    {
        if (GetScrollView() is not { } view)
        {
            return Vector2.Zero;
        }
        Vector2 seen = view.Panel.ViewSize - Soft(view.Panel) * 2 - new Vector2(2);
        int all = ItemNum * ItemSize;
        return IsHorizontal ? new(Math.Max(seen.X, all), 0) : new(0, Math.Max(seen.Y, all));
    }

    private static Vector2 Soft(Panel panel) => panel.Clips ? panel.Softness : Vector2.Zero;
}
