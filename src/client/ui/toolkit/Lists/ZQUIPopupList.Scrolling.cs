namespace yxMobile;

/// <summary>The list that scrolls. Without a scroll view each operation is that of the plain list.</summary>
public partial class ZQUIPopupList
{
    private const float ScrollStrength = 6, LeastWay = 0.1f, IgnoreSeconds = 1;
    private const int Softness = 4;

    // Of the list that is open.
    private ZQUIVrScrollView? mScrollView;
    private ZQUIVrWrapContent? mVrWrapContent;
    private ScrollBar? mScrollBar;

    /// <summary>The item at which the list opens.</summary>
    private int mStartSelectedIndex = -1;

    /// <summary>When the list last began to scroll by itself, in real seconds; 0 once that is over.</summary>
    private float m_ignoreScrollValueChangeTime;

    /// <summary>The item of the highlighted label. After a long scroll its row stands for another one.</summary>
    private int _highlightedItem;

    public override void Choose()
    {
        if (mScrollView is not null && HighlightedLabel.Live() && mVrWrapContent!.GetItem(_highlightedItem) is { } row)
        {
            OnClickItem(row);
        }
        base.Choose();
    }

    /// <summary>Fills a row for the item that it stands for now.</summary>
    public void OnUpdateItem(Node obj)
    {
        if (Items.ElementAtOrDefault(IndexOf(obj)) is { } item) // the owner may take items away while the list is open
        {
            obj.GetBelow<Label>(true)!.Text = Shown(item);
        }
    }

    /// <summary>The player took the item of a row.</summary>
    public void OnClickItem(Node obj)
    {
        if (Open == this && IndexOf(obj) is var index && index >= 0 && index < Items.Count) // the owner may take items away while the list is open
        {
            Highlight(obj.GetBelow<Label>(true)!, instant: true);
            Take(index);
        }
    }

    /// <summary>The background has its full size: the list goes to the item that is the value.</summary>
    public void OnFinishedBackgroupScale()
    {
        if (mScrollView is null || mScrollBar is null)
        {
            return;
        }
        mVrWrapContent!.ScrollTo(mStartSelectedIndex);
        if (mVrWrapContent.GetItem(mStartSelectedIndex) is { } row)
        {
            // One of the last items would be cut at the lower edge, and lose the highlight with the bar's next move.
            mScrollView.Move(new(0, WayIntoView(row), 0));
            mScrollView.UpdateBars();
            Highlight(row.GetBelow<Label>(true)!, instant: true);
        }
        mScrollBar.Node.Tell("OnPopupListScrollbarInit", Items.Count);
        m_ignoreScrollValueChangeTime = 0;
        mScrollBar.OnChange.Add(OnChangeValue_Scrollbar);
    }

    /// <summary>A list that the player scrolled hands the highlight to a row that is seen. One that follows the highlight does not.</summary>
    public void OnChangeValue_Scrollbar()
    {
        bool isOwnScroll = m_ignoreScrollValueChangeTime != 0 && FrameTime.RealNow - m_ignoreScrollValueChangeTime < IgnoreSeconds;
        if (isOwnScroll || !HighlightedLabel.Live() || mVrWrapContent is null)
        {
            return;
        }
        int recycled = _highlightedItem - IndexOf(HighlightedLabel.Node);
        int side = recycled != 0 ? Math.Sign(recycled) : CheckScrollInView(HighlightedLabel.Node);
        Label? nearest = null;
        for (int i = 0; side != 0 && i < mVrWrapContent.Node.Children.Count; i++)
        {
            // By item, not by the order of the rows, which recycling mixes.
            if (mVrWrapContent.Node.Children[i].GetBelow<Label>(true) is { } label && CheckScrollInView(label.Node) == 0
                && (nearest is null || Math.Sign(IndexOf(label.Node) - IndexOf(nearest.Node)) == side))
            {
                nearest = label;
            }
        }
        if (nearest is not null)
        {
            Highlight(nearest, instant: false);
        }
    }

    /// <summary>Scrolls by whole rows, as far as it must for all of a row to be seen.</summary>
    public virtual void ScrollInView(Node go)
    {
        float way = WayIntoView(go);
        if (way == 0)
        {
            return;
        }
        way = mScrollView!.ToWholeRow(way + Math.Sign(way) * Softness, way > 0 ? MidpointRounding.ToPositiveInfinity : MidpointRounding.ToNegativeInfinity);
        Vector3 target = mScrollView.Node.LocalPosition + new Vector3(0, way, 0);
        if (target.Length() > LeastWay)
        {
            m_ignoreScrollValueChangeTime = (float)FrameTime.RealNow;
            SpringScroll.Begin(mScrollView.Node, target, ScrollStrength).OnFinished.Set(() => m_ignoreScrollValueChangeTime = 0);
        }
    }

    /// <returns>-1 when it sticks out above the view, 1 below, else 0.</returns>
    public int CheckScrollInView(Node go) => Math.Sign(WayIntoView(go));

    protected override void Highlight(Label label, bool instant)
    {
        _highlightedItem = IndexOf(label.Node);
        base.Highlight(label, instant);
    }

    protected override Vector3 GetHighlightPosition()
    {
        if (mScrollView is null || !HighlightedLabel.Live() || !HighlightSprite.Live())
        {
            return base.GetHighlightPosition();
        }
        Vector3 place = Vector3.Transform(HighlightedLabel.Node.Position, mScrollView.Node.WorldToLocal);
        float border = (HighlightSprite.Entry?.Border.W ?? 0) * HighlightSprite.PixelSize;
        return new(mVrWrapContent!.childPositionOffset.X, border + place.Y + HighlightedLabel.Height / 2f, place.Z + 1);
    }

    protected override void OnItemPress(Node go, bool isPressed)
    {
        if (mScrollView is null)
        {
            base.OnItemPress(go, isPressed);
        }
        else if (isPressed && ChoosesOnPress && go.GetAbove<ZQUIVrItem>() is { } row)
        {
            OnClickItem(row.Node);
        }
    }

    protected override void OnItemClick(Node go)
    {
        if (mScrollView is null)
        {
            base.OnItemClick(go);
        }
    }

    protected override void OnNavigate(KeyCode key)
    {
        if (mScrollView is null)
        {
            base.OnNavigate(key);
            return;
        }
        int from = HighlightedLabel.Live() ? Math.Max(IndexOf(HighlightedLabel.Node), 0) : 0;
        if (IsOn && Open == this && Step(from, key, Items.Count) is { } to && mVrWrapContent!.GetItem(to) is { } row)
        {
            Highlight(row.GetBelow<Label>(true)!, instant: false);
            if (mScrollBar is not null)
            {
                ScrollInView(row);
            }
        }
    }

    protected override void OnKey(KeyCode key)
    {
        if (mScrollView is null)
        {
            base.OnKey(key);
        }
        else if (IsCancel(key))
        {
            Close();
        }
    }

    protected override void OnSelect(bool isSelected)
    {
        if (mScrollView is null)
        {
            base.OnSelect(isSelected);
        }
    }

    private static int IndexOf(Node go) => go.GetAbove<ZQUIVrItem>()?.ItemIndex ?? -1;

    /// <returns>How far the rows must move up for all of a widget to be seen.</returns>
    private float WayIntoView(Node go)
    {
        if (mScrollView is null || go.Get<Widget>() is not { } widget)
        {
            return 0;
        }
        Bounds bounds = widget.BoundsIn(mScrollView.Node);
        Vector4 clip = mScrollView.Panel.ClipRegion;
        bool isInUpperHalf = Vector3.Transform(go.Position, mScrollView.Node.WorldToLocal).Y >= clip.Y;
        return isInUpperHalf ? Math.Min(clip.Y + clip.W / 2 - bounds.Max.Y, 0) : Math.Max(clip.Y - clip.W / 2 - bounds.Min.Y, 0);
    }

    /// <returns>The width of the texts, and the height at which the rows end.</returns>
    private (float Width, float End) BuildScrolling(Node list, Shape shape)
    {
        int inside = Nearest(shape.Height - 2 * shape.Border.Y), step = (int)RowStep, depth = shape.Background.Depth;
        float middle = shape.Background.Node.LocalPosition.Y - shape.Height / 2f;
        Panel window = list.Add("ScrollView").Panel(list.GetAbove<Panel>()!.Depth + 1).At(0, middle, 100, inside);
        window.Softness = new(0, Softness);
        mScrollView = window.Node.Add(new ZQUIVrScrollView { Moves = Axes.Vertical });
        mScrollBar = scrollBarPrefab?.Open(list).GetBelow<ScrollBar>();
        Node grid = window.Node.Add("Grid", 0, -LineHeight);
        mVrWrapContent = grid.Add(new ZQUIVrWrapContent { childPositionOffset = new(shape.Border.X, 0) });
        grid.Widget().Pivot = Pivot.TopLeft;
        grid.Add<ZQUIVrScrollBounds>();

        var labels = new Label[mVrWrapContent.SetupItemBegin(Items.Count, step, out _)];
        for (int i = 0; i < labels.Length; i++)
        {
            labels[i] = AddRow(grid.Add($"{i}", 0, -i * step), i, shape.Border.X, depth);
        }
        float width = shape.LeastWidth;
        foreach (string item in Items)
        {
            labels[0].Text = Shown(item);
            width = Math.Max(width, labels[0].PrintedSize.X);
        }
        OnUpdateItem(labels[0].Node.Parent!);
        foreach (Label label in labels)
        {
            label.Node.Parent!.Get<Widget>()!.Touch().SetSize((int)width, step);
            Narrow(label, width);
        }

        int barWidth = mScrollBar?.Background?.Width ?? 0, whole = Nearest(width + 2 * (shape.Border.X + Padding.X)) + barWidth;
        shape.Background.SetSize(whole, shape.Height);
        window.BaseClip = new(whole / 2f, 0, whole, inside);
        grid.Get<Widget>()!.Width = Nearest(width);
        if (mScrollBar is not null)
        {
            PlaceBar(mScrollBar, new(whole - barWidth / 2f - shape.Border.X, middle), inside - Nearest(2 * shape.Border.X)); // clear of the round corners
        }
        mVrWrapContent.SetupItemEnd(Items.Count, step, bScroll: true);

        // Last, so that the scroll view has not counted it as content.
        HighlightSprite!.Node.SetParent(window.Node);
        HighlightSprite.Node.LocalPosition = new(0, -LineHeight - 2 * Padding.Y, 0);
        return (width, Padding.Y - Softness - labels.Length * step);
    }

    private Label AddRow(Node row, int index, float border, int depth)
    {
        row.Widget(depth + 2).Pivot = Pivot.TopLeft;
        row.Add<ZQUIVrDragScrollView>();
        Label label = AddLabel(row, row.Name, Pivot.Left, border, -LineHeight / 2f, depth + 3);
        ZQUIVrItem item = row.Add(new ZQUIVrItem { ItemIndex = index });
        item.onUpdateItem.Add(this, () => OnUpdateItem(row));
        item.onClickItem.Add(this, () => OnClickItem(row));
        row.Add(new Listener { OnHover = over => OnItemHover(row, over), OnClick = item.OnClickItem });
        OnUpdateItem(row);
        return label;
    }

    private void PlaceBar(ScrollBar bar, Vector2 middle, int height)
    {
        bar.Node.LocalPosition = new(middle, 0);
        bar.Background?.Height = height;
        bar.Foreground?.Height = height;
        mScrollView!.Vertical = bar;
    }
}
