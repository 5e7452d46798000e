/*
 * Lays out a grid of tiles in a clipped view with an arrow at each end and a thin bar below that
 * shows the position. To refill it, call resetItem, then addItem for each tile, then reposition.
 * Frame moves the list for a pressed arrow and updates arrows and bar; LateFrame scrolls when the
 * cursor of Items has changed. Both go through ScrollTo, which keeps the position between 0 and
 * _range.
 */
namespace yxMobile;

/// <summary>Tiles that scroll sideways, by a drag, the wheel or the arrows at both ends. The chosen one is brought into view.</summary>
public sealed class CharaMakeItemList : Behaviour
{
    /// <summary>Units a second while an arrow is held.</summary>
    private const float SCROLL_ONE_MOVE = 200;

    /// <summary>At these scroll values the arrows go.</summary>
    private const float AtStart = 0.009f, AtEnd = 0.99f;

    /// <summary>
    /// Four tiles and a quarter of a fifth fit in the view; the cut tile shows that there is more.
    /// </summary>
    private const int ViewWidth = 4 * Pitch + CharaMakeItemControl.Size / 4, Pitch = CharaMakeItemControl.Size + Sizes.Hair;
    private const int ArrowSize = 34, Margin = 6, BarHeight = 4;

    private readonly ScrollView m_scrollView;
    private readonly Flow m_grid;
    private readonly Sprite _left, _right;
    private readonly Widget _thumb;
    private readonly float _range;
    private int _count, _shownCursor = -1, _direction;
    private bool _isHeld;

    /// <summary>Units that a press still moves the list after it was let go: a short click brings the next tile.</summary>
    private float _owed;

    private CharaMakeItemList(Flow row, int columns, int rows, Action confirm)
    {
        // Width of the full grid less that of the view, the farthest scroll. It has to be above 0,
        // since Frame divides by it and ScrollTo clamps to it: 5 columns give 72, while 4 would
        // fall below 0.
        _range = columns * Pitch - Sizes.Hair + 2 * Margin - ViewWidth;
        int height = rows * Pitch + 2 * Margin;
        _left = Arrow(row, "Left", -1);
        Widget area = row.Put(row.Node.Add("Area").Widget().At(0, 0, ViewWidth, height + BarHeight).Touch());
        _right = Arrow(row, "Right", 1);

        Panel window = area.Node.Add("Scroll").Panel(1).At(0, 0, ViewWidth, height);
        window.Clips = true;
        m_scrollView = window.Node.Add(new ScrollView { Moves = Axes.Horizontal });
        area.Node.Add(new DragForward { ScrollView = m_scrollView });
        Flow content = Flow.RowOn(window.Node, "Content").Padded(Margin, Margin);
        content.Widget.Pivot = Pivot.Left;
        content.Node.LocalPosition = new(-ViewWidth / 2, 0, 0);
        // An invisible box as wide as the full grid, its left edge at -ViewWidth / 2 like that of
        // the content. The extent thus follows the column count and not the number of tiles added.
        window.Node.Add("Extent").Add(new Box { Colour = Colour.Clear }).At(_range / 2, 0, ViewWidth + (int)_range, height);
        m_grid = content.Grid(columns, gap: Sizes.Hair);
        Items = content.Node.Add(new ChoiceGroup { Confirm = confirm });
        // The thumb takes the same share of the bar as the view does of the whole width.
        _thumb = area.Node.Add("Thumb").Add(new Box { Colour = Tones.Disabled, Depth = row.Depth })
            .At(0, -(height + BarHeight) / 2, (int)(ViewWidth * ViewWidth / (ViewWidth + _range)), BarHeight);
    }

    public ChoiceGroup Items { get; }

    /// <summary>
    /// The content moves left as the list scrolls right, hence the sign.
    /// </summary>
    private float Scrolled => -m_scrollView.Node.LocalPosition.X;

    public static CharaMakeItemList AddTo(Flow parent, string name, int columns, int rows, Action confirm)
    {
        Flow row = parent.Row(name, Sizes.Hair);
        return row.Node.Add(new CharaMakeItemList(row, columns, rows, confirm));
    }

    public void resetItem()
    {
        Items.Clear();
        m_grid.Clear();
        _count = 0;
    }

    /// <summary>
    /// Returns an empty tile that the caller fills. Its place in the order of adding is the index
    /// that Items.selectCursor uses.
    /// </summary>
    public CharaMakeItemControl addItem(CharaMakeItemClickListener listener)
    {
        CharaMakeItemControl item = new(m_grid.Pile($"Item{_count++}"), listener);
        Items.Add(item.m_base, item.setCursor, item.OnClickIcon);
        item.m_base.Node.Add(new DragForward { ScrollView = m_scrollView });
        // LateFrame brings the chosen tile into view, so the focus must not scroll as well.
        item.m_base.Node.Steered().m_scrollInView = false;
        return item;
    }

    public void reposition()
    {
        ScrollTo(0);
        // Forgets the cursor last shown, so that LateFrame scrolls to the chosen tile even if a
        // refilled list has the same index chosen as before.
        _shownCursor = -1;
    }

    protected override void Frame()
    {
        if (_isHeld || _owed > 0)
        {
            float way = SCROLL_ONE_MOVE * FrameTime.RealDelta;
            // The debt also shrinks while the arrow is held. A press thus moves the list by at
            // least about one Pitch, and a hold longer than Pitch / 200 seconds leaves nothing to
            // run on after release.
            _owed -= way;
            ScrollTo(Scrolled + _direction * way);
        }
        float value = Math.Clamp(Scrolled / _range, 0, 1);
        _left.SetShown(value > AtStart);
        _right.SetShown(value < AtEnd);
        // An arrow that hides at its end of the list ends the hold with it, whether or not a
        // release is heard.
        _isHeld &= (_direction < 0 ? _left : _right).Node.Active;
        _thumb.Node.LocalPosition = _thumb.Node.LocalPosition with { X = (value - 0.5f) * (ViewWidth - _thumb.Width) };
    }

    /// <summary>Before the focus is checked: it leaves what cannot be seen.</summary>
    protected override void LateFrame()
    {
        int cursor = Items.selectCursor;
        if (cursor == _shownCursor || cursor < 0)
        {
            return;
        }
        _shownCursor = cursor;
        // Gives the column count back: the whole width is columns * Pitch plus 2 * Margin -
        // Sizes.Hair, and the division drops that rest as long as it lies between 0 and Pitch.
        int columns = (int)(_range + ViewWidth) / Pitch;
        float left = cursor % columns * Pitch, right = left + Pitch + 2 * Margin;
        // Moves only as far as needed to show the tile with half a neighbour on each side. Column
        // 5 allows about 2.5 to 4.5 Pitch, so a list at 0 goes to the lower bound. For column 0
        // the upper bound is negative, and ScrollTo makes it 0.
        ScrollTo(Math.Clamp(Scrolled, right + Pitch / 2 - ViewWidth, left - Pitch / 2));
    }

    protected override int StepOrder => -1;

    private void ScrollTo(float units)
    {
        m_scrollView.StopSpring();
        // Move takes a difference: from 50 to 80 it is -30, which brings the content from -50 to
        // -80.
        m_scrollView.Move(new(Scrolled - Math.Clamp(units, 0, _range), 0, 0));
    }

    /// <summary>For mouse and finger only: keys move the cursor itself.</summary>
    private Sprite Arrow(Flow row, string name, int direction)
    {
        Flow room = row.Row($"{name}Room").Wide(ArrowSize).High(ArrowSize);
        Sprite arrow = room.Glyph(name, direction < 0 ? "glyph_chevron-left" : "glyph_chevron-right", Tone.Title, ArrowSize).Touch();
        arrow.Node.Add(new Listener { OnPress = pressed => (_isHeld, _direction, _owed) = (pressed, direction, pressed ? Pitch : _owed) });
        return arrow;
    }
}
