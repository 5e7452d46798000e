namespace Widgets;

/// <summary>Arranges its children in rows and columns that are as large as what they hold.</summary>
public class Table : Behaviour
{
    /// <summary>0 for one endless row.</summary>
    public int Columns { get; set; }

    /// <summary>Around each cell.</summary>
    public Vector2 Padding { get; set; }

    public SortBy Sort { get; set; }

    /// <summary>Which point of the whole table lies on the node.</summary>
    public Pivot Pivot { get; set; }

    /// <summary>Inactive children take no cell.</summary>
    public bool HideInactive { get; set; } = true;

    public Callbacks OnReposition { get; } = new();

    public void Reposition() => NotBuilt.Yet();
}
