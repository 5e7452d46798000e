namespace Kit;

/// <summary>What lies behind the content of a <see cref="Flow"/>.</summary>
public enum Ground
{
    None,

    /// <summary>Where things are kept: windows, menus.</summary>
    Ink,

    /// <summary>The one thing to look at now: a dialog, the details of what is chosen.</summary>
    Paper,

    /// <summary>A page that shows while there is nothing to look at. The paper that it lies on stays away, so that it outshines nothing.</summary>
    Blank,

    /// <summary>Text over the living world.</summary>
    Plate,

    /// <summary>Sunken: an amount, a description.</summary>
    Well,

    /// <summary>A line of a list.</summary>
    Row,

    /// <summary>The line that is chosen.</summary>
    Chosen,
}
