namespace Widgets;

/// <summary>Where a <see cref="DropList"/> opens.</summary>
public enum DropSide
{
    /// <summary>Where there is more room.</summary>
    Automatic,
    Above, Below
}
