namespace Widgets;

/// <summary>Hands the drags and the wheel of its node to a scroll view, so that a list can be moved by its rows.</summary>
public class DragForward : Behaviour, ITouched, IDraggable
{
    /// <summary>Null for the nearest one above.</summary>
    public ScrollView? ScrollView { get; set; }

    internal ScrollView? Target => !IsOn ? null : ScrollView.Live() ? ScrollView : Node.GetAbove<ScrollView>();

    bool IDraggable.TakesDrags => Target is { ShouldMove: true };

    void ITouched.OnPress(bool down) => ((ITouched?)Target)?.OnPress(down);

    void ITouched.OnDragStart() => ((ITouched?)Target)?.OnDragStart();

    void ITouched.OnDrag(Vector2 move) => ((ITouched?)Target)?.OnDrag(move);

    void ITouched.OnDragEnd() => ((ITouched?)Target)?.OnDragEnd();

    void ITouched.OnScroll(float delta) => ((ITouched?)Target)?.OnScroll(delta);
}
