namespace ScreenShot;

/// <summary>Knows whether it is held: the tilt buttons and the cross in the middle.</summary>
public sealed class SSDragButton : Behaviour, ITouched
{
    public enum ButtonIds
    {
        TiltLeft, TiltRight, CenterCross
    }

    public bool IsDrag { get; private set; }

    public void OnPress() => IsDrag = true;

    public void OnRelease() => IsDrag = false;

    void ITouched.OnPress(bool down)
    {
        if (down)
        {
            OnPress();
        }
        else
        {
            OnRelease();
        }
    }

    /// <summary>A hidden button is never let go.</summary>
    protected override void TurnedOff() => OnRelease();
}
