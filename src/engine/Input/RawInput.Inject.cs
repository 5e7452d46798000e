namespace Engine;

/// <summary>The door for tests and demos: what is put in here takes the same way as real events and shows in the next frame.</summary>
public static partial class RawInput
{
    /// <summary>Presses or lets go of a key or mouse button.</summary>
    public static void InjectKey(KeyCode key, bool down) => Put(new(InputKind.Key, (int)key, down));

    /// <summary>Down and up in one frame, and the text that the key writes if text is taken.</summary>
    public static void InjectPress(KeyCode key, KeyModifiers modifiers = KeyModifiers.None)
    {
        HoldModifiers(modifiers, true);
        Put(new(InputKind.Key, (int)key, true, Modifiers: modifiers));
        if (TakesText && (modifiers & ~KeyModifiers.Shift) == 0 && CharacterOf(key) is { } c and not '\0')
        {
            InjectText((modifiers == KeyModifiers.Shift ? char.ToUpperInvariant(c) : c).ToString());
        }
        Put(new(InputKind.Key, (int)key, false));
        HoldModifiers(modifiers, false);
    }

    /// <summary>The player's keyboard says this at the key's place; empty for what a US keyboard says.</summary>
    public static void InjectSign(KeyCode place, string sign) => Put(new(InputKind.Sign, (int)place, Text: sign));

    /// <param name="x">Pixels from the left edge.</param>
    /// <param name="y">Pixels from the lower edge.</param>
    public static void InjectMouse(float x, float y) => Put(new(InputKind.MouseMove, X: x, Y: y));

    public static void InjectWheel(float notches) => Put(new(InputKind.Wheel, Y: notches));

    /// <summary>The player goes to another window; <see cref="App.TellFocus"/> brings them back.</summary>
    public static void InjectFocusLoss()
    {
        LetGo();
        App.TellFocus(false);
    }

    /// <summary>A finger: began, moved, ended or cancelled.</summary>
    public static void InjectTouch(int id, float x, float y, TouchPhase phase) => Put(new(InputKind.Touch, id, X: x, Y: y, Phase: phase));

    /// <summary>A finished piece of text, as the input method commits it.</summary>
    public static void InjectText(string text) => Put(new(InputKind.Text, Text: text));

    /// <summary>A text that is being composed; empty ends it.</summary>
    public static void InjectComposing(string text, int cursor = 0, int length = 0) => Put(new(InputKind.Composing, X: cursor, Y: length, Text: text));

    /// <summary>Connects a pad that no one holds; press its buttons with <see cref="InjectPadButton"/>.</summary>
    public static GamePad InjectPad(GamePadKind kind, string? name = null) => AddPad(name ?? $"Injected {kind}", kind, null);

    public static void InjectPadButton(GamePad pad, GamePadButton button, bool down) => Put(new(InputKind.PadButton, (int)button, down, Pad: pad));

    public static void InjectPadSticks(GamePad pad, Vector2 left, Vector2 right)
    {
        Put(new(InputKind.PadAxis, (int)PadAxis.LeftX, X: left.X, Pad: pad));
        Put(new(InputKind.PadAxis, (int)PadAxis.LeftY, X: left.Y, Pad: pad));
        Put(new(InputKind.PadAxis, (int)PadAxis.RightX, X: right.X, Pad: pad));
        Put(new(InputKind.PadAxis, (int)PadAxis.RightY, X: right.Y, Pad: pad));
    }

    /// <summary>Lets go of everything and takes all pads away. Tests begin with it.</summary>
    public static void Reset()
    {
        s_queue.Clear();
        s_later.Clear();
        ApplyLetGo();
        while (s_pads.Count > 0)
        {
            RemovePad(s_pads[^1]);
        }
        s_touches.Clear();
        s_typed.Clear();
        Array.Clear(s_signs);
        StopText();
        Mouse = MouseMove = Wheel = Vector2.Zero;
        s_frame++;
    }

    private static void HoldModifiers(KeyModifiers modifiers, bool down)
    {
        foreach ((KeyModifiers modifier, KeyCode key) in ((KeyModifiers, KeyCode)[])
            [(KeyModifiers.Shift, KeyCode.LeftShift), (KeyModifiers.Control, KeyCode.LeftControl), (KeyModifiers.Alt, KeyCode.LeftAlt),
                (KeyModifiers.Command, KeyCode.LeftCommand)])
        {
            if ((modifiers & modifier) != 0)
            {
                Put(new(InputKind.Key, (int)key, down, Modifiers: modifiers));
            }
        }
    }

    private static char CharacterOf(KeyCode key) => key switch
    {
        >= KeyCode.A and <= KeyCode.Z => (char)('a' + (key - KeyCode.A)),
        >= KeyCode.Digit0 and <= KeyCode.Digit9 => (char)('0' + (key - KeyCode.Digit0)),
        >= KeyCode.Keypad0 and <= KeyCode.Keypad9 => (char)('0' + (key - KeyCode.Keypad0)),
        KeyCode.Space => ' ',
        KeyCode.Period => '.',
        KeyCode.Comma => ',',
        KeyCode.Minus => '-',
        KeyCode.Slash => '/',
        _ => '\0',
    };
}
