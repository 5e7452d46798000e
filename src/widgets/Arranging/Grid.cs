namespace Widgets;

/// <summary>Arranges its children in cells of one size.</summary>
public class Grid : Behaviour
{
    public GridOrder Order { get; set; }

    /// <summary>Cells in a row (a column when <see cref="Order"/> goes down); 0 for one endless line.</summary>
    public int PerLine { get; set; }

    public float CellWidth { get; set; } = 200;
    public float CellHeight { get; set; } = 200;
    public SortBy Sort { get; set; }

    /// <summary>Which point of the whole grid lies on the node.</summary>
    public Pivot Pivot { get; set; }

    /// <summary>Children glide to their cells.</summary>
    public bool Animate { get; set; }

    /// <summary>Inactive children take no cell.</summary>
    public bool HideInactive { get; set; } = true;

    public Callbacks OnReposition { get; } = new();

    public void Reposition() => NotBuilt.Yet();
}
