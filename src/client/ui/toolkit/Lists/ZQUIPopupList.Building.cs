namespace yxMobile;

/// <summary>How the open list is built.</summary>
public partial class ZQUIPopupList
{
    private const int PanelDepth = 1000000; // over every window
    private const float OpenTime = 0.15f;
    private const int ScreenEdge = 8;

    /// <summary>Higher lists scroll. Below 1 the height of the panel around the widget.</summary>
    public int limitHeight = 400;

    /// <summary>Keeps away from the parts of the screen that something covers.</summary>
    public bool useSafeAreaRoot;

    /// <summary>Made beside a list that scrolls.</summary>
    public Template? scrollBarPrefab;

    // Of the list that is open; only one that scrolls has a bar.
    private ZQUIVrScrollView? mScrollView;
    private ZQUIVrWrapContent? mVrWrapContent;
    private ScrollBar? mScrollBar;
    private Sprite? _highlight;

    /// <summary>The item at which the list opens.</summary>
    private int mStartSelectedIndex = -1;

    public DropSide Side { get; set; }
    public string BackgroundSprite { get; set; } = "";
    public string ShadowSprite { get; set; } = "";
    public string HighlightSprite { get; set; } = "";

    /// <summary>Behind each item; empty for none.</summary>
    public string RowSprite { get; set; } = "";

    /// <summary>Behind the item that is the value, and a sign at its end.</summary>
    public string ChosenSprite { get; set; } = "";

    public string ChosenSign { get; set; } = "";
    public Colour BackgroundColour { get; set; } = Colour.White;
    public Colour HighlightColour { get; set; } = Colour.White;
    public Font? Font { get; set; }
    public int FontSize { get; set; } = 20;
    public Colour TextColour { get; set; } = Colour.White;

    /// <summary>Of the highlighted item; null leaves it.</summary>
    public Colour? HighlightTextColour { get; set; }

    /// <summary>Of the item that is the value; null leaves it.</summary>
    public Colour? ChosenTextColour { get; set; }

    /// <summary>Between two items.</summary>
    public int RowGap { get; set; }

    /// <summary>Beside each text, and above and below it together.</summary>
    public Vector2 Padding { get; set; } = new(12, 16);

    /// <summary>How far the list covers its own widget.</summary>
    public int Overlap { get; set; }

    private int RowHeight => (int)MathF.Round(FontSize + Padding.Y) + RowGap;

    public override void Show()
    {
        if (!IsOn || Open == this || Items.Count == 0 || Node.Get<Widget>() is not { } widget || UiRoot.Current is not { } root)
        {
            return;
        }
        Node parent = (useSafeAreaRoot ? ZQUITools.FindUIRoot(true) : null) ?? root.Node, list = parent.Add("Drop-down List");
        Opens(list);
        list.Panel(PanelDepth);
        list.Add<FocusRing>();
        Sprite ground = list.Add("Background").Sprite(BackgroundSprite, 0);
        ground.Colour = BackgroundColour;
        Vector4 border = (ground.Entry?.Border ?? default) * ground.PixelSize * 0.5f; // rows may stand in half of it
        int edge = (int)MathF.Round(Math.Max(border.Y, 4)), side = (int)MathF.Round(Math.Max(border.X, 4));
        Bounds button = widget.BoundsIn(parent);
        int limit = limitHeight < 1 ? (int)MathF.Round(widget.Panel?.ViewSize.Y ?? root.ActiveHeight) : limitHeight, all = Items.Count * RowHeight;
        Vector2 room = (parent.Get<Widget>() is { } safe ? new(safe.Width, safe.Height) : UiRoot.ScreenSize) - new Vector2(2 * ScreenEdge);
        limit = Math.Min(limit, (int)room.Y);
        bool scrolls = all + 2 * edge > limit;
        int inside = scrolls ? Math.Max(limit - RowHeight / 2 - 2 * edge, RowHeight) : all;
        int width = Math.Max(WidestItem(), (int)MathF.Round(button.Size.X) - 2 * side);
        mScrollBar = scrolls ? scrollBarPrefab?.Open(list).GetBelow<ScrollBar>() : null;
        int barWidth = mScrollBar?.Background?.Width + side ?? 0;
        var size = new Vector2(width + 2 * side + barWidth, inside + 2 * edge);
        ground.At(0, 0, (int)size.X, (int)size.Y).Touch();
        list.Add("Shadow").Sprite(ShadowSprite, -1).SetSize(ground.Width, ground.Height);
        if (SelectedIndex < 0)
        {
            Set("", notify: false); // its item is gone
        }
        mStartSelectedIndex = Math.Max(SelectedIndex, 0);
        MakeRows(width, inside, edge, barWidth);
        if (mScrollBar is not null)
        {
            Place(mScrollBar, new((size.X - barWidth - side) / 2, 0), inside);
        }
        list.LocalPosition = PlaceFor(button, size, room);
        OnFinishedBackgroupScale();
        FadeTween fade = FadeTween.Begin(list, OpenTime, 1);
        fade.From = 0;
        fade.Restart();
    }

    /// <summary>Fills a row for the item that it stands for now.</summary>
    public void OnUpdateItem(Node obj)
    {
        int index = obj.Get<ZQUIVrItem>()!.ItemIndex;
        if (index >= Items.Count)
        {
            return; // the owner took items away while the list is open
        }
        bool isChosen = Items[index] == Value;
        Label label = obj.Child("Label")!.Get<Label>()!;
        label.Text = TextOf(Items[index]);
        label.Colour = (isChosen ? ChosenTextColour : null) ?? (index == _highlighted ? HighlightTextColour : null) ?? TextColour;
        obj.Get<Sprite>()!.SpriteName = isChosen && ChosenSprite.Length > 0 ? ChosenSprite : RowSprite;
        Sprite sign = obj.Child("Sign")!.Get<Sprite>()!;
        (sign.Enabled, sign.Colour) = (isChosen, label.Colour);
    }

    /// <summary>The list has its size: it goes to its first item, before it is seen, so that nothing jumps.</summary>
    private void OnFinishedBackgroupScale()
    {
        mVrWrapContent!.ScrollTo(mStartSelectedIndex);
        mScrollView!.Move(new(0, WayIntoView(mStartSelectedIndex), 0));
        mScrollView.UpdateBars();
        Highlight(mStartSelectedIndex, instant: true);
        mScrollBar?.Node.Tell("OnPopupListScrollbarInit", Items.Count);
        mScrollBar?.OnChange.Add(OnChangeValue_Scrollbar);
    }

    private void MakeRows(int width, int height, int edge, int barWidth)
    {
        Panel window = OpenList!.Add("ScrollView").Panel(PanelDepth + 1).At(-barWidth / 2f, 0, width + 2 * edge, height);
        mScrollView = window.Node.Add(new ZQUIVrScrollView { Moves = Axes.Vertical });
        _highlight = window.Node.Add("Rows", 0, RowHeight * 0.5f).Add("Highlight").Sprite(HighlightSprite, 3);
        _highlight.Colour = HighlightColour;
        _highlight.Pivot = Pivot.Top;
        _highlight.SetSize(width, RowHeight - RowGap);
        Node rows = window.Node.Add("Grid");
        mVrWrapContent = rows.Add<ZQUIVrWrapContent>();
        rows.Add<ZQUIVrScrollBounds>();
        int count = mVrWrapContent.SetupItemBegin(Items.Count, RowHeight, out bool scrolls);
        for (int i = 0; i < count; i++)
        {
            MakeRow(rows.Add($"{i}", 0, -i * RowHeight), width);
        }
        mVrWrapContent.SetupItemEnd(Items.Count, RowHeight, scrolls);
    }

    private void MakeRow(Node node, int width)
    {
        Sprite ground = node.Sprite(RowSprite, 2);
        ground.Pivot = Pivot.Top;
        ground.SetSize(width, RowHeight - RowGap);
        ground.Touch();
        node.Add<ZQUIVrDragScrollView>();
        node.Add("Label", Padding.X - width / 2f, (RowGap - RowHeight) / 2f).Label(FontSize, 4, pivot: Pivot.Left).Font = Font;
        node.Add("Sign", width / 2f - Padding.X, (RowGap - RowHeight) / 2f).Sprite(ChosenSign, 4).SetSize(FontSize, FontSize);
        ZQUIVrItem row = node.Add<ZQUIVrItem>();
        row.onUpdateItem.Add(this, () => OnUpdateItem(node));
        row.onClickItem.Add(this, () => OnClickItem(node));
        node.Add(new Listener { OnHover = over => OnItemHover(node, over), OnClick = row.OnClickItem });
    }

    private int WidestItem()
    {
        Label measure = OpenList!.Add("Measure").Label(FontSize);
        measure.Font = Font;
        float widest = 0;
        foreach (string item in Items)
        {
            measure.Text = TextOf(item);
            widest = Math.Max(widest, measure.PrintedSize.X);
        }
        Scene.DestroyNow(measure.Node);
        return (int)MathF.Ceiling(widest + 2 * Padding.X);
    }

    private void Place(ScrollBar bar, Vector2 place, int height)
    {
        bar.Node.LocalPosition = new(place, 0);
        bar.Background?.SetSize(bar.Background.Width, height);
        bar.Foreground?.SetSize(bar.Foreground.Width, height - 4);
        mScrollView!.Vertical = bar;
    }

    /// <summary>Beside the widget, and wholly on the screen.</summary>
    private Vector3 PlaceFor(Bounds button, Vector2 size, Vector2 room)
    {
        bool above = Side == DropSide.Above || (Side == DropSide.Automatic && button.Centre.Y < 0 && button.Min.Y - size.Y < -room.Y / 2);
        var place = new Vector2(button.Min.X + size.X / 2, above ? button.Max.Y + size.Y / 2 - Overlap : button.Min.Y - size.Y / 2 + Overlap);
        Vector2 most = Vector2.Max((room - size) / 2, Vector2.Zero);
        return new(Vector2.Round(Vector2.Clamp(place, -most, most)), 0);
    }
}
