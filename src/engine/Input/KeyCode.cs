namespace Engine;

/// <summary>
/// Keys by their place on a US keyboard, then mouse buttons, then the buttons of joysticks: 20 for any of them and 20 for each of the first
/// eight.
/// </summary>
public enum KeyCode
{
    None,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    Digit0, Digit1, Digit2, Digit3, Digit4, Digit5, Digit6, Digit7, Digit8, Digit9,
    Return, Escape, Backspace, Tab, Space, Insert, Delete, Home, End, PageUp, PageDown, Up, Down, Left, Right,
    Minus, Equal, LeftBracket, RightBracket, Backslash, Semicolon, Quote, Backquote, Comma, Period, Slash, Yen, Underscore,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
    PrintScreen, ScrollLock, Pause, CapsLock, NumLock, Menu, Convert, NonConvert, Kana,
    Keypad0, Keypad1, Keypad2, Keypad3, Keypad4, Keypad5, Keypad6, Keypad7, Keypad8, Keypad9,
    KeypadPeriod, KeypadDivide, KeypadMultiply, KeypadMinus, KeypadPlus, KeypadEnter, KeypadEqual,
    LeftShift, RightShift, LeftControl, RightControl, LeftAlt, RightAlt, LeftCommand, RightCommand,

    Mouse0 = 200, Mouse1, Mouse2, Mouse3, Mouse4, Mouse5, Mouse6,

    JoystickButton0 = 249, JoystickButton1, JoystickButton2, JoystickButton3, JoystickButton4, JoystickButton5, JoystickButton6, JoystickButton7,
    JoystickButton8, JoystickButton9, JoystickButton10, JoystickButton11, JoystickButton12, JoystickButton13, JoystickButton14, JoystickButton15,
    JoystickButton16, JoystickButton17, JoystickButton18, JoystickButton19,

    /// <summary>Button n of joystick j is this + 20 * (j - 1) + n.</summary>
    Joystick1Button0, Joystick1Button19 = Joystick1Button0 + 19, Joystick8Button19 = Joystick1Button0 + 159,
}
