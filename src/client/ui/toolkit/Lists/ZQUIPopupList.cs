namespace yxMobile;

/// <summary>The choice list of the game's windows. Keys show the focus ring on its items, as everywhere.</summary>
public partial class ZQUIPopupList : DropList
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

    /// <summary>Forgets all items; the value stays until the list is filled and opened anew.</summary>
    public void Clear()
    {
        Close();
        Items.Clear();
        _data.Clear();
    }

    /// <param name="data">The caller's; of two equal texts the first one's counts.</param>
    public void AddItem(string text, object? data = null)
    {
        Items.Add(text);
        _data.TryAdd(text, data);
    }

    public override void Close()
    {
        bool had = Open == this && EventCamera.Scheme == Scheme.Controller;
        base.Close();
        (mScrollView, mVrWrapContent, mScrollBar, _highlight, _highlighted) = (null, null, null, null, -1);
        if (had)
        {
            EventCamera.Hovered = Node;
        }
    }

    public override void Choose()
    {
        int index = _highlighted;
        Close();
        if (index >= 0 && index < Items.Count)
        {
            ControlSounds.Play(CSEManager.JoyConSE.Change);
            Value = Items[index];
        }
    }

    /// <summary>The player took the item of a row.</summary>
    public void OnClickItem(Node obj)
    {
        Highlight(obj, instant: true);
        Choose();
    }
}
