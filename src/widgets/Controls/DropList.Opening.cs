/*
 * Show builds the open list from scratch: it measures the items, decides whether they scroll,
 * makes background, rows and bar, places the list and fades it in. Rows are recycled, so a row
 * belongs to no fixed item and fills itself from its current index whenever it is updated.
 * Highlight, KeepHighlightInView and ScrollInView share one scale, in which item i begins at half
 * a RowHeight minus i times RowHeight. They rely on the nodes that MakeRows stores in the fields.
 */
namespace Widgets;

/// <summary>How the open list is built and moves.</summary>
public partial class DropList
{
    private const int PanelDepth = 1000000; // over every window
    private const float OpenTime = 0.15f, HighlightTime = 0.1f, ScrollStrength = 12;
    private const int ScreenEdge = 8;

    private Node? _list;
    private ScrollView? _scroll;
    private RecyclingList? _rows;
    private Sprite? _highlight;

    /// <summary>Higher lists scroll. Below 1 the height of the panel around the widget.</summary>
    public int LimitHeight { get; set; } = 400;

    /// <summary>Keeps away from the parts of the screen that something covers.</summary>
    public bool InSafeArea { get; set; } = true;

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

    /// <summary>Made beside a list that scrolls.</summary>
    public Template? ScrollBarTemplate { get; set; }

    /// <summary>The node "Drop-down List" with all that is open.</summary>
    protected Node? OpenList => _list;

    protected ScrollBar? Bar => _scroll?.Vertical;

    /// <summary>
    /// The step from one item to the next, gap included; sprites are drawn RowGap shorter. Font
    /// size 20 with padding 16 and no gap gives 36.
    /// </summary>
    private int RowHeight => (int)MathF.Round(FontSize + Padding.Y) + RowGap;

    /// <summary>Opens the list below or above the node's widget.</summary>
    public virtual void Show()
    {
        if (!IsOn || Items.Count == 0 || Node.Get<Widget>() is not { } widget || UiRoot.Current is not { } root)
        {
            return;
        }
        // One list is open at a time; if this one is open already, it is closed and built anew.
        Open?.Close();
        Open = this;
        EventCamera.Selected = Node;
        Node parent = (InSafeArea ? root.Node.Child("SafeArea") : null) ?? root.Node;
        _list = parent.Add("Drop-down List");
        _list.Panel(PanelDepth);
        Sprite ground = _list.Add("Background").Sprite(BackgroundSprite, 0);
        ground.Colour = BackgroundColour;
        Vector4 border = (ground.Entry?.Border ?? default) * ((ground.Atlas ?? Atlas.Default)?.PixelSize ?? 1) * 0.5f; // rows may stand in half of it
        int edge = (int)MathF.Round(Math.Max(border.Y, 4)), side = (int)MathF.Round(Math.Max(border.X, 4));
        // Measured in the space of the list's parent, because PlaceFor turns it into the list's
        // local position.
        Bounds button = widget.BoundsIn(parent);
        int limit = LimitHeight < 1 ? (int)MathF.Round(widget.Panel?.ViewSize.Y ?? root.ActiveHeight) : LimitHeight, all = Items.Count * RowHeight;
        bool scrolls = all + 2 * edge > limit;
        // With 20 items of 36, edge 4 and limit 400, 728 is too high, so the view gets 400 - 18 -
        // 8 = 374. It never gets lower than one row.
        int inside = scrolls ? Math.Max(limit - RowHeight / 2 - 2 * edge, RowHeight) : all;
        int width = Math.Max(WidestItem(), (int)MathF.Round(button.Size.X) - 2 * side);
        ScrollBar? bar = scrolls ? MakeBar() : null;
        // The sum comes before the ??, so without a bar or its background the whole width is 0,
        // side included. A list without a template still scrolls.
        int barWidth = bar?.Background?.Width + side ?? 0;
        var size = new Vector2(width + 2 * side + barWidth, inside + 2 * edge);
        ground.At(0, 0, (int)size.X, (int)size.Y).Touch();
        _list.Add("Shadow").Sprite(ShadowSprite, -1).SetSize(ground.Width, ground.Height);
        MakeRows(width, inside, edge, barWidth);
        if (bar.Live())
        {
            // Half the bar and one side away from the right edge: for a size of 200, a bar of 10
            // and side 4, barWidth is 14 and X is 91.
            Place(bar, new((size.X - barWidth - side) / 2, 0), inside);
        }
        _list.LocalPosition = PlaceFor(button, size, root.ActiveHeight);
        if (SelectedIndex < 0)
        {
            Set("", notify: false); // its item is gone
        }
        // Without a chosen item the list starts at its first one.
        int selected = Math.Max(SelectedIndex, 0);
        Highlight(selected, instant: true);
        _rows!.ScrollTo(selected);
        FadeTween fade = FadeTween.Begin(_list, OpenTime, 1);
        // From is set only after Begin, so the tween has to start over to begin at 0.
        fade.From = 0;
        fade.Restart();
    }

    /// <summary>Marks an item by its place.</summary>
    protected virtual void Highlight(int index, bool instant)
    {
        if (_highlighted == index || !_highlight.Live())
        {
            return;
        }
        // Set before the rows are updated, since they compare their index with it to choose the
        // text colour.
        _highlighted = index;
        _rows!.UpdateAllItems();
        Vector3 place = new(0, -index * RowHeight, 0);
        if (instant)
        {
            _highlight.Node.LocalPosition = place;
        }
        else
        {
            MoveTween.Begin(_highlight.Node, HighlightTime, place);
        }
    }

    /// <summary>The row of an item that can be seen.</summary>
    protected Node? RowOf(int index) => _rows.Live() ? _rows.GetItem(index) : null;

    /// <summary>A list that was moved by its bar or the wheel hands the highlight to the next item that is seen.</summary>
    private void KeepHighlightInView()
    {
        // While a spring scrolls towards an item, that item may still be out of view, and the
        // highlight would be taken from it too early.
        if (!_scroll.Live() || _scroll.Node.Get<SpringScroll>() is { Enabled: true })
        {
            return;
        }
        Vector4 clip = _scroll.Panel.ClipRegion;
        float start = RowHeight * 0.5f;
        // An item counts as seen when its middle lies within the clip, whose Y is the centre and W
        // the height. With rows of 36, Y -200 and W 374, the view spans -13 to -387, which gives
        // items 1 to 10.
        int first = (int)MathF.Ceiling((start - clip.Y - clip.W / 2) / RowHeight - 0.5f), last = (int)MathF.Floor((start - clip.Y + clip.W / 2) / RowHeight - 0.5f);
        // Math.Clamp throws when its lower bound exceeds the upper one, as it would when no middle
        // is in view.
        if (first <= last && (_highlighted < first || _highlighted > last))
        {
            // The outer clamp is for a view that reaches past the first or last item.
            Highlight(Math.Clamp(Math.Clamp(_highlighted, first, last), 0, Items.Count - 1), instant: false);
        }
    }

    /// <summary>Scrolls as far as it must.</summary>
    protected void ScrollInView(int index)
    {
        if (!_scroll.Live())
        {
            return;
        }
        Vector4 clip = _scroll.Panel.ClipRegion;
        float top = RowHeight * 0.5f - index * RowHeight, bottom = top - RowHeight;
        // Negative when the item sticks out at the top, positive at the bottom, 0 when it is
        // wholly seen. With rows of 36 and a clip from 187 to -187, item 6 ends at -234, so the
        // content moves up by 47. The view holds at least one row, so both terms never apply
        // together.
        float way = Math.Min(clip.Y + clip.W / 2 - top, 0) + Math.Max(clip.Y - clip.W / 2 - bottom, 0);
        if (way != 0)
        {
            _scroll.StopSpring();
            SpringScroll.Begin(_scroll.Node, _scroll.Node.LocalPosition + new Vector3(0, way, 0), ScrollStrength);
        }
    }

    /// <summary>
    /// Needs _list, and must run before anything is highlighted, scrolled or given a bar.
    /// </summary>
    private void MakeRows(int width, int height, int edge, int barWidth)
    {
        // Moved left by half the bar's width, which leaves the right side free for it.
        Panel window = _list!.Add("ScrollView").Panel(PanelDepth + 1).At(-barWidth / 2f, 0, width + 2 * edge, height);
        window.Clips = true;
        _scroll = window.Node.Add(new ScrollView { Moves = Axes.Vertical });
        // The half row here puts the highlight's top on the scale that the scrolling code reckons
        // with.
        _highlight = window.Node.Add("Rows", 0, RowHeight * 0.5f).Add("Highlight").Sprite(HighlightSprite, 3);
        _highlight.Colour = HighlightColour;
        _highlight.Pivot = Pivot.Top;
        _highlight.SetSize(width, RowHeight - RowGap);
        Node rows = window.Node.Add("Grid");
        _rows = rows.Add<RecyclingList>();
        rows.Add<ListBounds>();
        // The recycling list says how many row nodes it wants, and gets its end call only once
        // they exist.
        int count = _rows.SetupItemBegin(Items.Count, RowHeight, out bool scrolls);
        for (int i = 0; i < count; i++)
        {
            MakeRow(rows.Add($"{i}", 0, -i * RowHeight), width);
        }
        _rows.SetupItemEnd(Items.Count, RowHeight, scrolls);
    }

    /// <summary>
    /// The handlers read row.ItemIndex when they run; an index captured here would be wrong once
    /// the row is reused.
    /// </summary>
    private void MakeRow(Node node, int width)
    {
        Sprite ground = node.Sprite(RowSprite, 2);
        ground.Pivot = Pivot.Top;
        ground.SetSize(width, RowHeight - RowGap);
        ground.Touch();
        node.Add<DragForward>();
        Label label = node.Add("Label", Padding.X - width / 2f, (RowGap - RowHeight) / 2f).Label(FontSize, 4, pivot: Pivot.Left);
        label.Font = Font;
        Sprite sign = node.Add("Sign", width / 2f - Padding.X, (RowGap - RowHeight) / 2f).Sprite(ChosenSign, 4);
        sign.SetSize(FontSize, FontSize);
        ListRow row = node.Add<ListRow>();
        row.OnUpdate.Add(() =>
        {
            label.Text = TextOf(Items[row.ItemIndex]);
            bool isChosen = Items[row.ItemIndex] == Value;
            // The chosen item's colour wins over the highlight's, and a null colour falls through
            // to the next.
            label.Colour = (isChosen ? ChosenTextColour : null) ?? (row.ItemIndex == _highlighted ? HighlightTextColour : null) ?? TextColour;
            ground.SpriteName = isChosen && ChosenSprite.Length > 0 ? ChosenSprite : RowSprite;
            sign.Enabled = isChosen;
            sign.Colour = label.Colour;
        });
        node.Add(new Listener
        {
            OnHover = over =>
            {
                if (over)
                {
                    Highlight(row.ItemIndex, instant: false);
                }
            },
            OnClick = () =>
            {
                // Choose is given no index, so the highlight moves to the clicked item first.
                Highlight(row.ItemIndex, instant: true);
                Choose();
            },
        });
    }

    /// <summary>
    /// Measures the displayed texts with a temporary label in the list's font, and rounds up so
    /// that no fraction of a text is lost.
    /// </summary>
    private int WidestItem()
    {
        Label measure = _list!.Add("Measure").Label(FontSize);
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

    /// <summary>
    /// Null without a template, and also when the copy holds no scroll bar.
    /// </summary>
    private ScrollBar? MakeBar()
    {
        if (ScrollBarTemplate is null)
        {
            return null;
        }
        Node node = ScrollBarTemplate.Copy();
        node.SetParent(_list);
        return node.GetBelow<ScrollBar>();
    }

    /// <summary>
    /// Sizes the bar to the view and connects it, so _scroll must exist by now.
    /// </summary>
    private void Place(ScrollBar bar, Vector2 place, int height)
    {
        bar.Node.LocalPosition = new(place, 0);
        bar.Background?.SetSize(bar.Background.Width, height);
        bar.Foreground?.SetSize(bar.Foreground.Width, height - 4);
        _scroll!.Vertical = bar;
    }

    /// <summary>Beside the widget, and wholly on the screen.</summary>
    private Vector3 PlaceFor(Bounds button, Vector2 size, float screenHeight)
    {
        // Automatic goes above only if the widget is below the middle and the list would not fit
        // under it. On a height of 1080, a lower edge at -300 and a list of 382 reach -682, past
        // -532.
        bool above = Side == DropSide.Above || (Side == DropSide.Automatic && button.Centre.Y < 0 && button.Min.Y - size.Y < ScreenEdge - screenHeight / 2);
        float y = above ? button.Max.Y + size.Y / 2 - Overlap : button.Min.Y - size.Y / 2 + Overlap;
        // The farthest the centre may go from the middle: (1080 - 382) / 2 - 8 = 341. A list
        // higher than the screen gets 0 and is centred.
        float most = Math.Max((screenHeight - size.Y) / 2 - ScreenEdge, 0);
        // Half the width is added because the position is the list's centre; the left edges then
        // line up.
        return new(MathF.Round(button.Min.X + size.X / 2), MathF.Round(Math.Clamp(y, -most, most)), 0);
    }
}
