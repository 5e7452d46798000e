namespace yxMobile;

/// <summary>Where the rows stand and which item each shows. A row's item follows from its place alone.</summary>
public partial class ZQUIVrWrapContent
{
    private const float Shift = 0.35f; // of a row: how much later the lower end gives its row up than the upper one

    /// <summary>While set, a pass fills every row again and switches all on.</summary>
    private bool _fillsAll = true;

    private Vector3 mLastCenter;

    /// <summary>Fills all rows again where they are.</summary>
    public void UpdateAllItems() => UpdateAllItems(force: false);

    /// <param name="force">Also tells each row the item that it showed before.</param>
    public void UpdateAllItems(bool force)
    {
        _fillsAll = true;
        WrapContent();
        for (int i = 0; force && i < _rows.Count; i++)
        {
            if (_rows[i].Get<ZQUIVrItem>() is { } row)
            {
                row.OnUpdateItem(_rows[i], row.ItemIndex);
            }
        }
        _fillsAll = false;
    }

    /// <summary>Takes the children as rows, in the order in which they stand.</summary>
    public virtual void SortBasedOnScrollMovement()
    {
        if (GetScrollView() is null)
        {
            return;
        }
        CollectRows();
        bool horizontal = IsHorizontal;
        Sort((a, b) => horizontal ? a.LocalPosition.X.CompareTo(b.LocalPosition.X) : b.LocalPosition.Y.CompareTo(a.LocalPosition.Y));
        ResetChildPositions();
    }

    [Spare]
    public virtual void SortAlphabetically()
    {
        if (GetScrollView() is null)
        {
            return;
        }
        CollectRows();
        Sort(static (a, b) => string.CompareOrdinal(a.Name, b.Name));
        ResetChildPositions();
    }

    /// <summary>As <see cref="SortBasedOnScrollMovement"/>, but the rows begin at the soft edge of the view.</summary>
    [Spare]
    public virtual void SortBasedOnScrollMovementByPivotTop()
    {
        SortBasedOnScrollMovement();
        if (GetScrollView() is { } view)
        {
            Vector2 soft = Soft(view.Panel);
            ResetChildPositions(IsHorizontal ? new(soft.X, m_childOffset.Y) : new(m_childOffset.X, ItemSize / 2f - soft.Y));
        }
    }

    public virtual void ResetChildPositions() =>
        ResetChildPositions(IsHorizontal ? new(0, m_childOffset.Y) : new(m_childOffset.X, 0));

    public virtual void ResetChildPositions(Vector2 org)
    {
        mLastCenter = Vector3.Zero;
        bool horizontal = IsHorizontal;
        for (int i = 0; i < _rows.Count; i++)
        {
            int along = i * ItemSize;
            _rows[i].LocalPosition = horizontal ? new(org.X + along, org.Y, 0) : new(org.X, org.Y - along, 0);
            UpdateItem(_rows[i], i);
        }
    }

    /// <summary>Moves rows that left the view to its other end. Runs by itself whenever the panel's clip moves.</summary>
    public virtual void WrapContent() => WrapContentInternal(0);

    public virtual void UpdateItem(Node item, int index)
    {
        if (OnInitializeItem is not { } fill)
        {
            return;
        }
        bool vertical = GetScrollView() is { } view && (view.Moves & Axes.Vertical) != 0;
        int real = ItemAt(vertical ? -item.LocalPosition.Y : item.LocalPosition.X);
        item.Active = true;
        fill(item, index, real);
    }

    /// <summary>Tells a row which item it shows now.</summary>
    public void DefOnInitializeItem(Node go, int index, int realIndex) => go.Get<ZQUIVrItem>()?.OnUpdateItem(go, realIndex);

    protected override void Started()
    {
        OnInitializeItem ??= DefOnInitializeItem;
        SortBasedOnScrollMovement();
        WrapContent();
        if (GetScrollView() is { } view)
        {
            view.Panel.ClipMoved = WrapContent;
        }
        _fillsAll = false;
    }

    /// <summary>Half-way places give the even item.</summary>
    private int ItemAt(float along) => (int)MathF.Round(along / ItemSize);

    private void CollectRows()
    {
        _rows.Clear();
        foreach (Node child in Node.Children)
        {
            if (!HideInactive || child.ActiveInScene)
            {
                _rows.Add(child);
            }
        }
    }

    /// <summary>Keeps the order of those that compare equal.</summary>
    private void Sort(Comparison<Node> order)
    {
        for (int i = 1; i < _rows.Count; i++)
        {
            Node row = _rows[i];
            int at = i;
            for (; at > 0 && order(_rows[at - 1], row) > 0; at--)
            {
                _rows[at] = _rows[at - 1];
            }
            _rows[at] = row;
        }
    }

    /// <param name="depth">1 for the pass that follows a jump.</param>
    private void WrapContentInternal(int depth)
    {
        if (GetScrollView() is not { } view || ItemSize <= 0)
        {
            return;
        }
        Matrix4x4 toList = Node.WorldToLocal;
        Vector3[] corners = view.Panel.Corners;
        Vector3 low = Vector3.Transform(corners[0], toList), high = Vector3.Transform(corners[2], toList), centre = (low + high) / 2;
        Vector2 half = view.Panel.ViewSize / 2 - Soft(view.Panel);
        float reach = _rows.Count * ItemSize * 0.5f;
        bool allInRange = IsHorizontal
            ? WrapAcross(view, low.X, high.X, centre.X, half.X, reach)
            : WrapDown(view, low.Y, high.Y, centre.Y, half.Y, reach);
        Vector3 jump = centre - mLastCenter;
        if (depth == 0 && Math.Abs(IsHorizontal ? jump.X : jump.Y) > 2 * reach)
        {
            LayOutAround(centre, reach);
            return;
        }
        mLastCenter = centre;
        view.KeepInside = !allInRange;
    }

    private bool WrapDown(ScrollView view, float low, float high, float centre, float half, float reach)
    {
        m_itemTopIndex = ItemAt(-centre - half);
        bool recycles = half <= reach, allInRange = true;
        for (int i = 0; i < _rows.Count; i++)
        {
            Node row = _rows[i];
            float y = row.LocalPosition.Y, away = y - centre;
            float to = !recycles ? y : away < Shift * ItemSize - reach ? y + 2 * reach : away > reach + Shift * ItemSize ? y - 2 * reach : y;
            if (to != y)
            {
                away = to - centre;
                allInRange &= TryMove(row, i, ItemAt(-to), row.LocalPosition with { Y = to });
            }
            else if (_fillsAll)
            {
                UpdateItem(row, i);
            }
            if (Culls && !EventCamera.IsPressed(row))
            {
                float seen = away + view.Panel.ClipOffset.Y - Node.LocalPosition.Y;
                row.Active = !recycles || _fillsAll || (low - 2 * ItemSize < seen + ItemSize / 2 && seen - ItemSize / 2 < high + 2 * ItemSize);
            }
        }
        return allInRange;
    }

    private bool WrapAcross(ScrollView view, float low, float high, float centre, float half, float reach)
    {
        float halfAndRow = ItemSize / 2f + half;
        m_itemTopIndex = ItemAt(centre - halfAndRow);
        bool recycles = halfAndRow <= reach, allInRange = true;
        for (int i = 0; i < _rows.Count; i++)
        {
            Node row = _rows[i];
            float x = row.LocalPosition.X, away = x - centre;
            float to = !recycles ? x : away < -reach ? x + 2 * reach : away > reach ? x - 2 * reach : x;
            if (to != x)
            {
                away = to - centre;
                allInRange &= TryMove(row, i, ItemAt(to), row.LocalPosition with { X = to });
            }
            else if (_fillsAll)
            {
                UpdateItem(row, i);
            }
            if (Culls && !EventCamera.IsPressed(row))
            {
                float seen = away + view.Panel.ClipOffset.X - Node.LocalPosition.X;
                row.Active = !recycles || _fillsAll || (low - ItemSize < seen && seen < high + ItemSize);
            }
        }
        return allInRange;
    }

    /// <summary>Equal limits mean an endless list, except where there is just one item.</summary>
    private bool HasEnds => MinIndex != MaxIndex || m_itemNum == 1;

    private bool TryMove(Node row, int index, int item, Vector3 place)
    {
        if (HasEnds && (item < MinIndex || item > MaxIndex))
        {
            return false;
        }
        row.LocalPosition = place;
        UpdateItem(row, index);
        return true;
    }

    /// <summary>The view jumped further than the rows reach: they are all put around the new place, each on an item that exists.</summary>
    private void LayOutAround(Vector3 centre, float reach)
    {
        int first = (int)MathF.Floor(((IsHorizontal ? centre.X : -centre.Y) - reach) / ItemSize + 0.5f);
        if (HasEnds)
        {
            first = Math.Max(Math.Min(first, MaxIndex + 1 - _rows.Count), MinIndex);
        }
        ResetChildPositions(IsHorizontal ? new(first * ItemSize, m_childOffset.Y) : new Vector2(m_childOffset.X, -first * ItemSize));
        mLastCenter = centre;
        WrapContentInternal(1);
    }
}
