using System.Diagnostics.CodeAnalysis;

namespace Kit;

/// <summary>
/// A row, a column, a grid or a pile: it gives places and sizes to what is put into it, and does so again when a text changes or a node is
/// switched off. What comes later is drawn over what came before. docs/toolkit.md shows how windows are written with it.
/// </summary>
public sealed partial class Flow : FlowItem
{
    /// <summary>Of everything in a flow: with equal depths the order in the tree decides. Shadows lie one below.</summary>
    internal const int ContentDepth = 2;

    private const int OneRow = int.MaxValue, Piled = 0;

    private readonly List<FlowItem> _items = [];
    private readonly int _columns;

    /// <summary>Among its pages, the one for when there is nothing to look at.</summary>
    private Flow? _blank;
    private bool _isSheetAway;

    private Flow(int columns, int gap) => (_columns, Gap, ContentAt) = (columns, new(gap), columns == OneRow ? Pivot.Left : Pivot.TopLeft);

    /// <summary>Between neighbours, across and down.</summary>
    public Vector2 Gap { get; set; }

    /// <summary>Inside the edges, at the sides and above and below.</summary>
    public Vector2 Padding { get; set; }

    /// <summary>Where the content stands when there is more room than it takes.</summary>
    public Pivot ContentAt { get; set; }

    /// <summary>Texts and glyphs on it change their colours with it.</summary>
    public Ground Ground
    {
        get;
        set
        {
            field = value;
            ((Sprite)Widget).SpriteName = value switch
            {
                Ground.Ink => "panel_ink",
                Ground.Paper => "panel_paper",
                Ground.Plate => "plate",
                Ground.Well => IsOnPaper ? "well_paper" : "well",
                Ground.Row => "row",
                Ground.Chosen => "row_chosen",
                _ => "",
            };
        }
    }

    public bool IsOnPaper => Ground is Ground.None or Ground.Well ? Outer?.IsOnPaper == true : Ground is Ground.Paper or Ground.Chosen;

    /// <summary>No ground lies between it and the world: its texts get an outline.</summary>
    public bool IsOverWorld => Ground == Ground.None && Outer?.IsOverWorld != false;

    /// <summary>Of the widgets that are put into it.</summary>
    public int Depth { get; internal set; } = ContentDepth;

    /// <summary>It stands at a corner of the screen or of a control.</summary>
    [MemberNotNullWhen(true, nameof(Pin))]
    public bool IsPinned => Pin is not null;

    /// <summary>For an outermost flow that stands in another one's control, as the rows of a list do.</summary>
    internal Flow? Host { get; set; }

    /// <summary>For an outermost flow: where its node belongs now.</summary>
    internal Func<Vector2>? Pin { get; set; }

    private Flow? Outer => Owner ?? Host;

    private bool IsRow => _columns == OneRow;

    /// <summary>An outermost column on a new node, as large as its content until it is given a size.</summary>
    public static Flow ColumnOn(Node parent, string name, int gap = Sizes.Base) => Make(parent, name, 1, gap);

    public static Flow RowOn(Node parent, string name, int gap = Sizes.Base) => Make(parent, name, OneRow, gap);

    /// <summary>From left to right.</summary>
    public Flow Row(string name = "Row", int gap = Sizes.Base) => Adopt(RowOn(Node, name, gap));

    /// <summary>From top to bottom.</summary>
    public Flow Column(string name = "Column", int gap = Sizes.Base) => Adopt(ColumnOn(Node, name, gap));

    /// <summary>Line by line. Each column is as wide as its widest item, so it serves for tables as for slots.</summary>
    public Flow Grid(int columns, string name = "Grid", int gap = Sizes.Small) => Adopt(Make(Node, name, Math.Max(columns, 1), gap));

    /// <summary>All on one place, each over the one before: pages of which one is active, a text on a gauge.</summary>
    public Flow Pile(string name = "Pile") => Adopt(Make(Node, name, Piled, 0));

    /// <summary>Takes the spare room, and so pushes what follows to the far end.</summary>
    public void Space() => Put(Node.Add("Space").Widget().At(0, 0, 0, 0)).Grow();

    /// <summary>Places a control that was made on <see cref="Component.Node"/> of this flow, at the size of its widget.</summary>
    /// <param name="resized">Lets its parts follow another size.</param>
    public T Put<T>(T control, Action<Vector2>? resized = null) where T : Component
    {
        Adopt(control.Node.Add(new FlowItem { Resized = resized }));
        return control;
    }

    /// <summary>Destroys all that was put into it.</summary>
    public void Clear()
    {
        foreach (FlowItem item in _items)
        {
            Scene.DestroyNow(item.Node);
        }
        _items.Clear();
    }

    /// <summary>Gives it a ground, and the padding and shadow that go with that.</summary>
    public Flow On(Ground ground)
    {
        Ground = ground;
        Padding = ground switch
        {
            Ground.Ink or Ground.Paper => new(Sizes.Group, Sizes.PanelInside),
            Ground.Row or Ground.Chosen => new(Sizes.Wide, 0),
            _ => new(Sizes.Wide, Sizes.Base),
        };
        if (ground is Ground.Ink or Ground.Paper or Ground.Plate)
        {
            Node.Add("Shadow").Sprite(ground == Ground.Plate ? "shadow_small" : "shadow_window", ContentDepth - 1);
            Widget.Touch();
        }
        if (ground == Ground.Blank)
        {
            Owner!._blank = this;
        }
        return this;
    }

    public Flow Padded(int sides, int ends)
    {
        Padding = new(sides, ends);
        return this;
    }

    /// <summary>Sets <see cref="ContentAt"/>.</summary>
    public Flow Holding(Pivot place)
    {
        ContentAt = place;
        return this;
    }

    internal T Adopt<T>(T item) where T : FlowItem
    {
        item.Owner = this;
        if (item is Flow inner)
        {
            inner.Widget.Depth = inner.Depth = Depth;
        }
        _items.Add(item);
        return item;
    }

    /// <summary>Lets an item take the spare room along this flow; in a grid across, in a pile both ways.</summary>
    internal void LetGrow(FlowItem item) =>
        item.Grows = Vector2.Max(item.Grows, _columns switch { 1 => Vector2.UnitY, Piled => Vector2.One, _ => Vector2.UnitX });

    /// <summary>The paper around these pages.</summary>
    private void ShowSheet(bool shows)
    {
        Flow? sheet = this;
        while (sheet is { Ground: not Ground.Paper })
        {
            sheet = sheet.Owner;
        }
        if (sheet.Live())
        {
            ((Sprite)sheet.Widget).SpriteName = shows ? "panel_paper" : "";
            sheet.Node.Child("Shadow")!.Active = shows;
        }
    }

    private static Flow Make(Node parent, string name, int columns, int gap) =>
        parent.Add(name).Sprite("", ContentDepth).Node.Add(new Flow(columns, gap));
}
