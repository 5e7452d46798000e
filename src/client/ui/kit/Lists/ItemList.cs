namespace Kit;

/// <summary>Shows items as rows or tiles, knows which one is chosen, and says why it is empty.</summary>
public sealed class ItemList<T> : Behaviour
{
    private readonly Flow _flow, _empty;
    private readonly Label _emptyText;
    private readonly Func<Flow, Action<T>> _build;

    /// <summary>A width of 0 stands for rows.</summary>
    private readonly Vector2 _cell;

    private int _width, _shownCount;
    private Vector2 _room;

    internal ItemList(Flow flow, ZQUIVrWrapContent rows, Flow empty, Func<Flow, Action<T>> build, Vector2 cell)
    {
        (_flow, Rows, _empty, _build, _cell) = (flow, rows, empty, build, cell);
        _emptyText = empty.Paragraph("Text", tone: Tone.Second);
    }

    /// <summary>The player clicked an item; it is <see cref="Chosen"/> by then.</summary>
    public event Action<T>? Picked;

    public ZQUIVrWrapContent Rows { get; }

    public IReadOnlyList<T> Items { get; private set; } = [];

    /// <summary>Stands in the middle while there are no items.</summary>
    public string EmptyText
    {
        get => _emptyText.Text;
        set => _emptyText.Text = value;
    }

    /// <summary>The index of the item that is shown as chosen; -1 for none.</summary>
    public int Chosen
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Refresh();
            }
        }
    } = -1;

    private int Gap => _cell.X > 0 ? Sizes.SlotGap : Sizes.RowGap;

    /// <summary>Marks stand out of a tile's corners, and must not be cut off at the sides.</summary>
    private int Margin => _cell.X > 0 ? Sizes.Hair : 0;

    private int Columns => _cell.X > 0 ? Math.Max((_width - 2 * Margin + Gap) / ((int)_cell.X + Gap), 1) : 1;

    /// <summary>Shows other items, from the first on. The list is kept, not copied.</summary>
    public void Show(IReadOnlyList<T> items, int chosen = -1)
    {
        (Items, _shownCount) = (items, -1);
        _flow.Arrange();
        Chosen = chosen;
        if (_shownCount < 0)
        {
            Refresh();
        }
    }

    /// <summary>Call when items have changed, come or gone. The list stays where it is scrolled to, as far as it can.</summary>
    public void Refresh()
    {
        if (_shownCount == Items.Count)
        {
            Rows.UpdateAllItems();
            return;
        }
        ScrollView view = Rows.GetScrollView()!;
        Vector3? scrolled = _shownCount > 0 ? view.Node.LocalPosition : null;
        MakeRows();
        if (scrolled is { } place)
        {
            view.Move(place - view.Node.LocalPosition);
            view.KeepWithin(instant: true);
        }
    }

    /// <summary>The item is whole in sight then: the first one at the upper edge, the last one at the lower.</summary>
    public void ScrollTo(int index)
    {
        int last = (Items.Count + Columns - 1) / Columns - 1;
        Rows.GetScrollView()!.ScrollToRow(Math.Clamp(index / Columns / (float)Math.Max(last, 1), 0, 1));
    }

    /// <summary>Gives the keys to an item, and scrolls to it when it has no row. One beyond the list is ignored.</summary>
    /// <param name="scrolls">False gives them only to an item that has a row.</param>
    public void GiveKeys(int index, bool scrolls = true)
    {
        if (index < 0 || index >= Items.Count)
        {
            return;
        }
        if (PlaceOf(index) is null)
        {
            if (!scrolls)
            {
                return;
            }
            ScrollTo(index);
        }
        ZQUIKeyNavigation.SetFocus(PlaceOf(index));
    }

    /// <returns>What takes the keys for an item; null while it has no row.</returns>
    public Node? PlaceOf(int index) =>
        Rows.GetItem(index / Columns) is { } line && line.Get<ZQUIVrItem>()?.ItemIndex == index / Columns ? line.Child($"Cell{index % Columns}") : null;

    internal void Resize(Vector2 room)
    {
        _room = room;
        _empty.Wide((int)room.X);
        MakeRows();
    }

    private void MakeRows()
    {
        _shownCount = Items.Count;
        _empty.Node.Active = Items.Count == 0;
        if (_room != default)
        {
            ScrollView view = Rows.GetScrollView()!;
            _width = view.FitInto(_room, contentHeight: 0);
            _width = view.FitInto(_room, (Items.Count + Columns - 1) / Columns * (_cell.Y + Gap));
        }
        Rows.OnInitializeItem ??= Rows.DefOnInitializeItem; // rows are filled also before the list has started
        Rows.Fill((Items.Count + Columns - 1) / Columns, (int)_cell.Y + Gap, MakeLine);
    }

    private void MakeLine(Node line)
    {
        ZQUIVrItem row = line.Add<ZQUIVrItem>();
        for (int i = 0; i < Columns; i++)
        {
            int column = i;
            Flow cell = MakeCell(line, column);
            Action<T> fill = _build(cell);
            cell.Arrange(); // the list measures its rows at once
            ItemSlot? slot = _cell.X > 0 && cell.Ground == Ground.None ? cell.Node.GetBelow<ItemSlot>(true) : null;
            cell.Clickable().OnClick.Add(this, () => Pick(row.ItemIndex * Columns + column));
            row.onUpdateItem.Add(this, () => ShowItem(cell, slot, fill, row.ItemIndex * Columns + column));
        }
    }

    private Flow MakeCell(Node line, int column)
    {
        int width = _cell.X > 0 ? (int)_cell.X : _width;
        Flow cell = Flow.RowOn(line, $"Cell{column}").Wide(width).High((int)_cell.Y);
        cell.Host = _flow;
        cell.Node.LocalPosition = new(Margin + column * (width + Gap) + (width - _width) / 2f, -(_cell.Y + Gap) / 2, 0);
        cell.Node.Add<ZQUIVrDragScrollView>();
        return _cell.X > 0 ? cell : cell.On(Ground.Row);
    }

    private void ShowItem(Flow cell, ItemSlot? slot, Action<T> fill, int index)
    {
        cell.Node.Active = index >= 0 && index < Items.Count;
        if (!cell.Node.Active)
        {
            return;
        }
        if (cell.Ground is Ground.Row or Ground.Chosen)
        {
            cell.Ground = index == Chosen ? Ground.Chosen : Ground.Row;
        }
        slot?.IsChosen = index == Chosen;
        fill(Items[index]);
    }

    private void Pick(int index)
    {
        if (index < Items.Count)
        {
            Chosen = index;
            Picked?.Invoke(Items[index]);
        }
    }
}
