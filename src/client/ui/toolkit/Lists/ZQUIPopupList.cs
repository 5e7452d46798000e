namespace yxMobile;

/// <summary>The choice list of the game's windows. One that is higher than its limit scrolls, with recycled rows.</summary>
public partial class ZQUIPopupList : DropList
{
    /// <summary>With a separate panel, the list hangs below the safe area.</summary>
    public bool useSafeAreaRoot;

    /// <summary>Made beside a list that scrolls.</summary>
    public Template? scrollBarPrefab;

    /// <summary>Higher lists scroll. Below 1 the height of the panel around the widget.</summary>
    public int limitHeight = 400;

    /// <summary>What belongs to each item, by its place; only those of <see cref="AddItem"/> have anything.</summary>
    private readonly Dictionary<int, object?> _data = [];

    public DropSide Side { get; set; }

    /// <summary>The list has a panel of its own over every window, and no scroll view around the widget cuts it.</summary>
    public bool SeparatePanel { get; set; } = true;

    /// <summary>Null stands for the default one, as for <see cref="Font"/>.</summary>
    public Atlas? Atlas { get; set; }

    public string BackgroundSpriteName { get; set; } = "";
    public string HighlightSpriteName { get; set; } = "";

    /// <summary>Between the edge and the items, at the sides and at the ends. Null for the border of the background's picture.</summary>
    public Vector2? BackgroundBorder { get; set; }

    public Colour BackgroundColour { get; set; } = Tones.AsDrawn;
    public Colour HighlightColour { get; set; } = Tones.AsDrawn;
    public Colour TextColour { get; set; } = Tones.AsDrawn;
    public Font? Font { get; set; }
    public int FontSize { get; set; } = 20;
    public Align Alignment { get; set; } = Align.Left;

    /// <summary>Changes each shown text, as into capitals.</summary>
    public Func<string, string>? TextModifier { get; set; }

    /// <summary>Beside each text, and between two.</summary>
    public Vector2 Padding { get; set; } = new(4, 4);

    /// <summary>How far the list covers its own widget.</summary>
    public int Overlap { get; set; }

    /// <summary>What was added with the chosen item.</summary>
    public object? data => _data.GetValueOrDefault(SelectedIndex);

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

    /// <param name="data">The caller's.</param>
    public void AddItem(string text, object? data = null)
    {
        _data[Items.Count] = data;
        Items.Add(text);
    }

    [Spare]
    public void Select(Label label, bool instant) => Highlight(label, instant);

    public override void Close()
    {
        bool hadKeys = Open == this && EventCamera.Scheme == Scheme.Controller;
        base.Close();
        (mScrollView, mVrWrapContent, mScrollBar) = (null, null, null);
        if (hadKeys)
        {
            EventCamera.Hovered = Node;
        }
    }

    protected override void Take(int index)
    {
        Node.Get<GPadOnClickSE>()?.PlayClickSE(); // first: a handler of the change may destroy the node
        base.Take(index);
    }

    private string Shown(string item) => TextModifier?.Invoke(TextOf(item)) ?? TextOf(item);
}
