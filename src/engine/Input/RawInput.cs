namespace Engine;

/// <summary>What the player's hands did since the last frame. It changes only in the frame's input stage. Places are in pixels from the lower left corner.</summary>
public static partial class RawInput
{
    public static bool HasKeyboard => true;
    public static bool HasMouse => true;
    public static bool HasTouchScreen => false;

    /// <summary>A key or a button of mouse or joystick is held.</summary>
    public static bool Key(KeyCode key) => NotBuilt.Yet<bool>();

    /// <summary>It went down in this frame. Repeats of a held key do not count.</summary>
    public static bool KeyDown(KeyCode key) => NotBuilt.Yet<bool>();

    /// <summary>It went up in this frame, which can be the one in which it went down.</summary>
    public static bool KeyUp(KeyCode key) => NotBuilt.Yet<bool>();

    /// <summary>Any key of the keyboard is held.</summary>
    public static bool AnyKey => NotBuilt.Yet<bool>();

    /// <summary>Any key, mouse button or joystick button went down.</summary>
    public static bool AnyKeyDown => NotBuilt.Yet<bool>();

    public static Vector2 Mouse => NotBuilt.Yet<Vector2>();

    public static Vector2 MouseMove => NotBuilt.Yet<Vector2>();

    /// <summary>Notches; y is positive away from the player.</summary>
    public static Vector2 Wheel => NotBuilt.Yet<Vector2>();

    /// <summary>In the order in which they came down. A finger that was lifted is there for one more frame, as ended.</summary>
    public static ReadOnlySpan<Touch> Touches => [];

    /// <summary>The pad that was used last, or null.</summary>
    public static GamePad? Pad => null;

    public static IReadOnlyList<GamePad> Pads => [];

    /// <summary>A named axis, -1 to 1, smoothed for keys; 0 for an unknown name.</summary>
    public static float Axis(string name) => NotBuilt.Yet<float>();

    public static float RawAxis(string name) => NotBuilt.Yet<float>();

    /// <summary>A named button; false for an unknown name.</summary>
    public static bool Button(string name) => NotBuilt.Yet<bool>();

    public static bool ButtonDown(string name) => NotBuilt.Yet<bool>();

    public static bool ButtonUp(string name) => NotBuilt.Yet<bool>();
}
