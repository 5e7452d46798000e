namespace Widgets;

/// <summary>What happens when a text is larger than its label.</summary>
public enum Overflow
{
    /// <summary>The text gets smaller until it fits.</summary>
    Shrink,

    /// <summary>Only whole lines that fit are shown.</summary>
    Clamp,

    /// <summary>The label takes the size of the text and never wraps.</summary>
    FreeSize,

    /// <summary>The text wraps at the label's width, and the height follows.</summary>
    FreeHeight,
}
