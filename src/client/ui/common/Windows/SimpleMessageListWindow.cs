namespace yxMobile;

/// <summary>A window with one list of texts to choose from. It stays open after a choice: what follows is the view's matter.</summary>
public abstract class SimpleMessageListWindow : WindowView
{
    /// <summary>The rows. When their number changes, the list is built anew.</summary>
    public readonly List<string> m_messages = [];

    /// <summary>The rows are labels of the text table until the window's first frame.</summary>
    public bool m_convertGameMsg = true;

    private const int UsualWidth = 620, MostHeight = 520, FewestRows = 3;

    /// <summary>Title and edges; and room for two lines, as the hint changes while the player looks.</summary>
    private const int AroundRows = 126, HintHeight = 74;

    private readonly int _width;

    private readonly ItemList<int> _list;
    private int _shownCount = -1;

    /// <param name="title">Of the window.</param>
    /// <param name="hint">Stands below the list; the view may change it. Empty for none.</param>
    /// <param name="dims">False leaves the world bright, for a window about what can be seen there.</param>
    protected SimpleMessageListWindow(Node root, string title, string icon, string hint = "", bool dims = true, int width = UsualWidth)
        : base(root.Window(title, new(width, MostHeight), icon, dims))
    {
        _width = width;
        _list = Window.Body.List<int>("Rows", BuildRow, Sizes.ShortRow);
        _list.Picked += row =>
        {
            _list.Chosen = -1; // a choice is an order, and can be given again
            OnClickedItem(row);
        };
        Flow option = Window.Body.Row("Option").On(Ground.Well).High(HintHeight);
        m_optionLabel = option.Paragraph("Text", hint);
        option.SetShown(hint.Length > 0);
        m_popupRoot = DepthStep.Layer(root, "Popups", 2);
    }

    /// <summary>Gets the row that was clicked.</summary>
    public event Action<int>? Clicked;

    public Label m_optionLabel { get; }

    /// <summary>Dialogs of the window open below it.</summary>
    public Node m_popupRoot { get; }

    /// <summary>Says why there is nothing to choose.</summary>
    protected string EmptyText
    {
        set => _list.EmptyText = value;
    }

    /// <summary>The row under the mouse, or where the keys are; -1 for none.</summary>
    protected int HoveredRow
    {
        get
        {
            Node? at = EventCamera.Scheme == Scheme.Controller ? EventCamera.NavTarget : EventCamera.Hovered;
            return at.Live() && at.GetAbove<ZQUIVrItem>() is { } row && row.Node.GetAbove<SimpleMessageListWindow>() == this ? row.ItemIndex : -1;
        }
    }

    [Spare]
    public void AddListeners(Action? onBack, Action? onClose)
    {
        if (onBack is not null)
        {
            Window.OnBack.Add(onBack);
        }
        if (onClose is not null)
        {
            Window.OnClose.Add(onClose);
        }
    }

    /// <summary>As if its close button had been pressed.</summary>
    public void PressClose() => Window.OnClose.Run();

    public override bool CheckFocus() => base.CheckFocus() && !m_popupRoot.Children.Any(static popup => popup.Active);

    /// <returns>What the row shows.</returns>
    protected virtual string OnUpdateItem(int row) => m_messages[row];

    protected virtual void OnClickedItem(int row) => Clicked?.Invoke(row);

    protected override void Started()
    {
        for (int i = 0; m_convertGameMsg && i < m_messages.Count; i++)
        {
            m_messages[i] = Util.getGameMessageFromLabel(m_messages[i], m_messages[i]);
        }
        ShowRows();
    }

    protected override void Frame()
    {
        if (_shownCount != m_messages.Count)
        {
            ShowRows();
        }
    }

    /// <summary>Call when rows have changed and their number has not. The window is as high as its rows.</summary>
    protected void ShowRows()
    {
        _shownCount = m_messages.Count;
        int rows = Math.Max(_shownCount, FewestRows) * (Sizes.ShortRow + Sizes.RowGap), hint = m_optionLabel.Text.Length > 0 ? HintHeight + Sizes.Wide : 0;
        Window.Size = new(_width, Math.Min(AroundRows + rows + hint, MostHeight));
        _list.Show([.. Enumerable.Range(0, _shownCount)]);
    }

    private Action<int> BuildRow(Flow row)
    {
        Label text = row.Text("Text");
        text.UseCodes = false; // it may be a player's name
        return index => text.Text = index < m_messages.Count ? OnUpdateItem(index) : "";
    }
}
