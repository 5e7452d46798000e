namespace Engine;

[Flags]
public enum KeyModifiers
{
    None = 0, Shift = 1, Control = 2, Alt = 4, Command = 8
}

/// <summary>One thing that was typed: a piece of text, or a key, which may be a repeat of one that is held.</summary>
/// <param name="Text">Empty for a key.</param>
/// <param name="Key">By the letter or digit on the player's own keyboard, so that Ctrl + Z is where it says Z. None for a text.</param>
public readonly record struct Typing(string Text, KeyCode Key, KeyModifiers Modifiers, bool Repeat);
