namespace Widgets;

public enum GridOrder
{
    /// <summary>Rows from left to right, the next one below.</summary>
    Across,

    /// <summary>Columns from top to bottom, the next one to the right.</summary>
    Down,

    /// <summary>Each child goes to the cell that is nearest to it.</summary>
    SnapToCells
}
