namespace Widgets;

/// <summary>On the knob or track of a slider: what happens to it happens to the slider.</summary>
internal sealed class SliderPart : Behaviour, ITouched, IDraggable
{
    public Slider? Slider { get; set; }

    bool IDraggable.TakesDrags => Slider is { IsOn: true };

    bool IDraggable.AtOnce => true;

    void ITouched.OnPress(bool down) => Slider?.Press(down, Slider.Thumb == Node);

    void ITouched.OnDrag(Vector2 move) => ((ITouched?)Slider)?.OnDrag(move);
}
