namespace Widgets;

/// <summary>What opens a <see cref="DropList"/>.</summary>
public enum DropOpening
{
    Click, RightClick, DoubleClick,

    /// <summary>Only its owner. It opens at the pointer when that is on something else, as a context menu does.</summary>
    Manual,
}
