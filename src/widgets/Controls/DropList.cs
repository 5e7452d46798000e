namespace Widgets;

/// <summary>A choice list: a click on its node opens the items beside it. Only one is open at a time, and it has the keys.</summary>
/// <remarks>The class that is derived builds the open list; this one knows a list with one label for each item.</remarks>
public abstract partial class DropList : Behaviour, ITouched
{
    private string _value = "";

    /// <summary>The place of the item that was taken last: it tells equal texts apart.</summary>
    private int _taken;
    private long _openFrame;

    /// <summary>The one that is open.</summary>
    public static DropList? Open { get; private set; }

    public List<string> Items { get; } = [];

    /// <summary>Shows the value; may be missing.</summary>
    public Label? Label { get; set; }

    /// <summary>One of the items. A change runs <see cref="OnChange"/>, whoever made it.</summary>
    public string Value
    {
        get => _value;
        set => Set(value, true);
    }

    /// <summary>Makes the shown text of an item, as for items that are keys of texts; null shows it as it is.</summary>
    public Func<string, string>? Translate { get; set; }

    public Callbacks OnChange { get; } = new();

    /// <summary>The place of the value among the items, or -1.</summary>
    public int SelectedIndex => Items.ElementAtOrDefault(_taken) == Value ? _taken : Items.IndexOf(Value);

    public DropOpening OpenOn { get; set; }

    /// <summary>An item is taken when it is pressed, not only by a whole click.</summary>
    public bool ChoosesOnPress { get; set; }

    /// <summary>Holds all that is open; null while it is closed.</summary>
    protected Node? OpenList { get; private set; }

    /// <summary>What was selected when the list opened. It closes when anything else outside it is.</summary>
    protected Node? Source { get; private set; }

    /// <param name="notify">False changes the value without a word to anyone.</param>
    public void Set(string value, bool notify)
    {
        _taken = 0;
        Change(value, notify);
    }

    private void Change(string value, bool notify)
    {
        if (_value != value)
        {
            _value = value;
            ShowValue();
            if (notify)
            {
                OnChange.Run();
            }
        }
    }

    /// <summary>Opens the list, unless one is open.</summary>
    public abstract void Show();

    public virtual void Close()
    {
        if (Open == this)
        {
            Open = null;
            Scene.Destroy(OpenList);
            (OpenList, Source, HighlightSprite, HighlightedLabel) = (null, null, null, null);
            Labels.Clear();
        }
    }

    /// <summary>Takes the highlighted item and closes.</summary>
    public virtual void Choose()
    {
        if (HighlightedLabel.Live())
        {
            OnItemClick(HighlightedLabel.Node);
        }
        Close();
    }

    /// <summary>From now on this is the one that is open. The node goes when it closes.</summary>
    protected void Opens(Node list, Node source) => (Open, OpenList, Source, _openFrame) = (this, list, source, FrameTime.Count);

    /// <summary>The player took an item: the value changes, and the list closes.</summary>
    protected virtual void Take(int index)
    {
        bool isOtherOfSameText = Items[index] == Value && index != SelectedIndex;
        _taken = index;
        Change(Items[index], notify: true);
        if (isOtherOfSameText)
        {
            OnChange.Run();
        }
        Close();
    }

    protected string TextOf(string item) => Translate?.Invoke(item) ?? item;

    protected bool IsCancel(KeyCode key) => IsOn && Open == this && EventCamera.Current is { } eye && (key == eye.Cancel0 || key == eye.Cancel1);

    protected virtual void OnKey(KeyCode key)
    {
        if (IsCancel(key))
        {
            OnSelect(false);
        }
    }

    protected virtual void OnSelect(bool isSelected)
    {
        if (!isSelected && !IsInList(EventCamera.Selected))
        {
            Close();
        }
    }

    protected override void Started() => ShowValue();

    protected override void TurnedOff() => Close();

    /// <summary>A press elsewhere closes the list.</summary>
    protected override void LateFrame()
    {
        if (Open != this)
        {
            return;
        }
        FollowHighlight();
        if (!OpenList.Live() || (FrameTime.Count != _openFrame && EventCamera.Selected != Source && !IsInList(EventCamera.Selected)))
        {
            Close();
        }
    }

    void ITouched.OnClick()
    {
        if (Open == this)
        {
            Close();
        }
        else if (OpenOn == DropOpening.Click || (OpenOn == DropOpening.RightClick && EventCamera.TouchId == EventCamera.RightMouseId))
        {
            Show();
        }
    }

    void ITouched.OnDoubleClick()
    {
        if (OpenOn == DropOpening.DoubleClick)
        {
            Show();
        }
    }

    private bool IsInList(Node? node) => node is not null && OpenList.Live() && (node == OpenList || node.IsBelow(OpenList));

    private void ShowValue()
    {
        if (Label.Live())
        {
            Label.Text = TextOf(Value);
        }
    }
}
