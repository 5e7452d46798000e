namespace Widgets;

/// <summary>Where a filled sprite grows.</summary>
public enum FillDirection
{
    /// <summary>From the left.</summary>
    Horizontal,

    /// <summary>From below.</summary>
    Vertical,

    /// <summary>Clockwise around the middle, from twelve o'clock.</summary>
    Radial,
}
