namespace Widgets;

/// <summary>On the knob or track of a slider: what happens to it happens to the slider.</summary>
internal sealed class SliderPart : Behaviour, ITouched, IDraggable
{
    public Slider? Slider { get; set; }

    /// <summary>The slider itself can be touched; who switches it off reaches only its own area.</summary>
    private bool IsUsable => Slider is { IsOn: true } slider && slider.Node.Get<TouchArea>() is not { Enabled: false };

    bool IDraggable.TakesDrags => IsUsable;

    bool IDraggable.AtOnce => true;

    void ITouched.OnPress(bool down)
    {
        if (down && !IsUsable)
        {
            return;
        }
        if (down && Told.Navigates(Slider!.Node))
        {
            EventCamera.NavTarget = Slider.Node; // keys go on from the slider
        }
        Slider?.Press(down, Slider.Thumb == Node);
    }

    void ITouched.OnDrag(Vector2 move) => ((ITouched?)Slider)?.OnDrag(move);
}
