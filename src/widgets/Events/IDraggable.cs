namespace Widgets;

/// <summary>A component that takes drags only at times. While it does not, a press that slips is still a click.</summary>
internal interface IDraggable
{
    bool TakesDrags { get; }

    /// <summary>Follows the first pixel; others wait until the hand has really moved.</summary>
    bool AtOnce => false;
}
