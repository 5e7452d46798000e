namespace Widgets;

/// <summary>Hands the drags and the wheel of its node to a scroll view, so that a list can be moved by its rows.</summary>
public class DragForward : Behaviour
{
    /// <summary>Null for the nearest one above.</summary>
    public ScrollView? ScrollView { get; set; }
}
