namespace yxMobile;

/// <summary>Shows any number of items with a few rows: a row that leaves one end of the view comes back at the other and shows another item.</summary>
/// <remarks>
/// It stands on the node whose children are the rows, below a scroll view that moves along one axis. For no row to be missing, the
/// panel's <see cref="Panel.BaseClip"/> must have its centre at 0 and the rows their pivot at the top (left); <see cref="ZQUIVrScrollBounds"/>
/// on the same node then does the rest. An owner fills it so: <see cref="DestroyAllChild"/>, <see cref="SetupItemBegin"/>, as many
/// rows as that answers, <see cref="SetupItemEnd"/>. The kit's "List" and "Fill" do all that.
/// </remarks>
public partial class ZQUIVrWrapContent : Behaviour
{
    /// <summary>Lists scroll by whole rows where these are low enough for a notch of the wheel, and so many fit into the view.</summary>
    private const int MostRowSize = 150, LeastRows = 3;

    private readonly List<Node> _rows = [];

    private Vector2 m_childOffset;
    private int m_itemTopIndex;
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

    /// <summary>Fills a row: its node, its place among the rows, the item. Null at the start for <see cref="DefOnInitializeItem"/>.</summary>
    public Action<Node, int, int>? OnInitializeItem { get; set; }

    public int m_itemNum { get; private set; } = 10;

    public int ItemNum => m_itemNum;

    /// <summary>The item at the top (left) edge of the view.</summary>
    public int ItemTopIndex => m_itemTopIndex;

    /// <summary>Moves the rows across the direction of the list.</summary>
    public Vector2 childPositionOffset
    {
        get => m_childOffset;
        set => m_childOffset = value;
    }

    /// <summary>The scroll view as far as it has been looked for.</summary>
    public ZQUIVrScrollView? mVrScroll { get; private set; }

    public bool IsHorizontal => GetScrollView() is { Moves: Axes.Horizontal };

    /// <summary>Null when none above moves along exactly one axis.</summary>
    public ZQUIVrScrollView? GetScrollView()
    {
        if (!mVrScroll.Live())
        {
            mVrScroll = Node.GetAbove<Panel>()?.Node.Get<ZQUIVrScrollView>() is { Moves: Axes.Horizontal or Axes.Vertical } view ? view : null;
        }
        return mVrScroll;
    }

    /// <returns>How many rows to make.</returns>
    public int SetupItemBegin(int num, int size, out bool bScroll)
    {
        bScroll = false;
        if (GetScrollView() is not { } view || size <= 0)
        {
            return 0;
        }
        float length = IsHorizontal ? view.Panel.ViewSize.X : view.Panel.ViewSize.Y;
        bScroll = length < (long)num * size;
        int count = bScroll ? (int)((length + size - 1) / size) + 2 : (int)(length / size);
        view.disableDragMove = !bScroll;
        view.Reset();
        _startsOver = true;
        ItemSize = size;
        return Math.Min(count, num);
    }

    public void SetupItemEnd(int num, int size, bool bScroll)
    {
        if (GetScrollView() is not { } view)
        {
            return;
        }
        m_itemNum = num;
        m_itemTopIndex = 0;
        view.RowSize = bScroll && !IsHorizontal && size <= MostRowSize && size * LeastRows <= view.Panel.ViewSize.Y ? size : 0;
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

    [Spare]
    public Node? GetViewInTopItem() => GetItem(ItemTopIndex);

    /// <summary>Scrolls by the item's share of the list. Near its end the item stands at the lower edge, and may be cut there.</summary>
    public void ScrollTo(int index)
    {
        if (index >= 0 && index < ItemNum && GetScrollView() is { } view)
        {
            float share = index / (float)ItemNum;
            if (IsHorizontal)
            {
                view.SetAmount(share, 0, bars: false);
            }
            else
            {
                view.ScrollToRow(share);
            }
        }
    }

    public virtual void ResetScrollBounds() => Node.Get<ZQUIVrScrollBounds>()?.Reset();

    /// <summary>The length of all items, at least as much as the view shows less 2, so that a list that fits does not scroll. Others end on a whole row.</summary>
    public Vector2 CalcScrollBounds()
    {
        if (GetScrollView() is not { } view)
        {
            return Vector2.Zero;
        }
        Vector2 seen = view.Panel.ViewSize - Soft(view.Panel) * 2 - new Vector2(2);
        int all = ItemNum * ItemSize;
        float hidden = all - seen.Y - 2;
        if (view.RowSize > 0 && hidden > 0)
        {
            all += (int)(MathF.Ceiling(hidden / view.RowSize) * view.RowSize - hidden); // the end has a whole row at the upper edge too
        }
        return IsHorizontal ? new(Math.Max(seen.X, all), 0) : new(0, Math.Max(seen.Y, all));
    }

    private static Vector2 Soft(Panel panel) => panel.Clips ? panel.Softness : Vector2.Zero;
}
