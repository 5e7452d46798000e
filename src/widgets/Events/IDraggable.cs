namespace Widgets;

/// <summary>A component that takes drags only at times. While it does not, a press that slips a little is still a click.</summary>
internal interface IDraggable
{
    bool TakesDrags { get; }
}
