namespace yxMobile;

/// <summary>The choice list of the game's windows. Keys show the focus ring on its items, as everywhere.</summary>
public class ZQUIPopupList : DropList
{
    /// <summary>What belongs to each item; only those of <see cref="AddItem"/> have anything.</summary>
    private readonly Dictionary<string, object?> _data = [];

    /// <summary>What was added with the chosen item.</summary>
    public object? data => _data.GetValueOrDefault(value);

    public string value
    {
        get => Value;
        set => Value = value;
    }

    /// <summary>The list keeps away from the parts of the screen that something covers.</summary>
    public bool useSafeAreaRoot
    {
        get => InSafeArea;
        set => InSafeArea = value;
    }

    public Template? scrollBarPrefab
    {
        get => ScrollBarTemplate;
        set => ScrollBarTemplate = value;
    }

    /// <summary>Higher lists scroll; below 1 the height of the panel around the list's own widget.</summary>
    public int limitHeight
    {
        get => LimitHeight;
        set => LimitHeight = value;
    }

    /// <summary>Forgets all items; the value stays until the list is filled and opened anew.</summary>
    public void Clear()
    {
        Items.Clear();
        _data.Clear();
    }

    /// <param name="data">The caller's; of two equal texts the first one's counts.</param>
    public void AddItem(string text, object? data = null)
    {
        Items.Add(text);
        _data.TryAdd(text, data);
    }

    public override void Show()
    {
        base.Show();
        OpenList?.Add<FocusRing>();
        Bar?.Node.Tell("OnPopupListScrollbarInit", Items.Count);
        Point();
    }

    public override void Close()
    {
        bool had = Open == this && EventCamera.Scheme == Scheme.Controller;
        base.Close();
        if (had)
        {
            EventCamera.Hovered = Node;
        }
    }

    public override void Choose()
    {
        Sounding.Play(CSEManager.JoyConSE.Change);
        base.Choose();
    }

    protected override void Highlight(int index, bool instant)
    {
        bool isNew = index != HighlightedIndex;
        base.Highlight(index, instant);
        if (isNew)
        {
            Point();
        }
    }

    protected override void OnNavigate(KeyCode key)
    {
        int before = HighlightedIndex;
        base.OnNavigate(key);
        if (Open == this)
        {
            Node.Tell("OnNavigateMoveKey", before != HighlightedIndex);
        }
    }

    /// <summary>The focus is on the row, so that the ring can be seen there.</summary>
    private void Point()
    {
        if (Open == this && EventCamera.Scheme == Scheme.Controller && RowOf(HighlightedIndex) is { } row)
        {
            EventCamera.Hovered = row;
        }
    }
}
