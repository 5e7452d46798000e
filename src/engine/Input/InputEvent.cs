namespace Engine;

internal enum InputKind
{
    Key, MouseMove, Wheel, Touch, PadButton, PadAxis, PadGone, Text, Composing, Sign, LetGo
}

/// <summary>One change, from the window or from a test, on its way into the next snapshot.</summary>
/// <param name="Code">A <see cref="KeyCode"/>, a finger or a <see cref="GamePadButton"/>.</param>
/// <param name="Meant">For a key: what it says on the player's own keyboard.</param>
internal readonly record struct InputEvent(
    InputKind Kind, int Code = 0, bool Down = false, float X = 0, float Y = 0, string Text = "",
    KeyCode Meant = KeyCode.None, KeyModifiers Modifiers = KeyModifiers.None, bool Repeat = false, TouchPhase Phase = TouchPhase.Began, GamePad? Pad = null);
