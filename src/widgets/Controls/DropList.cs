namespace Widgets;

/// <summary>A choice list: a click on its node opens the items beside it. Only one is open at a time, and it has the keys.</summary>
public partial class DropList : Behaviour, ITouched
{
    private string _value = "";
    private int _highlighted = -1;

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

    /// <summary>Makes the shown text of an item; null shows it as it is.</summary>
    public Func<string, string>? Translate { get; set; }

    public Callbacks OnChange { get; } = new();

    /// <summary>The place of the value among the items, or -1.</summary>
    public int SelectedIndex => Items.IndexOf(Value);

    /// <summary>The item that return would take, or -1.</summary>
    protected int HighlightedIndex => _highlighted;

    /// <param name="notify">False changes the value without a word to anyone.</param>
    public void Set(string value, bool notify)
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

    public virtual void Close()
    {
        if (Open == this)
        {
            Open = null;
            _highlighted = -1;
            Scene.Destroy(_list);
            _list = null;
        }
    }

    /// <summary>Takes the highlighted item and closes.</summary>
    public virtual void Choose()
    {
        int index = _highlighted;
        Close();
        if (index >= 0 && index < Items.Count)
        {
            Value = Items[index];
        }
    }

    /// <summary>Up and down move the highlight.</summary>
    protected internal virtual void OnNavigate(KeyCode key)
    {
        int to = _highlighted + (key == KeyCode.Down ? 1 : key == KeyCode.Up ? -1 : 0);
        if (Open == this && to >= 0 && to < Items.Count && to != _highlighted)
        {
            Highlight(to, instant: false);
            ScrollInView(to);
        }
    }

    protected internal virtual void OnKey(KeyCode key)
    {
        if (Open == this && EventCamera.Current is { } eye && (key == eye.Cancel0 || key == eye.Cancel1))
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
        if (EventCamera.Selected is var selected && selected != Node && (selected is null || !_list.Live() || !selected.IsBelow(_list)))
        {
            Close();
        }
        else
        {
            KeepHighlightInView();
        }
    }

    void ITouched.OnClick()
    {
        if (Open == this)
        {
            Close();
        }
        else
        {
            Show();
        }
    }

    private string TextOf(string item) => Translate?.Invoke(item) ?? item;

    private void ShowValue()
    {
        if (Label.Live())
        {
            Label.Text = TextOf(Value);
        }
    }
}
