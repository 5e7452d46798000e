namespace Widgets;

/// <summary>A choice list: a click on its node opens the items beside it. Only one is open at a time, and it has the keys.</summary>
/// <remarks>What the open list looks like is left to the class that is derived.</remarks>
public abstract class DropList : Behaviour, ITouched
{
    private string _value = "";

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

    /// <summary>Holds all that is open; null while it is closed.</summary>
    protected Node? OpenList { get; private set; }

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

    /// <summary>Opens the list beside the node's widget.</summary>
    public abstract void Show();

    public virtual void Close()
    {
        if (Open == this)
        {
            Open = null;
            Scene.Destroy(OpenList);
            OpenList = null;
        }
    }

    /// <summary>Takes the highlighted item and closes.</summary>
    public abstract void Choose();

    /// <summary>From now on this is the one that is open. The node goes when it closes.</summary>
    protected void Opens(Node list)
    {
        Open?.Close();
        (Open, OpenList) = (this, list);
        EventCamera.Selected = Node;
    }

    protected string TextOf(string item) => Translate?.Invoke(item) ?? item;

    protected virtual void OnKey(KeyCode key)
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
        if (Open == this && EventCamera.Selected is var selected && selected != Node && (selected is null || !OpenList.Live() || !selected.IsBelow(OpenList)))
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
        else
        {
            Show();
        }
    }

    private void ShowValue()
    {
        if (Label.Live())
        {
            Label.Text = TextOf(Value);
        }
    }
}
