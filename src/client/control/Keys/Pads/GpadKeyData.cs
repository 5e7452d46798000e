namespace yxMobile;

/// <summary>A logical key and the button that drives it.</summary>
public sealed class GpadKeyData(DisplayKeyCode key, GamepadButtonEx keyCode)
{
    public readonly DisplayKeyCode key = key;
    public readonly GamepadButtonEx keyCode = keyCode;

    /// <summary>It was told as pressed and not yet as released.</summary>
    public bool on;
}
